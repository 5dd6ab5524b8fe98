import { act, renderHook } from '@testing-library/react-native';
import type { ApiResult } from '../api/contract';
import { useSend } from './useSend';

jest.mock('@react-native-async-storage/async-storage', () =>
  jest.requireActual('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);

jest.useFakeTimers();

test('each call learns whether the service took what it brought', async () => {
  const answers: ((result: ApiResult<null>) => void)[] = [];
  const sent: string[] = [];
  const taken = jest.fn();
  const { result } = renderHook(() =>
    useSend({
      send: (_, goods: string) => {
        sent.push(goods);
        return new Promise<ApiResult<null>>((answer) => answers.push(answer));
      },
      refuse: () => undefined,
      taken,
    }),
  );
  const outcomes: Record<string, boolean> = {};
  const send = (goods: string) =>
    act(async () => {
      void result.current.send(goods).then((outcome) => {
        outcomes[goods] = outcome;
      });
    });
  await send('茶');
  await send('水');
  await act(async () => answers[0]?.({ code: 1, msg: '库存不足' }));
  await send('盐');
  await act(async () => answers[1]?.({ code: 0 }));
  expect(sent).toEqual(['茶', '盐']);
  expect(outcomes).toEqual({ 茶: false, 水: false, 盐: true });
  expect(taken.mock.calls).toEqual([['盐']]);
});
