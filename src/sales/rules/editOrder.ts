import { type NumberLike, numberOf, toFixed } from '@/core/numbers';
import {
  type BusinessAccountEntry,
  canPropose,
  checkAccounts,
  checkBalance,
  checkBooked,
  checkLimits,
  checkLines,
  checkRefund,
  checkTerms,
  documentStatus,
  enteredAmount,
  type Finding,
  type FundFees,
  heldFunds,
  isBooked,
  type MoneyWords,
  moneyFigures,
  orderLineChecks,
  paidAsProposed,
  paidWith,
  promotedAmounts,
  proposedFunds,
  repeatedGoods,
  rounded,
  type SaleBody,
  type SaleCompany,
  type SaleDocument,
  type SaleHeader,
  type SaleLine,
  type SaleLookups,
  type SaleTotals,
  type SaveProblem,
  saleBody,
  saleSums,
  sellerProblem,
  sentAccounts,
  spokenFailure,
  takesCash,
  takesDiscount,
  toWireLines,
  type WireLine,
  type WrongLines,
  warehouseProblem,
  withHeader,
  wrongLines,
} from '@/documents/rules';

const propose = (order: SaleDocument): FundFees => proposedFunds(order, 2);

/** How a stored order adds up while it is changed: it goes on paying as it did until goods come or go. */
export const editTotals: SaleTotals = {
  propose,
  total: (order, demanded) => {
    const { amounts, ...given } = promotedAmounts(order, 'last', 6);
    const lists = saleSums({ ...order, ...given });
    const sums = {
      saleNumber: lists.sales.quantity,
      saleAmount: lists.sales.amount,
      addReturnProNumber: lists.returns.quantity,
      backPrice: lists.returns.amount,
      totalNumber: lists.sales.quantity,
    };
    const addProNumber = toFixed(lists.gifts.quantity + lists.promotionGifts.quantity);
    const fields = { ...amounts, ...rounded(sums, 6), addProNumber };
    const summed = withHeader({ ...order, ...given }, fields);
    return demanded && canPropose(order)
      ? paidAsProposed(summed, { propose })
      : paidWith(summed, heldFunds, 6);
  },
};

const lineChecks = orderLineChecks({
  priced: true,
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

/** Why a changed order can't be saved. */
export function editProblem(
  order: SaleDocument,
  company: SaleCompany,
  lookups: Pick<SaleLookups, 'warehouses' | 'departments'>,
): SaveProblem | undefined {
  const { header, stored } = order;
  const all = linesOf(order);
  const money = { ...order, amounts: header };
  const lines = checkLines(all, lineChecks, company);
  const warehouse = warehouseProblem(order, lookups);
  const refunds = order.returns.length > 0 && moneyFigures(header).net <= 0;
  const moneyFindings: Finding[] = [
    { ends: checkLimits(money, words) },
    refunds ? checkRefund(money) : checkBalance(money, words),
  ];
  const booked = company.stockViewPrice && isBooked(order);
  return spokenFailure([
    { ends: sellerProblem(order, company, lookups) },
    { ends: repeatedGoods('产品:', all) },
    { ends: checkTerms(order, company.stockViewPrice ? undefined : ['promotions']) },
    checkAccounts(order),
    // The later of two waiting messages is the one shown: a booked order names its warehouse before its lines.
    ...(booked
      ? [lines, { ends: checkBooked(stored?.header ?? {}, header) }, warehouse]
      : [warehouse, lines, ...(company.stockViewPrice ? moneyFindings : [])]),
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

/** Of all lines, sold, returned and given. */
export const sentQuantity = ({ totalNumber, addReturnProNumber, addProNumber }: SaleHeader): number =>
  toFixed(numberOf(totalNumber) + numberOf(addReturnProNumber) + numberOf(addProNumber), 6);

export function editBody(order: SaleDocument, lookups: SaleLookups, company: SaleCompany): ChangedSalesOrder {
  const { header } = order;
  return {
    ...saleBody(order, lookups, {
      status: documentStatus.undelivered,
      withDepartment: company.saleDepartment,
    }),
    id: header.id,
    totalNumber: sentQuantity(header),
    subCost: takesDiscount(order) ? enteredAmount(header.subCost) : 0,
    businessAccountList: takesCash(order) ? sentAccounts(order, lookups) : null,
    saleBusinessItemVoList: toWireLines(linesOf(order)),
  };
}
