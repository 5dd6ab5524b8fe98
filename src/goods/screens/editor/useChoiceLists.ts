import { useCallback, useEffect, useRef, useState } from 'react';
import { awaited, refusedChoices } from '@/core/choices';
import { type ChoiceLists, type ChoiceName, choiceOf, goodsChoices } from './goodsChoices';

export interface GoodsChoiceLists {
  lists: ChoiceLists;
  /** Asks for one of the lists again, narrowed by what the user searches. */
  search: (name: ChoiceName, keyword: string) => Promise<void>;
}

/** The lists that fields of the form are chosen from. */
export function useChoiceLists(): GoodsChoiceLists {
  const [lists, setLists] = useState<ChoiceLists>({});
  const asked = useRef<Partial<Record<ChoiceName, string>>>({});
  const search = useCallback(async (name: ChoiceName, keyword: string) => {
    asked.current[name] = keyword;
    /** Records that are there stay until others have come. */
    const fill = (list: ChoiceLists[ChoiceName]) =>
      setLists((before) => (before[name]?.length ? before : { ...before, [name]: list }));
    fill(awaited);
    const list = await choiceOf(name).load(keyword);
    // Answers to an earlier keyword may come after those to the last.
    if (asked.current[name] !== keyword) return;
    if (list) setLists((before) => ({ ...before, [name]: list }));
    else fill(refusedChoices(undefined, () => void search(name, keyword)));
  }, []);
  useEffect(() => {
    for (const name of Object.keys(goodsChoices) as ChoiceName[]) void search(name, '');
  }, [search]);
  return { lists, search };
}
