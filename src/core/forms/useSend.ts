import type { ApiResult } from '../api/contract';
import type { Post } from './postNew';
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

/** To be dropped once its callers take `useSubmit`. */
export function useSend<What, Item = null>(config: SendConfig<What, Item>): Send<What> {
  const { submit, busy } = useSubmit<Item, What>({
    ...config,
    on: { ...config.on, 0: (_, what) => config.taken?.(what) },
  });
  return { send: submit, busy };
}
