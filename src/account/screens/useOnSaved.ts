import type { ApiResult } from '@/core/api';
import { useWhenShown } from '@/core/nav';
import { type RefreshName, refresh } from '@/core/refresh';
import { toast } from '@/core/ui';

/** What a form does when its record was saved, or saved with a warning: `event` tells who shows it, `go` leads there. */
export function useOnSaved(event: RefreshName, go: () => void) {
  const whenShown = useWhenShown();
  const leave = () => {
    refresh(event);
    whenShown(go);
  };
  return {
    0: () => {
      toast.success('修改成功', 1000);
      leave();
    },
    4: ({ msg }: ApiResult) => {
      toast.fail(msg ?? '', 2000);
      leave();
    },
  };
}
