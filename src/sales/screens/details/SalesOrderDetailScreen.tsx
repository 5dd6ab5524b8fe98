import { useMemo, useRef } from 'react';
import type { View } from 'react-native';
import { apiRequest } from '@/core/api';
import { useRecord } from '@/core/forms';
import { useRouteParams } from '@/core/nav';
import { type NumberLike, numberOf } from '@/core/numbers';
import { DocumentDetail, shownFacts, toDisplayLines, useDocumentShare } from '@/documents';
import { orderLines } from '../../rules/storedOrder';
import { orderSections } from './orderSections';
import { SalesOrderShareSheet } from './SalesOrderShareSheet';

/** The service sends it beside the order. */
interface WithCoupon {
  coupon?: { discountMoney?: NumberLike } | null;
}

export default function SalesOrderDetailScreen() {
  const { id = 0 } = useRouteParams<'销售单详情'>();
  const record = useRecord(async () => {
    const reply = await apiRequest('/app/sale/print', { id });
    const { coupon }: WithCoupon = reply as WithCoupon;
    return { ...reply, item: { order: reply.item ?? {}, discount: numberOf(coupon?.discountMoney) } };
  }, id);
  const { order, discount = 0 } = record.value ?? {};
  const lines = useMemo(() => orderLines(toDisplayLines(order?.itemVoList ?? [])), [order]);

  const sheet = useRef<View>(null);
  const sharing = useDocumentShare(
    order && {
      view: sheet,
      card: {
        supplierName: order.companyName,
        supplierId: order.companyId,
        orderId: id,
        createdTime: order.createdTime,
        description: '销售订单分享',
      },
      keepsRefusedPicture: true,
    },
  );
  return (
    <>
      <DocumentDetail record={record} sections={order ? orderSections(order, lines, shownFacts()) : []} />
      {order && sharing ? (
        <SalesOrderShareSheet order={order} lines={lines} discount={discount} view={sheet} />
      ) : null}
    </>
  );
}
