import { useEffect, useState } from 'react';
import { answerCodes, apiRequest } from '@/core/api';
import { useSubmit } from '@/core/forms';
import { getLoginState } from '@/core/login';
import { type RouteParams, replaceRoute } from '@/core/nav';
import { refresh } from '@/core/refresh';
import { toast } from '@/core/ui';
import { lineContext, useWrongLines } from '@/documents';
import { orderStates, type SavedState } from '../../rules/orders/circleOrder';
import { orderBody } from '../../rules/orders/orderBody';
import { lacksCoupon } from '../../rules/orders/orderCoupon';
import { orderProblem, wrongInOrder } from '../../rules/orders/orderProblem';
import { stateOf } from '../../rules/orders/storedOrder';
import type { useCircleOrder } from './useCircleOrder';

/** Milliseconds that a press waits for coupons, a second try included. */
const couponsWait = 10_000;

const withoutCoupon = {
  text: '优惠券没有加载成功，现在完成将不使用优惠券，确定完成吗？',
  danger: true,
};

/** Keeps an order for later, or hands it to the supplier. */
export function useSaveOrder(
  { work, needed, coupons, showTaken }: ReturnType<typeof useCircleOrder>,
  supplier: RouteParams['mysupplierorders'],
) {
  const { current, document } = work;
  const { wrong, refuse } = useWrongLines(() => wrongInOrder(document, lineContext()));
  /** The order may have been completed already: by this save, whose answer was lost, or by one before. */
  const lookAfter = async (code: number) => {
    const taken = await showTaken();
    if (!taken) return;
    refresh('商圈订单');
    if (code === answerCodes.notReached) toast.info(`单据状态：${stateOf(taken.status)}`);
  };
  const { submit, sending } = useSubmit<null, SavedState>({
    record: needed,
    ask: (status) =>
      status === orderStates.waiting && coupons.state !== 'ready' && lacksCoupon(current())
        ? withoutCoupon
        : undefined,
    checks: [(status) => refuse(orderProblem(current(), status, lineContext()))],
    checkMs: 2000,
    send: async (_, status) => {
      const body = orderBody(current(), supplier.supplierId, status);
      const answer = await apiRequest('/business/circle/supplier/orders/save', body);
      if (answer.code !== 0) void lookAfter(answer.code);
      return answer;
    },
    on: {
      0: () => {
        toast.success('保存成功', 1000);
        refresh('商圈订单');
      },
    },
    next: () => replaceRoute('mysupplierorders', supplier),
  });
  // Right after a count was changed, the coupons for the new sum are on their way: they decide what there is to pay.
  const [completes, complete] = useState(false);
  useEffect(() => {
    if (!completes) return;
    const send = () => {
      complete(false);
      void submit(orderStates.waiting);
    };
    // Without a network none will come, and the buyer hears at once that nothing can be sent.
    const awaited = coupons.state === 'loading' && getLoginState().offlineStatus !== 0;
    const waiting = setTimeout(send, awaited ? couponsWait : 0);
    return () => clearTimeout(waiting);
  }, [completes, coupons.state, submit]);
  return {
    keep: () => submit(orderStates.draft),
    complete: () => {
      // Whoever would not go without his coupon has no other way to ask for it again.
      if (coupons.state === 'refused') coupons.retry();
      complete(true);
    },
    /** The state in which the order is on its way, if it is. */
    saving: completes ? orderStates.waiting : sending,
    wrong,
  };
}
