import { readRooms } from './readRooms';

const item = { id: 401, name: 'Door', description: 'Closes and latches', weight: 3 };

it('begins with the property’s rooms, unrated, and goes on with the saved ones as they were saved', () => {
  const template = { id: 4, category: 'Bedroom', next_level: [item], floor: 2 };
  expect(readRooms({ checkListTemplateData: [template], residentCheckListInfo: { id: 7 } })).toEqual([
    {
      category: 'Bedroom',
      categoryId: 4,
      residentCheckListId: 7,
      opened: false,
      floor: 2,
      next_level: [
        {
          attributeId: 401,
          attributeName: 'Door',
          attributeDescription: 'Closes and latches',
          roomName: 'Bedroom',
          residentRoomId: null,
          comments: '',
          images: null,
          weight: 3,
        },
      ],
    },
  ]);

  const rated = { id: 1, attributeName: 'Door', status: 2, comments: 'Stuck', residentRoomId: 5 };
  const saved = {
    roomName: 'Den',
    categoryId: 4,
    opened: true,
    id: null,
    residentRoomCheckListInfo: [rated],
  };
  const reply = { isResidentCheckListTemplateSaved: true, residentCheckListTemplateData: [saved] };
  expect(readRooms({ ...reply, checkListTemplateData: [template] })).toEqual([
    { category: 'Den', categoryId: 4, opened: true, id: null, next_level: [rated] },
  ]);
});
