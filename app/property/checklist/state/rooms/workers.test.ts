import type { ChecklistInfo } from '@core/api/types';
import type { Answer, Received } from '@core/api/testServer';
import { createIsFetchingSelector } from '@core/store/status';
import { authAction } from '@/store/authorization/actions';
import { setupAction } from '@/store/setup/actions';
import { createTestPhone, signInOf, until } from '@/root/testPhone';
import { unitSelector } from '@/store/unit/selectors';
import { appMessages } from '@/vocabulary/appMessages';
import { mimoAction } from '../info/actions';
import { inspectionAction } from './actions';
import type { ChecklistRoom } from './readRooms';
import { inspectionSelector } from './selectors';

/** `answer` is called for requests about the rooms. */
async function startInspecting(
  answer: (request: Received) => Answer | Promise<Answer>,
  info: ChecklistInfo = {},
) {
  const { startApp } = await createTestPhone((request) => {
    if (!request.url.startsWith('/checklist/')) return { body: { move_in_checklist: true } };
    return request.url.startsWith('/checklist/ResidentCheckList/')
      ? { body: { id: 7, ...info } }
      : answer(request);
  });
  const app = await startApp();
  const restart = async () => {
    await app.close();
    return startApp();
  };
  async function signIn(name: string) {
    app.dispatch(authAction.saveAuth(...signInOf(name)));
    app.dispatch(setupAction.setup());
    await until(() => app.getState().setup.completed);
    app.dispatch(mimoAction.fetchChecklistInfoSuccess({ id: 7 }));
  }
  await signIn('Ada');
  const show = (rooms: ChecklistRoom[], known: ChecklistRoom[] = []) => {
    const unitId = unitSelector.getUnitId(app.getState());
    app.dispatch(inspectionAction.fetchRoomsSuccess({ rooms, known, unitId }));
  };
  return { ...app, signIn, restart, show };
}

const isFetchingRooms = createIsFetchingSelector('ROOMS');
const photo = (fileName: string) => ({ fileName, base64: 'Qg==', uri: `file:${fileName}` });
const door = { attributeName: 'Door', status: 2, comments: 'Stuck' };
const den = { category: 'Den', residentCheckListId: 7, opened: true };

test('photos that wait for their turn end with the sign-out, and hold up nobody after it', async () => {
  const sent: string[] = [];
  let arrive = () => {};
  const app = await startInspecting(async ({ method, body }) => {
    if (method === 'POST')
      return { body: [{ roomName: 'Den', residentRoomCheckListInfo: [{ ...door, id: 1 }] }] };
    if (method === 'PUT') {
      sent.push(JSON.parse(body).photoName);
      await new Promise<void>((resolve) => (arrive = resolve));
    }
    return { body: { checkListTemplateData: [{ id: 4, category: 'Loft', next_level: [] }] } };
  });
  const images = [photo('a.jpg'), photo('b.jpg')];
  const rooms = [{ ...den, next_level: [{ ...door, images }] }];
  app.show(rooms);
  app.dispatch(inspectionAction.saveRooms(false, ''));
  await until(() => sent.length === 1);

  app.dispatch(authAction.deauth());
  expect(app.getState().loading.overlayLoading).toBe(false);
  arrive();
  await app.signIn('Bo');
  app.dispatch(inspectionAction.fetchRooms());
  await until(() => inspectionSelector.getDraft(app.getState())?.rooms !== undefined);
  expect(inspectionSelector.getDraft(app.getState())?.rooms?.map(({ category }) => category)).toEqual([
    'Loft',
  ]);
  expect(sent).toEqual(['a.jpg']);
  expect(app.messages).toEqual([]);
});

test('what was rated but not saved waits for the resident, with the photos that the phone still has', async () => {
  const keepOnly = jest.fn(async () => undefined);
  const removeCopies = async () => undefined;
  const find = async (uri: string) =>
    uri === 'file:b.jpg' ? { uri: 'file:new/b.jpg', base64: 'Qg==' } : undefined;
  jest.doMock('@core/platform/pickedFiles', () => ({ pickedFiles: { keepOnly, find, removeCopies } }));
  const app = await startInspecting(() => ({ body: {} }));
  const stored = { id: 31, imageUrl: 'https://photos/31', fileName: 'a.jpg', isDeleted: true };
  const withPhotos = (...images: object[]) => [{ ...den, next_level: [{ ...door, images }] }];
  const rooms = withPhotos(stored, photo('b.jpg'), photo('lost.jpg'));
  app.show(rooms);
  const next = await app.restart();
  const draft = inspectionSelector.getDraft(next.getState());
  expect(draft?.rooms).toEqual(withPhotos(stored, { ...photo('b.jpg'), uri: 'file:new/b.jpg' }));
  expect(keepOnly).toHaveBeenLastCalledWith(['file:new/b.jpg']);

  next.dispatch(authAction.deauth());
  expect(keepOnly).toHaveBeenLastCalledWith(['file:new/b.jpg']);
  next.dispatch(authAction.saveAuth(...signInOf('Bo')));
  expect(keepOnly).toHaveBeenLastCalledWith([]);
});

test('a rating that was changed back after the app had ended during a save is saved', async () => {
  let saved = [{ roomName: 'Den', residentRoomCheckListInfo: [{ ...door, id: 1, residentRoomId: 5 }] }];
  let isEnding = true;
  const app = await startInspecting(async ({ method, body }) => {
    if (method === 'POST') saved = JSON.parse(body);
    if (method === 'POST' && isEnding) {
      app.endAfter(0);
      isEnding = false;
      return undefined;
    }
    return {
      body:
        method === 'POST'
          ? saved
          : { isResidentCheckListTemplateSaved: true, residentCheckListTemplateData: saved },
    };
  });
  const getStatus = () => saved[0]?.residentRoomCheckListInfo[0]?.status;
  const before = { ...den, next_level: [{ ...door, id: 1, residentRoomId: 5 }] };
  app.show([before], [before]);
  app.dispatch(inspectionAction.editItem('Den', 'Door', { status: 1 }));
  app.dispatch(inspectionAction.saveRooms(false, ''));
  await until(() => !isEnding);
  expect(getStatus()).toBe(1);

  const next = await app.restart();
  next.dispatch(inspectionAction.editItem('Den', 'Door', { status: 2 }));
  next.dispatch(mimoAction.fetchChecklistInfoSuccess({ id: 7 }));
  next.dispatch(setupAction.setup());
  await until(() => next.getState().setup.completed);
  next.dispatch(inspectionAction.saveRooms(false, ''));
  await until(() => next.messages.length > 0);
  expect(getStatus()).toBe(2);
});

test('a room that was removed can be added again while the others are still read', async () => {
  let arrive: (() => void) | undefined;
  let saved = [{ roomName: 'Den', residentRoomCheckListInfo: [{ ...door, residentRoomId: 5 }] }];
  const app = await startInspecting(async ({ method }) => {
    if (method === 'DELETE') saved = [];
    else if (saved.length === 0) await new Promise<void>((resolve) => (arrive = resolve));
    return { body: { isResidentCheckListTemplateSaved: true, residentCheckListTemplateData: saved } };
  });
  const rooms = [{ ...den, next_level: [{ ...door, residentRoomId: 5 }] }];
  app.show(rooms, rooms);
  app.dispatch(inspectionAction.removeRoom('Den'));
  await until(() => arrive !== undefined);

  const again = { ...den, next_level: [{ ...door, status: 1 }] };
  app.dispatch(inspectionAction.fetchNewRoomSuccess(again));
  arrive?.();
  await until(() => !isFetchingRooms(app.getState()));
  expect(inspectionSelector.getDraft(app.getState())?.rooms).toEqual([again]);
});

test('a checklist that was handed in on another device isn’t saved any more, and the resident is told', async () => {
  const sent: string[] = [];
  const app = await startInspecting(
    ({ method }) => {
      sent.push(method);
      return { body: {} };
    },
    { checklistStatus: 'Completed' },
  );
  app.show([{ ...den, next_level: [door] }]);
  app.dispatch(inspectionAction.saveRooms(false, ''));
  await until(() => app.messages.length > 0);
  expect(app.messages).toEqual([appMessages.checklistHandedIn]);
  expect(sent).toEqual([]);
  expect(inspectionSelector.getDraft(app.getState())?.rooms[0]?.next_level).toEqual([door]);
});

test('two phones that begin the same checklist end up with the same rooms', async () => {
  const window = { attributeName: 'Window', status: 0 };
  const saved = {
    roomName: 'Den',
    residentRoomCheckListInfo: [
      { ...door, id: 1 },
      { ...window, id: 2 },
    ],
  };
  let sent: unknown;
  const app = await startInspecting(async ({ method, body }) => {
    if (method === 'POST') sent = JSON.parse(body);
    if (method === 'POST') return { body: [saved] };
    return { body: { isResidentCheckListTemplateSaved: true, residentCheckListTemplateData: [saved] } };
  });
  const template = { ...den, next_level: [{ attributeName: 'Door' }, window] };
  const mine = { ...den, next_level: [{ attributeName: 'Door' }, { ...window, status: 1 }] };
  app.show([mine], [template]);
  app.dispatch(inspectionAction.saveRooms(false, ''));
  await until(() => app.messages.length > 0);
  const items = [
    { ...door, id: 1 },
    { attributeName: 'Window', id: 2, status: 1 },
  ];
  expect(sent).toMatchObject([{ roomName: 'Den', residentRoomCheckListInfo: items }]);
});
