import { numberOf, toFixed } from '@/core/numbers';
import type { CircleOrder, CircleOrderBody, OrderLine, SavedState, SentOrderLine } from './circleOrder';
import { usedCoupon } from './orderCoupon';
import { orderLines } from './orderProblem';

function sentLine(line: OrderLine, businessId: number): SentOrderLine {
  const { id, goodsId, goodsName, code, barcode, brandId, brandName, unit, norms, packNorms } = line;
  const { basicNumber, numberStr, price, produceDate, batch, gift, giftFrom } = line;
  const { promotionId, promotionType, orientId, orientType } = line;
  return {
    ...{ id, goodsId, goodsName, code, barcode, brandId, brandName, unit, norms, packNorms },
    ...{ basicNumber, numberStr, price, produceDate, batch, gift, giftFrom },
    ...{ promotionId, promotionType, orientId, orientType },
    businessId,
    basicUnit: line.saleUnit,
    number: numberOf(line.saleUnitNumber),
    reservedNumber5: numberOf(line.saleUnitPrice),
  };
}

/** What is sent to keep an order or to complete it. */
export function orderBody(order: CircleOrder, supplierId: number, status: SavedState): CircleOrderBody {
  const { header } = order;
  const { id, settlement, merchantWorker, merchantPhone, merchantAddress, note } = header;
  const { totalAmount, totalNumber, fullCutAmount, orientMoney, reservedStr1, reservedStr2 } = header;
  const coupon = usedCoupon(order);
  return {
    ...{ id, settlement, merchantWorker, merchantPhone, merchantAddress, note },
    ...{ totalAmount, totalNumber, fullCutAmount, orientMoney, reservedStr1, reservedStr2 },
    companyId: supplierId,
    status,
    fund: toFixed(header.fund),
    fees: toFixed(header.fees, 2, true),
    invoice: header.invoice === 1 ? 1 : 0,
    ...(coupon && { couponIds: [coupon.id] }),
    saleBusinessItemVoList: orderLines(order).map((line) => sentLine(line, id)),
  };
}
