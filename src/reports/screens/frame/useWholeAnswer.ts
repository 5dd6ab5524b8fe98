import { useState } from 'react';
import type { ApiResult } from '@/core/api';
import { useNewest } from '@/core/useNewest';

/** The newest answer as it came, for lists whose answer tells more than rows. A refusal leaves the former one. */
export function useWholeAnswer<Item>() {
  const [item, setItem] = useState<Item>();
  const begin = useNewest();
  const keep = async (asked: Promise<ApiResult<Item>>): Promise<ApiResult<Item>> => {
    const isNewest = begin();
    const answer = await asked;
    if (answer.code === 0 && isNewest()) setItem(answer.item);
    return answer;
  };
  return { item, keep };
}
