import { useCallback, useRef, useState } from 'react';
import { type ApiResult, answerCodes } from '../api/contract';
import { useShown, useWhenShown } from '../nav';
import { newQueue } from '../newQueue';
import { notLoaded } from '../problem';
import { refresh } from '../refresh';
import { type ConfirmQuestion, confirm, doubleTapMs, toast } from '../ui';
import { useLatest } from '../useLatest';
import { notSent, type Post, postNew } from './postNew';
import { contentOf, newSubmission } from './sentMarks';
import type { Draft } from './useDraft';
import { useLock } from './useLock';
import type { RecordState } from './useRecord';

/** Returns what is wrong, or nothing. */
export type Check<Given extends unknown[] = []> = (...given: Given) => string | undefined | null | false;

export interface SubmitConfig<Item, What = void> {
  /** The stored record that this form changes: while it is not loaded, nothing is sent. */
  record?: Pick<RecordState<unknown>, 'state' | 'retry'>;
  /**
   * In lists: which row a press is about. While one is on its way the others can be pressed too, and wait for their turn,
   * also when the user leaves.
   */
  rowOf?: (what: What) => number;
  /** The user's yes that a press needs before anything is checked or sent. */
  ask?: (what: What) => ConfirmQuestion | undefined;
  checks?: readonly Check<[What]>[];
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
  draft?: Pick<Draft, 'clear' | 'submission'>;
  /** The id of what is sent, where it is the same each time that the form is opened: see `paidOnce`. */
  submission?: string;
  /** When what shows the outcome of earlier tries was asked for: one before that is in doubt no longer. */
  seenAt?: number;
  /** What a reply of this code does; codes without an entry show their message. */
  on?: Partial<Record<number, (result: ApiResult<Item>, what: What) => void | Promise<void>>>;
  /**
   * Leads the user on after a success: to another screen, or to a question about what comes next. Whoever went elsewhere
   * meanwhile is led on when he comes back.
   */
  next?: (result: ApiResult<Item>, what: What) => void;
  /** Said instead of a refusal without words. */
  fallback?: string;
  /** Shows a refusal in another way than a toast. */
  refuse?: (words: string) => void;
}

/** A check may point at its field as well, so none is asked after the one that speaks. */
function firstProblem<What>(checks: readonly Check<[What]>[], what: What): string | undefined {
  for (const check of checks) {
    const problem = check(what);
    if (problem) return problem;
  }
  return undefined;
}

/** What a press is told while the record that it needs is not there. A refused one is asked for again. */
export function recordProblem(record: SubmitConfig<unknown>['record']): string | undefined {
  if (record?.state === 'refused') record.retry();
  return record && record.state !== 'ready' ? notLoaded : undefined;
}

function problemOf<Item, What>({ record, checks = [] }: SubmitConfig<Item, What>, what: What) {
  return recordProblem(record) ?? firstProblem(checks, what);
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
 * A body with an `id` changes what is stored and may be sent again at any time.
 */
export function useSubmit<Item, What = void>(config: SubmitConfig<Item, What>): Submit<What> {
  const { run, busy } = useLock();
  const [inTurn] = useState(newQueue);
  const [waiting] = useState(() => new Set<number>());
  const [submissions] = useState(() => new Map<number | undefined, string>());
  const [sending, setSending] = useState<What>();
  const asking = useRef(false);
  const stored = useRef({ content: '', at: 0 });
  const shown = useShown();
  const whenShown = useWhenShown();
  const latest = useLatest(config);

  const save = useCallback(
    async (what: What) => {
      const {
        send,
        rowOf,
        mayAsk = false,
        draft,
        submission: named,
        seenAt,
        on = {},
        next,
        fallback = '',
        refuse = toast.fail,
      } = latest.current;
      const row = rowOf?.(what);
      // Whoever left a form before the last step has given the rest up.
      const left = () => !rowOf && !shown();
      const post: Post = async (...sent) => {
        const content = contentOf(sent[0], sent[1]);
        // The service may have answered between the two halves of a double tap.
        const again =
          content === stored.current.content && performance.now() - stored.current.at < doubleTapMs;
        if (left() || again) return { code: notSent };
        const id = named ?? draft?.submission.current ?? submissions.get(row) ?? newSubmission();
        submissions.set(row, id);
        const answer = await postNew({ id, seenAt }, ...sent);
        if (answer.code === 0) {
          stored.current = { content, at: performance.now() };
          // What is typed into this form next is something else.
          submissions.delete(row);
        }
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
        if (left() || !(await confirm({ text: result.msg || '是否继续？' }))) return false;
        result = await trySending(true);
      }
      if (result.code === notSent) return false;
      if (result.code === answerCodes.notReached) refresh('没有答复的提交');
      if (result.code === 0) await draft?.clear();
      const handle = on[result.code];
      if (handle) await handle(result, what);
      else if (result.code !== 0) refuse(result.msg || fallback);
      if (result.code === 0 && next) whenShown(() => next(result, what));
      return result.code === 0;
    },
    [submissions, shown, whenShown],
  );

  /** A second press must not ask once more. */
  const agreedTo = useCallback(async (what: What) => {
    const question = latest.current.ask?.(what);
    if (!question) return true;
    if (asking.current) return false;
    asking.current = true;
    const agreed = await confirm(question);
    asking.current = false;
    return agreed;
  }, []);

  const submit = useCallback(
    async (what: What) => {
      const row = latest.current.rowOf?.(what);
      if (row !== undefined && waiting.has(row)) {
        toast.info('正在提交，请稍等！', 1000);
        return false;
      }
      if (!(await agreedTo(what))) return false;
      // Ahead of the lock, which takes the focus from the field that a check leads to.
      const problem = problemOf(latest.current, what);
      let taken = false;
      const task = async () => {
        setSending(() => what);
        taken = await save(what);
      };
      if (problem) toast.fail(problem, latest.current.checkMs ?? 1000);
      else if (row === undefined) await run(task);
      else {
        waiting.add(row);
        const sent = toast.loading('正在提交');
        await inTurn(() => run(task)).finally(() => {
          waiting.delete(row);
          sent();
        });
      }
      return taken;
    },
    [agreedTo, run, save, inTurn, waiting],
  );
  return { submit, busy, sending: busy ? sending : undefined };
}
