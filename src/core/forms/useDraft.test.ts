import AsyncStorage from '@react-native-async-storage/async-storage';
import { act, renderHook } from '@testing-library/react-native';
import { AppState } from 'react-native';
import { useDraft } from './useDraft';

jest.mock('@react-native-async-storage/async-storage', () =>
  jest.requireActual('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);

const key = 'xsbusinessStorage';
const stored = () => AsyncStorage.getItem(key);
const pass = (ms: number) => act(() => new Promise((done) => setTimeout(done, ms)));

/** An order screen: what is typed comes in as `text`; the question about the draft waits for `answer`. */
async function openOrder(draft?: string) {
  if (draft) await AsyncStorage.setItem(key, JSON.stringify(draft));
  else await AsyncStorage.removeItem(key);
  let answer = (_goOn: boolean) => {};
  const read = jest.fn();
  const view = renderHook(
    ({ text }: { text: string }) =>
      useDraft<string>({
        key,
        read,
        write: () => text || undefined,
        offered: () =>
          new Promise((resolve) => {
            answer = resolve;
          }),
      }),
    { initialProps: { text: '' } },
  );
  await pass(5);
  return { ...view, read, answer: (goOn: boolean) => act(async () => answer(goOn)) };
}

test('what is typed under the question does not replace the draft on offer', async () => {
  const { rerender, answer, read } = await openOrder('old');
  rerender({ text: 'typed' });
  await pass(350);
  expect(await stored()).toBe('"old"');
  await answer(true);
  expect(read).toHaveBeenCalledWith('old');
});

test('a refused draft goes, and the new document takes its place', async () => {
  const { rerender, answer, read } = await openOrder('old');
  await answer(false);
  expect(await stored()).toBeNull();
  rerender({ text: 'new' });
  await pass(350);
  expect(await stored()).toBe('"new"');
  rerender({ text: '' });
  await pass(350);
  expect(await stored()).toBeNull();
  expect(read).not.toHaveBeenCalled();
});

test('the last words are kept when the client is put aside or the screen closes', async () => {
  const listen = jest.spyOn(AppState, 'addEventListener');
  const { rerender, unmount } = await openOrder();
  rerender({ text: 'put aside' });
  act(() => listen.mock.calls.at(-1)?.[1]('background'));
  expect(await stored()).toBe('"put aside"');
  rerender({ text: 'closed' });
  unmount();
  expect(await stored()).toBe('"closed"');
});

test('a saved document leaves no draft behind, not even by a late write', async () => {
  const { rerender, result, unmount } = await openOrder();
  rerender({ text: 'order' });
  await pass(350);
  rerender({ text: 'order, saved' });
  await act(() => result.current.clear());
  await pass(350);
  unmount();
  expect(await stored()).toBeNull();
});
