import { useCallback, useEffect, useState } from 'react';
import type { ApiResult } from './api/contract';
import { untilReached } from './api/untilReached';
import { useSecondTry } from './login/useSecondTry';
import { useLatest } from './useLatest';
import { useNewest } from './useNewest';

interface Question<Item> {
  ask: () => Promise<ApiResult<Item>>;
  /** Gets the last word of the service, unless something newer was asked meanwhile. */
  take: (answer: ApiResult<Item>) => void;
  /** The service was not reached at first: it is asked on. */
  missed?: (words?: string) => void;
}

/**
 * Asks what a screen needs beside its record, also where reception is poor: until the service is reached, and again after
 * the next sign-in where the last one had expired. `about` tells what the answer is for; nothing is asked without it.
 * Returns how to ask once more.
 */
export function useAnswer<Item>(about: unknown, question: Question<Item>): () => Promise<void> {
  const latest = useLatest(question);
  const wanted = useLatest(about);
  const begin = useNewest();
  const [code, setCode] = useState(0);
  const load = useCallback(async () => {
    if (!wanted.current) return;
    const isNewest = begin();
    const answer = await untilReached(
      () => latest.current.ask(),
      isNewest,
      (words) => latest.current.missed?.(words),
    );
    if (!isNewest()) return;
    setCode(answer.code);
    latest.current.take(answer);
  }, []);
  useEffect(() => {
    if (!about) return;
    void load();
    return () => {
      begin();
    };
  }, [about, load]);
  useSecondTry(code, load);
  return load;
}

/** The item of such an answer: nothing until the service has told it, and never that of another question. */
export function useItem<Item>(about: unknown, ask: () => Promise<ApiResult<Item>>): Item | undefined {
  const [told, setTold] = useState<{ of: unknown; item?: Item }>();
  useAnswer(about, {
    ask,
    take: ({ code, item }) => {
      if (code === 0) setTold({ of: about, item });
    },
  });
  return told?.of === about ? told?.item : undefined;
}
