import type { Call, PageResult, Paging, Posting } from '@/core/api';
import type { FilterValue } from '@/core/pickers';
import type { CashAccount } from '@/documents/rules';
import type { CustomerExpense } from './rules/expense/customerExpense';
import type { ExpenseBody } from './rules/expense/expenseApplication';
import type { OrientedPrepayment } from './rules/oriented/orientedPrepayment';
import type { PrePaymentBody } from './rules/oriented/prePayment';
import type { OrientedPromotion, PreReceiptBody } from './rules/oriented/preReceipt';
import type { OpenDocument, PaymentDocument } from './rules/paymentDocument';
import type { PaymentBody } from './rules/paymentEntry';
import type { StaffEntryBody, StaffFundAccount, StaffFundAccountItem } from './rules/staff/staffFund';
import type { ReconcilableDocument, ReconciliationStatement } from './rules/statement';
import type { StatementBody } from './rules/statementEntry';

/** Receipts have type 0, payments type 1. */
interface PaymentsQuery extends Paging {
  condition?: string;
  startDate?: FilterValue;
  endDate?: FilterValue;
  workerIds?: FilterValue[];
  cashAccountId?: FilterValue;
  status?: FilterValue | readonly number[];
  type?: number;
}

interface StatementsQuery extends Paging {
  condition: string;
  startDate?: FilterValue;
  endDate?: FilterValue;
  /** Who reconciled them. */
  reconIds: FilterValue[];
  status?: FilterValue;
}

interface OrientedQuery extends Paging {
  condition: string;
  /** The strategy. */
  type?: FilterValue;
  startDate?: FilterValue;
  endDate?: FilterValue;
}

/** Only the text narrows the list; the service wants the other fields all the same. */
interface ExpensesQuery extends Paging {
  condition: string;
  applyDateStart: null;
  applyDateEnd: null;
  departId: null;
  status: null;
  type: null;
}

interface StaffAccountsQuery extends Paging {
  workerIds: FilterValue[];
  statusList: FilterValue[];
  departIds?: FilterValue[];
}

interface StaffItemsQuery extends Paging {
  condition: string;
  workerId: number;
  startDate?: FilterValue;
  endDate?: FilterValue;
  operatorIds: FilterValue[] | null;
  /** "0" income, "1" expenses. */
  pcType: FilterValue | null;
  types: FilterValue[] | null;
}

/** What a picker asks with; the screen that opened it adds whose documents it wants. */
interface Narrowed {
  currentPage: 1;
  pageSize: number;
  [filter: string]: unknown;
}
type OpenQuery = Narrowed & { keyword: string | null; queryType?: FilterValue };
type ReconcilableQuery = Narrowed & { condition: string | null; type?: FilterValue };

declare module '@/core/api' {
  interface ServiceContract {
    '/payment/business/receipt/list': Call<OpenQuery & { type: 0 }, PageResult<OpenDocument>>;
    '/payment/business/pay/list': Call<OpenQuery & { type: 1 }, PageResult<OpenDocument>>;
    '/business/reconciliation/business/list': Call<ReconcilableQuery, PageResult<ReconcilableDocument>>;
    '/purchase/business/reconciliation/business/list': Call<
      ReconcilableQuery,
      PageResult<ReconcilableDocument>
    >;
    '/payment/list': Call<PaymentsQuery, PageResult<PaymentDocument>>;
    '/payment/detail': Call<{ id: number }, PaymentDocument>;
    '/payment/del': Call<{ id: number }, null>;
    '/payment/save': Posting<PaymentBody, null>;
    /** Saves and audits in one. */
    '/payment/check': Posting<PaymentBody, null>;
    '/business/reconciliation/list': Call<
      StatementsQuery & { customerIds: FilterValue[] },
      PageResult<ReconciliationStatement>
    >;
    '/purchase/business/reconciliation/list': Call<
      StatementsQuery & { supplierIds: FilterValue[] },
      PageResult<ReconciliationStatement>
    >;
    /** A return's earlier amounts come positive, though they were sent below 0. */
    '/business/reconciliation/detail': Call<{ id: number }, ReconciliationStatement>;
    '/purchase/business/reconciliation/detail': Call<{ id: number }, ReconciliationStatement>;
    '/business/reconciliation/save': Posting<StatementBody, null>;
    '/purchase/business/reconciliation/save': Posting<StatementBody, null>;
    '/business/reconciliation/del': Call<{ id: number }, null>;
    '/purchase/business/reconciliation/del': Call<{ id: number }, null>;
    '/customer/orient/payment/list': Call<OrientedQuery, PageResult<OrientedPrepayment>>;
    '/company/orient/payment/list': Call<OrientedQuery, PageResult<OrientedPrepayment>>;
    '/customer/orient/payment/detail': Call<{ id: number }, OrientedPrepayment>;
    '/company/orient/payment/detail': Call<{ id: number }, OrientedPrepayment>;
    '/customer/orient/payment/del': Call<{ id: number }, null>;
    '/company/orient/payment/del': Call<{ id: number }, null>;
    '/customer/orient/payment/promotion/list': Call<{ customerId: number }, OrientedPromotion[]>;
    '/customer/orient/payment/save': Posting<PreReceiptBody, null>;
    '/company/orient/payment/save': Posting<PrePaymentBody, null>;
    /** Save and audit in one. */
    '/customer/orient/payment/check': Posting<PreReceiptBody, null>;
    '/company/orient/payment/check': Posting<PrePaymentBody, null>;
    '/customer/cost/list': Call<ExpensesQuery, PageResult<CustomerExpense>>;
    '/customer/cost/detail': Call<{ id: number }, CustomerExpense>;
    '/customer/cost/save': Posting<ExpenseBody, null>;
    '/customer/cost/del': Call<readonly number[], null>;
    /** `replay` approves. */
    '/customer/cost/reply': Call<
      { customerCostId: number; rejectReason: string | null; replay: boolean },
      null
    >;
    '/customer/cost/audit': Call<{ costId: number; auditMoney: number | null }, null>;
    /** Books the expense to the customer's account. */
    '/customer/cost/settlement': Posting<{ id: number }, null>;
    '/company/worker/account/list': Call<StaffAccountsQuery, PageResult<StaffFundAccount>>;
    '/company/worker/account/list/sum': Call<StaffAccountsQuery, { totalMoney?: number }>;
    '/company/worker/account/item/list': Call<StaffItemsQuery, PageResult<StaffFundAccountItem>>;
    '/company/worker/account/item/list/sum': Call<StaffItemsQuery, { totalMoney?: number }>;
    '/company/worker/account/item/add': Posting<StaffEntryBody, null>;
    /** All accounts; `/company/cash/account/list` gives them page by page. */
    '/common/company/cash/account/list': Call<Record<string, never>, CashAccount[]>;
  }
}
