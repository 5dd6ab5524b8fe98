import { execFileSync } from 'node:child_process';
import { cpSync, existsSync, mkdtempSync, readdirSync, readFileSync, rmSync, symlinkSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { Platform } from 'react-native';
import { apiRequest, postOnce } from '@/core/api';
import { dependencies } from '../package.json';

const root = join(__dirname, '..');

const expo = (command: string[], settings: Record<string, string>, cwd = root) =>
  execFileSync('npx', ['expo', ...command], {
    cwd,
    env: { ...process.env, CI: '1', EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', ...settings },
    encoding: 'utf8',
    stdio: ['ignore', 'pipe', 'ignore'],
  });

/** What the native projects are made of, worked out as `npx expo prebuild` does, with nothing written. */
function generated(settings: Record<string, string> = {}) {
  const answer = expo(['config', '--type', 'introspect', '--json'], settings);
  const { ios, _internal } = JSON.parse(answer.slice(answer.indexOf('{')));
  const [application] = _internal.modResults.android.manifest.manifest.application;
  return { texts: ios.infoPlist, plainHttp: application.$['android:usesCleartextTraffic'] === 'true' };
}

const onIphone = Platform.OS === 'ios' ? test : test.skip;
const onAndroid = Platform.OS === 'android' ? test : test.skip;

/** The App Store refuses a program that names one of these classes without a word about what it is for. */
const asked = {
  NSCameraUsageDescription: 'AVCaptureDevice',
  NSFaceIDUsageDescription: 'LAContext',
  NSLocationWhenInUseUsageDescription: 'CLLocationManager',
  NSMotionUsageDescription: 'CMMotionActivityManager',
  NSPhotoLibraryUsageDescription: 'PHPhotoLibrary',
};

onIphone('the App Store finds a text for all that the libraries could ask the user for', () => {
  const code = Object.keys(dependencies)
    .map((library) => join(root, 'node_modules', library, 'ios'))
    .filter(existsSync)
    .flatMap((folder) =>
      readdirSync(folder, { recursive: true, encoding: 'utf8' }).map((file) => join(folder, file)),
    )
    .filter((file) => /\.(swift|mm?)$/.test(file))
    .map((file) => readFileSync(file, 'utf8'))
    .join();
  const named = Object.entries(asked).flatMap(([text, name]) => (code.includes(name) ? [text] : []));
  expect(named).not.toEqual([]);
  expect(Object.keys(generated().texts)).toEqual(expect.arrayContaining(named));
});

/** Files of the native project, as `npx expo prebuild` writes them. */
function prebuilt(platform: string, files: string[], settings: Record<string, string> = {}): string[] {
  const project = mkdtempSync(join(tmpdir(), 'brisvane-'));
  for (const part of ['app.config.ts', 'package.json', 'assets', 'scripts', 'index.ts'])
    cpSync(join(root, part), join(project, part), { recursive: true });
  symlinkSync(join(root, 'node_modules'), join(project, 'node_modules'));
  expo(['prebuild', '--platform', platform, '--no-install'], settings, project);
  const texts = files.map((file) => readFileSync(join(project, platform, file), 'utf8'));
  rmSync(project, { recursive: true });
  return texts;
}

onIphone(
  'WeChat reads the link by which it gives the user back',
  () => {
    const [delegate = ''] = prebuilt('ios', ['Brisvane/AppDelegate.swift'], {
      EXPO_PUBLIC_WECHAT_APP_ID: 'wx1',
      EXPO_PUBLIC_WECHAT_UNIVERSAL_LINK: 'https://a.cn/app/',
    });
    const [, link = ''] = delegate.split('continue userActivity: NSUserActivity');
    expect(link).toMatch(/WXApi\.handleOpenUniversalLink[\s\S]+RCTLinkingManager/);
    expect(delegate).toContain('import WechatOpenSDK\n');
  },
  60_000,
);

onAndroid(
  'what enters something new is marked for the network library, which would send it again by itself',
  async () => {
    const service = jest.fn(async (_url: unknown, _sent?: RequestInit) => new Response('{"code":0}'));
    globalThis.fetch = service;
    await postOnce('/visiting/picturing', { visitingId: 1, type: 1, picture: { url: '', fileName: '' } });
    await apiRequest('/common/company/conf/one');
    const [once = [], often] = service.mock.calls.map(([, sent]) => Object.keys(sent?.headers ?? {}));
    const marks = once.filter((name) => !often?.includes(name));
    const home = 'app/src/main/java/com/brisvane/mobile';
    const [start, mends] = prebuilt('android', [`${home}/MainApplication.kt`, `${home}/LibraryMends.java`]);
    expect(start).toMatch(/loadReactNative\(this\)\n.*\n +LibraryMends\.apply\(this\)/);
    expect(mends).toContain(`SEND_ONCE = "${marks}";`);
  },
  60_000,
);

onAndroid.each([
  ['pictures from a plain address', 'https://a.cn', 'https://a.cn/api', 'http://b.cn', true],
  ['safe addresses, each named on its own', '', 'https://a.cn/api', 'https://a.cn/serverimg', false],
])('plain HTTP is allowed where an address needs it: %s', (_, server, api, pictures, allowed) => {
  const variables = {
    EXPO_PUBLIC_SERVER: server,
    EXPO_PUBLIC_API_BASE: api,
    EXPO_PUBLIC_IMAGE_SERVER: pictures,
  };
  expect(generated(variables).plainHttp).toBe(allowed);
});
