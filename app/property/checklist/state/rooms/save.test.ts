import * as fc from 'fast-check';
import type { ChecklistAttribute, ChecklistPhotoUpload, SavedChecklistRoom } from '@core/api/types';
import type { Answer, Received } from '@core/api/testServer';
import { authAction } from '@/store/authorization/actions';
import { createTestPhone, signInOf, until } from '@/root/testPhone';
import { setupAction } from '@/store/setup/actions';
import { mimoAction } from '../info/actions';
import { inspectionAction } from './actions';
import type { ItemEdit } from './editItem';
import { getShownPhotos, needsAttention } from './items';
import type { ChecklistRoom } from './readRooms';
import { inspectionSelector } from './selectors';

const itemNames = ['Door', 'Window'];
const template = (category: string) => ({
  id: 4,
  category,
  next_level: itemNames.map((name, index) => ({ id: index, name })),
});

/** Saves as the real service does: items without an `id` are created, and so are rooms without a `residentRoomId`. */
function createService() {
  let rooms: SavedChecklistRoom[] | undefined;
  let lastId = 0;
  const findItem = (id: unknown) =>
    rooms
      ?.flatMap(({ residentRoomCheckListInfo }) => residentRoomCheckListInfo)
      .find((item) => item.id === id);

  function save(given: SavedChecklistRoom): SavedChecklistRoom {
    const roomId =
      given.residentRoomCheckListInfo.find((item) => item.residentRoomId)?.residentRoomId ?? ++lastId;
    const residentRoomCheckListInfo = given.residentRoomCheckListInfo.map((item) => ({
      ...item,
      id: item.id ?? ++lastId,
      residentRoomId: roomId,
      images: findItem(item.id)?.images ?? [],
    }));
    const room = { ...given, residentRoomCheckListInfo };
    const isSame = (one: SavedChecklistRoom) => one.residentRoomCheckListInfo[0]?.residentRoomId === roomId;
    rooms = rooms?.some(isSame) ? rooms.map((one) => (isSame(one) ? room : one)) : [...(rooms ?? []), room];
    return room;
  }

  function changePhoto({ isDeleted, photoId, photoName, residentRoomCheckListId }: ChecklistPhotoUpload) {
    const item = findItem(residentRoomCheckListId);
    if (!item) throw new Error('There is no such item');
    const images = item.images ?? [];
    const id = ++lastId;
    item.images = isDeleted
      ? images.filter((photo) => photo.id !== photoId)
      : [...images, { id, imageUrl: `https://photos/${id}`, fileName: photoName }];
  }

  return {
    getRooms: () => rooms ?? [],
    answer({ method, url, body }: Received): unknown {
      if (method === 'POST') return (JSON.parse(body) as SavedChecklistRoom[]).map(save);
      if (method === 'PUT') return changePhoto(JSON.parse(body));
      if (method === 'DELETE')
        return void (rooms = rooms?.filter(({ roomName }) => !url.endsWith(`/${roomName}`)));
      return rooms
        ? { isResidentCheckListTemplateSaved: true, residentCheckListTemplateData: rooms }
        : { checkListTemplateData: [template('Den'), template('Hall')], residentCheckListInfo: { id: 7 } };
    },
  };
}

/** Leaves out comments and photos of Good and NA items, which are not saved. */
const describeItem = (item: ChecklistAttribute) => [
  item.attributeName,
  item.status || 0,
  ...(needsAttention(item)
    ? [item.comments || '', ...getShownPhotos(item).map(({ fileName }) => fileName)]
    : []),
];
const describeRoom = (name: string, items: readonly ChecklistAttribute[]) => [
  name,
  ...items.map(describeItem),
];

async function startInspecting() {
  let service = createService();
  let faults: string[] = [];
  const { startApp } = await createTestPhone((request): Answer => {
    if (!request.url.startsWith('/checklist/')) return { body: { move_in_checklist: true } };
    if (request.url.startsWith('/checklist/ResidentCheckList/')) return { body: { id: 7 } };
    const fault = faults.shift();
    if (fault === 'refused') return { status: 400 };
    const body = fault === 'lost before' ? undefined : service.answer(request);
    return fault ? undefined : { body };
  });
  const app = await startApp();
  app.dispatch(authAction.saveAuth(...signInOf('Ada')));
  app.dispatch(setupAction.setup());
  await until(() => app.getState().setup.completed);

  const getDraft = () => inspectionSelector.getDraft(app.getState());
  const isIdle = ({ loading, isFetching } = app.getState()) => !loading.overlayLoading && !isFetching.rooms;
  return {
    ...app,
    async begin() {
      app.dispatch(authAction.deauth('everything'));
      app.dispatch(authAction.saveAuth(...signInOf('Ada')));
      app.dispatch(mimoAction.fetchChecklistInfoSuccess({ id: 7 }));
      service = createService();
      faults = [];
      app.dispatch(inspectionAction.fetchRooms());
      await until(() => getDraft() !== undefined);
    },
    async run(action: { type: string }, withFaults: Faults = []) {
      faults = [...withFaults];
      app.messages.splice(0);
      app.dispatch(action);
      await until(isIdle);
      faults = [];
    },
    getRooms: (): readonly ChecklistRoom[] => getDraft()?.rooms ?? [],
    getSeen: () => getDraft()?.rooms.map((room) => describeRoom(room.category, room.next_level)),
    getSaved: () =>
      service.getRooms().map((room) => describeRoom(room.roomName, room.residentRoomCheckListInfo)),
  };
}

type Faults = readonly string[];
type Place = { room: string; item: string };
type Step =
  | (Place & { edit: ItemEdit })
  | (Place & { photo: 'add' | 'remove' })
  | { save: Faults }
  | { read: Faults }
  | { removed: string; faults: Faults }
  | { added: string };

const fault = fc.constantFrom('', '', 'refused', 'lost before', 'lost after');
const faults = fc.array(fault, { maxLength: 4 });
const inDen = { room: fc.constant('Den'), item: fc.constant('Door') };
const anywhere = { room: fc.constantFrom('Den', 'Loft'), item: fc.constantFrom(...itemNames) };
const step: fc.Arbitrary<Step> = fc.oneof(
  { weight: 4, arbitrary: fc.record({ ...inDen, edit: fc.record({ status: fc.constantFrom(1, 2) }) }) },
  { weight: 4, arbitrary: fc.record({ save: faults }) },
  { weight: 2, arbitrary: fc.record({ ...inDen, photo: fc.constantFrom('add', 'remove') }) },
  fc.record({ ...anywhere, edit: fc.record({ status: fc.constantFrom(1, 2) }) }),
  fc.record({ ...anywhere, edit: fc.record({ comments: fc.constantFrom('', 'Stuck') }) }),
  fc.record({ read: faults }),
  fc.record({ removed: fc.constantFrom('Loft', 'Hall'), faults }),
  fc.constant({ added: 'Loft' }),
);

const rate = (status: number): Step => ({ room: 'Den', item: 'Door', edit: { status } });
const addPhoto: Step = { room: 'Den', item: 'Door', photo: 'add' };
const toRepair: Step[] = [rate(2), addPhoto, { save: [] }];
/** The resident changes a rating back after a failed save. */
const examples: [Step[]][] = [
  [[...toRepair, rate(1), { save: ['', 'lost after'] }, rate(2)]],
  [[...toRepair, rate(1), { save: ['', '', 'lost before'] }, rate(2)]],
  [[...toRepair, rate(1), { save: ['', '', 'lost after'] }, rate(2)]],
];

test('a photo that the service has kept is there again when its rating is changed back', async () => {
  const app = await startInspecting();
  await app.begin();
  const edit = (change: ItemEdit) => app.dispatch(inspectionAction.editItem('Den', 'Door', change));
  const save = (withFaults?: Faults) => app.run(inspectionAction.saveRooms(false, ''), withFaults);
  edit({ status: 2 });
  edit({ addedPhoto: { fileName: 'a.jpg', uri: 'file:a.jpg', base64: 'Qg==' } });
  await save();
  edit({ status: 1 });
  await save(['', '', 'refused']);
  const getPhotos = () => app.getRooms()[0]?.next_level[0]?.images ?? [];
  await until(() => getPhotos().every(({ isDeleted }) => !isDeleted));

  edit({ status: 2 });
  await save();
  expect(app.getSaved()[0]?.[1]).toEqual(['Door', 2, '', 'a.jpg']);
});

test('whatever gets lost on the way, a later save leaves the service with what the resident sees', async () => {
  const app = await startInspecting();
  let photos = 0;
  const edit = (room: string, item: string, change: ItemEdit) =>
    app.dispatch(inspectionAction.editItem(room, item, change));
  async function save(withFaults: Faults) {
    const seen = app.getSeen();
    await app.run(inspectionAction.saveRooms(false, ''), withFaults);
    const isSaved = app.messages.some((message) => message.startsWith('Your Move-in Checklist is saved'));
    if (isSaved) expect(app.getSaved()).toEqual(seen);
    return isSaved;
  }

  const life = fc.asyncProperty(fc.array(step, { minLength: 2, maxLength: 15 }), async (steps) => {
    await app.begin();
    for (const one of steps) {
      if ('save' in one) await save(one.save);
      else if ('removed' in one) {
        await app.run(inspectionAction.removeRoom(one.removed), one.faults);
        await app.run(inspectionAction.fetchRooms()); // the room may be gone although the answer got lost
      } else if ('added' in one) {
        const items = itemNames.map((attributeName) => ({ attributeName, residentRoomId: null }));
        const loft = { category: one.added, opened: true, next_level: items };
        app.dispatch(inspectionAction.fetchNewRoomSuccess(loft));
      } else if ('read' in one) {
        const seen = app.getSeen();
        await app.run(inspectionAction.fetchRooms(), one.read);
        expect(app.getSeen()).toEqual(seen);
      } else if ('edit' in one) edit(one.room, one.item, one.edit);
      else if (one.photo === 'add') {
        const fileName = `${photos++}.jpg`;
        edit(one.room, one.item, { addedPhoto: { fileName, uri: `file:${fileName}`, base64: 'Qg==' } });
      } else {
        const items = app.getRooms().find(({ category }) => category === one.room)?.next_level;
        const item = items?.find(({ attributeName }) => attributeName === one.item);
        const [photo] = item ? getShownPhotos(item) : [];
        if (photo) edit(one.room, one.item, { removedPhoto: photo });
      }
    }
    expect(await save([])).toBe(true);
  });
  await fc.assert(life, { numRuns: 60, examples });
});
