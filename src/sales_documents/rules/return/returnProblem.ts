import { exceeds, numberOf, toFixed } from '@/core/numbers';
import {
  type CheckStep,
  checkAccounts,
  checkBooked,
  checkLines,
  type GoodsLine,
  isBooked,
  lastDuplicate,
  missing,
  movesTooMuch,
  noPrice,
  type SaleCompany,
  type SaleDocument,
  type SaleLookups,
  spokenFailure,
  type WrongLines,
  wrongLines,
} from '@/documents/rules';
import { soldLineChecks } from '../soldLineChecks';

const lineChecks = soldLineChecks([
  { fails: noPrice('saleUnitPrice', { emptyIsFree: true }), text: '没有填写价格' },
]);

/** An emptied date or batch is another one than none. */
export const identity = ({ goodsId, produceDate, batch }: GoodsLine) =>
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

const ends = (check: CheckStep['check']): CheckStep => ({ check, ends: true });

export function goodsAndMoney(document: SaleDocument): readonly CheckStep[] {
  const { header, sales, stored } = document;
  const repeated = lastDuplicate(sales, identity);
  const negative = (name: string, amount: typeof header.fund) =>
    ends(() => (numberOf(amount) < 0 ? `${name}(${toFixed(amount)})不能小于0!` : undefined));
  return [
    ends(() => repeated && `退货商品:${repeated.goodsName}有重复,请处理!`),
    ...(isBooked(document)
      ? [ends(() => checkBooked(stored?.header ?? {}, header, withinCent))]
      : [
          {
            ...missing(
              sales.some(({ goodsId }) => goodsId),
              '请选择产品！',
            ),
            ends: true,
          },
          negative('资金上帐', header.fund),
          negative('费用上帐', header.fees),
          ends(() => checkRefund(document)),
        ]),
  ];
}

/** What is wrong with the goods and the money of a return, before the service looks at its goods. */
export function returnProblem(document: SaleDocument): string | undefined {
  return spokenFailure([...goodsAndMoney(document), ends(() => checkAccounts(document))]);
}

/** What a return still lacks once the service has seen its goods. */
export function unfinishedReturn(
  { header, sales }: SaleDocument,
  company: SaleCompany,
  { warehouses }: Pick<SaleLookups, 'warehouses'>,
): string | undefined {
  return spokenFailure([
    { ...missing(header.companyWorkerId, '请选择业务员'), ends: true },
    { ...missing(!company.saleDepartment || header.departId, '请选择营销部门'), ends: true },
    { check: () => checkLines(sales, lineChecks, company) },
    missing(
      warehouses.some(({ id }) => id === header.warehouseId),
      '仓库不正确或者没有选择仓库',
    ),
  ]);
}

/** The lines that stop a save. */
export function wrongInReturn({ sales }: SaleDocument, company: SaleCompany): WrongLines {
  return wrongLines([sales], lineChecks, company, identity);
}
