import { applyMiddleware, createStore } from 'redux';
import createSagaMiddleware from 'redux-saga';
import { authAction } from './authorization/actions';
import { inTurn } from './inTurn';
import { type ActionOf, call, takeEvery } from './effects';

const settled = () => new Promise((resolve) => setTimeout(resolve, 5));

test('edits of one thing are sent one after another, and what still waits is not sent after a sign-out', async () => {
  const sent: string[] = [];
  const answers: Record<string, (failure?: Error) => void> = {};
  const send = (edit: string) =>
    new Promise<void>((resolve, reject) => {
      sent.push(edit);
      answers[edit] = (failure) => (failure ? reject(failure) : resolve());
    });
  const sagas = createSagaMiddleware({ onError: () => undefined });
  const store = createStore(() => null, applyMiddleware(sagas));
  const edit = (thing: string, what: string) => store.dispatch(authAction.loginEmail(thing, what));
  sagas.run(
    takeEvery('LOGIN_EMAIL', function* ({ username: thing, password: what }: ActionOf<'LOGIN_EMAIL'>) {
      yield* call(inTurn(thing, () => call(send, what)));
    }),
  );

  edit('a', 'like');
  edit('a', 'unlike');
  edit('b', 'attend');
  edit('a', 'reply');
  expect(sent).toEqual(['like', 'attend']);
  answers.like?.(new Error('refused'));
  await settled();
  edit('a', 'like again');
  expect(sent).toEqual(['like', 'attend', 'unlike']);
  store.dispatch(authAction.deauth());
  answers.unlike?.();
  await settled();
  expect(sent).toEqual(['like', 'attend', 'unlike']);
  edit('a', 'next resident’s like');
  await settled();
  expect(sent.at(-1)).toBe('next resident’s like');
});

test('a routine that is cancelled while it waits doesn’t let later ones overtake earlier ones', async () => {
  const asked: string[] = [];
  let answer = () => {};
  const sagas = createSagaMiddleware();
  createStore(() => null, applyMiddleware(sagas));
  const ask = (name: string) =>
    sagas.run(
      inTurn('rooms', () =>
        call(() => {
          asked.push(name);
          return new Promise<void>((resolve) => (answer = resolve));
        }),
      ),
    );

  ask('save');
  ask('read').cancel();
  ask('read again');
  await settled();
  expect(asked).toEqual(['save']);
  answer();
  await settled();
  expect(asked).toEqual(['save', 'read again']);
});
