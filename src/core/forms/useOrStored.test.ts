import { renderHook } from '@testing-library/react-native';
import { answerCodes } from '../api/contract';
import { useOrStored } from './useOrStored';

test('only a lost answer lets a refusal count as done', async () => {
  const { result } = renderHook(useOrStored);
  const refused = { code: 1, msg: '已签收' };
  const answer = (code: number, stored: boolean) =>
    result.current(Promise.resolve({ ...refused, code }), async () => stored);
  expect(await answer(1, true)).toEqual(refused);
  expect(await answer(answerCodes.notReached, false)).toMatchObject({ code: answerCodes.notReached });
  expect(await answer(1, false)).toEqual(refused);
  expect(await answer(1, true)).toEqual({ code: 0 });
});
