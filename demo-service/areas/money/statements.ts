import type { ApiResult, BodyOf, PageResult, ReplyOf } from '../../../src/core/api/contract';
import { numberOf } from '../../../src/core/numbers';
import {
  type Asked,
  type BookDocument,
  deleteDocument,
  findDocument,
  type KindName,
  lackOfFees,
  owedOf,
  pageOfDocuments,
  searchDocuments,
  settledOn,
  showDocument,
  statementSums,
  storeDocument,
  sum,
} from '../../books';
import { type Context, handlers, matches } from '../../handlers';
import type { SampleCompany } from '../../sample';

type Statement = ReplyOf<'/business/reconciliation/detail'>;
type Line = NonNullable<Statement['businessList']>[number];
type Reconcilable = ReplyOf<'/business/reconciliation/business/list'>;

const kinds = {
  salesStatement: ['salesOutbound', 'salesReturn', 'salesAdjustment'],
  purchaseStatement: ['purchaseReceipt', 'purchaseReturn'],
} as const satisfies Partial<Record<KindName, readonly KindName[]>>;
type StatementKind = keyof typeof kinds;

/** A document as a statement takes it over. All that promotions and pre-payments took off counts as its discount. */
function reconcilable(company: SampleCompany, document: BookDocument) {
  const { paidMoney, fund, fees } = settledOn(company, document);
  return {
    businessId: document.id,
    businessCode: document.code,
    type: document.type,
    subType: document.subType,
    merchantName: document.merchantName,
    workerName: document.companyWorker,
    preFinancialStatus: document.financialStatus,
    preTotalAmount: document.totalAmount,
    preTotalSub: sum([document.subCost, document.fullCutAmount, document.orientMoney]),
    prePaidMoney: paidMoney,
    preFund: fund,
    preFees: fees,
    busiCreatedTime: document.createdTime,
    note: document.note ?? undefined,
  };
}

const listReconcilable =
  (kind: StatementKind) =>
  ({ type, ...asked }: Asked & { type?: unknown }, { company }: Context): ApiResult<Reconcilable> => {
    const wanted = type ? kinds[kind].slice(Number(type) - 1, Number(type)) : kinds[kind];
    const open = searchDocuments(company, wanted, asked).filter(({ id }) => owedOf(company, id) !== 0);
    return pageOfDocuments(open, asked, (document) => reconcilable(company, document));
  };

const earlier = ['preTotalAmount', 'preTotalSub', 'prePaidMoney', 'preFund', 'preFees'] as const;

/** The client sends the earlier amounts of a return below 0 and expects them as the return itself has them. */
function readLine(line: Line): Line {
  const returned = ['6/7', '5/2'].includes(`${line.type}/${line.subType}`);
  if (!returned) return line;
  return { ...line, ...Object.fromEntries(earlier.map((field) => [field, 0 - numberOf(line[field])])) };
}

function shownStatement(company: SampleCompany, statement: BookDocument) {
  const { total, fund, fees, paid } = statementSums(company, statement);
  const last = company.accountMovements.findLast(
    ({ settles, documentId }) => settles === statement.id && documentId !== statement.id,
  );
  const settling = statement.status === 4 && findDocument(company, last?.documentId ?? statement.id);
  const { lines: _, kind: __, ...header } = statement;
  return {
    ...header,
    note: statement.note ?? undefined,
    createName: statement.createByName,
    settleTime: settling ? (settling.auditTime ?? settling.createdTime) : undefined,
    totalReceivable: total,
    totalFund: fund,
    totalFees: fees,
    paidMoney: paid,
    businessList: ((statement.businessList ?? []) as Line[]).map(readLine),
  };
}

interface StatementsAsked extends Asked {
  reconIds?: readonly (number | string)[];
  supplierIds?: Asked['customerIds'];
}

const listStatements =
  (kind: StatementKind) =>
  (
    { condition, reconIds = [], supplierIds, ...asked }: StatementsAsked,
    { company }: Context,
  ): ApiResult<PageResult<Statement>> => {
    const found = searchDocuments(company, kind, { customerIds: supplierIds, ...asked }).filter(
      ({ code, createByName, reconcileId }) =>
        matches(condition, code, createByName) &&
        (reconIds.length === 0 || reconIds.some((id) => Number(id) === reconcileId)),
    );
    return pageOfDocuments(found, asked, (statement) => shownStatement(company, statement));
  };

const showStatement =
  (kind: StatementKind) =>
  ({ id }: { id: number }, { company }: Context): ApiResult<Statement> =>
    showDocument(company, kind, id, (statement) => shownStatement(company, statement));

/** Stores a statement, unless another one took over its documents or they were paid since they were chosen. */
const storeStatement =
  (kind: StatementKind) => (statement: BodyOf<'/business/reconciliation/save'>, entering: Context) =>
    storeDocument(entering, kind, statement, {
      problem: () => {
        const { company } = entering;
        const { id, businessList, customerId, supplierId } = statement;
        const held = (findDocument(company, id ?? 0)?.businessList ?? []) as Line[];
        const settled = businessList.find(({ businessId, fund, fees }) => {
          // What was settled meanwhile stays in the statement as it is.
          const before = held.find((line) => line.businessId === businessId);
          if (before && sum([fund, fees]) === sum([before.fund, before.fees])) return false;
          const owed = Math.abs(owedOf(company, businessId, id));
          return owed === 0 || Math.abs(sum([fund, fees])) > owed + 0.01;
        });
        if (settled) return `单据${settled.businessCode}已被结算，请重新选择单据`;
        const partner = kind === 'salesStatement' ? 'customer' : 'supplier';
        const deducted = businessList.map(({ fees }) => fees);
        const payer = { account: `${partner}Fees`, ownerId: Number(customerId ?? supplierId) } as const;
        return lackOfFees(company, payer, deducted, id);
      },
    });

const deleteStatement =
  (kind: StatementKind) =>
  ({ id }: { id: number }, { company }: Context) =>
    deleteDocument(company, kind, id);

export const statementHandlers = handlers({
  '/business/reconciliation/business/list': listReconcilable('salesStatement'),
  '/purchase/business/reconciliation/business/list': listReconcilable('purchaseStatement'),
  '/business/reconciliation/list': listStatements('salesStatement'),
  '/purchase/business/reconciliation/list': listStatements('purchaseStatement'),
  '/business/reconciliation/detail': showStatement('salesStatement'),
  '/purchase/business/reconciliation/detail': showStatement('purchaseStatement'),
  '/business/reconciliation/save': storeStatement('salesStatement'),
  '/purchase/business/reconciliation/save': storeStatement('purchaseStatement'),
  '/business/reconciliation/del': deleteStatement('salesStatement'),
  '/purchase/business/reconciliation/del': deleteStatement('purchaseStatement'),
});
