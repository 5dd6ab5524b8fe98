import { createHmac } from 'node:crypto';
import type { IncomingHttpHeaders } from 'node:http';
import { signatureOf } from '../src/core/api/signature';

const echoLife = 7 * 24 * 3600_000;
let echoes = 0;

function echoMark(token: string, time: string, count: string): string {
  return createHmac('sha1', 'demo').update([token, time, count].join()).digest('hex').slice(0, 12);
}

/** The value that the client sends back with its next calls. It carries its own proof, so it outlives a restart. */
export function newEcho(token: string): string {
  const time = String(Date.now());
  const count = String(echoes++);
  return [time, count, echoMark(token, time, count)].join('.');
}

/**
 * What is wrong with a call's identity, if anything. A missing echo is a client that has just started. Calls that
 * leave together carry the same echo, so an echo stays good for a week, not for one call.
 */
export function identityFault(headers: IncomingHttpHeaders): string | undefined {
  const token = String(headers['brisvane-token'] ?? '');
  if (headers['brisvane-type'] !== 'brisvane-mobile') return '未知的客户端类型';
  if (!/^[0-9A-Za-z]{32}$/.test(token)) return '缺少设备标识';
  if (headers['brisvane-sign'] !== signatureOf(token)) return '设备签名不正确';
  if (!/^\d+\.\d+\.\d+$/.test(String(headers.bsv_client_version ?? ''))) return '缺少客户端版本';
  if (headers.antirepeat === undefined) return undefined;
  const [time = '', count = '', mark] = String(headers.antirepeat).split('.');
  const good = mark === echoMark(token, time, count) && Date.now() - Number(time) < echoLife;
  return good ? undefined : '请求已失效，请重试';
}
