import { useCallback, useEffect, useRef, useState } from 'react';
import { answerOf } from '../api/answerOf';
import { type ApiResult, answerCodes } from '../api/contract';
import { useSecondTry } from '../login';
import { showAnswer } from '../showAnswer';
import { toast } from '../ui';
import { useLatest } from '../useLatest';
import { useNewest } from '../useNewest';

export interface RecordState<Value> {
  state: 'loading' | 'ready' | 'refused';
  value: Value | undefined;
  /** When the record that is shown was asked for. */
  askedAt?: number;
  /** Why the last load was refused. */
  msg: string;
  retry: () => void;
}

export interface ChangingRecord<Value> extends RecordState<Value> {
  /** Shows what the service has just stored, also over the answer of a load that began before. */
  change: (next: (value: Value) => Value) => void;
}

type Shown<Value> = Omit<RecordState<Value>, 'retry'> & {
  /** The code of the last reply. */
  code: number;
};

const unloaded = { state: 'loading', value: undefined, msg: '', code: 0 } as const;

/**
 * The stored record that a screen shows or changes. A form hands it to `useSubmit`, which sends nothing while the
 * record is not there: an empty form must never be saved over a stored record. An answer without a record is a refusal
 * too; where nothing is an answer, as in lists, `load` says what it stands for. One that asks more than once is told
 * whether its answer is still `wanted`. `of` tells whose record it is, where the user can choose another one on the screen.
 * Nothing is loaded before `ready`, such as while a question about a kept draft is open.
 */
export function useRecord<Value>(
  load: (wanted: () => boolean) => Promise<ApiResult<Value>>,
  of?: string | number,
  ready = true,
): ChangingRecord<Value> {
  const [shown, setShown] = useState<Shown<Value> & { of?: string | number }>({ of, ...unloaded });
  const latest = useLatest(load);
  const held = useLatest(shown);
  /** Made since the newest load began. Its answer may not know them yet. */
  const changes = useRef<((value: Value) => Value)[]>([]);
  const begin = useNewest();

  const retry = useCallback(async () => {
    const isNewest = begin();
    changes.current = [];
    setShown((old) => (old.of === of && old.value !== undefined ? old : { of, ...unloaded }));
    const askedAt = Date.now();
    const { code, item, msg } = await answerOf(() => latest.current(isNewest));
    if (!isNewest()) return;
    if (code === 0 && item !== undefined) {
      const value = changes.current.reduce<Value>((known, next) => next(known), item);
      showAnswer(held.current.value !== undefined, () =>
        setShown({ of, state: 'ready', value, askedAt, msg: '', code }),
      );
      return;
    }
    // A reload that fails leaves what is on screen, and says so: it lacks what was just saved. Only a first load can leave
    // the form without its record.
    const words = msg || (code === 0 ? '没有找到数据！' : '出错！');
    const refused = held.current.value === undefined;
    setShown((old) => ({ ...old, state: refused ? 'refused' : 'ready', msg: words, code }));
    if (!refused && code !== answerCodes.signedOut) toast.fail(words, undefined, isNewest);
  }, [of]);

  const change = useCallback((next: (value: Value) => Value) => {
    changes.current.push(next);
    setShown((old) => (old.value === undefined ? old : { ...old, value: next(old.value) }));
  }, []);

  useEffect(() => {
    if (!ready) return;
    void retry();
    return () => {
      begin();
    };
  }, [retry, ready]);

  const { code, state, value, askedAt, msg }: Shown<Value> = shown.of === of ? shown : unloaded;
  useSecondTry(code, retry);
  return { state, value, askedAt, msg, retry, change };
}
