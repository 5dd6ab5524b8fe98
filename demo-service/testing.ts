import type { IncomingHttpHeaders } from 'node:http';
import type { ApiResult } from '../src/core/api/contract';

/** What browser flows need: what a client sent, and a way to make its next call of a path go wrong. */
export interface RecordedCall {
  path: string;
  body: unknown;
  antiRepeat?: string;
}

export interface PlannedAnswer {
  path: string;
  /** How many calls of the path it holds for; 1 when absent. */
  times?: number;
  result?: ApiResult;
  status?: number;
  /** Closes the connection without an answer. */
  drop?: boolean;
  /** Does what was asked, but closes the connection before it has said so. */
  lose?: boolean;
  /** Milliseconds; without any of the above the real answer follows. */
  delay?: number;
}

const callsKept = 300;
const calls = new Map<string, RecordedCall[]>();
const planned = new Map<string, PlannedAnswer[]>();

export const callsOf = (token: string): RecordedCall[] => calls.get(token) ?? [];

export function record(token: string, path: string, body: unknown, headers: IncomingHttpHeaders): void {
  const antiRepeat = headers.antirepeat?.toString();
  calls.set(token, [...callsOf(token), { path, body, antiRepeat }].slice(-callsKept));
}

export function planAnswer(token: string, answer: PlannedAnswer): void {
  planned.set(token, [...(planned.get(token) ?? []), answer]);
}

export function nextAnswer(token: string, path: string): PlannedAnswer | undefined {
  const waiting = planned.get(token) ?? [];
  const answer = waiting.find((one) => one.path === path);
  if (!answer) return undefined;
  answer.times = (answer.times ?? 1) - 1;
  if (answer.times <= 0)
    planned.set(
      token,
      waiting.filter((one) => one !== answer),
    );
  return answer;
}
