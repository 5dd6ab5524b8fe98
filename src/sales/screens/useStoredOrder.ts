import { useCallback, useRef } from 'react';
import { type ApiResult, apiRequest } from '@/core/api';
import { xsbjPStorageName } from '@/core/constants';
import { type Draft, type RecordState, useDraft, useRecord } from '@/core/forms';
import {
  accountOf,
  type CustomerRecord,
  type FundFeeSnapshot,
  fromStoredSale,
  openingFunds,
  payPrepaid,
  type SaleDocument,
  type SaleWork,
  useOpened,
  useSaleCustomer,
  useSaleWork,
  useWriter,
  withHeldMoney,
} from '@/documents';
import { editDraft, fromEditDraft, type SalesOrderEditDraft } from '../rules/editDraft';
import { editTotals } from '../rules/editOrder';

interface OpenedOrder {
  order: SaleDocument;
  /** The fund and fees that the order held when it was opened. */
  held: FundFeeSnapshot;
}

const offer = { text: '本地缓存存在已编辑未保存单据，是否继续？', ok: '继续' };

async function loadOrder(id: number): Promise<ApiResult<OpenedOrder>> {
  const { code, msg, item } = await apiRequest('/business/sale/detail', { businessId: id });
  if (code !== 0 || !item) return { code, msg };
  // Its record may lack the id: sent without one it would be stored a second time.
  const stored = { ...item, id };
  return { code, item: { order: fromStoredSale(stored), held: openingFunds.of(stored) } };
}

/** The draft goes on with the order it was made of, whichever was opened. */
async function continueDraft(draft: SalesOrderEditDraft): Promise<ApiResult<OpenedOrder>> {
  const order = fromEditDraft(draft);
  return { code: 0, item: { order, held: await openingFunds.ofDraft(order.stored?.header.id) } };
}

export interface StoredOrder {
  work: SaleWork;
  record: RecordState<unknown>;
  /** From the first change of a line on, the changes are kept on the device. */
  keep: () => void;
  chooseCustomer: (customer: CustomerRecord) => void;
  /** Asks again for promotions and terms that have not come. */
  askAgain: () => void;
  /** The kept changes. */
  draft: Draft;
}

export function useStoredOrder(id: number): StoredOrder {
  const user = useWriter();
  const work = useSaleWork(editTotals);
  const { current, note, settle } = work;
  const kept = useRef(false);
  const continued = useRef<SalesOrderEditDraft>(undefined);

  const draft = useDraft<SalesOrderEditDraft>({
    key: xsbjPStorageName,
    offered: () => offer,
    read: (changes) => {
      continued.current = changes;
      kept.current = true;
    },
    write: () => (kept.current && record.value ? editDraft(current()) : undefined),
  });

  const record: RecordState<OpenedOrder> = useRecord(
    () => (continued.current ? continueDraft(continued.current) : loadOrder(id)),
    id,
    draft.settled,
  );
  useOpened(record, ({ order }) => note(() => order));

  const { takeCustomer, askAgain } = useSaleCustomer(work, (terms, chosen) => {
    const { customer = {} } = terms;
    const account = withHeldMoney(accountOf(terms), record.value?.held ?? {}, current());
    if (!chosen) {
      note((old) => payPrepaid({ ...old, account }, editTotals));
      return;
    }
    const { workerId, realname } = user;
    const salesman = workerId
      ? { companyWorkerId: workerId, companyWorker: realname }
      : { companyWorkerId: customer.workerId, companyWorker: customer.worker };
    settle(chosen.settlement, (old) => ({
      ...old,
      account,
      departmentLocked: Boolean(customer.departId),
      header: old.header.companyWorkerId ? old.header : { ...old.header, ...salesman },
    }));
  });

  return {
    work,
    record,
    askAgain,
    keep: useCallback(() => {
      kept.current = true;
    }, []),
    chooseCustomer: (customer) => {
      // Another customer changes the prices of the lines.
      if (customer.id !== current().customerId) kept.current = true;
      takeCustomer(customer);
    },
    draft,
  };
}
