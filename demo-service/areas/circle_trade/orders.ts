import type { ReplyOf } from '../../../src/core/api/contract';
import { getGoodsKey } from '../../../src/core/keys';
import { numberOf } from '../../../src/core/numbers';
import {
  type GoodsLine,
  reachedPromotions,
  type SaleLine,
  saleAmount,
  sumLines,
} from '../../../src/documents/rules';
import { day, now, past } from '../../clock';
import { handlers, matches, pageOf, refuse, removeRow, reply } from '../../handlers';
import type { Company } from '../../installation';
import { cents } from '../../sample/random';
import { catalogueOf, supplierPromotions } from './catalogue';
import { claimedCoupons } from './coupons';
import { circleSuppliers } from './suppliers';

type StoredOrder = Omit<ReplyOf<'/business/circle/supplier/orders/detail'>, 'couponList'> & {
  supplierId: number;
  status: number;
  createType: number;
  couponId?: number;
  /** Completed here: the supplier's balances don't know of it yet. */
  unbooked?: true;
};

const states = { draft: 0, waiting: 1, outbound: 2, finished: 3 };
const couponSpent = 3;
const bySalesman = 1;
const byCustomer = 2;
const paidAhead = 1;
const paidLater = 2;

/** With the third supplier the company pays before the goods leave. */
const settlementWith = (company: Company, supplierId: number) =>
  circleSuppliers(company)[2]?.id === supplierId ? paidAhead : paidLater;

/** Milk and yoghurt are sold by a department of their own. */
const chilled = '乳品';
const departmentOf = (company: Company, { goodsId }: GoodsLine) =>
  company.goods.find(({ id }) => id === goodsId)?.categoryName === chilled ? 'chilled' : 'others';

function storedLine(line: GoodsLine, id: number): GoodsLine {
  const { goodsId, goodsName, code, barcode, brandName, norms, packNorms, unit, price, numberStr } = line;
  const { promotionId, promotionType, orientId, orientType, produceDate, batch } = line;
  const goods = { goodsId, goodsName, code, barcode, brandName, norms, packNorms, unit, price, numberStr };
  return {
    ...goods,
    ...{ promotionId, promotionType, orientId, orientType, produceDate, batch },
    id,
    gift: 0,
    giftFrom: 0,
    basicUnit: line.saleUnit,
    basicNumber: line.number,
    number: line.saleUnitNumber,
    reservedNumber5: line.saleUnitPrice,
  };
}

function newOrder(company: Company, supplierId: number, lines: readonly GoodsLine[], id: number) {
  const sold = lines.map(({ saleUnitPrice, saleUnitNumber: number, ...line }) => ({
    ...line,
    saleUnitPrice,
    number,
  }));
  const totalAmount = cents(sumLines(sold, saleAmount).amount);
  const { cut, deduction } = reachedPromotions(sold, supplierPromotions(company, supplierId), 'first');
  const settlement = settlementWith(company, supplierId);
  const held = numberOf(circleSuppliers(company).find((one) => one.id === supplierId)?.money);
  return {
    id,
    supplierId,
    code: `BH${day(0).replaceAll('-', '')}${String(id).padStart(4, '0')}`,
    status: states.draft,
    settlement,
    createType: byCustomer,
    merchantName: company.company[0]?.name,
    createdTime: now(),
    companyWorker: '周海燕',
    merchantWorker: '王建军',
    merchantPhone: '13800000003',
    merchantAddress: '郑州市惠济区江山路128号',
    totalAmount,
    totalNumber: lines.reduce((sum, { saleUnitNumber }) => sum + numberOf(saleUnitNumber), 0),
    fullCutAmount: cut,
    orientMoney: cents(deduction),
    // What is paid ahead comes from the buyer's fund, as far as that reaches.
    fund: settlement === paidAhead ? Math.min(held, cents(totalAmount - cut - deduction)) : 0,
    fees: 0,
    invoice: 0,
    goodsList: lines.map((line, index) => storedLine(line, id * 100 + index)),
  } satisfies StoredOrder;
}

/** How many boxes of what stands at a place of the catalogue. The first order reaches each kind of promotion. */
const samples: { status: number; boxes: Record<number, number> }[] = [
  { status: states.draft, boxes: { 0: 1, 3: 12, 6: 8, 9: 10, 21: 3 } },
  { status: states.waiting, boxes: { 0: 2, 3: 20 } },
  { status: states.outbound, boxes: { 2: 5, 14: 3 } },
  { status: states.finished, boxes: { 0: 6 } },
];

function boxed(goods: GoodsLine, count: number): SaleLine {
  const box = goods.gus?.at(-1);
  const basicNumber = count * (box?.value ?? 1);
  return {
    ...goods,
    saleUnit: box?.unitName,
    saleUnitNumber: count,
    saleUnitPrice: box?.unitPrice,
    number: basicNumber,
    numberStr: `${count}${box?.unitName ?? ''}`,
  };
}

function firstOrders(company: Company): StoredOrder[] {
  return circleSuppliers(company)
    .slice(0, 3)
    .flatMap(({ id: supplierId }, supplier) => {
      const catalogue = catalogueOf(company, supplierId);
      const affordable = settlementWith(company, supplierId) === paidAhead;
      return samples.map(({ status, boxes }, index) => {
        const lines = Object.entries(boxes).flatMap(([place, count]) => {
          const goods = catalogue[Number(place)];
          return goods ? [boxed(goods, affordable ? Math.ceil(count / 4) : count)] : [];
        });
        const order = newOrder(company, supplierId, lines, supplier * samples.length + index + 1);
        const createdTime = past(index * 3, `09:${10 + index}:00`);
        const createType = status === states.outbound ? bySalesman : byCustomer;
        const fund = order.fund || (status === states.draft ? 0 : 50);
        return { ...order, status, createdTime, createType, fund };
      });
    });
}

const orders = (company: Company) => company.table<StoredOrder>('circleOrders', () => firstOrders(company));

const orderOf = (company: Company, { supplierId, businessId }: { supplierId: number; businessId: number }) =>
  orders(company).find((one) => one.id === businessId && one.supplierId === supplierId);

/** Makes orders of cart lines as the client sends them, one for each department that sells the goods. */
export function orderFromCart(company: Company, supplierId: number, lines: readonly GoodsLine[]) {
  const all = orders(company);
  const departments = new Set(lines.map((line) => departmentOf(company, line)));
  return [...departments].map((department) => {
    const own = lines.filter((line) => departmentOf(company, line) === department);
    const id = Math.max(0, ...all.map((one) => one.id)) + 1;
    all.unshift(newOrder(company, supplierId, own, id));
    return { id };
  });
}

function limitsWith(company: Company, supplierId: number) {
  const supplier = circleSuppliers(company).find(({ id }) => id === supplierId);
  const waiting = orders(company).filter((one) => one.supplierId === supplierId && one.unbooked);
  const left = (held: 'money' | 'cost', spent: 'fund' | 'fees') =>
    cents(numberOf(supplier?.[held]) - waiting.reduce((sum, one) => sum + numberOf(one[spent]), 0));
  return {
    leftMoney: Math.max(0, left('money', 'fund')),
    leftCost: Math.max(0, left('cost', 'fees')),
    orderCostRadio: 20,
    customerAccount: { money: supplier?.money || -420.5 },
  };
}

export const circleOrderHandlers = handlers({
  '/promotion/supplier/list': (supplierId, { company }) => reply(supplierPromotions(company, supplierId)),
  '/business/circle/supplier/orders/list': ({ condition, supplierId, ...paging }, { company }) =>
    pageOf(
      orders(company).filter(
        (one) => one.supplierId === supplierId && matches(condition, one.code, one.companyWorker),
      ),
      paging,
      ({ id, code, createdTime = '', companyWorker, status, createType, totalAmount, totalNumber }) => ({
        id,
        code,
        createdTime,
        companyWorker,
        status,
        createType,
        totalAmount: numberOf(totalAmount),
        totalNumber: numberOf(totalNumber),
      }),
    ),
  '/business/circle/supplier/orders/detail': (asked, { company }) => {
    const found = orderOf(company, asked);
    if (!found) return refuse('订单不存在或已删除');
    const { couponId, goodsList = [], ...order } = found;
    const catalogue = catalogueOf(company, found.supplierId, goodsList);
    const unitsOf = (line: GoodsLine) =>
      (
        catalogue.find((goods) => getGoodsKey(goods) === getGoodsKey(line)) ??
        catalogue.find(({ goodsId }) => goodsId === line.goodsId)
      )?.gus;
    return reply({
      ...order,
      couponList: claimedCoupons(company).filter(({ id }) => id === couponId),
      goodsList: goodsList.map((line) => ({ ...line, gus: unitsOf(line) })),
    });
  },
  '/business/circle/supplier/orders/maxfees': ({ supplierId }, { company }) =>
    reply(limitsWith(company, supplierId)),
  '/business/circle/supplier/orders/save': (
    { saleBusinessItemVoList, couponIds = [], companyId, ...header },
    { company },
  ) => {
    const found = orderOf(company, { supplierId: companyId, businessId: header.id });
    if (!found) return refuse('订单不存在或已删除');
    if (found.status !== states.draft) return refuse('订单已经提交，不能修改！');
    const [couponId] = couponIds;
    const coupon = claimedCoupons(company).find(({ id }) => id === couponId);
    if (coupon?.status === couponSpent) return refuse('优惠券已经使用！');
    if (coupon && header.status === states.waiting) coupon.status = couponSpent;
    const goodsList = saleBusinessItemVoList.map((line, index) => ({
      ...line,
      id: line.id || header.id * 100 + 50 + index,
    }));
    Object.assign(found, header, { couponId, goodsList });
    if (header.status === states.waiting) found.unbooked = true;
    return reply(null);
  },
  '/business/circle/supplier/orders/del': (asked, { company }) => {
    const found = orderOf(company, asked);
    if (!found) return refuse('订单不存在或已删除');
    if (found.status !== states.draft) return refuse('订单已经提交，不能删除！');
    removeRow(orders(company), found.id);
    return reply(null);
  },
  '/business/circle/coupon/claim/business/usable/coupons': (
    { businessMoney, supplierOnlineIds },
    { company },
  ) =>
    reply({
      claimedList: claimedCoupons(company).filter(
        ({ supplierOnlineId, status, minMoney, endDate }) =>
          supplierOnlineIds.includes(supplierOnlineId) &&
          status !== couponSpent &&
          endDate >= day(0) &&
          numberOf(minMoney) <= businessMoney,
      ),
    }),
});
