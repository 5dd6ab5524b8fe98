/** What stands in for the native halves of the libraries: as little as the screens need to be drawn. */
jest.mock('@react-native-async-storage/async-storage', () =>
  jest.requireActual('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);
jest.mock(
  'react-native-safe-area-context',
  () => jest.requireActual('react-native-safe-area-context/jest/mock').default,
);
jest.mock('expo-secure-store', () => {
  const secrets = new Map();
  return {
    getItemAsync: async (key) => secrets.get(key) ?? null,
    setItemAsync: async (key, text) => void secrets.set(key, text),
    deleteItemAsync: async (key) => void secrets.delete(key),
  };
});
jest.mock('expo-network', () => ({
  getNetworkStateAsync: async () => ({ isConnected: true }),
  addNetworkStateListener: () => ({ remove: () => undefined }),
}));
jest.mock('expo-location', () => {
  const place = { coords: { latitude: 34.7466, longitude: 113.6254 } };
  return {
    Accuracy: {},
    requestForegroundPermissionsAsync: async () => ({ granted: true }),
    getCurrentPositionAsync: async () => place,
    watchPositionAsync: async (_options, report) => {
      report(place);
      return { remove: () => undefined };
    },
  };
});
jest.mock('react-native/Libraries/PermissionsAndroid/PermissionsAndroid', () => ({
  __esModule: true,
  default: { PERMISSIONS: {}, RESULTS: {}, requestMultiple: async () => ({}) },
}));
jest.mock('react-native-bluetooth-classic', () => ({ default: { isBluetoothAvailable: async () => false } }));
jest.mock('react-native-webview', () => ({ WebView: () => null }));

// Nothing is measured without a phone, and a list without a size draws no rows.
jest.mock('@shopify/flash-list/dist/recyclerview/utils/measureLayout', () => {
  const box = (width, height) => () => ({ x: 0, y: 0, width, height });
  return {
    ...jest.requireActual('@shopify/flash-list/dist/recyclerview/utils/measureLayout'),
    measureParentSize: box(400, 900),
    measureFirstChildLayout: box(400, 900),
    measureItemLayout: box(400, 100),
  };
});
