import type { ApiResult } from './contract';

/** A fault while a reply is read counts as a refusal: without an answer the screen would wait for ever. */
export async function answerOf<Result extends ApiResult>(
  load: () => Promise<Result>,
): Promise<Result | ApiResult<never>> {
  try {
    return await load();
  } catch (fault) {
    console.warn('reply', fault);
    return { code: 1, msg: '数据读取出错！' };
  }
}
