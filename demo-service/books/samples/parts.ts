import { numberOf } from '../../../src/core/numbers';
import { conversionNumstr } from '../../../src/core/units';
import type { GoodsLine } from '../../../src/documents/rules';
import { day, past } from '../../clock';
import type { SampleCompany } from '../../sample';
import { cents, twoDigits } from '../../sample/random';
import { goodsRow, type Purpose } from '../goodsRows';

/** A line of the goods at a place of the goods list: so many of the smallest unit, if its first batch holds them. */
export function sampleLine(
  company: SampleCompany,
  index: number,
  wanted: number,
  purpose: Purpose,
): GoodsLine {
  const goods = company.goods[index % company.goods.length];
  if (!goods) throw new Error(`no goods ${index}`);
  const { goodsId, goodsName, barcode, norms, unit, gus, sgpbs } = goodsRow(company, goods, purpose);
  const price = gus?.[0]?.unitPrice;
  const [batch] = sgpbs ?? [];
  const count =
    purpose === 'purchase' ? wanted : Math.min(wanted, Math.ceil(numberOf(batch?.baseNumber) / 3) || 1);
  return {
    goodsId,
    goodsName,
    barcode,
    norms,
    unit,
    price,
    basicUnit: unit,
    reservedNumber5: price,
    number: count,
    basicNumber: count,
    numberStr: conversionNumstr(purpose === 'sale' ? undefined : gus, count, unit),
    // What was out of stock comes in as its goods are kept: undated, it could never leave again.
    produceDate: batch?.produceDate ?? (goods.productionTimeEnable ? day(-30) : ''),
    batch: batch?.batch ?? (goods.batch ? `P${String(goods.id).padStart(4, '0')}1` : ''),
    gift: 0,
  };
}

export const amountOf = (lines: readonly GoodsLine[]) =>
  cents(lines.reduce((sum, line) => sum + numberOf(line.number) * numberOf(line.price), 0));

/** A time of day some days ago. */
export const daysAgo = (days: number, step = 0) =>
  past(days, `${twoDigits(8 + (step % 9))}:${twoDigits((step * 7) % 60)}:00`);

/** Who the document is with, and who makes it. */
export function ofCustomer({ customers, workers }: SampleCompany, id: number) {
  const customer = customers.find((one) => one.id === id);
  const worker = workers.find((one) => one.id === customer?.workerId);
  return {
    merchantId: id,
    merchantName: customer?.name,
    merchantWorker: customer?.contactor,
    merchantPhone: customer?.phone,
    merchantAddress: customer?.address,
    companyWorkerId: worker?.id,
    departId: worker?.salePartmentId,
    createByName: worker?.name,
  };
}

export function ofSupplier({ suppliers }: SampleCompany, id: number) {
  const supplier = suppliers.find((one) => one.id === id);
  return {
    merchantId: id,
    merchantName: supplier?.name,
    merchantWorker: supplier?.contactor,
    merchantPhone: supplier?.phone,
    merchantAddress: supplier?.address,
    companyWorkerId: 1,
    createByName: '陈立国',
  };
}

export const keeper = { exPersonId: 3, exPerson: '王建军' };
export const cash = (money: number) => [{ accountId: 1, accountName: '现金', money }];
