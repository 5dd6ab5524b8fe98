import { type RefreshName, refresh } from '@/core/login';
import { goBack, replaceRoute, useShown } from '@/core/nav';

type MoneyList = '收款单列表' | '付款单列表' | '对账单列表' | '定向预收款' | '定向预付款' | '费用管理';

interface Options {
  /** The rows that load again, where the route has others as well. */
  event?: RefreshName;
  /** Leads back to the screen that opened this one, not to the list. */
  returns?: boolean;
}

/** After a save: its list loads again and is shown, unless the user went elsewhere before the answer came. */
export function useToList(list: MoneyList, { event = list, returns = false }: Options = {}): () => void {
  const shown = useShown();
  return () => {
    refresh(event);
    if (!shown()) return;
    if (returns) goBack();
    else replaceRoute(list);
  };
}
