import { useCallback } from 'react';
import { type ApiResult, answerCodes } from '../api/contract';
import { refresh } from '../login';
import { confirm, toast } from '../ui';
import { useLatest } from '../useLatest';
import { notSent, type Post, postNew } from './postNew';
import type { Draft } from './useDraft';
import { type Lock, newWork, useLock } from './useLock';
import type { RecordState } from './useRecord';

/** Returns what is wrong, or nothing. */
export type Check = () => string | undefined | null | false;

export interface SubmitConfig<Item> {
  /** The stored record that this form changes: while it is not loaded, nothing is sent. */
  record?: Pick<RecordState<unknown>, 'state' | 'retry'>;
  checks?: readonly Check[];
  /** Which failing check speaks. */
  speak?: 'first' | 'last';
  /** Milliseconds that a failed check stays on screen. */
  checkMs?: number;
  /**
   * Calls the service: with `post` where it may store something new, else with `apiRequest`. `force` is true when the
   * user confirmed what the service asked.
   */
  send: (post: Post, force: boolean) => Promise<ApiResult<Item>>;
  /** The service may ask with `toConfirm`: after a yes `send` runs again with `force`. Elsewhere it is a refusal. */
  mayAsk?: boolean;
  /** The draft of what is sent, forgotten once that is stored. */
  draft?: Pick<Draft, 'clear' | 'work'>;
  /** What a reply of this code does; codes without an entry show their message. */
  on?: Partial<Record<number, (result: ApiResult<Item>) => void | Promise<void>>>;
  /** Said instead of a refusal without words. */
  fallback?: string;
  refusedMs?: number;
  /** Shows a refusal in another way than a toast. */
  refuse?: (words: string) => void;
  /** Shared with other buttons: while one of them works, the others do nothing. */
  lock?: Lock;
}

/** A check may point at its field as well, so none is asked after the one that speaks. */
function firstProblem(checks: readonly Check[]): string | undefined {
  for (const check of checks) {
    const problem = check();
    if (problem) return problem;
  }
  return undefined;
}

function lastProblem(checks: readonly Check[]): string | undefined {
  return checks.reduce<string | undefined>((said, check) => check() || said, undefined);
}

function problemOf<Item>({ record, checks = [], speak }: SubmitConfig<Item>): string | undefined {
  if (record?.state === 'refused') record.retry();
  if (record && record.state !== 'ready') return '数据还没有加载，请稍后再试！';
  return speak === 'last' ? lastProblem(checks) : firstProblem(checks);
}

/**
 * Checks, sends once and deals with the answer. A second press while the first is out does nothing.
 *
 * Something new goes through the `post` that `send` is given. When its answer is lost, nobody knows whether the service
 * has stored it: the next try asks before it sends again, after a reload too, and so does the offer of its `draft`.
 * Buttons that save the same thing in several ways share a `lock` or the `draft`. A body with an `id` changes what is
 * stored and may be sent again at any time.
 */
export function useSubmit<Item>(config: SubmitConfig<Item>): { submit: () => Promise<void>; busy: boolean } {
  const { run, busy, work: ownWork } = useLock();
  const together = config.lock?.run;
  const latest = useLatest(config);

  const save = useCallback(async () => {
    const {
      send,
      mayAsk = false,
      draft,
      lock,
      on = {},
      fallback = '',
      refusedMs = 2000,
      refuse = (words) => toast.fail(words, refusedMs),
    } = latest.current;
    const { work } = draft ?? lock ?? { work: ownWork };
    const post: Post = async (...sent) => {
      const answer = await postNew(work.current, ...sent);
      // What is typed into this form next is something else.
      if (answer.code === 0 && !draft) work.current = newWork();
      return answer;
    };
    const trySending = async (force: boolean) => {
      try {
        return await send(post, force);
      } catch (failure) {
        refuse(fallback);
        throw failure;
      }
    };
    let result = await trySending(false);
    if (result.code === answerCodes.toConfirm && mayAsk) {
      if (!(await confirm({ text: result.msg || '是否继续？' }))) return;
      result = await trySending(true);
    }
    if (result.code === notSent) return;
    if (result.code === answerCodes.notReached) refresh('没有答复的提交');
    if (result.code === 0) await draft?.clear();
    const handle = on[result.code];
    if (handle) await handle(result);
    else if (result.code !== 0) refuse(result.msg || fallback);
  }, [ownWork]);

  const submit = useCallback(async () => {
    // Ahead of the lock, which takes the focus from the field that a check leads to.
    const problem = problemOf(latest.current);
    if (problem) toast.fail(problem, latest.current.checkMs ?? 1000);
    else await (together ? together(() => run(save)) : run(save));
  }, [together, run, save]);
  return { submit, busy };
}
