import AsyncStorage from '@react-native-async-storage/async-storage';
import { act, renderHook } from '@testing-library/react-native';
import { forgetUser } from '../../storage';
import { toasts } from '../../ui/overlay/toast';
import { useWaitingPhotos } from './useWaitingPhotos';

jest.mock('@react-native-async-storage/async-storage', () =>
  jest.requireActual('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);
// The files are only names here.
jest.mock('../../ports/filePart', () => ({ filePart: async () => ({ name: 'a.jpg', value: new Blob() }) }));
jest.spyOn(console, 'warn').mockImplementation();

const key = 'visitPhotos-1';
const photo = (name: string) => ({ file: { path: `/${name}.jpg`, mime: 'image/jpeg', name }, about: 0 });
const settled = () => act(() => new Promise((done) => setTimeout(done, 20)));

/** Opens a screen over two photos that wait; the service answers the first upload when the test says so. */
async function open() {
  await AsyncStorage.setItem(key, JSON.stringify([photo('a'), photo('b')]));
  let answer = (_reply: Response | Error) => {};
  global.fetch = jest.fn(
    () =>
      new Promise<Response>((resolve, reject) => {
        answer = (reply) => (reply instanceof Error ? reject(reply) : resolve(reply));
      }),
  );
  const enter = jest.fn(async () => ({ code: 0 }));
  const { result } = renderHook(() => useWaitingPhotos(key, { enter }));
  await settled();
  return {
    result,
    enter,
    answer: async (reply: object | Error) => {
      answer(reply instanceof Error ? reply : new Response(JSON.stringify(reply)));
      await settled();
    },
  };
}

test('photos on their way are neither sent nor kept for the user who signs in next', async () => {
  const { enter, answer } = await open();
  await forgetUser();
  await answer({ code: 0, item: { url: '/upload/a.jpg' } });
  expect(enter).not.toHaveBeenCalled();
  expect(global.fetch).toHaveBeenCalledTimes(1);
  expect(await AsyncStorage.getItem(key)).toBeNull();
});

test('whose photos do not fit on the device is told not to close the client', async () => {
  const { result, answer } = await open();
  expect(result.current.kept).toBe(true);
  jest.mocked(AsyncStorage.setItem).mockRejectedValueOnce(new Error('full'));
  await answer(new Error('lost'));
  expect(result.current).toMatchObject({ kept: false, waiting: [photo('b'), photo('a')] });
  expect(toasts.get().message?.text).toContain('请不要关闭');
});
