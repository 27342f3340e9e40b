import type { SavedChecklistRoom } from '@core/api/types';
import { startServices } from '../testing';

const { call, signIn } = startServices();

it('makes a room anew for whoever sends it without its ids, and keeps its photos when it is changed', async () => {
  const { id_token: token } = await signIn('resident@example.test');
  const send = async (path: string, method: string, body: unknown) =>
    (await call(`/checklist/${path}`, { token, method, body })).body;
  const save = (rooms: object[]): Promise<SavedChecklistRoom[]> =>
    send('ResidentCheckListTemplate', 'POST', rooms);
  const read = async (): Promise<SavedChecklistRoom[]> =>
    (await call('/checklist/ResidentCheckListTemplate/property/11/101/201', { token })).body
      .residentCheckListTemplateData;

  const den = {
    roomName: 'Den',
    id: null,
    residentRoomCheckListInfo: [{ attributeName: 'Door', status: 2 }],
  };
  const [saved] = await save([den]);
  const [item] = saved?.residentRoomCheckListInfo ?? [];
  await save([den]);
  expect(await read()).toHaveLength(2);

  const photo = { photo: 'iVBORw0KGgo=', photoName: 'a.png', residentRoomCheckListId: item?.id };
  await send('ResidentCheckListImage', 'PUT', photo);
  await save([{ ...den, residentRoomCheckListInfo: [{ ...item, status: 3, images: [] }] }]);
  const rooms = await read();
  expect(rooms).toHaveLength(2);
  expect(rooms[0]?.residentRoomCheckListInfo).toEqual([
    {
      ...item,
      status: 3,
      images: [{ id: expect.any(Number), imageUrl: expect.any(String), fileName: 'a.png' }],
    },
  ]);
});
