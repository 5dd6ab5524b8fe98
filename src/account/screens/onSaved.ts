import type { ApiResult } from '@/core/api';
import { toast } from '@/core/ui';

/** What a form does when its record was saved, or saved with a warning. */
export const onSaved = (leave: () => void) => ({
  0: () => {
    toast.success('修改成功', 1000);
    leave();
  },
  4: ({ msg }: ApiResult) => {
    toast.fail(msg ?? '', 2000);
    leave();
  },
});
