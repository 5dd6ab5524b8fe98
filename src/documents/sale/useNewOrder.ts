import { useEffect } from 'react';
import type { ApiResult } from '@/core/api';
import type { Check, Draft, RecordState } from '@/core/forms';
import { useLookups } from '@/core/forms';
import { addStorage, readJson, type StorageKey } from '@/core/storage';
import { useLatest } from '@/core/useLatest';
import { lookup } from '../entry/lookup';
import { useOwnHandler, useWriter } from '../entry/rows/HandlerRow';
import { useWaiting } from '../entry/useStored';
import { type Refusal, useWrongLines } from '../entry/useWork';
import type { CustomerRecord } from '../recordPickers/records';
import { newOrderProblem, newOrderTotals, wrongInNewOrder } from '../rules/sale/newOrder';
import { accountOf } from '../rules/sale/saleCustomer';
import { fromNewOrderDraft, type NewOrderDraft, newOrderDraft, worthKeeping } from '../rules/sale/saleDraft';
import {
  followWarehouse,
  salesmanDefault,
  withLateDepartment,
  withUsualWarehouse,
} from '../rules/sale/saleHeader';
import { fromStoredSale, type StoredSale } from '../rules/sale/storedSale';
import { saleCompany } from './saleCompany';
import { useSaleCustomer } from './useSaleCustomer';
import { type SaleWork, useSaleWork } from './useSaleWork';

function offerDraft({ P1 = [], P2 = [], P3 = [] }: NewOrderDraft, cancel: string) {
  if (!worthKeeping({ sales: P1, returns: P2, gifts: P3 })) return undefined;
  return { text: '当期有一个正在进行的订单，是否继续？', ok: '继续订单', cancel };
}

interface Opening {
  /** Where the order under work is kept. */
  draftKey: StorageKey;
  /** Holds the sale style chosen last, as a list of one. */
  styleKey: StorageKey;
  /** An order that waits on this device for its upload, to be changed as if it were new. */
  waiting?: { id: number; load: () => Promise<ApiResult<StoredSale>> };
}

export interface NewOrder {
  work: SaleWork;
  lookups: ReturnType<typeof useLookups<typeof lookup>>;
  takeCustomer: (customer: CustomerRecord) => void;
  rememberStyle: (saleStyle: number) => void;
  /** Why the order can't be saved. What the save misses of lists and terms is asked for again. */
  problem: Check;
  /** The lines that can't be saved, once a save was refused. */
  wrong?: Refusal;
  draft: Draft;
  /** Of a waiting order. */
  record?: RecordState<unknown>;
}

/** A new or waiting order with what its opening brings: the look-up lists, the draft, the last sale style. */
export function useNewOrder({ draftKey, styleKey, waiting }: Opening): NewOrder {
  const user = useWriter();
  const work = useSaleWork(newOrderTotals);
  const { current, change, note, settle } = work;
  const { wrong, refuse } = useWrongLines(() => wrongInNewOrder(work.document, saleCompany()));

  const lookups = useLookups(lookup, {
    workers: (list) => note((old) => withLateDepartment(old, list)),
    // A continued draft has its warehouse already.
    warehouses: (list) => note((old) => withUsualWarehouse(old, list, user.workerId)),
    cashAccounts: ([first]) =>
      note((old) => {
        const [row, ...more] = old.accounts;
        return row && !row.accountId
          ? { ...old, accounts: [{ ...row, accountId: first?.id }, ...more] }
          : old;
      }),
  });
  const { workers, warehouses } = lookups.lists;

  const { takeCustomer, askAgain } = useSaleCustomer(work, (terms, chosen) => {
    const { customer = {} } = terms;
    const { defaultSalesman } = saleCompany();
    const { departmentLocked, ...salesman } = salesmanDefault(customer, workers, user, defaultSalesman);
    const account = accountOf(terms);
    if (!chosen) {
      // The order holds what the user chose: a prepaying customer's returns would go with his usual settlement.
      change((old) => ({ ...old, account, departmentLocked }));
      return;
    }
    settle(chosen.settlement, (old) => {
      if (chosen.salesman) return { ...old, account };
      const taken = { ...old, account, departmentLocked, header: { ...old.header, ...salesman } };
      return chosen.warehouse ? taken : followWarehouse(taken, old, warehouses);
    });
  });

  const id = waiting?.id;
  const { draft, record, byUser } = useWaiting<NewOrderDraft, StoredSale>({
    id,
    load: async () => waiting?.load() ?? { code: 1 },
    open: (stored, changes) => {
      const order = fromStoredSale(stored);
      change(() => (changes ? fromNewOrderDraft(changes, order) : order));
    },
    key: draftKey,
    offered: (kept) => offerDraft(kept, id ? '当前订单' : '新增订单'),
    read: (kept) => change((old) => fromNewOrderDraft(kept, old)),
    write: () => (worthKeeping(current()) ? newOrderDraft(current()) : undefined),
  });

  useOwnHandler(work, true);

  const latestWarehouses = useLatest(warehouses);
  useEffect(() => {
    if (id) return;
    void readJson<number[]>(styleKey).then((stored) => {
      const saleStyle = stored?.[0];
      if (saleStyle) note((old) => followWarehouse({ ...old, saleStyle }, old, latestWarehouses.current));
    });
  }, [note, styleKey, id]);

  return {
    work: {
      ...work,
      change: byUser(change),
      note: byUser(note),
      noteHeader: byUser(work.noteHeader),
      settle: byUser(settle),
    },
    lookups,
    takeCustomer: byUser(takeCustomer),
    record,
    problem: lookups.refilling(
      () => refuse(newOrderProblem(current(), saleCompany(), lookups.lists)),
      askAgain,
    ),
    wrong,
    rememberStyle: (saleStyle) => addStorage(styleKey, [saleStyle]),
    draft,
  };
}
