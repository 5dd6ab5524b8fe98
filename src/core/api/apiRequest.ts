import { Platform } from 'react-native';
import { host } from '../constants';
import { received, toJson } from '../json';
import { sameUser } from '../storage/ofOneUser';
import { captureAntiRepeat, takeAntiRepeat } from './antiRepeat';
import { identityHeaders } from './clientHeader';
import {
  type ApiResult,
  answerCodes,
  type PostingPath,
  type RepeatablePath,
  type RequestArgs,
  type ResultOf,
  type ServicePath,
} from './contract';
import { readNumbers } from './numberFields';
import { accepted, asksAgain, leaving, signOut } from './signedOut';
import { requestLimit, withinLimit } from './withinLimit';

/** Lays the held anti-repeat value over everything else, so that no caller can replace it. */
export function withAntiRepeat(headers: Record<string, string>): Record<string, string> {
  const value = takeAntiRepeat();
  if (!value) return headers;
  const others = Object.entries(headers).filter(([name]) => name.toLowerCase() !== 'antirepeat');
  return { ...Object.fromEntries(others), antiRepeat: value };
}

/** What went wrong stands in the message as JSON text. */
export function transportFailure(failure: string): ApiResult<never> {
  return { code: answerCodes.notReached, msg: `接口请求出错！错误信息：${JSON.stringify(failure)}` };
}

/**
 * Nothing when it is no reply of the service. A code that comes as text is the same code, and an empty text in place of a
 * list or a record is none.
 */
function envelopeOf(reply: unknown): ApiResult | undefined {
  const { code, ...rest } = (reply ?? {}) as Partial<ApiResult>;
  if (!/^-?\d+$/.test(String(code))) return undefined;
  return { ...rest, code: Number(code), item: rest.item === '' ? undefined : rest.item };
}

/** Sends a request within the time limit and reads its envelope; every failure of the way ends in `notReached`. */
export const send = (path: string, init: RequestInit, limit: number): Promise<ApiResult> =>
  withinLimit(async (signal) => {
    let reached = false;
    try {
      const reply = await fetch(`${host}${path}`, { credentials: 'include', ...init, signal });
      reached = true;
      if (!reply.ok) return { code: answerCodes.notReached, msg: `接口没有正常返回${reply.status}` };
      captureAntiRepeat(reply.headers);
      return envelopeOf(readNumbers(received(await reply.json()))) ?? transportFailure('返回的数据无法识别');
    } catch {
      if (signal.aborted) return transportFailure('请求超时，请检查网络');
      return transportFailure(reached ? '返回的数据无法识别' : '无法连接服务器，请检查网络');
    }
  }, limit);

function post(
  path: string,
  body: unknown,
  extraHeaders?: Record<string, string>,
  milliseconds = requestLimit,
): Promise<ApiResult> {
  const headers = withAntiRepeat({
    Accept: 'application/json',
    'Content-Type': 'application/json; charset=utf-8',
    ...identityHeaders(),
    ...extraHeaders,
  });
  const init = { method: 'POST', headers, body: body === undefined ? undefined : toJson(body) };
  return send(path, init, milliseconds);
}

/** Ends once the last sign-out was answered, and its screen has acted on that. */
let signOutHeard: Promise<void> | undefined;

/**
 * Makes a call. Nobody signed in: the user is asked to, and what left before he was signed in goes once more. An answer is
 * for who asked: once somebody else has signed in it never comes.
 */
export async function signedIn(path: string, call: () => Promise<ApiResult>): Promise<ApiResult> {
  const sent = leaving(path);
  const isHis = sameUser();
  const answer = call();
  if (path === signOut) signOutHeard = answer.then(() => new Promise((acted) => setTimeout(acted)));
  const result = await answer;
  // The service knows him no more, and he has not heard of it yet: a sign-in would let him in again by his token.
  if (result.code === answerCodes.signedOut && path !== signOut) await signOutHeard;
  // Whatever goes on with it would show, save or send something of the last user in the name of the next one.
  if (!isHis()) return new Promise(() => undefined);
  if (result.code !== answerCodes.signedOut) accepted(sent);
  else if (asksAgain(sent)) return signedIn(path, call);
  return result;
}

async function request<P extends ServicePath>(
  path: P,
  ...[body, extraHeaders, milliseconds]: [unknown?, Record<string, string>?, number?]
): Promise<ResultOf<P>> {
  return (await signedIn(path, () => post(path, body, extraHeaders, milliseconds))) as ResultOf<P>;
}

/**
 * One POST to the service. Never rejects. Headers and body are fixed before anything is awaited, so requests that
 * leave back to back carry the same anti-repeat value.
 */
export function apiRequest<P extends RepeatablePath>(
  path: P,
  ...[body, extraHeaders, milliseconds]: RequestArgs<P>
): Promise<ResultOf<P>> {
  return request(path, body, extraHeaders, milliseconds);
}

/** Without it Android's network library sends again by itself what was not answered; `LibraryMends.java` takes it off. */
const once = Platform.OS === 'android' && { 'Send-Once': 'true' };

/** For those who keep a record of what was sent and not answered: `useSubmit`, and the upload of offline documents. */
export function postOnce<P extends PostingPath>(
  path: P,
  ...[body, extraHeaders, milliseconds]: RequestArgs<P>
): Promise<ResultOf<P>> {
  return request(path, body, { ...extraHeaders, ...once }, milliseconds);
}

/** `apiRequest` for calls that no screen waits for: a failure also leaves a line on the console. */
export async function apiRequestAsync<P extends RepeatablePath>(
  path: P,
  ...args: RequestArgs<P>
): Promise<ResultOf<P>> {
  const result = await apiRequest(path, ...args);
  if (result.code === answerCodes.notReached) console.warn('ajax is error!', path, result.msg);
  return result;
}
