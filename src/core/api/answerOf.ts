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

/** The rows of a list, which the service may answer with null; nothing where it refused. */
export async function listOf<Row>(reply: Promise<ApiResult<Row[]>>): Promise<Row[] | undefined> {
  const { code, item } = await reply;
  return code === 0 ? (item ?? []) : undefined;
}
