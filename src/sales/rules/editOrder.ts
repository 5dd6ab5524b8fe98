import { type NumberLike, numberOf } from '@/core/numbers';
import {
  type BusinessAccountEntry,
  type CheckStep,
  checkAccounts,
  checkBalance,
  checkBooked,
  checkLimits,
  checkLines,
  type GoodsLine,
  lastDuplicate,
  type MoneyWords,
  missing,
  type SaleBody,
  type SaleDocument,
  type SaleHeader,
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

/** How a stored order adds up while it is changed. */
export const editRules: SaleRules = {
  range: 'last',
  digits: 6,
  giftDigits: 2,
  totalNumber: 'sold',
  addProNumber: 'all',
  funds: { proposes: 'onDemand', clears: false, fundDigits: 2, keptDigits: 6, unknownFund: 'nothing' },
};

export const editLineChecks = orderLineChecks({
  price: 'saleUnitPrice',
  noDate: '的生产日期请输入2000-01-01格式的生产日期!',
  badDate: '生产日期格式不正确',
});

const words: MoneyWords = {
  fundOver: ({ fund, usableFund }) => `${fund}不能超出${usableFund}`,
  feesOver: ({ fees, usableFees }) => `${fees}不能超出${usableFees}`,
  prepaidUnequal: ({ fund, fees, total, cut, deduction }) =>
    `${fund}${fees}不等于${total}${deduction}${cut}，不能提交！`,
  paidOver: ({ accounts, fund, fees, total, cut, deduction, discount }) =>
    `${accounts}${fund}${fees}大于${total}${cut}${deduction}${discount}，不能提交！`,
};

/** Once the money of an order is booked, the customer must go on owing the same. */
export function isBooked(loaded: SaleHeader): boolean {
  return numberOf(loaded.financialStatus) > 1;
}

/** Returns are there only in orders that were entered with them. */
function linesOf({ sales, returns, gifts, promotionGifts }: SaleDocument): GoodsLine[] {
  return [...sales, ...returns, ...gifts, ...promotionGifts];
}

/** Why a changed order can't be saved, in the words for the user. */
export function editProblem(
  order: SaleDocument,
  loaded: SaleHeader,
  company: SaleCompany,
  { warehouses }: Pick<SaleLookups, 'warehouses'>,
): string | undefined {
  const { header } = order;
  const all = linesOf(order);
  const repeated = lastDuplicate(all);
  const money = { ...order, amounts: header };
  const lines: CheckStep = { check: () => checkLines(all, editLineChecks, company) };
  const warehouse = missing(
    warehouses.some(({ id }) => id === header.warehouseId),
    '仓库不正确或者没有选择仓库',
  );
  const moneySteps: CheckStep[] = [
    { ends: true, check: () => checkLimits(money, words) },
    { check: () => checkBalance(money, words) },
  ];
  const booked = company.stockViewPrice && isBooked(loaded);
  return spokenFailure([
    { ...missing(header.companyWorkerId, '请选择业务员'), ends: true },
    { ...missing(!company.saleDepartment || header.departId, '请选择营销部门'), ends: true },
    { ends: true, check: () => repeated && `产品:${repeated.goodsName}有重复,请处理!` },
    { check: () => checkAccounts(order) },
    // The later of two waiting messages is the one shown: a booked order names its warehouse before its lines.
    ...(booked
      ? [lines, { ends: true, check: () => checkBooked(loaded, header) }, warehouse]
      : [warehouse, lines, ...(company.stockViewPrice ? moneySteps : [])]),
  ]);
}

/** A changed order as sent. */
export interface ChangedSalesOrder extends SaleBody {
  id?: number | null;
  totalNumber: number;
  subCost?: NumberLike;
  businessAccountList: BusinessAccountEntry[] | null;
  saleBusinessItemVoList: WireLine[];
}

export function editBody(order: SaleDocument, lookups: SaleLookups, company: SaleCompany): ChangedSalesOrder {
  const { header } = order;
  const prepaid = order.settlement === settlementMode.prepaid;
  return {
    ...saleBody(order, lookups, { status: orderStatus.undelivered, withDepartment: company.saleDepartment }),
    id: header.id,
    totalNumber:
      numberOf(header.totalNumber) + numberOf(header.addReturnProNumber) + numberOf(header.addProNumber),
    subCost: prepaid ? 0 : header.subCost,
    businessAccountList: prepaid ? null : sentAccounts(order, lookups),
    saleBusinessItemVoList: toWireLines(linesOf(order)),
  };
}
