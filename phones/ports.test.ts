import { Platform } from 'react-native';
import { askPermission, printerPort, shareMiniProgram } from '@/core/ports';
import { download } from '@/core/ports/download';
import { keptFiles } from '@/core/ports/keptFiles';
import { getFix } from '@/core/ports/location';
import { settings } from '@/core/settings';
import { dialogs } from '../src/core/ui/overlay/dialogs';
import { Directory, File, folder, Paths } from './fileSystem';

/** What the system answers, and what it is handed. */
const mockPhone = { location: {}, camera: {}, shared: jest.fn(), kept: jest.fn(), printed: jest.fn() };
// Only devices make a part of a form from a file.
jest.mock('@/core/ports/filePart', () => ({
  filePart: async () => ({ name: 'a.jpg', value: new Blob(['a']) }),
}));
jest.mock('expo-file-system', () => jest.requireActual('./fileSystem'));
jest.mock('expo-location', () => ({
  Accuracy: {},
  requestForegroundPermissionsAsync: async () => mockPhone.location,
  getCurrentPositionAsync: async () => ({ coords: { latitude: 34.75, longitude: 113.62 } }),
}));
jest.mock('react-native-bluetooth-classic', () => ({
  default: {
    getBondedDevices: async () => [{ write: async (...sent: unknown[]) => mockPhone.printed(...sent) }],
  },
}));
jest.mock('expo-image-picker', () => ({ requestCameraPermissionsAsync: async () => mockPhone.camera }));
jest.mock('expo-media-library', () => ({ requestPermissionsAsync: async () => ({ granted: false }) }));
jest.mock('expo-sharing', () => ({ shareAsync: mockPhone.kept }));
jest.mock('native-wechat', () => ({
  NativeWechatConstants: {},
  shareMiniProgram: async (request: object) => mockPhone.shared(request),
}));
jest.mock('expo-image-manipulator', () => {
  const picture = {
    height: 2000,
    resize: () => picture,
    crop: () => picture,
    renderAsync: async () => picture,
    saveAsync: async () => ({ uri: 'file:///cover.jpg' }),
  };
  return { SaveFormat: {}, ImageManipulator: { manipulate: () => picture } };
});

const onAndroid = Platform.OS === 'android';

/** The sentence that stands over the screen. */
const said = () => dialogs.get().map((dialog) => (dialog.kind === 'alert' ? dialog.question.text : ''));

describe('permissions', () => {
  afterEach(() => dialogs.set([]));

  test.each([
    ['exact', { granted: true, android: { accuracy: 'fine' }, ios: { accuracy: 'full' } }, true, []],
    [
      'rough',
      { granted: true, android: { accuracy: 'coarse' } },
      false,
      [expect.stringContaining('精确位置')],
    ],
    [
      'reduced',
      { granted: true, ios: { accuracy: 'reduced' } },
      false,
      [expect.stringContaining('精确位置')],
    ],
    ['refused', { granted: false, canAskAgain: true, android: { accuracy: 'none' } }, false, []],
    [
      'refused for good',
      { granted: false, canAskAgain: false },
      false,
      [expect.stringContaining('定位权限')],
    ],
  ])('a position that is %s', async (_, answer, allowed, words) => {
    mockPhone.location = answer;
    // A map does with any, and asks for no more.
    expect(await askPermission('location')).toBe(answer.granted);
    expect(said()).toEqual([]);
    // Parts of a screen ask side by side, and the user hears it once; so does the next one who signs in.
    for (let user = 0; user < 2; user++) {
      dialogs.set([]);
      const asked = [askPermission('exactLocation'), askPermission('exactLocation')];
      expect(await Promise.all(asked)).toEqual([allowed, allowed]);
      expect(said()).toEqual(words);
    }
  });

  test('a camera that was refused for good names the way out', async () => {
    mockPhone.camera = { granted: false, canAskAgain: true };
    expect(await askPermission('photos')).toBe(false);
    expect(said()).toEqual([]);
    mockPhone.camera = { granted: false, canAskAgain: false };
    expect(await askPermission('photos')).toBe(false);
    expect(said()).toEqual([expect.stringContaining('相机')]);
  });

  test('only Android 10 and older ask whether an app may share its own pictures', async () => {
    const version = jest.spyOn(Platform, 'Version', 'get').mockReturnValue(30);
    expect(await askPermission('saveImages')).toBe(true);
    version.mockReturnValue(28);
    expect(await askPermission('saveImages')).toBe(!onAndroid);
  });
});

test('a position counts as the maps of China do, half a kilometre from where satellites see it', async () => {
  const { latitude = 0, longitude = 0 } = (await getFix()) ?? {};
  expect([latitude.toFixed(4), longitude.toFixed(4)]).toEqual(['34.7488', '113.6260']);
});

(onAndroid ? test : test.skip)('a ticket reaches the printer byte by byte, not as a text', async () => {
  const [printer] = await printerPort.bondedDevices();
  await printer?.write(new Uint8Array([0x1b, 0x40, 0xcf, 0x0a]));
  expect(mockPhone.printed).toHaveBeenCalledWith('1b40cf0a', 'hex');
});

test("the card of a document shows its picture from the service, as WeChat's library loads no file", async () => {
  const upload = jest.fn(async () => new Response('{"code":0,"item":{"url":"/2026/cover.jpg"}}'));
  globalThis.fetch = upload;
  const card = { userName: '', path: '', title: '', description: '', webpageUrl: '', image: 'file:///a.png' };
  expect(await shareMiniProgram(card)).toEqual({ errorCode: 0, errorText: '' });
  const coverUrl = `${settings.imageServer}/2026/cover.jpg`;
  expect(mockPhone.shared).toHaveBeenCalledWith(expect.objectContaining({ coverUrl }));

  upload.mockResolvedValue(new Response('{"code":1,"msg":"图片太大"}'));
  expect(await shareMiniProgram(card)).toEqual({ errorCode: 1, errorText: '图片太大' });
  expect(mockPhone.shared).toHaveBeenCalledTimes(1);

  // So it is on Android where the image server refuses the cover.
  upload.mockResolvedValue(new Response('{"code":0,"item":{"url":"/2026/cover.jpg"}}'));
  mockPhone.shared.mockReturnValueOnce(new Promise(() => {}));
  jest.useFakeTimers();
  const unanswered = shareMiniProgram(card);
  await jest.advanceTimersByTimeAsync(30_000);
  jest.useRealTimers();
  expect(await unanswered).toMatchObject({ errorCode: -1 });
});

test('a photo that waits outlives an emptied cache and a moved folder of documents', async () => {
  const taken = new File(Paths.cache, 'a.jpg');
  taken.write(Buffer.from('photo'));
  const place = await keptFiles.keep(taken.uri);
  Paths.cache.delete();
  Paths.cache.create();
  // With each update an iPhone gives the client another path.
  const moved = folder();
  moved.delete();
  await new File(Paths.document).move(new File(moved));
  Paths.document = moved;
  const path = keptFiles.pathOf(place) ?? '';
  expect(String(await new File(path).bytes())).toBe('photo');
  keptFiles.drop(place);
  expect(keptFiles.pathOf(place)).toBeUndefined();
});

test('a download is kept where the user wants it, and success is told only of what is kept', async () => {
  const chosen = folder();
  const name = '检验 报告[1]|100%.pdf';
  // Android opens no file with brackets or bars in its name.
  const kept = '检验 报告1100%.pdf';
  const address = `https://a/${name}`;
  Directory.pickDirectoryAsync.mockResolvedValueOnce(chosen);
  expect(await download(address, name)).toBe(onAndroid);
  if (!onAndroid) {
    const shared = new File(Paths.cache, 'downloads', kept);
    expect(mockPhone.kept).toHaveBeenCalledWith(shared.uri);
    expect(shared.exists).toBe(false);
    return;
  }
  expect(String(await new File(chosen, kept).bytes())).toBe(`https://a/${encodeURIComponent(name)}`);
  Directory.pickDirectoryAsync.mockRejectedValueOnce({ code: 'ERR_PICKER_CANCELLED' });
  expect(await download(address, name)).toBe(false);
  Directory.pickDirectoryAsync.mockRejectedValueOnce(new Error('no space'));
  await expect(download(address, name)).rejects.toThrow('no space');
  expect(new File(Paths.cache, 'downloads', kept).exists).toBe(false);
});

test.each(['', '..', '../..'])(
  'a file that another company named "%s" takes none of the phone’s away',
  async (name) => {
    const photo = new File(Paths.cache, 'a.jpg');
    photo.write(Buffer.from('photo'));
    Directory.pickDirectoryAsync.mockResolvedValueOnce(folder());
    await download('https://a/report', name);
    expect(photo.exists).toBe(true);
  },
);
