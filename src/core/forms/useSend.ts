import { useCallback, useRef } from 'react';
import type { ApiResult } from '../api/contract';
import { useLatest } from '../useLatest';
import type { Post } from './postNew';
import { useLock } from './useLock';
import { type SubmitConfig, useSubmit } from './useSubmit';

interface SendConfig<What, Item> extends Pick<SubmitConfig<Item>, 'fallback' | 'refuse'> {
  send: (post: Post, what: What) => Promise<ApiResult<Item>>;
  /** The service has it. */
  taken?: (what: What) => void | Promise<void>;
  /** What a reply of another code does; codes without an entry show their message. */
  on?: Partial<Record<number, (result: ApiResult<Item>, what: What) => void>>;
}

interface Send<What> {
  /** Tells whether the service took it. */
  send: (what: What) => Promise<boolean>;
  busy: boolean;
}

/** `useSubmit` where each call brings what is to be sent, such as goods after goods. One is under way at a time. */
export function useSend<What, Item = null>(config: SendConfig<What, Item>): Send<What> {
  const { run, busy } = useLock();
  const latest = useLatest(config);
  const sending = useRef<{ what: What; taken: boolean } | undefined>(undefined);
  const answers = Object.fromEntries(
    Object.entries(config.on ?? {}).map(([code, handle]) => [
      code,
      (result: ApiResult<Item>) => sending.current && handle?.(result, sending.current.what),
    ]),
  );
  const { submit } = useSubmit<Item>({
    ...config,
    send: (post) => latest.current.send(post, (sending.current as { what: What }).what),
    on: {
      ...answers,
      0: async () => {
        if (!sending.current) return;
        sending.current.taken = true;
        await latest.current.taken?.(sending.current.what);
      },
    },
  });
  const send = useCallback(
    async (what: What) => {
      const work = { what, taken: false };
      await run(async () => {
        sending.current = work;
        await submit();
      });
      return work.taken;
    },
    [run, submit],
  );
  return { send, busy };
}
