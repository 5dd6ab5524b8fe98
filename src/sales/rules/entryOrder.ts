import { type NumberLike, numberOf, toFixed } from '@/core/numbers';
import {
  type BusinessAccountEntry,
  type CheckStep,
  checkAccounts,
  checkBalance,
  checkLimits,
  checkLines,
  lastDuplicate,
  type MoneyWords,
  missing,
  moneyFigures,
  moneyLabels,
  movesTooMuch,
  named,
  type SaleBody,
  type SaleDocument,
  type SaleLookups,
  type SaleRules,
  saleBody,
  sentAccounts,
  settlementMode,
  spokenFailure,
  toWireLines,
  type WireLine,
} from '@/documents/rules';
import { orderLineChecks } from './orderLineChecks';
import type { SaleCompany } from './saleCompany';
import { orderStatus } from './storedOrder';

/** How a new order adds up. */
export const entryRules: SaleRules = {
  range: 'last',
  digits: 4,
  giftDigits: 4,
  totalNumber: 'all',
  addProNumber: 'byHand',
  funds: { proposes: 'always', clears: true, fundDigits: 6, keptDigits: 6, unknownFund: 'all' },
};

export const entryLineChecks = orderLineChecks({
  price: 'price',
  noDate: '的生产日期不能为空',
  badDate: '格式:2022-01-01',
});

const words: MoneyWords = {
  fundOver: ({ fund, usableFund }) => `${fund}不能大于${usableFund}`,
  feesOver: ({ fees, usableFees }) => `${fees}不能大于${usableFees}`,
  prepaidUnequal: ({ fund, fees, total, cut, deduction }) =>
    `${fund}+${fees}不等于${total}${cut}${deduction}，不能提交！`,
  paidOver: ({ accounts, fund, fees, total, cut, deduction, discount }) =>
    `${accounts}+${fund}+${fees}大于${total}${cut}${deduction}${discount}，不能提交！`,
};

/** When more came back than was sold, money flows to the customer: none may come in, and no more go out than is due. */
function refundProblem(order: SaleDocument): string | undefined {
  if (movesTooMuch(order.header, order.accounts)) {
    const { accounts, total, cut, deduction, discount } = moneyLabels({ ...order, amounts: order.header });
    return `${accounts}大于${total}${cut}${deduction}${discount}，不能提交！`;
  }
  return moneyFigures(order.header, order.accounts).paid > 0 ? '账户总额大于0，不能提交！' : undefined;
}

function balanceProblem(order: SaleDocument): string | undefined {
  if (moneyFigures(order.header).net > 0) return checkBalance({ ...order, amounts: order.header }, words);
  return order.settlement === settlementMode.prepaid ? undefined : refundProblem(order);
}

/** Why a new order can't be saved, in the words for the user. */
export function entryProblem(order: SaleDocument, company: SaleCompany): string | undefined {
  const { header, sales, returns } = order;
  const gifts = [...order.gifts, ...order.promotionGifts];
  const groups = { '销售商品:': sales, '退货商品:': returns, '赠送商品:': gifts };
  const duplicates = Object.entries(groups).map(([group, lines]): CheckStep => {
    const line = lastDuplicate(lines);
    return { ends: true, check: () => line && `${group}${line.goodsName}有重复,请处理!` };
  });
  return spokenFailure([
    ...duplicates,
    { check: () => checkAccounts(order) },
    { check: () => checkLines([...sales, ...returns, ...gifts], entryLineChecks, company) },
    missing(order.settlement, '请先选择结算方式!'),
    missing(header.warehouseId, '仓库不正确或者没有选择仓库'),
    missing(header.companyWorkerId, '请选择业务员'),
    missing(!company.saleDepartment || header.departId, '请选择营销部门'),
    missing(order.customerId, '请先选择客户'),
    {
      ...missing(gifts.length === 0 || sales.length > 0, '有销售商品才能添加赠品，请添加销售商品'),
      ends: true,
    },
    { ends: true, check: () => checkLimits({ ...order, amounts: header }, words) },
    { check: () => balanceProblem(order) },
  ]);
}

/** A new order as sent. */
export interface NewSalesOrder extends SaleBody {
  id: null;
  exPersonId?: number;
  exPerson?: string;
  totalNumber: NumberLike;
  subCost: number;
  businessAccountList: BusinessAccountEntry[];
  itemVoList: WireLine[];
}

export function entryBody(order: SaleDocument, lookups: SaleLookups, company: SaleCompany): NewSalesOrder {
  const { header, exPersonId } = order;
  const prepaid = order.settlement === settlementMode.prepaid;
  return {
    ...saleBody(order, lookups, { status: orderStatus.undelivered, withDepartment: company.saleDepartment }),
    id: null,
    exPersonId,
    exPerson: named(lookups.workers, exPersonId),
    totalNumber: numberOf(header.totalNumber) ? header.totalNumber : null,
    subCost: prepaid ? 0 : toFixed(header.subCost, 6),
    businessAccountList: prepaid ? [] : sentAccounts(order, lookups),
    itemVoList: toWireLines([...order.sales, ...order.returns, ...order.gifts, ...order.promotionGifts]),
  };
}
