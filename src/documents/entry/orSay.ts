import type { ApiResult } from '@/core/api';

/** Nobody signed in yet, or no network: asked again later. */
const laterCodes = [2, 10];

/** Hears why the service refuses a list of choices. */
export async function orSay<Item>(
  asked: Promise<ApiResult<Item>>,
  say: (msg?: string) => void,
): Promise<ApiResult<Item>> {
  const result = await asked;
  if (result.code !== 0 && !laterCodes.includes(Number(result.code))) say(result.msg);
  return result;
}
