import { useCallback, useRef, useState } from 'react';
import { type ApiResult, answerCodes, untilReached } from '../api';
import { useSecondTry } from '../login';
import { useLatest } from '../useLatest';
import { useNewest } from '../useNewest';
import type { RecordsQuery } from './RecordList';

/**
 * What the service adds up for the filters of a list. Give `load` to `onReload`. Until sums are `known`, 0 would be wrong, and
 * so would those of other rows after a failure, which `say` tells of.
 */
export function useSums<Sums, Query = RecordsQuery>(
  ask: (query: Query) => Promise<ApiResult<Sums>>,
  say?: (words: string) => void,
) {
  const [sums, setSums] = useState<Sums>();
  const [known, setKnown] = useState(false);
  const [code, setCode] = useState(0);
  /** The newest question: a second try must not ask an older one that was lost. */
  const asked = useRef<{ query: Query }>(undefined);
  const begin = useNewest();
  const latest = useLatest({ ask, say, code });
  /** A pull leaves sums as they are, and asks for those that were refused. */
  const load = useCallback(async (query: Query, cause: 'reload' | 'pull' = 'reload') => {
    if (cause === 'pull' && latest.current.code === 0) return;
    const isNewest = begin();
    asked.current = { query };
    const fail = (words = '') => {
      setKnown(false);
      latest.current.say?.(words);
    };
    const answer = await untilReached(() => latest.current.ask(query), isNewest, fail);
    if (!isNewest()) return;
    setCode(answer.code);
    if (answer.code === 0) {
      setSums(answer.item);
      setKnown(true);
    } else if (answer.code !== answerCodes.signedOut && answer.code !== answerCodes.notReached)
      fail(answer.msg);
  }, []);
  useSecondTry(code, () => asked.current && void load(asked.current.query));
  return { sums, known, load };
}
