import type { ApiResult, BodyOf, ReplyOf } from '../../../src/core/api/contract';
import { numberOf } from '../../../src/core/numbers';
import {
  type Asked,
  type BookDocument,
  deleteDocument,
  type Entering,
  findDocument,
  headerOf,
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
import { handlers, matches, reply } from '../../handlers';
import type { SampleCompany } from '../../sample';

type PaymentItem = NonNullable<ReplyOf<'/payment/detail'>['paymentItemList']>[number];
type PaymentAccount = NonNullable<ReplyOf<'/payment/detail'>['paymentAccountList']>[number];
type Kinds = Readonly<Record<number, KindName>>;

/** By the number that a picker's filter has for them. */
const sales: Kinds = { 1: 'salesOutbound', 2: 'salesReturn', 3: 'salesAdjustment', 4: 'salesStatement' };
const purchases: Kinds = { 1: 'purchaseReceipt', 2: 'purchaseReturn', 4: 'purchaseStatement' };

function pickedKinds(kinds: Kinds, chosen: unknown): KindName[] {
  const kind = kinds[Number(chosen)];
  return chosen ? [kind].filter((one) => one !== undefined) : Object.values(kinds);
}

/** A document that can be settled. A statement shows what it took over from its documents. */
function openDocument(company: SampleCompany, document: BookDocument) {
  const header = headerOf(document);
  if (!document.businessList) return { ...header, ...settledOn(company, document) };
  const { total, discount, fund, fees, paid } = statementSums(company, document);
  return { ...header, totalAmount: total, subCost: discount, fund, fees, paidMoney: paid, status: 4 };
}

function listOpen(company: SampleCompany, kinds: readonly KindName[], { status: _, ...asked }: Asked) {
  const open = searchDocuments(company, kinds, asked).filter(({ id }) => owedOf(company, id) !== 0);
  return pageOfDocuments<{ id: number; code: string }>(open, asked, (document) =>
    openDocument(company, document),
  );
}

const itemsOf = (payment: BookDocument) => (payment.paymentItemList ?? []) as PaymentItem[];

/** Stores a receipt or payment. Audited, it can't settle more than its documents are still owed. */
function storePayment(
  { paymentItemList, ...payment }: BodyOf<'/payment/save'>,
  entering: Entering,
): ApiResult<null> {
  const { company } = entering;
  const items = paymentItemList.map((item) => ({
    ...item,
    busiFund: numberOf(item.busiFund),
    busiFees: numberOf(item.busiFees),
    paidMoney: numberOf(item.paidMoney),
  }));
  const problem = () => {
    if (payment.status !== 2) return false;
    const over = items.find(
      ({ businessId, busiFund, busiFees, paidMoney }) =>
        Math.abs(sum([busiFund, busiFees, paidMoney])) > Math.abs(owedOf(company, businessId)) + 0.01,
    );
    if (over) return `单据${over.busiCode}已被结算，请重新选择单据`;
    const partner = payment.type === 1 ? 'supplier' : 'customer';
    const deducted = items.map(({ busiFees }) => busiFees);
    return lackOfFees(company, { account: `${partner}Fees`, ownerId: Number(payment.partnerId) }, deducted);
  };
  const partners = payment.type === 1 ? company.suppliers : company.customers;
  const companyWorkerId = partners.find(({ id }) => id === payment.partnerId)?.workerId;
  const saleWorkerName = company.workers.find(({ id }) => id === companyWorkerId)?.name;
  const header = { ...payment, companyWorkerId, saleWorkerName, paymentItemList: items };
  return storeDocument(entering, payment.type === 1 ? 'payment' : 'receipt', header, { problem });
}

const accountsOf = (payment: BookDocument) => (payment.paymentAccountList ?? []) as PaymentAccount[];

/** A stored receipt or payment under the names that its lists and details have. */
function shownPayment(company: SampleCompany, payment: BookDocument) {
  return {
    ...headerOf(payment),
    note: payment.note ?? undefined,
    createdWorker: payment.createByName,
    checkor: payment.auditor,
    checkTime: payment.auditTime,
    paymentAccountList: accountsOf(payment).map((row) => {
      const {
        id: accountId,
        money: _,
        ...account
      } = company.cashAccounts.find(({ id }) => id === row.accountId) ?? {};
      return { ...account, accountId, ...row };
    }),
    paymentItemList: itemsOf(payment).map((item) => {
      const { type, subType, createdTime } = findDocument(company, item.businessId) ?? {};
      return { ...item, type, subType, createdTime, busiCreatedTime: createdTime };
    }),
  };
}

export const moneyHandlers = handlers({
  '/payment/list': ({ type, condition, cashAccountId, ...asked }, { company }) => {
    const found = searchDocuments(company, type === 1 ? 'payment' : 'receipt', asked).filter((payment) => {
      const accounts = accountsOf(payment);
      const { code, partnerName, workerName } = payment as Record<string, unknown> & BookDocument;
      return (
        (!cashAccountId || accounts.some(({ accountId }) => accountId === Number(cashAccountId))) &&
        matches(
          condition,
          code,
          partnerName as string,
          workerName as string,
          ...accounts.map(({ accountName }) => accountName),
          ...itemsOf(payment).map(({ busiCode }) => busiCode),
        )
      );
    });
    return pageOfDocuments(found, asked, (payment) => shownPayment(company, payment));
  },
  '/payment/detail': ({ id }, { company }) =>
    showDocument(company, ['receipt', 'payment'], id, (payment) => shownPayment(company, payment)),
  '/payment/business/receipt/list': ({ type: _, queryType, ...asked }, { company }) =>
    listOpen(company, pickedKinds(sales, queryType), asked),
  '/payment/business/pay/list': ({ type: _, queryType, ...asked }, { company }) =>
    listOpen(company, pickedKinds(purchases, queryType), asked),
  '/payment/save': storePayment,
  '/payment/check': storePayment,
  '/payment/del': ({ id }, { company }) => deleteDocument(company, ['receipt', 'payment'], id),
  '/common/company/cash/account/list': (_, { company }) => reply(company.cashAccounts),
});
