import { type NumberLike, numberOf, toFixed } from '@/core/numbers';
import {
  type BusinessAccountEntry,
  type CheckStep,
  canPropose,
  checkAccounts,
  checkBalance,
  checkBooked,
  checkLimits,
  checkLines,
  checkTerms,
  documentStatus,
  type FundFees,
  heldFunds,
  isBooked,
  lastDuplicate,
  type MoneyWords,
  missing,
  orderLineChecks,
  paidWith,
  promotedAmounts,
  proposedFunds,
  rounded,
  type SaleBody,
  type SaleCompany,
  type SaleDocument,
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
  type WrongLines,
  withHeader,
  wrongLines,
} from '@/documents/rules';

const propose = (order: SaleDocument): FundFees => proposedFunds(order, 2);

/** How a stored order adds up while it is changed: it goes on paying as it did until goods come or go. */
export const editTotals: SaleTotals = {
  propose,
  total: (order, demanded) => {
    const { amounts, promotionGifts } = promotedAmounts(order, 'last', 6);
    const lists = saleSums({ ...order, promotionGifts });
    const sums = {
      saleNumber: lists.sales.quantity,
      saleAmount: lists.sales.amount,
      addReturnProNumber: lists.returns.quantity,
      backPrice: lists.returns.amount,
      totalNumber: lists.sales.quantity,
    };
    const addProNumber = toFixed(lists.gifts.quantity + lists.promotionGifts.quantity);
    const fields = { ...amounts, ...rounded(sums, 6), addProNumber };
    const summed = withHeader({ ...order, promotionGifts }, fields);
    return paidWith(summed, demanded && canPropose(order) ? propose : heldFunds, 6);
  },
};

const lineChecks = orderLineChecks({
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

/** Returns are there only in orders that were entered with them. */
function linesOf({ sales, returns, gifts, promotionGifts }: SaleDocument): SaleLine[] {
  return [...sales, ...returns, ...gifts, ...promotionGifts];
}

/** The lines of a changed order that can't be saved. */
export function wrongInEdit(order: SaleDocument, company: SaleCompany): WrongLines {
  return wrongLines([linesOf(order)], lineChecks, company);
}

/** Why a changed order can't be saved, in the words for the user. */
export function editProblem(
  order: SaleDocument,
  company: SaleCompany,
  { warehouses }: Pick<SaleLookups, 'warehouses'>,
): string | undefined {
  const { header, stored } = order;
  const all = linesOf(order);
  const repeated = lastDuplicate(all);
  const money = { ...order, amounts: header };
  const lines: CheckStep = { check: () => checkLines(all, lineChecks, company) };
  const warehouse = missing(
    warehouses.some(({ id }) => id === header.warehouseId),
    '仓库不正确或者没有选择仓库',
  );
  const moneySteps: CheckStep[] = [
    { ends: true, check: () => checkLimits(money, words) },
    { check: () => checkBalance(money, words) },
  ];
  const booked = company.stockViewPrice && isBooked(order);
  return spokenFailure([
    { ...missing(header.companyWorkerId, '请选择业务员'), ends: true },
    { ...missing(!company.saleDepartment || header.departId, '请选择营销部门'), ends: true },
    { ends: true, check: () => repeated && `产品:${repeated.goodsName}有重复,请处理!` },
    { ends: true, check: () => checkTerms(order) },
    { check: () => checkAccounts(order) },
    // The later of two waiting messages is the one shown: a booked order names its warehouse before its lines.
    ...(booked
      ? [lines, { ends: true, check: () => checkBooked(stored?.header ?? {}, header) }, warehouse]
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
    ...saleBody(order, lookups, {
      status: documentStatus.undelivered,
      withDepartment: company.saleDepartment,
    }),
    id: header.id,
    totalNumber: toFixed(
      numberOf(header.totalNumber) + numberOf(header.addReturnProNumber) + numberOf(header.addProNumber),
      6,
    ),
    subCost: prepaid ? 0 : header.subCost,
    businessAccountList: prepaid ? null : sentAccounts(order, lookups),
    saleBusinessItemVoList: toWireLines(linesOf(order)),
  };
}
