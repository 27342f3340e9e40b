import type { ChecklistAttribute, ChecklistPhoto } from '@core/api/types';
import { inspectionAction } from './actions';
import { editItem } from './editItem';
import { isComplete, statuses } from './items';
import { keepUnsaved } from './keepUnsaved';
import { isNameTaken, proposeName } from './names';
import { type ChecklistRoom, readRooms } from './readRooms';
import { draftReducer } from './reducer';
import { getPhotoChanges, toSavedRooms } from './sending';

const { GOOD, REPAIR, DIRTY, NA } = statuses;

const door = (given: Partial<ChecklistAttribute> = {}): ChecklistAttribute => ({
  attributeName: 'Door',
  ...given,
});
const room = (category: string, item = door()): ChecklistRoom => ({
  category,
  categoryId: 4,
  residentCheckListId: 7,
  opened: false,
  next_level: [item],
});
const stored: ChecklistPhoto = { id: 31, imageUrl: 'https://photos/31', fileName: 'a.jpg' };
const fresh: ChecklistPhoto = { uri: 'blob:b', base64: 'Qg==', mime: 'image/jpeg', fileName: 'b.jpg' };

it('begins with the property’s rooms, unrated, and goes on with the saved ones as they were saved', () => {
  const item = { id: 401, name: 'Door', description: 'Closes and latches', weight: 3 };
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

test.each<[boolean, Partial<ChecklistAttribute>]>([
  [true, { status: GOOD }],
  [true, { status: NA }],
  [false, {}],
  [false, { status: 0 }],
  [true, { status: REPAIR, comments: 'Stuck', images: [fresh] }],
  [false, { status: REPAIR, comments: 'Torn', images: [fresh] }],
  [false, { status: REPAIR, comments: '   Torn', images: [fresh] }],
  [false, { status: DIRTY, comments: 'Stains', images: null }],
  [false, { status: DIRTY, comments: null, images: [fresh] }],
  [false, { status: DIRTY, comments: 'Stains', images: [{ ...stored, isDeleted: true }] }],
])('complete: %s for %j', (expected, item) => expect(isComplete(door(item))).toBe(expected));

describe('what a save sends', () => {
  const saved = [{ roomName: 'Den', residentRoomCheckListInfo: [door({ id: 501 })] }];

  it('numbers the positions anew, and leaves out the comments of what is fine', () => {
    const first = door({ status: GOOD, comments: 'Stuck', images: [fresh], roomIdx: 4 });
    const [, den] = toSavedRooms(
      [room('Hall'), { ...room('Den', first), residentCheckListId: undefined }],
      7,
    );
    expect(den).toEqual({
      roomName: 'Den',
      categoryId: 4,
      residentCheckListId: 7,
      opened: false,
      residentRoomCheckListInfo: [
        {
          attributeName: 'Door',
          status: GOOD,
          comments: '',
          images: [],
          roomIdx: 1,
          attIdx: 0,
          totalAtts: 1,
        },
      ],
    });
  });

  const asked = {
    photoId: '',
    photo: '',
    photoUrl: '',
    residentCheckListId: 7,
    residentRoomCheckListId: 501,
  };
  const addition = { ...asked, photo: 'Qg==', photoName: 'b.jpg', isDeleted: false };
  const removal = {
    ...asked,
    photoId: 31,
    photoName: 'a.jpg',
    photoUrl: 'https://photos/31',
    isDeleted: true,
  };

  test.each([
    ['a new photo beside a stored one', REPAIR, [stored, fresh], [addition]],
    ['a stored one that was removed', DIRTY, [{ ...stored, isDeleted: true }], [removal]],
    ['a new one that was removed', DIRTY, [{ ...fresh, isDeleted: true }], []],
    ['one that has arrived', DIRTY, [{ ...fresh, isSent: true }], []],
    ['photos of what is fine by now', GOOD, [stored, fresh], [removal]],
  ])('%s', (_, status, images, uploads) => {
    const changes = getPhotoChanges([room('Den', door({ status, images }))], saved, 7);
    expect(changes.map(({ upload }) => upload)).toEqual(uploads);
  });

  it('fails where the service saved no such item', () => {
    const rooms = [room('Hall', door({ status: REPAIR, images: [fresh] }))];
    expect(() => getPhotoChanges(rooms, saved, 7)).toThrow('Hall');
  });
});

describe('what the resident changed outlives a new answer', () => {
  const known = [room('Hall'), room('Den', door({ status: DIRTY, comments: 'Stains', images: [stored] }))];

  it('with ratings, comments and added rooms; a room that the service has no longer is gone', () => {
    const mine = [
      room('Hall', door({ status: GOOD })),
      known[1] ?? room('Den'),
      room('Loft', door({ status: NA })),
    ];
    const answer = [room('Den', door({ id: 501, status: REPAIR, comments: 'Torn', images: [] }))];
    expect(keepUnsaved(answer, mine, [known])).toEqual([...answer, mine[2]]);
    expect(keepUnsaved([room('Hall', door({ id: 502 })), ...answer], mine, [known])).toEqual([
      room('Hall', door({ id: 502, status: GOOD, images: [] })),
      ...answer,
      mine[2],
    ]);
  });

  const arrived: ChecklistPhoto = { id: 32, imageUrl: 'https://photos/32', fileName: 'b.jpg' };
  const other: ChecklistPhoto = { ...fresh, fileName: 'c.jpg' };

  test.each([
    [
      'one that arrived, though its answer was lost',
      [stored, fresh, other],
      [stored, arrived],
      [stored, arrived, other],
    ],
    ['one that is still to come', [stored, fresh], [stored], [stored, fresh]],
    [
      'one that arrived and was removed',
      editItem(door({ images: [stored, { ...fresh, isSent: true }] }), { removedPhoto: fresh }).images,
      [stored, arrived],
      [stored, { ...arrived, isDeleted: true }],
    ],
    [
      'one that was removed before',
      [{ ...stored, isDeleted: true }],
      [stored],
      [{ ...stored, isDeleted: true }],
    ],
  ])('with its photos: %s', (_, mine, answer, expected) => {
    const den = (images: ChecklistPhoto[] | null | undefined) => [room('Den', door({ images }))];
    expect(keepUnsaved(den(answer), den(mine), [known])[0]?.next_level[0]?.images).toEqual(expected);
  });

  const stuck = { status: REPAIR, comments: 'Stuck', images: [stored] };

  test.each([
    ['damage that was never shown here isn’t fine', {}, { status: GOOD }, stuck, stuck],
    ['nor is a photo of it', { ...stuck, images: [] }, { ...stuck, status: GOOD, images: [] }, stuck, stuck],
    [
      'damage that was shown here may be fine by now',
      stuck,
      { ...stuck, status: NA },
      stuck,
      { ...stuck, status: NA },
    ],
    [
      'damage that was noted on both keeps the last words',
      {},
      { status: DIRTY, comments: 'Stains' },
      stuck,
      { ...stuck, status: DIRTY, comments: 'Stains' },
    ],
  ])('though another device has saved since: %s', (_, before, mine, answer, expected) => {
    const den = (item: Partial<ChecklistAttribute>) => [room('Den', door(item))];
    expect(keepUnsaved(den(answer), den(mine), [den(before)])).toEqual(den(expected));
  });

  it('though another device has removed the room, which is made anew for damage that isn’t saved', () => {
    const saved = door({ id: 501, residentRoomId: 5, status: REPAIR, comments: 'Stuck', images: [stored] });
    const mine = { ...saved, comments: 'Stuck, and scratched', images: [stored, fresh] };
    expect(keepUnsaved([], [room('Den', saved)], [[room('Den', saved)]])).toEqual([]);
    expect(keepUnsaved([], [room('Den', mine)], [[room('Den', saved)]])).toEqual([
      room('Den', { ...mine, id: undefined, residentRoomId: null, images: [fresh] }),
    ]);
  });

  it('and nothing is left of what isn’t kept once all was saved', () => {
    const rooms = [room('Den', door({ status: GOOD, comments: 'Stains', images: [fresh] }))];
    const saved = draftReducer({ rooms, known: [], unitId: 201 }, inspectionAction.allSaved());
    expect(saved?.rooms).toEqual([room('Den', door({ status: GOOD, comments: '', images: [] }))]);
  });
});

it('proposes the next number of a kind, and tells a name that is taken however it is written', () => {
  const rooms = [room('Bedroom'), room('Bedroom # 3')];
  expect(proposeName(rooms, { id: '4', category: 'Bedroom' })).toBe('Bedroom # 3');
  expect(proposeName(rooms, { id: 5, category: 'Bathroom' })).toBe('Bathroom # 1');
  expect([' bedroom # 3 ', 'Bedroom # 2'].map((name) => isNameTaken(rooms, name))).toEqual([true, false]);
});
