import { linking } from './linking';

jest.mock('@react-native-async-storage/async-storage', () =>
  jest.requireActual('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);

test('a browser leaves an address as it is, or its arrows would not know the screen again', () => {
  const route = { name: '进店拜访', params: { customerName: "Lily's (24h) 100% + & 便利店" } };
  const address = linking.getPathFromState?.({ routes: [route] }) ?? '';
  const { pathname, search } = new URL(address, 'https://service.example.com');
  expect(pathname + search).toBe(address);
});
