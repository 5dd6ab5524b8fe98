import { useCallback, useRef } from 'react';
import { type ApiResult, answerCodes } from '../api/contract';

/**
 * After a lost answer the service may hold what was sent: then it counts as done, also when the next try is refused for
 * it. Any other refusal stands, such as that of a colleague's different answer.
 */
export function useOrStored() {
  const lost = useRef(false);
  return useCallback(
    async <Item>(
      sent: Promise<ApiResult<Item>>,
      isStored: () => Promise<boolean>,
    ): Promise<ApiResult<Item>> => {
      const answer = await sent;
      lost.current ||= answer.code === answerCodes.notReached;
      return answer.code !== 0 && lost.current && (await isStored()) ? { code: 0 } : answer;
    },
    [],
  );
}
