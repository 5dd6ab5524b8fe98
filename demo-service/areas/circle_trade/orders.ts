import type { ReplyOf } from '../../../src/core/api/contract';
import { numberOf } from '../../../src/core/numbers';
import type { GoodsLine } from '../../../src/documents';
import { goodsRow } from '../../books/goodsRows';
import { day, now } from '../../clock';
import { handlers, matches, pageOf, refuse, removeRow, reply } from '../../handlers';
import type { Company } from '../../installation';
import { cents } from '../../sample/random';
import { claimedCoupons } from './coupons';
import { circleSuppliers } from './suppliers';

type StoredOrder = Omit<ReplyOf<'/business/circle/supplier/orders/detail'>, 'couponList'> & {
  supplierId: number;
  status: number;
  createType: number;
  couponId?: number;
};

const states = { draft: 0, waiting: 1, outbound: 2, finished: 3 };
const couponSpent = 3;
const byCustomer = 2;
const paidAhead = 1;
const paidLater = 2;

/** With the third supplier the company pays before the goods leave. */
const settlementWith = (company: Company, supplierId: number) =>
  circleSuppliers(company)[2]?.id === supplierId ? paidAhead : paidLater;

const goodsOf = (company: Company, wanted: number) => company.goods.find(({ id }) => id === wanted);

const unitsOf = (company: Company, { goodsId, gus }: GoodsLine) => {
  const goods = goodsOf(company, goodsId);
  return goods ? goodsRow(company, goods, 'purchase').gus : gus;
};

/** Milk and yoghurt are sold by a department of their own. */
const chilled = '乳品';
const departmentOf = (company: Company, { goodsId }: GoodsLine) =>
  goodsOf(company, goodsId)?.categoryName === chilled ? 'chilled' : 'others';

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
  const amounts = lines.map((line) => numberOf(line.saleUnitPrice) * numberOf(line.saleUnitNumber));
  return {
    id,
    supplierId,
    code: `BH${day(0).replaceAll('-', '')}${String(id).padStart(4, '0')}`,
    status: states.draft,
    settlement: settlementWith(company, supplierId),
    createType: byCustomer,
    merchantName: company.company[0]?.name,
    createdTime: now(),
    companyWorker: '周海燕',
    merchantWorker: '王建军',
    merchantPhone: '13800000003',
    merchantAddress: '郑州市惠济区江山路128号',
    totalAmount: cents(amounts.reduce((sum, amount) => sum + amount, 0)),
    totalNumber: lines.reduce((sum, { saleUnitNumber }) => sum + numberOf(saleUnitNumber), 0),
    fullCutAmount: 0,
    orientMoney: 0,
    fund: 0,
    fees: 0,
    invoice: 0,
    goodsList: lines.map((line, index) => storedLine(line, id * 100 + index)),
  } satisfies StoredOrder;
}

/** Boxes and pieces of the supplier's goods, one after the other. */
function someLines(company: Company, supplierId: number, counts: readonly number[]): GoodsLine[] {
  const supplier = company.suppliers.find(({ onlineId }) => onlineId === supplierId);
  const goods = company.goods.filter(
    (one) => one.supplierId === supplier?.id && one.categoryName !== chilled,
  );
  return counts.flatMap((count, index) => {
    const one = goods[index];
    const row = one && goodsRow(company, one, 'purchase');
    const unit = index % 2 ? row?.gus?.[0] : row?.gus?.at(-1);
    if (!row || !unit) return [];
    return {
      ...row,
      saleUnit: unit.unitName,
      saleUnitNumber: count,
      saleUnitPrice: unit.unitPrice,
      number: count * unit.value,
      numberStr: `${count}${unit.unitName}`,
    };
  });
}

function firstOrders(company: Company): StoredOrder[] {
  const all = [states.draft, states.waiting, states.outbound, states.finished];
  const suppliers = circleSuppliers(company).slice(0, 3);
  return suppliers.flatMap(({ id: supplierId }, place) =>
    all.map((status, index) => {
      const lines = someLines(company, supplierId, [2 + index, 6, 1].slice(0, 3 - (index % 2)));
      const order = newOrder(company, supplierId, lines, place * all.length + index + 1);
      const createdTime = `${day(-index * 3)} 09:${10 + index}:00`;
      const fund = status === states.draft ? 0 : order.settlement === paidAhead ? order.totalAmount : 50;
      return { ...order, status, createdTime, fund, createType: index === 2 ? 1 : byCustomer };
    }),
  );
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

/** Orders that wait for their delivery hold what they will be paid with. */
function limitsWith(company: Company, supplierId: number) {
  const supplier = circleSuppliers(company).find(({ id }) => id === supplierId);
  const waiting = orders(company).filter(
    (one) => one.supplierId === supplierId && one.status > states.draft && one.status < states.finished,
  );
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
    return reply({
      ...order,
      couponList: claimedCoupons(company).filter(({ id }) => id === couponId),
      goodsList: goodsList.map((line) => ({ ...line, gus: unitsOf(company, line) })),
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
