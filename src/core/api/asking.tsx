import { createContext, type ReactNode, useContext, useMemo } from 'react';
import { received } from '../json';
import { apiRequest } from './apiRequest';
import type { ApiResult, BodyOf, RepeatablePath, RequestArgs, ResultOf } from './contract';

/** A question to the service, or to what answers in its place. */
export type Ask = <P extends RepeatablePath>(path: P, ...args: RequestArgs<P>) => Promise<ResultOf<P>>;

/** What the device can answer by itself, typed by the same rows as the service. */
export type Answers = {
  readonly [P in RepeatablePath]?: (body: BodyOf<P>) => Promise<ResultOf<P>>;
};

const Asking = createContext<Ask>(apiRequest);

/** For everything that screens with and without a network share: pickers, look-up lists, promotions, balances. */
export function useAsk(): Ask {
  return useContext(Asking);
}

/** True where the device answers: what it does not hold, such as the scanner's goods, is not offered there. */
export function useOnDevice(): boolean {
  return useContext(Asking) !== apiRequest;
}

function askDevice(answers: Answers): Ask {
  return (path, ...[body]) => {
    const answer = answers[path] as ((body: unknown) => Promise<ApiResult<never>>) | undefined;
    return answer ? answer(body).then(received) : Promise.resolve({ code: 1, msg: '离线时没有这些数据！' });
  };
}

/** Everything below gets its answers from the device and never from the network. */
export function AnsweredBy({ answers, children }: { answers: Answers; children: ReactNode }) {
  const ask = useMemo(() => askDevice(answers), [answers]);
  return <Asking value={ask}>{children}</Asking>;
}
