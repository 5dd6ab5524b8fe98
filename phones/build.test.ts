import { execFileSync } from 'node:child_process';
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { Platform } from 'react-native';

const root = join(__dirname, '..');

/** What the native projects are made of, worked out as `npx expo prebuild` does, with nothing written. */
function generated(server: Record<string, string> = {}) {
  const answer = execFileSync('npx', ['expo', 'config', '--type', 'introspect', '--json'], {
    cwd: root,
    env: { ...process.env, EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', ...server },
    encoding: 'utf8',
    stdio: ['ignore', 'pipe', 'ignore'],
  });
  const { ios, _internal } = JSON.parse(answer.slice(answer.indexOf('{')));
  const [application] = _internal.modResults.android.manifest.manifest.application;
  return { texts: ios.infoPlist, plainHttp: application.$['android:usesCleartextTraffic'] === 'true' };
}

const onIphone = Platform.OS === 'ios' ? test : test.skip;
const onAndroid = Platform.OS === 'android' ? test : test.skip;

/** The App Store refuses a program that names one of these classes without a word about what it is for. */
const asked = {
  NSCameraUsageDescription: 'AVCaptureDevice',
  NSLocationWhenInUseUsageDescription: 'CLLocationManager',
  NSMotionUsageDescription: 'CMMotionActivityManager',
  NSPhotoLibraryUsageDescription: 'PHPhotoLibrary',
};

onIphone('the App Store finds a text for all that the libraries could ask the user for', () => {
  const code = ['expo-camera', 'expo-image-picker', 'expo-location', 'expo-media-library']
    .map((library) => join(root, 'node_modules', library, 'ios'))
    .flatMap((folder) =>
      readdirSync(folder, { recursive: true, encoding: 'utf8' }).map((file) => join(folder, file)),
    )
    .filter((file) => file.endsWith('.swift'))
    .map((file) => readFileSync(file, 'utf8'))
    .join();
  const named = Object.entries(asked).flatMap(([text, name]) => (code.includes(name) ? [text] : []));
  expect(named).not.toEqual([]);
  expect(Object.keys(generated().texts)).toEqual(expect.arrayContaining(named));
});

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
