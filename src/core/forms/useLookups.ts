import { useCallback, useEffect, useRef, useState } from 'react';
import { type ApiResult, type Ask, answerCodes, untilReached, useAsk } from '../api';
import { awaited, refusedChoices } from '../choices';
import { useNewSettings } from '../company';
import { useAnyAction } from '../login';
import { toast } from '../ui';
import { useLatest } from '../useLatest';
import type { Check } from './useSubmit';

/** Nobody signed in yet, or no network: asked again later. */
export const laterCodes: readonly number[] = [answerCodes.signedOut, answerCodes.notReached];

/** Says why the service refuses a list of choices: in its own words unless given others. */
export async function orSay<Item>(
  asked: Promise<ApiResult<Item>>,
  say = (msg?: string) => toast.fail(msg ?? ''),
): Promise<ApiResult<Item>> {
  const result = await asked;
  if (result.code !== 0 && !laterCodes.includes(result.code)) say(result.msg);
  return result;
}

type Requests = Readonly<Record<string, (ask: Ask) => Promise<ApiResult<unknown[]>>>>;
type Loaded<Wanted extends Requests> = {
  [Name in keyof Wanted]: NonNullable<Awaited<ReturnType<Wanted[Name]>>['item']>;
};

/** None of the lists waits for another; `arrived` hears each one come. */
export function useLookups<Wanted extends Requests>(
  requests: Wanted,
  arrived: { [Name in keyof Wanted]?: (list: Loaded<Wanted>[Name]) => void } = {},
) {
  const ask = useAsk();
  // Requests written anew at every drawing would ask for an empty list without end.
  const [wanted] = useState(requests);
  const names = Object.keys(wanted) as (keyof Wanted)[];
  const [lists, setLists] = useState(
    () => Object.fromEntries(names.map((name) => [name, awaited])) as unknown as Loaded<Wanted>,
  );
  const latest = useLatest({ lists, arrived });
  const gone = useRef(false);
  const asked = useRef(new Set<keyof Wanted>());

  const fillEmpty = useCallback(() => {
    const load = async <Name extends keyof Wanted>(name: Name, request: Wanted[Name]) => {
      const show = (list: Loaded<Wanted>[Name]) => setLists((old) => ({ ...old, [name]: list }));
      asked.current.add(name);
      show(awaited as unknown as Loaded<Wanted>[Name]);
      const { code, item, msg } = await untilReached(
        () => request(ask),
        () => !gone.current,
      );
      asked.current.delete(name);
      if (gone.current) return;
      const none = code === 0 ? [] : refusedChoices(msg, () => void load(name, request));
      const list = (item ?? none) as Loaded<Wanted>[Name];
      show(list);
      latest.current.arrived[name]?.(list);
    };
    for (const [name, request] of Object.entries(wanted) as [keyof Wanted, Wanted[keyof Wanted]][]) {
      const empty = (latest.current.lists[name] as readonly unknown[]).length === 0;
      if (empty && !asked.current.has(name)) void load(name, request);
    }
  }, [ask, wanted]);

  useEffect(() => {
    gone.current = false;
    fillEmpty();
    return () => {
      gone.current = true;
    };
  }, [fillEmpty]);

  // Whether documents carry a department is one of them.
  useNewSettings(fillEmpty);

  // A sign-in that had expired left the lists empty. Once: a list that asks for a sign-in again would never end it.
  const refilled = useRef(false);
  useAnyAction(({ type }) => {
    if (type !== 'login' || refilled.current) return;
    refilled.current = true;
    fillEmpty();
  });

  /** The same check of a save; when it refuses, the lists that stayed empty are asked for again, and `more` hears why. */
  const refilling = useCallback(
    <Given extends unknown[]>(check: Check<Given>, more?: (problem: string) => void): Check<Given> =>
      (...given) => {
        const problem = check(...given);
        if (problem) {
          fillEmpty();
          more?.(problem);
        }
        return problem;
      },
    [fillEmpty],
  );
  /** Whether the answer is still on its way. */
  const awaits = useCallback((name: keyof Wanted) => asked.current.has(name), []);
  return { lists, refilling, awaits };
}
