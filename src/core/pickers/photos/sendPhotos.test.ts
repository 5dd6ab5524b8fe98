import AsyncStorage from '@react-native-async-storage/async-storage';
import { dispatch, login, logout, setOfflineStatus } from '../../login';
import { forgetUser } from '../../storage';
import { dialogs } from '../../ui/overlay/dialogs';
import { toasts } from '../../ui/overlay/toast';
import { addPhoto, leavePhotos, type PhotoKind, sendPhotos, startSending } from './sendPhotos';
import { dropPhotos, pictureOf, waitingPhotos } from './waitingPhotos';

jest.mock('@react-native-async-storage/async-storage', () =>
  jest.requireActual('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);
// A phone's own form takes other files than that of a test.
jest.mock('../../ports/filePart', () => ({
  filePart: async ({ name }: { name: string }) => ({ name, value: new Blob() }),
}));
jest.spyOn(console, 'warn').mockImplementation();

/** The files of the phone. */
const mockFiles = new Set<string>();
jest.mock('expo-file-system', () => {
  class Entry {
    uri: string;
    constructor(...parts: (string | Entry)[]) {
      this.uri = parts.map((part) => (typeof part === 'string' ? part : part.uri)).join('/');
    }
    get name() {
      return this.uri.split('/').at(-1);
    }
    get exists() {
      return [...mockFiles].some((file) => file.startsWith(this.uri));
    }
    create() {}
    async move(target: Entry) {
      this.delete();
      mockFiles.add(target.uri);
    }
    delete() {
      for (const file of mockFiles) if (file.startsWith(this.uri)) mockFiles.delete(file);
    }
  }
  return { File: Entry, Directory: Entry, Paths: { document: 'file:///documents' } };
});

const kind = {
  key: 'display',
  name: '陈列照片',
  enter: jest.fn(async () => ({ code: 0 })),
  isEntered: jest.fn(async () => ({ code: 0, item: true })),
} satisfies PhotoKind<string>;
/** Saved by its user, together with what he types. */
const form = { key: 'form', name: '表单照片' };
startSending([kind, form]);

const settled = () => new Promise((done) => setTimeout(done, 20));
const stored = { code: 0, item: { url: '/upload/a.jpg' } };
/** What the image server answers to the file of this name. */
const uploads = jest.fn(async (_name: string): Promise<object> => stored);
global.fetch = jest.fn(async (_address, init) => {
  const { body } = init as unknown as { body: Map<string, File> };
  return new Response(JSON.stringify(await uploads(body.get('multipartFile')?.name ?? '')));
});

async function take(name: string, of: PhotoKind<string> = kind): Promise<void> {
  const path = `file:///cache/${name}.jpg`;
  mockFiles.add(path);
  await addPhoto(of, { path, mime: 'image/jpeg', name, size: 3 }, name, '大华');
  await settled();
}
const waiting = () => waitingPhotos.get().photos.filter(({ arrived }) => !arrived);
const about = () => waiting().map((photo) => photo.about);
const kept = async () => JSON.parse((await AsyncStorage.getItem('waitingPhotos')) ?? '[]').length;

beforeEach(async () => {
  await forgetUser('13800000009');
  jest.clearAllMocks();
  uploads.mockImplementation(async () => stored);
  dialogs.set([]);
  dispatch(setOfflineStatus(1));
  dispatch(login({ loginPhone: '1' }));
});

afterEach(() => jest.useRealTimers());
afterAll(() => forgetUser('13800000009'));

test('a photo taken without reception lies where it lasts, and leaves by itself once there is some', async () => {
  dispatch(setOfflineStatus(0));
  await take('a');
  expect([...mockFiles]).toEqual(['file:///documents/waitingPhotos/a.jpg']);
  expect(waiting().map(pictureOf)).toEqual([...mockFiles]);
  expect([uploads.mock.calls.length, await kept()]).toEqual([0, 1]);
  toasts.set({ loading: [] });
  await sendPhotos(waiting());
  await settled();
  expect(toasts.get().message?.text).toContain('有网络时继续上传');
  dispatch(setOfflineStatus(1));
  await settled();
  expect(kind.enter).toHaveBeenCalledWith({ url: '/upload/a.jpg' }, 'a');
  expect([mockFiles.size, about(), await kept()]).toEqual([0, [], 0]);
});

test('what somebody waits for right after a start goes once he is signed in', async () => {
  dispatch(setOfflineStatus(0));
  await take('a');
  dispatch(logout());
  dispatch({ type: 'loginning', payload: { offlineLogin: { loginPhone: '1' } } });
  dispatch(setOfflineStatus(1));
  const sent = sendPhotos(waiting());
  await settled();
  expect(uploads).not.toHaveBeenCalled();
  toasts.set({ loading: [] });
  dispatch(login({ loginPhone: '1' }));
  await sent;
  expect([about(), toasts.get().message?.text]).toEqual([[], undefined]);
});

test('a busy service gets it later, a refusal drops it and is told', async () => {
  uploads.mockResolvedValueOnce({ code: 500, msg: '系统繁忙' });
  await take('a');
  expect(about()).toEqual(['a']);
  kind.enter.mockResolvedValueOnce({ code: 1, msg: '陈列已结束' } as never);
  await sendPhotos(waiting());
  expect([about(), mockFiles.size]).toEqual([[], 0]);
  expect(toasts.get().message?.text).toBe('大华：陈列已结束');
});

test('whoever has gone on meanwhile is told which photo was refused', async () => {
  let answer = (_reply: object) => {};
  kind.enter.mockImplementationOnce(() => new Promise((resolve) => (answer = resolve as never)));
  await take('a');
  leavePhotos();
  answer({ code: 1, msg: '陈列已结束' });
  await settled();
  expect(dialogs.get()).toMatchObject([
    { question: { title: '陈列照片没有上传成功', text: '大华：陈列已结束' } },
  ]);
});

test('what may have been entered without a word is looked for, not entered twice', async () => {
  kind.enter.mockResolvedValueOnce({ code: 10 });
  await take('a');
  await sendPhotos(waiting());
  expect([kind.enter.mock.calls.length, kind.isEntered.mock.calls.length, about()]).toEqual([1, 1, []]);
});

test('a photo that never goes holds back no other, and one whose file is gone is told once', async () => {
  dispatch(setOfflineStatus(0));
  for (const name of ['a', 'b', 'c']) await take(name);
  mockFiles.delete('file:///documents/waitingPhotos/b.jpg');
  uploads.mockImplementation(async (name) => (name === 'a' ? { code: 10 } : stored));
  dispatch(setOfflineStatus(1));
  await settled();
  expect(about()).toEqual(['a', 'b', 'c']);
  await sendPhotos(waiting());
  await sendPhotos(waiting());
  expect([about(), dialogs.get().length]).toEqual([['a'], 1]);
});

test('who saves a form waits for its photo, not for one that hangs', async () => {
  let answer = (_reply: object) => {};
  uploads.mockImplementationOnce(() => new Promise((resolve) => (answer = resolve)));
  for (const name of ['a', 'b']) await take(name);
  await take('form', form);
  await sendPhotos(waiting().slice(-1));
  expect(waiting().at(-1)?.uploaded).toBeDefined();
  answer(stored);
  await settled();
  expect([uploads.mock.calls, about()]).toEqual([[['a'], ['form'], ['b']], ['form']]);
});

test('who waits for a photo that hangs itself goes on after a while', async () => {
  jest.useFakeTimers();
  let answer = (_reply: object) => {};
  uploads.mockImplementationOnce(() => new Promise((resolve) => (answer = resolve)));
  void take('form', form);
  await jest.advanceTimersByTimeAsync(100);
  const waited = sendPhotos(waiting());
  await jest.advanceTimersByTimeAsync(10_000);
  await waited;
  expect(toasts.get().message?.text).toContain('有网络时继续上传');
  answer(stored);
  await jest.advanceTimersByTimeAsync(100);
  jest.useRealTimers();
});

test('who waits for several photos is not told to go on while they arrive one after the other', async () => {
  jest.useFakeTimers();
  dispatch(setOfflineStatus(0));
  for (const name of ['a', 'b', 'c']) void take(name, form);
  await jest.advanceTimersByTimeAsync(100);
  uploads.mockImplementation(() => new Promise((resolve) => setTimeout(resolve, 6000, stored)));
  dispatch(setOfflineStatus(1));
  const waited = sendPhotos(waiting()).then(() => waiting().map(({ uploaded }) => Boolean(uploaded)));
  await jest.advanceTimersByTimeAsync(20_000);
  expect(await waited).toEqual([true, true, true]);
});

test('a photo that is refused while its user waits for another one is refused once, and told', async () => {
  let answer = (_reply: object) => {};
  uploads.mockImplementationOnce(() => new Promise((resolve) => (answer = resolve)));
  await take('a');
  await take('form', form);
  let store = () => {};
  uploads.mockImplementationOnce(() => new Promise((resolve) => (store = () => resolve(stored))));
  const waited = sendPhotos(waiting().slice(-1));
  await settled();
  answer({ code: 1, msg: '图片无法识别' });
  await settled();
  store();
  await waited;
  await settled();
  expect(uploads.mock.calls).toEqual([['a'], ['form']]);
  expect(about()).toEqual(['form']);
  expect(dialogs.get()).toMatchObject([{ question: { text: '大华：图片无法识别' } }]);
});

test('one that is taken off while it is on its way is not entered', async () => {
  let answer = (_reply: object) => {};
  uploads.mockImplementationOnce(() => new Promise((resolve) => (answer = resolve)));
  await take('a');
  dropPhotos(() => true);
  answer(stored);
  await settled();
  expect(kind.enter).not.toHaveBeenCalled();
});

test('the next user neither sends nor keeps the photos of the last one', async () => {
  let answer = (_reply: object) => {};
  uploads.mockImplementationOnce(() => new Promise((resolve) => (answer = resolve)));
  await take('a');
  await take('b');
  await forgetUser('13800000009');
  answer(stored);
  await settled();
  expect([kind.enter.mock.calls.length, uploads.mock.calls.length]).toEqual([0, 1]);
  expect([mockFiles.size, await kept()]).toEqual([0, 0]);
});

test('photos that another page of the browser has taken are left to it', async () => {
  await AsyncStorage.setItem('waitingPhotos', JSON.stringify([{ id: 'other', kind: kind.key, about: 'b' }]));
  await take('a');
  expect(uploads.mock.calls).toEqual([['a']]);
  expect(await kept()).toBe(1);
});

test('whose photos do not fit on the device is told not to close the client', async () => {
  jest.mocked(AsyncStorage.setItem).mockRejectedValueOnce(new Error('full'));
  dispatch(setOfflineStatus(0));
  await take('a');
  expect(waitingPhotos.get().kept).toBe(false);
  expect(toasts.get().message?.text).toContain('请不要关闭');
});
