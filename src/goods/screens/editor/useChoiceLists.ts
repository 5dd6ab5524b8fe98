import { useCallback, useEffect, useState } from 'react';
import { type ChoiceLists, type ChoiceName, choiceOf, goodsChoices } from './goodsChoices';

/** The lists that fields of the form are chosen from, and what searches one of them again. */
export function useChoiceLists(): [ChoiceLists, (name: ChoiceName, keyword?: string) => Promise<void>] {
  const [lists, setLists] = useState<ChoiceLists>({});
  const load = useCallback(async (name: ChoiceName, keyword = '') => {
    const list = await choiceOf(name).load(keyword);
    if (list) setLists((before) => ({ ...before, [name]: list }));
  }, []);
  useEffect(() => {
    for (const name of Object.keys(goodsChoices) as ChoiceName[]) void load(name);
  }, [load]);
  return [lists, load];
}
