import { useCallback, useEffect, useLayoutEffect, useState } from 'react';
import { apiRequest, untilReached } from '@/core/api';
import { type RecordState, useRecord } from '@/core/forms';
import { useRefresh } from '@/core/refresh';
import { useStored, useWork, type Work } from '@/documents';
import {
  type CircleOrder,
  type CircleOrderHeader,
  emptyOrder,
  isDraft,
  orderStates,
} from '../../rules/orders/circleOrder';
import { payableOf, withUsableCoupons } from '../../rules/orders/orderCoupon';
import { circleOrderTotals } from '../../rules/orders/orderTotals';
import { openedOrder } from '../../rules/orders/storedOrder';

/** Milliseconds that a draft may stay covered while its gifts are on their way. */
const longestWait = 1500;

type Loaded = Pick<RecordState<unknown>, 'state' | 'msg' | 'retry'>;

/** Several records that a form needs: as far as the one that is furthest behind. */
function together(records: readonly (Loaded | undefined)[]): Loaded | undefined {
  const refused = records.filter((one) => one?.state === 'refused');
  const retry = () => {
    for (const one of refused) one?.retry();
  };
  if (refused[0]) return { ...refused[0], retry };
  return records.find((one) => one?.state === 'loading') ?? records[0];
}

/** The coupons that an order of this amount can use; the order takes the best one by itself. Tells how far they are. */
function useCoupons({ document, note }: Work<CircleOrder>, supplierId: number) {
  const payable = payableOf(document);
  const businessId = document.header.id;
  const draft = isDraft(document);
  const coupons = useRecord(
    async (wanted) => {
      const ask = () =>
        apiRequest('/business/circle/coupon/claim/business/usable/coupons', {
          businessMoney: payable,
          supplierOnlineIds: [supplierId],
          businessId,
        });
      // One lost answer would cost the buyer his coupon.
      const reply = await untilReached(ask, wanted);
      return { ...reply, item: reply.item ?? {} };
    },
    payable,
    draft,
  );
  const found = coupons.value;
  const { stored } = document;
  const [taken, take] = useState<typeof found>();
  // Also when the order itself was loaded once more.
  useLayoutEffect(() => {
    if (!found || !stored) return;
    note((old) => withUsableCoupons(old, found.claimedList ?? []));
    take(found);
  }, [found, stored, note]);
  const awaited = found && found !== taken ? 'loading' : coupons.state;
  return { state: draft ? awaited : 'ready', retry: coupons.retry };
}

/** A stored order under work, with all that its sums follow from. */
export function useCircleOrder(supplierId: number, orderId: number) {
  const work = useWork(emptyOrder, circleOrderTotals);
  const { change } = work;
  const load = useCallback(
    () => apiRequest('/business/circle/supplier/orders/detail', { supplierId, businessId: orderId }),
    [supplierId, orderId],
  );
  const order = useStored(orderId, load, (stored) => change((old) => openedOrder(old, stored)));
  const limits = useStored(
    supplierId,
    async () => {
      const reply = await apiRequest('/business/circle/supplier/orders/maxfees', { supplierId });
      return { ...reply, item: reply.item ?? {} };
    },
    (told) => change((old) => ({ ...old, limits: told })),
  );
  const promotions = useStored(
    supplierId,
    async () => {
      const reply = await apiRequest('/promotion/supplier/list', supplierId);
      return { ...reply, item: reply.item ?? [] };
    },
    (told) => change((old) => ({ ...old, promotions: told })),
  );
  const coupons = useCoupons(work, supplierId);
  useRefresh('报货单的销售订单', () => {
    for (const record of [order, limits, promotions]) record?.retry();
  });
  // A draft opens with its gifts: they would push down what the buyer looks at. Once it is open nothing covers it again.
  const [opening, setOpening] = useState(true);
  useEffect(() => {
    const waited = setTimeout(() => setOpening(false), longestWait);
    return () => clearTimeout(waited);
  }, []);
  if (opening && promotions?.state !== 'loading') setOpening(false);
  const page = opening && isDraft(work.document) ? promotions : order;

  /** Shows the order as the service holds it where that is no draft any more. What was done to a draft stays. */
  const showTaken = async (): Promise<CircleOrderHeader | undefined> => {
    const { item } = await load();
    if (!item || item.status === orderStates.draft) return undefined;
    change((old) => openedOrder(old, item));
    return item;
  };
  return {
    work,
    order,
    page,
    /** Nothing is saved without them. */
    needed: together([order, limits, promotions]),
    coupons,
    showTaken,
  };
}
