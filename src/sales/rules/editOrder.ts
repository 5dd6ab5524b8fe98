import { type NumberLike, numberOf, toFixed } from '@/core/numbers';
import {
  type BusinessAccountEntry,
  type CheckStep,
  checkAccounts,
  checkBalance,
  checkBooked,
  checkLimits,
  checkLines,
  type FundFees,
  heldFunds,
  isPrepaid,
  lastDuplicate,
  type MoneyWords,
  missing,
  orderLineChecks,
  paidWith,
  promotionResults,
  proposedFunds,
  rounded,
  type SaleBody,
  type SaleCompany,
  type SaleDocument,
  type SaleHeader,
  type SaleLine,
  type SaleLookups,
  type SaleTotals,
  saleBody,
  saleSums,
  sentAccounts,
  settlementMode,
  spokenFailure,
  toWireLines,
  type WireLine,
  withHeader,
} from '@/documents/rules';
import { orderStatus } from './storedOrder';

/** An account that is not known pays nothing. */
function propose(order: SaleDocument): FundFees {
  return proposedFunds({ ...order, account: { leftMoney: 0, ...order.account } }, 2);
}

/** How a stored order adds up while it is changed: it goes on paying as it did until goods come or go. */
export const editTotals: SaleTotals = {
  propose,
  total: (order, demanded) => {
    const { off, promotionGifts } = promotionResults(order, 'last');
    const lists = saleSums({ ...order, promotionGifts });
    const sums = {
      ...off,
      saleNumber: lists.sales.quantity,
      saleAmount: lists.sales.amount,
      addReturnProNumber: lists.returns.quantity,
      backPrice: lists.returns.amount,
      totalNumber: lists.sales.quantity,
      totalAmount: lists.sales.amount - lists.returns.amount,
    };
    const addProNumber = toFixed(lists.gifts.quantity + lists.promotionGifts.quantity);
    const summed = withHeader({ ...order, promotionGifts }, { ...rounded(sums, 6), addProNumber });
    return paidWith(summed, isPrepaid(order) && demanded ? propose : heldFunds, 6);
  },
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
function linesOf({ sales, returns, gifts, promotionGifts }: SaleDocument): SaleLine[] {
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
