import { useCallback, useState } from 'react';
import { type ApiResult, answerOf } from '@/core/api';
import { toast } from '@/core/ui';
import { useNewest } from '@/core/useNewest';

/**
 * Loads what belongs to a choice, such as the record behind a name. Only the newest choice counts, and nothing may be
 * saved while its answer is awaited.
 */
export function useFollowUp() {
  const begin = useNewest();
  const [waiting, setWaiting] = useState(false);
  const follow = useCallback(
    async <Item>(
      load: () => Promise<ApiResult<Item>>,
      take: (item: Item) => void,
      refuse: (words: string) => void = (words) => toast.fail(words, 2000),
    ) => {
      const isNewest = begin();
      setWaiting(true);
      const { code, item, msg } = await answerOf(load).finally(toast.loading('正在加载'));
      if (!isNewest()) return;
      setWaiting(false);
      if (code === 0 && item !== undefined) take(item);
      else refuse(msg || '出错！');
    },
    [],
  );
  return { follow, waiting };
}
