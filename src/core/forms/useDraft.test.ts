/*
 * Runs `useDraft` on a small order screen over an in-memory storage and checks when a draft is
 * offered, written and removed. `openOrder` can put a draft into storage, renders the hook and
 * waits for its reads; `answer` presses a button of the question, a rerender stands for typing,
 * and `pass` lets the write pause run out. Storage is emptied and a user signed in before each
 * test, since the hook offers nothing without a login phone.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { act, renderHook } from '@testing-library/react-native';
import { AppState } from 'react-native';
import { dispatch, login, logout } from '../login';
import { openScreen } from '../nav/testing';
import { closeDialog, dialogs } from '../ui/overlay/dialogs';
import { toasts } from '../ui/overlay/toast';
import { markAnswered, markSent } from './sentMarks';
import { useDraft } from './useDraft';

jest.mock('@react-native-async-storage/async-storage', () =>
  jest.requireActual('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);

const key = 'xsbusinessStorage';
const stored = async () => JSON.parse((await AsyncStorage.getItem(key)) ?? '{}').text;
/**
 * Waits in real time inside `act`, so that state updates made meanwhile are applied. 5 ms leave
 * room for the storage reads, and 350 ms outlast the hook's write pause of 300.
 */
const pass = (ms: number) => act(() => new Promise((done) => setTimeout(done, ms)));

const asked = () => {
  const [dialog] = dialogs.get();
  return dialog?.kind === 'alert' ? dialog.question : undefined;
};
const answer = (goOn: boolean) =>
  act(async () => {
    const [dialog] = dialogs.get();
    const button = asked()?.buttons?.find(({ text }) => text === (goOn ? '继续' : '新增'));
    if (dialog) closeDialog(dialog, button?.onPress);
  });

/** An order screen: what is typed comes in as `text`. */
async function openOrder(draft?: unknown, keepWhile?: boolean) {
  if (draft !== undefined) await AsyncStorage.setItem(key, JSON.stringify(draft));
  const read = jest.fn();
  const screen = openScreen();
  const view = renderHook(
    ({ text }: { text: string }) =>
      useDraft<{ text: string }>({
        key,
        keepWhile,
        read,
        // An empty text means nothing worth keeping, so a rerender with '' removes the draft
        // written before.
        write: () => (text ? { text } : undefined),
        // Throws for a draft without a text, which is how the damaged {} below fails.
        offered: ({ text: old }) => ({ text: `是否继续${old.trim()}？`, ok: '继续', cancel: '新增' }),
      }),
    { initialProps: { text: '' }, wrapper: screen.wrapper },
  );
  await pass(5);
  return { ...view, screen, read, submission: () => view.result.current.submission.current };
}

beforeEach(async () => {
  await AsyncStorage.clear();
  dispatch(login({ loginPhone: '13800000001' }));
});

test('what is typed under the question does not replace the draft on offer', async () => {
  const { rerender, read } = await openOrder({ text: 'old' });
  rerender({ text: 'typed' });
  // Long enough for a write, yet none comes: the hook starts no timer before the question is
  // answered.
  await pass(350);
  expect(await stored()).toBe('old');
  await answer(true);
  expect(read).toHaveBeenCalledWith({ text: 'old' });
});

test('nobody but its user is asked about a draft: a sign-in over it takes the question back', async () => {
  const { screen, read } = await openOrder({ text: 'old' });
  expect(asked()).toBeDefined();
  // Leaving aborts the question, which is not the same as a no: the draft stays in storage and is
  // offered again after the login.
  await act(async () => screen.leave());
  expect(asked()).toBeUndefined();
  act(() => dispatch(logout()));
  await act(async () => screen.comeBack());
  await pass(5);
  expect(asked()).toBeUndefined();
  act(() => dispatch(login({ loginPhone: '13800000001' })));
  await pass(5);
  await answer(true);
  expect(read).toHaveBeenCalledWith({ text: 'old' });
});

test('a refused draft goes, and the new document takes its place', async () => {
  const { rerender, read } = await openOrder({ text: 'old' });
  await answer(false);
  expect(await stored()).toBeUndefined();
  rerender({ text: 'new' });
  await pass(350);
  expect(await stored()).toBe('new');
  rerender({ text: '' });
  await pass(350);
  expect(await stored()).toBeUndefined();
  expect(read).not.toHaveBeenCalled();
});

test('a draft whose document was saved under the question does not begin it again', async () => {
  const { read } = await openOrder({ text: 'old' });
  // Stands for a save that removed the draft while the dialog was open. After a yes the hook reads
  // storage once more and finds nothing to go on with.
  await AsyncStorage.removeItem(key);
  await answer(true);
  expect(read).not.toHaveBeenCalled();
});

test.each([[null], [7], [{}]])(
  'a damaged draft %j does not keep the next one from being written',
  async (damaged) => {
    // Only {} gets as far as the warning; null and 7 already count as no draft.
    jest.spyOn(console, 'warn').mockImplementation();
    const { rerender } = await openOrder(damaged);
    expect(asked()).toBeUndefined();
    rerender({ text: 'new' });
    await pass(350);
    expect(await stored()).toBe('new');
  },
);

test('the last words are kept when the client is put aside or the screen closes', async () => {
  const listen = jest.spyOn(AppState, 'addEventListener');
  const { rerender, unmount } = await openOrder();
  rerender({ text: 'put aside' });
  // Calls the listener registered last, which writes at once instead of waiting for the 300 ms to
  // pass.
  act(() => listen.mock.calls.at(-1)?.[1]('background'));
  await pass(0);
  expect(await stored()).toBe('put aside');
  rerender({ text: 'closed' });
  unmount();
  await pass(0);
  expect(await stored()).toBe('closed');
});

test('a full storage is told once, and the draft is written as soon as there is room', async () => {
  const { rerender } = await openOrder();
  const write = jest.mocked(AsyncStorage.setItem);
  const kept = write.getMockImplementation();
  write.mockImplementation(() => Promise.reject(new Error('QuotaExceededError')));
  rerender({ text: 'order' });
  await pass(350);
  const first = toasts.get().message;
  expect(first?.text).toContain('无法暂存');
  // An unchanged text is normally not written again. After a failed write it is tried once more,
  // but without a second toast.
  rerender({ text: 'order' });
  await pass(350);
  expect(toasts.get().message).toBe(first);
  write.mockImplementation(kept);
  rerender({ text: 'order' });
  await pass(350);
  expect(await stored()).toBe('order');
});

test('a saved document leaves no draft behind, not even by a late write, but leaves the next one alone', async () => {
  const first = await openOrder();
  first.rerender({ text: 'order' });
  await pass(350);
  first.rerender({ text: 'order, saved' });
  // The text typed last still waits for its write. `clear` closes the hook first, so neither that
  // timer nor the unmount brings the draft back.
  await act(() => first.result.current.clear());
  await pass(350);
  first.unmount();
  expect(await stored()).toBeUndefined();

  const second = await openOrder();
  second.rerender({ text: 'next order' });
  await pass(350);
  // The stored draft now carries the second order's submission, so the first one's `clear` leaves
  // it in place.
  await act(() => first.result.current.clear());
  expect(await stored()).toBe('next order');

  const keepsNone = await openOrder(undefined, false);
  await act(() => keepsNone.result.current.clear());
  expect(await stored()).toBe('next order');
});

test('the offer tells of a draft that may be stored already, and one that is stored is not offered', async () => {
  // Sent but not answered, so the offer has to begin with the warning.
  await markSent('A', 'content');
  const { submission, unmount } = await openOrder({ text: 'order', submission: 'A' });
  expect(asked()?.text).toMatch(/可能已经保存成功[\s\S]*是否继续order？/);
  await answer(true);
  expect(submission()).toBe('A');
  unmount();

  // Replaces the unanswered mark with one of success under the same id, so the draft is dropped
  // without a question.
  await markAnswered('A', 'content', 'A');
  await openOrder({ text: 'order', submission: 'A' });
  expect(asked()).toBeUndefined();
  expect(await stored()).toBeUndefined();
});
