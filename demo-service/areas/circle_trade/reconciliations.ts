import type { BodyOf, ReplyOf, RowOf } from '../../../src/core/api/contract';
import { day } from '../../clock';
import { handlers, page, refuse, reply } from '../../handlers';
import type { Company } from '../../installation';
import { circleSuppliers } from './suppliers';

type Month = RowOf<ReplyOf<'/business/circle/reconciliation/list'>> & {
  companyId: number;
  reconMonth: string;
  lastMoney: number;
  lastCost: number;
};

/** The month that lies so many months back. */
function monthBack(back: number): string {
  const [year = 0, month = 1] = day(0).split('-').map(Number);
  const months = year * 12 + month - 1 - back;
  return `${Math.floor(months / 12)}-${String((months % 12) + 1).padStart(2, '0')}`;
}

const months = (company: Company) =>
  company.table<Month>('reconciliations', () =>
    circleSuppliers(company).flatMap(({ id: companyId }, place) =>
      Array.from({ length: 14 }, (_, index) => ({
        id: place * 100 + index + 1,
        companyId,
        reconMonth: monthBack(index + 1),
        lastMoney: 3200 + index * 140.5,
        lastCost: 180 + index * 12.25,
        lastOrientMoney: 1200,
        status: index === 0 ? 1 : index === 4 ? 3 : 2,
        reason: index === 4 ? '返利少记了一笔' : '',
      })),
    ),
  );

const monthOf = (company: Company, asked: BodyOf<'/business/circle/reconciliation/fund/list'>) =>
  months(company).find((one) => one.companyId === asked.supplierId && one.reconMonth === asked.month);

const waters = ['溪澄饮用天然水 550ml', '溪澄饮用天然水 1.5L'];
const barcodeOf = (water = '') => `69012345${67800 + waters.indexOf(water)}`;

/** Out-bound documents that used up what was paid ahead. */
const documents = (goodsName: string | undefined, month: string | undefined, count: number) =>
  Array.from({ length: count }, (_, index) => ({
    goodsName,
    barcode: barcodeOf(goodsName),
    basicUnit: '瓶',
    basicNumber: 24 * (index + 1),
    money: 36 * (index + 1),
    busiCode: `XSCK${String(1200 + index)}`,
    createdTime: `${month}-${28 - index} 09:20:00`,
    worker: '周海燕',
  }));

export const reconciliationHandlers = handlers({
  '/business/circle/reconciliation/list': ({ supplierId, month, ...paging }, { company }) =>
    page(
      months(company).filter((one) => one.companyId === supplierId && (!month || one.reconMonth === month)),
      paging,
    ),
  '/business/circle/reconciliation/fund/list': (asked, { company }) => {
    const found = monthOf(company, asked);
    // It begins with what the month before has left.
    return found
      ? reply({ ...found, money: found.lastMoney + 140.5, cost: found.lastCost + 12.25 })
      : reply();
  },
  '/business/circle/reconciliation/balance/list': (asked, { company }) =>
    reply([
      {
        id: 1,
        customerOrientPaymentId: 31,
        name: '夏季预存',
        brandName: '溪澄',
        money: 3976,
        lastMoney: 700,
        effectDate: day(90),
        status: monthOf(company, asked)?.status,
      },
      {
        id: 2,
        customerOrientPaymentId: 32,
        name: '新品预存',
        brandName: '溪澄',
        money: 500,
        lastMoney: 500,
        effectDate: day(60),
        status: monthOf(company, asked)?.status,
      },
    ]),
  '/business/circle/reconciliation/remindgoods/list': (asked, { company }) =>
    reply([
      {
        customerOrientPaymentId: 41,
        name: '预存送水',
        reconMonth: asked.month ?? '',
        status: monthOf(company, asked)?.status,
        itemVoList: waters.map((goodsName, index) => ({
          goodsId: index + 1,
          goodsName,
          barcode: barcodeOf(goodsName),
          unit: '瓶',
          number: 240,
          lastNumber: index === 0 ? 96 : 240,
        })),
      },
    ]),
  // Together they are what the month used up.
  '/business/circle/reconciliation/fund/detail': ({ startDate, endDate, reconMonth }) =>
    reply(
      [
        { type: 1, money: 350, cost: 0 },
        { type: 2, money: -700, cost: 0 },
        { type: 5, money: 209.5, cost: 0 },
        { type: 6, money: 0, cost: -12.25 },
      ]
        .map(({ type, money, cost }, index) => ({
          id: type,
          busiCode: `DJ${1000 + index}`,
          operator: '周海燕',
          type,
          totalNumber: type === 2 || type === 5 ? 12 : 0,
          busiTotalAmount: Math.abs(money + cost),
          money,
          cost,
          departName: '华中大区',
          createdTime: `${reconMonth}-${25 - 5 * index} 11:00:00`,
          note: '',
        }))
        .filter(
          ({ createdTime }) =>
            (!startDate || createdTime.slice(0, 10) >= startDate) &&
            (!endDate || createdTime.slice(0, 10) <= endDate),
        ),
    ),
  '/business/circle/reconciliation/balance/detail': ({ customerOrientPaymentId, reconMonth, ...paging }) =>
    page(customerOrientPaymentId === 31 ? documents(waters[0], reconMonth, 13) : [], paging),
  '/business/circle/reconciliation/goods/detail': ({ goodsId, reconMonth, ...paging }) =>
    page(goodsId === 1 ? documents(waters[0], reconMonth, 3) : [], paging),
  '/business/circle/reconciliation/confirm': (
    { approveType, reason, reconMonth, supplierCompanyId },
    { company },
  ) => {
    const found = months(company).find(
      (one) => one.companyId === supplierCompanyId && one.reconMonth === reconMonth,
    );
    if (!found) return refuse('对账单不存在');
    if (found.status !== 0 && found.status !== 1) return refuse('该月份已经对账！');
    Object.assign(found, { status: approveType === 1 ? 2 : 3, reason: reason ?? '' });
    return reply(null);
  },
});
