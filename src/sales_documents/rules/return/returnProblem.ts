import { exceeds, numberOf, toFixed } from '@/core/numbers';
import {
  badDate,
  checkAccounts,
  checkBooked,
  checkLines,
  type Finding,
  fewerThan,
  type GoodsLine,
  isBooked,
  type LineCheck,
  type LineContext,
  movesTooMuch,
  noPrice,
  refundFault,
  repeatedGoods,
  type SaleCompany,
  type SaleDocument,
  type SaleLookups,
  type SaveProblem,
  sellerProblem,
  spokenFailure,
  type WrongLines,
  warehouseProblem,
  wrongLines,
} from '@/documents/rules';
import { soldLineChecks } from '../soldLineChecks';

const lineChecks = soldLineChecks([
  { fails: noPrice('saleUnitPrice', { emptyIsFree: true }), text: '没有填写价格' },
]);

/** An emptied date or batch is another one than none. */
const identity = ({ goodsId, produceDate, batch }: GoodsLine) =>
  `${goodsId}-${produceDate ?? 'nodate'}-${batch ?? 'nobatch'}`;

const cent = 0.01;

/** A booked return may be rounded otherwise, by a cent. */
const withinCent = {
  same: (before: number, now: number) => !exceeds(Math.abs(toFixed(now) - toFixed(before)), 0, cent),
};

/** What goes to the customer's fund, to his fees and back in cash is at most what the goods are worth. */
function checkRefund({ header, accounts }: SaleDocument): string | undefined {
  const { fund, fees, totalAmount, subCost } = header;
  const refunds = accounts.filter(({ money }) => numberOf(money) > 0);
  if (!movesTooMuch({ fund, fees, totalAmount, subCost }, refunds, cent)) return undefined;
  const refunded = refunds.reduce((sum, { money }) => sum + numberOf(money), 0);
  return (
    `账户总额(${toFixed(refunded)})+资金上帐(${toFixed(fund)})+费用上帐(${toFixed(fees)})` +
    `大于总金额(${toFixed(totalAmount)})-优惠金额(${toFixed(subCost)})，不能提交!`
  );
}

function goodsAndMoney(document: SaleDocument): readonly Finding[] {
  const { header, sales, stored } = document;
  const negative = (name: string, field: 'fund' | 'fees') =>
    numberOf(header[field]) < 0 && { field, text: `${name}(${toFixed(header[field])})不能小于0!` };
  return [
    { ends: repeatedGoods('退货商品:', sales, identity) },
    ...(isBooked(document)
      ? [{ ends: checkBooked(stored?.header ?? {}, header, withinCent) }]
      : [
          { ends: !sales.some(({ goodsId }) => goodsId) && '请选择产品！' },
          { ends: negative('资金上帐', 'fund') },
          { ends: negative('费用上帐', 'fees') },
          { ends: checkRefund(document) },
        ]),
  ];
}

/** What is wrong with the goods and the money of a return, before the service looks at its goods. */
export function returnProblem(document: SaleDocument): SaveProblem | undefined {
  return spokenFailure([...goodsAndMoney(document), { ends: checkAccounts(document) }]);
}

/** What a return still lacks once the service has seen its goods. */
export function unfinishedReturn(
  document: SaleDocument,
  company: SaleCompany,
  lookups: Pick<SaleLookups, 'warehouses' | 'departments'>,
): SaveProblem | undefined {
  return spokenFailure([
    { ends: sellerProblem(document, company, lookups) },
    checkLines(document.sales, lineChecks, company),
    warehouseProblem(document, lookups),
  ]);
}

/** The lines that stop a save. */
export function wrongInReturn({ sales }: SaleDocument, company: SaleCompany): WrongLines {
  return wrongLines([sales], lineChecks, company, identity);
}

/** The device asks for dates and batches when it stores the return. */
const waitingLineChecks: readonly LineCheck[] = [
  { fails: fewerThan(0.001), text: '没有填写数量' },
  { fails: noPrice('saleUnitPrice', { emptyIsFree: true }), text: '没有填写价格' },
  { fails: badDate, text: '生产日期格式不正确' },
];

/** Why a return that is to wait on the device can't be stored there. */
export function waitingReturnProblem(
  document: SaleDocument,
  lookups: Pick<SaleLookups, 'warehouses'>,
  context: LineContext,
): SaveProblem | undefined {
  return spokenFailure([
    ...goodsAndMoney(document),
    checkLines(document.sales, waitingLineChecks, context),
    warehouseProblem(document, lookups),
    { ends: refundFault(document.accounts) },
  ]);
}

export function wrongInWaitingReturn({ sales }: SaleDocument, context: LineContext): WrongLines {
  return wrongLines([sales], waitingLineChecks, context, identity);
}
