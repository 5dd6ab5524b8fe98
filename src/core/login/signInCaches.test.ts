import { logout } from './loginReducer';
import { dispatch } from './loginStore';
import { companyHas, initBasicConfigs } from './signInCaches';

jest.mock('@react-native-async-storage/async-storage', () =>
  jest.requireActual('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);

test('the switches of a company come later when their answer was lost, unless its user has left', async () => {
  jest.useFakeTimers();
  jest.spyOn(console, 'warn').mockImplementation();
  let reached = false;
  const asked = jest.fn();
  global.fetch = async () => {
    asked();
    if (!reached) throw new Error('lost');
    return new Response('{"code":0,"item":{"saleDepartment":1}}');
  };
  const pass = (ms: number) => jest.advanceTimersByTimeAsync(ms);
  // The sign-in goes on without them.
  await initBasicConfigs();
  dispatch(logout());
  const before = asked.mock.calls.length;
  await pass(20_000);
  expect(asked).toHaveBeenCalledTimes(before);

  await initBasicConfigs();
  expect(companyHas('saleDepartment')).toBe(false);
  reached = true;
  await pass(5000);
  expect(companyHas('saleDepartment')).toBe(true);
});
