import type { ExpoConfig } from 'expo/config';

const camera = '用于扫描商品条码、拍摄门店、陈列和证件照片';
const location = '用于拜访签到、考勤打卡和在地图上选择地址';
const photos = '用于选择要上传的照片，并把单据图片保存到相册';
const brand = '#0A5577';
/** The addresses that `src/core/settings.ts` makes of the same variables: the demo service speaks plain HTTP. */
const server = process.env.EXPO_PUBLIC_SERVER || 'http:';
const { EXPO_PUBLIC_API_BASE: api, EXPO_PUBLIC_IMAGE_SERVER: pictures } = process.env;
const plainHttp = [api || server, pictures || server].some((address) => address.startsWith('http:'));
const wechatLink = process.env.EXPO_PUBLIC_WECHAT_UNIVERSAL_LINK;

const config: ExpoConfig = {
  name: 'Brisvane',
  slug: 'brisvane',
  scheme: 'brisvane',
  version: '1.2.74',
  orientation: 'portrait',
  userInterfaceStyle: 'light',
  primaryColor: brand,
  backgroundColor: '#EBEFF2',
  icon: './assets/icon.png',
  platforms: ['android', 'ios', 'web'],
  android: {
    package: 'com.brisvane.mobile',
    versionCode: 74,
    adaptiveIcon: { foregroundImage: './assets/icon-foreground.png', backgroundColor: brand },
    softwareKeyboardLayoutMode: 'resize',
    // Bluetooth: the first two up to Android 11, the others from 12 on.
    permissions: [
      'BLUETOOTH',
      'BLUETOOTH_ADMIN',
      'BLUETOOTH_ADVERTISE',
      'BLUETOOTH_CONNECT',
      'BLUETOOTH_SCAN',
      'ACCESS_COARSE_LOCATION',
      'ACCESS_FINE_LOCATION',
      'CAMERA',
    ],
    // Libraries ask for these on their own. Photos need none: the system's chooser hands over single ones.
    blockedPermissions: [
      'android.permission.RECORD_AUDIO',
      'android.permission.SYSTEM_ALERT_WINDOW',
      'android.permission.READ_MEDIA_IMAGES',
      'android.permission.READ_MEDIA_VISUAL_USER_SELECTED',
    ],
    allowBackup: false,
  },
  ios: {
    bundleIdentifier: 'com.brisvane.mobile',
    buildNumber: '74',
    supportsTablet: false,
    associatedDomains: wechatLink ? [`applinks:${new URL(wechatLink).host}`] : undefined,
    infoPlist: {
      CFBundleDevelopmentRegion: 'zh_CN',
      ITSAppUsesNonExemptEncryption: false,
      ...(plainHttp && { NSAppTransportSecurity: { NSAllowsArbitraryLoads: true } }),
    },
  },
  web: { bundler: 'metro', output: 'single', favicon: './assets/favicon.png' },
  plugins: [
    ['expo-camera', { cameraPermission: camera, microphonePermission: false, recordAudioAndroid: false }],
    [
      'expo-image-picker',
      { cameraPermission: camera, photosPermission: photos, microphonePermission: false },
    ],
    [
      'expo-media-library',
      { photosPermission: photos, savePhotosPermission: photos, granularPermissions: [] },
    ],
    [
      'expo-location',
      {
        locationWhenInUsePermission: location,
        locationAlwaysPermission: false,
        // The library names the motion sensors, which is enough for the App Store to ask what they are for.
        motionUsagePermission: '定位组件带有运动状态识别功能，本应用不会使用',
        locationAlwaysAndWhenInUsePermission: false,
      },
    ],
    [
      'expo-gaode-map',
      {
        androidKey: process.env.EXPO_PUBLIC_MAP_KEY_ANDROID,
        iosKey: process.env.EXPO_PUBLIC_MAP_KEY_IOS,
        locationDescription: location,
      },
    ],
    ['./scripts/withOtherApps.ts', { wechatAppId: process.env.EXPO_PUBLIC_WECHAT_APP_ID }],
    './scripts/withLibraryMends.ts',
    [
      'expo-secure-store',
      {
        // As with the motion sensors.
        faceIDPermission: '安全存储组件带有面容识别功能，本应用不会使用',
        configureAndroidBackup: false,
      },
    ],
    [
      'expo-splash-screen',
      { backgroundColor: brand, image: './assets/icon-foreground.png', imageWidth: 240 },
    ],
    'expo-system-ui',
    'expo-sqlite',
    'expo-asset',
    'expo-sharing',
    [
      'expo-build-properties',
      {
        android: {
          usesCleartextTraffic: plainHttp,
          // No phone has another processor.
          buildArchs: ['armeabi-v7a', 'arm64-v8a'],
        },
      },
    ],
  ],
};

export default config;
