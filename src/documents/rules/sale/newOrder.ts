import { isAwaited } from '@/core/choices';
import { type NumberLike, numberOf, toFixed } from '@/core/numbers';
import { type BusinessAccountEntry, isPrepaid } from '../amounts/money';
import { moneyFigures } from '../amounts/moneyFigures';
import { checkLines, repeatedGoods, type WrongLines, wrongLines } from '../checks/checkLines';
import { checkAccounts, checkBalance, checkLimits, checkRefund, type MoneyWords } from '../checks/checkMoney';
import { type Found, type SaveProblem, spokenFailure } from '../checks/spokenFailure';
import { documentStatus } from '../documentStatus';
import { handlerOf } from '../named';
import { type SaleBody, saleBody, sentAccounts } from './saleBody';
import { checkTerms } from './saleCustomer';
import type { SaleCompany, SaleDocument } from './saleDocument';
import {
  canPropose,
  heldFunds,
  paidAsProposed,
  paidWhileDue,
  paidWith,
  proposedFunds,
  type SaleTotals,
  withoutEmptyBalances,
} from './saleFunds';
import { departmentProblem, type SaleLookups, warehouseProblem } from './saleHeader';
import { orderLineChecks } from './saleLines';
import { promotedAmounts, rounded, saleSums, withHeader } from './saleSums';
import { toWireLines, type WireLine } from './wireLine';

const propose = (order: SaleDocument) => proposedFunds(order, 6);

const held = (order: SaleDocument) => withoutEmptyBalances(heldFunds(order), order.account);

/** How a new order adds up, with or without a network. */
export const newOrderTotals: SaleTotals = {
  propose,
  total: (order) => {
    const { amounts, ...given } = promotedAmounts(order, 'last', 4);
    const { sales, returns, gifts } = saleSums(order);
    const sums = {
      saleNumber: sales.quantity,
      saleAmount: sales.amount,
      addReturnProNumber: returns.quantity,
      backPrice: returns.amount,
      addProNumber: gifts.quantity,
      totalNumber: sales.quantity + returns.quantity + gifts.quantity,
    };
    const summed = withHeader({ ...order, ...given }, { ...amounts, ...rounded(sums, 4) });
    return canPropose(order) ? paidAsProposed(summed, { propose }) : paidWith(paidWhileDue(summed), held, 6);
  },
};

const lineChecks = orderLineChecks({
  priced: true,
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

function balanceProblem(order: SaleDocument): Found {
  if (moneyFigures(order.header).net > 0) return checkBalance({ ...order, amounts: order.header }, words);
  return isPrepaid(order) ? undefined : checkRefund({ ...order, amounts: order.header });
}

/** Within each group no line may repeat another. */
function groupsOf({ sales, returns, gifts, promotionGifts }: SaleDocument) {
  return { '销售商品:': sales, '退货商品:': returns, '赠送商品:': [...gifts, ...promotionGifts] };
}

/** The lines of a new order that can't be saved. */
export function wrongInNewOrder(order: SaleDocument, company: SaleCompany): WrongLines {
  return wrongLines(Object.values(groupsOf(order)), lineChecks, company);
}

/** Why a new order can't be saved. */
export function newOrderProblem(
  order: SaleDocument,
  company: SaleCompany,
  lookups: Pick<SaleLookups, 'warehouses' | 'departments'>,
): SaveProblem | undefined {
  const { header, sales } = order;
  const { warehouses } = lookups;
  const groups = groupsOf(order);
  const given = groups['赠送商品:'].length > 0;
  return spokenFailure([
    ...Object.entries(groups).map(([group, lines]) => ({ ends: repeatedGoods(group, lines) })),
    checkAccounts(order),
    checkLines(Object.values(groups).flat(), lineChecks, company),
    !order.settlement && { field: 'settlement', text: '请先选择结算方式!' },
    // That of a draft or of a waiting order may have left the list since.
    (!header.warehouseId || warehouses.length > 0 || isAwaited(warehouses)) &&
      warehouseProblem(order, lookups),
    !header.companyWorkerId && { field: 'companyWorkerId', text: '请选择业务员' },
    company.saleDepartment && !header.departId && { field: 'departId', text: '请选择营销部门' },
    !order.customerId && '请先选择客户',
    { ends: given && sales.length === 0 && '有销售商品才能添加赠品，请添加销售商品' },
    { ends: checkTerms(order) },
    { ends: departmentProblem(order, company, lookups) },
    { ends: checkLimits({ ...order, amounts: header }, words) },
    balanceProblem(order),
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

export function newOrderBody(order: SaleDocument, lookups: SaleLookups, company: SaleCompany): NewSalesOrder {
  const { header } = order;
  const prepaid = isPrepaid(order);
  return {
    ...saleBody(order, lookups, {
      status: documentStatus.undelivered,
      withDepartment: company.saleDepartment,
    }),
    id: null,
    exPersonId: header.exPersonId,
    exPerson: handlerOf(order, lookups),
    totalNumber: numberOf(header.totalNumber) ? header.totalNumber : null,
    subCost: prepaid ? 0 : toFixed(header.subCost, 6),
    businessAccountList: prepaid ? [] : sentAccounts(order, lookups),
    itemVoList: toWireLines([...order.sales, ...order.returns, ...order.gifts, ...order.promotionGifts]),
  };
}
