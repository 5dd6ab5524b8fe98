import type { GoodsLine } from '../../src/documents/rules';
import type { Company } from '../installation';
import { day, randomFrom, twoDigits } from '../sample/random';
import { lineOf } from './goodsLists';

/** As the client sends it: in its sale unit, whose price is `reservedNumber5`. */
export type OrderLine = GoodsLine;

export interface SalesOrder {
  id: number;
  code: string;
  /** 0 draft, 1 to be confirmed, 2 waits for delivery, 3 for audit, 4 done. */
  status: number;
  /** Above 1 once the money is booked. */
  financialStatus: number;
  merchantId: number;
  createdTime: string;
  createByName: string;
  lines: OrderLine[];
  [field: string]: unknown;
}

export function orderCode(id: number, date: string): string {
  return `XS${date.slice(2).replaceAll('-', '')}${String(id).padStart(4, '0')}`;
}

function sampleLine(company: Company, index: number, count: number): OrderLine {
  const goods = company.goods[index];
  if (!goods) throw new Error(`no goods ${index}`);
  const { gus = [], sgpbs, url, arrivePrice, ...line } = lineOf(company, goods, 'sale');
  const unit = gus?.[0];
  const [batch] = sgpbs ?? [];
  return {
    ...line,
    basicUnit: unit?.unitName,
    reservedNumber5: unit?.unitPrice,
    price: unit?.unitPrice,
    number: count,
    basicNumber: count,
    produceDate: batch?.produceDate ?? '',
    batch: batch?.batch ?? '',
    gift: 0,
  };
}

/** Forty orders of the last weeks in every state. */
function firstOrders(company: Company): SalesOrder[] {
  const random = randomFrom(59);
  return Array.from({ length: 40 }, (_, index) => {
    const id = index + 1;
    const customer = company.customers[(index * 3) % 60];
    const worker = company.workers[[1, 4, 5][index % 3] ?? 1];
    const date = day(-40 + index);
    const first = random.whole(0, 300);
    const lines = Array.from({ length: random.whole(1, 6) }, (_, step) =>
      sampleLine(company, first + step * 4 + 3, random.whole(2, 30)),
    );
    const totalAmount = lines.reduce(
      (sum, line) => sum + Number(line.number) * Number(line.reservedNumber5),
      0,
    );
    const done = index < 25;
    return {
      id,
      code: orderCode(id, date),
      status: done ? 4 : (index % 3) + 1,
      financialStatus: done && index % 2 ? 2 : 1,
      merchantId: customer?.id ?? 1,
      merchantName: customer?.name,
      merchantWorker: customer?.contactor,
      merchantPhone: customer?.phone,
      merchantAddress: customer?.address,
      companyWorkerId: worker?.id,
      companyWorker: worker?.name,
      departId: worker?.salePartmentId,
      warehouseId: 1,
      warehouseName: '主仓库',
      exPerson: '王建军',
      saleStyle: (index % 3) + 1,
      settlement: 2 + (index % 3),
      invoice: 2,
      totalAmount: Math.round(totalAmount * 10_000) / 10_000,
      totalNumber: lines.reduce((sum, line) => sum + Number(line.basicNumber), 0),
      fullCutAmount: 0,
      orientMoney: 0,
      subCost: 0,
      fund: 0,
      fees: 0,
      paidMoney: 0,
      businessAccountList: [],
      note: index % 9 === 0 ? '下午两点后送货' : null,
      createByName: worker?.name ?? '',
      createdTime: `${date} ${twoDigits(8 + (index % 9))}:${twoDigits((index * 7) % 60)}:00`,
      lines,
    };
  });
}

export function ordersOf(company: Company): SalesOrder[] {
  return company.table('salesOrders', () => firstOrders(company));
}
