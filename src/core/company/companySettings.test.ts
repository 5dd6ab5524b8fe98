import { logout } from '../login/loginReducer';
import { dispatch } from '../login/loginStore';
import { forgetUser } from '../storage';
import { companyHas, initBasicConfigs, initSaleDepartConfigs, ticketHeadsKnown } from './companySettings';

jest.mock('@react-native-async-storage/async-storage', () =>
  jest.requireActual('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);

const lost = () => {
  throw new Error('lost');
};
const busy = () => new Response('{"code":500,"msg":"系统繁忙"}');

test.each([
  ['was lost', lost],
  ['was that the service is busy', busy],
])('the switches of a company come later when the answer %s, unless its user has left', async (_, answer) => {
  await forgetUser('13800000009');
  jest.useFakeTimers();
  jest.spyOn(console, 'warn').mockImplementation();
  let reached = false;
  const asked = jest.fn();
  global.fetch = async () => {
    asked();
    if (!reached) return answer();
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

test('a sign-in waits some seconds for the settings, which come all the same', async () => {
  await forgetUser('13800000009');
  jest.useFakeTimers();
  global.fetch = () =>
    new Promise((answer) => {
      setTimeout(() => answer(new Response('{"code":0,"item":{"saleDepartment":1}}')), 20_000);
    });
  const signedIn = jest.fn();
  void initBasicConfigs().then(signedIn);
  await jest.advanceTimersByTimeAsync(5000);
  expect(signedIn).toHaveBeenCalled();
  expect(companyHas('saleDepartment')).toBe(false);
  // The user presses for them.
  void initBasicConfigs();
  await jest.advanceTimersByTimeAsync(15_000);
  expect(companyHas('saleDepartment')).toBe(true);
});

test('a ticket waits for what heads it, but not for ever', async () => {
  await forgetUser('13800000009');
  jest.useFakeTimers();
  const waited = jest.fn();
  void ticketHeadsKnown().then(waited);
  await jest.advanceTimersByTimeAsync(3000);
  expect(waited).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(2000);
  expect(waited).toHaveBeenCalledTimes(1);

  global.fetch = async () => new Response('{"code":0,"item":null}');
  await Promise.all([initBasicConfigs(), initSaleDepartConfigs()]);
  void ticketHeadsKnown().then(waited);
  await jest.advanceTimersByTimeAsync(0);
  expect(waited).toHaveBeenCalledTimes(2);
});
