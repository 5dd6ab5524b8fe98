import { useCallback, useState } from 'react';
import { type ApiResult, answerCodes } from '../api/contract';
import { refresh } from '../login';
import { confirm, toast } from '../ui';
import { useLatest } from '../useLatest';
import { notSent, type Post, postNew } from './postNew';
import type { Draft } from './useDraft';
import { type Lock, newWork, useLock } from './useLock';
import type { RecordState } from './useRecord';

/** Returns what is wrong, or nothing. */
export type Check<Given extends unknown[] = []> = (...given: Given) => string | undefined | null | false;

export interface SubmitConfig<Item, What = void> {
  /** The stored record that this form changes: while it is not loaded, nothing is sent. */
  record?: Pick<RecordState<unknown>, 'state' | 'retry'>;
  checks?: readonly Check<[What]>[];
  /** Which failing check speaks. */
  speak?: 'first' | 'last';
  /** Milliseconds that a failed check stays on screen. */
  checkMs?: number;
  /**
   * Calls the service: with `post` where it may store something new, else with `apiRequest`. `force` is true when the
   * user confirmed what the service asked.
   */
  send: (post: Post, what: What, force: boolean) => Promise<ApiResult<Item>>;
  /** The service may ask with `toConfirm`: after a yes `send` runs again with `force`. Elsewhere it is a refusal. */
  mayAsk?: boolean;
  /** The draft of what is sent, forgotten once that is stored. */
  draft?: Pick<Draft, 'clear' | 'work'>;
  /** What a reply of this code does; codes without an entry show their message. */
  on?: Partial<Record<number, (result: ApiResult<Item>, what: What) => void | Promise<void>>>;
  /** Said instead of a refusal without words. */
  fallback?: string;
  refusedMs?: number;
  /** Shows a refusal in another way than a toast. */
  refuse?: (words: string) => void;
  /** Shared with other buttons: while one of them works, the others do nothing. */
  lock?: Lock;
}

/** A check may point at its field as well, so none is asked after the one that speaks. */
function firstProblem<What>(checks: readonly Check<[What]>[], what: What): string | undefined {
  for (const check of checks) {
    const problem = check(what);
    if (problem) return problem;
  }
  return undefined;
}

function lastProblem<What>(checks: readonly Check<[What]>[], what: What): string | undefined {
  return checks.reduce<string | undefined>((said, check) => check(what) || said, undefined);
}

function problemOf<Item, What>(
  { record, checks = [], speak }: SubmitConfig<Item, What>,
  what: What,
): string | undefined {
  if (record?.state === 'refused') record.retry();
  if (record && record.state !== 'ready') return '数据还没有加载，请稍后再试！';
  return speak === 'last' ? lastProblem(checks, what) : firstProblem(checks, what);
}

interface Submit<What> {
  /** Resolves to whether the service took it. */
  submit: (what: What) => Promise<boolean>;
  busy: boolean;
  /** What is on its way, so that the button that sent it can tell. */
  sending: What | undefined;
}

/**
 * Checks, sends once and deals with the answer. A second press while the first is out does nothing. `submit(what)` hands
 * `what` to the checks, to `send` and to `on`: a row, a verdict, or which of several buttons was pressed.
 *
 * Something new goes through the `post` that `send` is given. When its answer is lost, nobody knows whether the service
 * has stored it: the next try asks before it sends again, after a reload too, and so does the offer of its `draft`.
 * Buttons that save the same thing in several ways share a `lock` or the `draft`. A body with an `id` changes what is
 * stored and may be sent again at any time.
 */
export function useSubmit<Item, What = void>(config: SubmitConfig<Item, What>): Submit<What> {
  const { run, busy, work: ownWork } = useLock();
  const [sending, setSending] = useState<What>();
  const together = config.lock?.run;
  const latest = useLatest(config);

  const save = useCallback(
    async (what: What) => {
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
          return await send(post, what, force);
        } catch (failure) {
          refuse(fallback);
          throw failure;
        }
      };
      let result = await trySending(false);
      if (result.code === answerCodes.toConfirm && mayAsk) {
        if (!(await confirm({ text: result.msg || '是否继续？' }))) return false;
        result = await trySending(true);
      }
      if (result.code === notSent) return false;
      if (result.code === answerCodes.notReached) refresh('没有答复的提交');
      if (result.code === 0) await draft?.clear();
      const handle = on[result.code];
      if (handle) await handle(result, what);
      else if (result.code !== 0) refuse(result.msg || fallback);
      return result.code === 0;
    },
    [ownWork],
  );

  const submit = useCallback(
    async (what: What) => {
      // Ahead of the lock, which takes the focus from the field that a check leads to.
      const problem = problemOf(latest.current, what);
      let taken = false;
      const work = async () => {
        setSending(() => what);
        taken = await save(what);
      };
      if (problem) toast.fail(problem, latest.current.checkMs ?? 1000);
      else await (together ? together(() => run(work)) : run(work));
      return taken;
    },
    [together, run, save],
  );
  return { submit, busy, sending: busy ? sending : undefined };
}
