import { apiRequest } from '@/core/api';
import { useLock, useSubmit } from '@/core/forms';
import { refresh } from '@/core/login';
import { type RouteParams, replaceRoute, useShown } from '@/core/nav';
import { toast } from '@/core/ui';
import { lineContext, useWrongLines } from '@/documents';
import { orderStates } from '../../rules/orders/circleOrder';
import { orderBody } from '../../rules/orders/orderBody';
import { orderProblem, type SavedState, wrongInOrder } from '../../rules/orders/orderProblem';
import type { useCircleOrder } from './useCircleOrder';

/** Keeps an order for later, or hands it to the supplier. */
export function useSaveOrder(
  { work, order, needed }: ReturnType<typeof useCircleOrder>,
  supplier: RouteParams['mysupplierorders'],
) {
  const { current, document } = work;
  const { wrong, refuse } = useWrongLines(() => wrongInOrder(document, lineContext()));
  const shown = useShown();
  const lock = useLock();
  const way = (status: SavedState) => ({
    lock,
    record: needed,
    checks: [
      () => {
        const problem = orderProblem(current(), status, lineContext());
        if (problem) refuse(problem);
        return problem;
      },
    ],
    checkMs: 2000,
    send: () =>
      apiRequest('/business/circle/supplier/orders/save', orderBody(current(), supplier.supplierId, status)),
    on: {
      0: () => {
        toast.success('保存成功', 1000);
        refresh('商圈订单');
        if (shown()) replaceRoute('mysupplierorders', supplier);
        else order?.retry();
      },
    },
  });
  return {
    keep: useSubmit(way(orderStates.draft)),
    complete: useSubmit(way(orderStates.waiting)),
    busy: lock.busy,
    wrong,
  };
}
