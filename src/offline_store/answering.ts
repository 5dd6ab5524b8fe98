import type { ApiResult } from '@/core/api';
import { lxkd_loginStorgeName } from '@/core/constants';
import type { LoginRecord } from '@/core/login';
import { readJson } from '@/core/storage';

/** Who works on this device; every statement takes its company and worker from here, never from a caller. */
export interface Worker {
  companyId: number;
  companyName?: string;
  workerId: number;
  roleId?: number;
  realname?: string;
  loginPhone?: string;
}

/** The login record of the last sign-in, empty after a sign-out. */
export async function selectLoginInfo(): Promise<Partial<LoginRecord>> {
  return (await readJson<LoginRecord>(lxkd_loginStorgeName)) ?? {};
}

/** The ids as numbers, in whatever form the service sent them: they are compared with those of the tables. */
export async function signedInWorker(): Promise<Worker | undefined> {
  const { companyId, workerId, ...record } = await selectLoginInfo();
  return companyId ? { ...record, companyId: Number(companyId), workerId: Number(workerId ?? 0) } : undefined;
}

/** Thrown anywhere in a service: its words reach the user. */
export class Refusal extends Error {}

export function refuse(words: string): never {
  throw new Refusal(words);
}

export const refused = (msg: string): ApiResult<never> => ({ code: 1, msg });

export const wordsOf = (failure: unknown): string =>
  failure instanceof Error ? failure.message : String(failure);

/** The answer for work that threw; what nobody foresaw also leaves a line on the console. */
export function failed(failure: unknown): ApiResult<never> {
  if (!(failure instanceof Refusal)) console.warn('offline data', failure);
  return refused(wordsOf(failure));
}

/** Makes a service of work that throws: a caller gets an answer whatever happens. */
export async function answering<Item>(
  task: (worker: Worker) => Promise<Item>,
  signedOut = '账号未登录，请登录账号！',
): Promise<ApiResult<Item>> {
  try {
    const worker = await signedInWorker();
    return worker ? { code: 0, item: await task(worker) } : refused(signedOut);
  } catch (failure) {
    return failed(failure);
  }
}

/** `answering` for look-ups, which say otherwise that nobody is signed in. */
export const lookingUp = <Item>(task: (worker: Worker) => Promise<Item>): Promise<ApiResult<Item>> =>
  answering(task, '账号已退出，请重新登录！');
