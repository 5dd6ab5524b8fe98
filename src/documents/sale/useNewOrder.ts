import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import type { ApiResult } from '@/core/api';
import { type Check, type Draft, type RecordState, useDraft, useRecord } from '@/core/forms';
import { addStorage, readJson } from '@/core/storage';
import { useLatest } from '@/core/useLatest';
import { lookup, useLookups } from '../entry/useLookups';
import type { CustomerRecord } from '../recordPickers/records';
import {
  accountOf,
  followWarehouse,
  fromNewOrderDraft,
  fromStoredSale,
  type NewOrderDraft,
  newOrderDraft,
  newOrderProblem,
  newOrderTotals,
  type StoredSale,
  salesmanDefault,
  type WrongLines,
  warehouseDefault,
  worthKeeping,
  wrongInNewOrder,
} from '../rules';
import { saleCompany } from './saleCompany';
import { useSaleCustomer } from './useSaleCustomer';
import { type SaleWork, useSaleWork } from './useSaleWork';

/** A draft goes on with its own order only. */
function offerDraft({ B, P1 = [], P2 = [], P3 = [] }: NewOrderDraft, id: number | undefined) {
  if (id && id !== B.id) return 'of another';
  if (!worthKeeping({ sales: P1, returns: P2, gifts: P3 })) return undefined;
  const cancel = id ? '当前订单' : '新增订单';
  return { text: '当期有一个正在进行的订单，是否继续？', ok: '继续订单', cancel };
}

interface Opening {
  /** Who writes the order. */
  user: { workerId?: number; realname?: string; departId?: number };
  /** Where the order under work is kept. */
  draftKey: string;
  /** Holds the sale style chosen last, as a list of one. */
  styleKey: string;
  /** An order that waits on this device for its upload, to be changed as if it were new. */
  waiting?: { id: number; load: () => Promise<ApiResult<StoredSale>> };
}

export interface NewOrder {
  work: SaleWork;
  lookups: ReturnType<typeof useLookups<typeof lookup>>;
  takeCustomer: (customer: CustomerRecord) => Promise<void>;
  rememberStyle: (saleStyle: number) => void;
  /** Why the order can't be saved. What the save misses of lists and terms is asked for again. */
  problem: Check;
  /** The lines that can't be saved, once a save was refused. */
  wrong?: WrongLines;
  draft: Draft;
  /** Of a waiting order. */
  record?: RecordState<unknown>;
}

/** A new or waiting order with what its opening brings: the look-up lists, the draft, the last sale style. */
export function useNewOrder({ user, draftKey, styleKey, waiting }: Opening): NewOrder {
  const work = useSaleWork(newOrderTotals);
  const { current, change, note, settle } = work;
  const [refused, setRefused] = useState(false);

  const lookups = useLookups(lookup, {
    // A continued draft has its warehouse already.
    warehouses: (list) =>
      note((old) => {
        const warehouseId = old.header.warehouseId ?? warehouseDefault(list, user.workerId)?.id;
        return { ...old, header: { ...old.header, warehouseId } };
      }),
    cashAccounts: ([first]) =>
      note((old) => {
        const [row, ...more] = old.accounts;
        return row && !row.accountId
          ? { ...old, accounts: [{ ...row, accountId: first?.id }, ...more] }
          : old;
      }),
  });
  const { workers, warehouses } = lookups.lists;

  /** The customer of a continued draft or a waiting order. */
  const continued = useRef(0);
  const { takeCustomer, askAgain } = useSaleCustomer(work, (terms, decided) => {
    const { customer = {} } = terms;
    const { defaultSalesman } = saleCompany();
    const { departmentLocked, ...salesman } = salesmanDefault(customer, workers, user, defaultSalesman);
    const account = accountOf(terms);
    if (continued.current === current().customerId) {
      // The order holds what the user chose: a prepaying customer's returns would go with his usual settlement.
      change((old) => ({ ...old, account, departmentLocked }));
      return;
    }
    continued.current = 0;
    settle(decided.settlement, (old) => {
      if (decided.salesman) return { ...old, account };
      const taken = { ...old, account, departmentLocked, header: { ...old.header, ...salesman } };
      return followWarehouse(taken, old, warehouses);
    });
  });

  const id = waiting?.id;
  /** Changes of a waiting order, laid over it once it has come. */
  const changes = useRef<NewOrderDraft>(undefined);
  const changed = useRef(false);
  const draft = useDraft<NewOrderDraft>({
    key: draftKey,
    offered: (kept) => offerDraft(kept, id),
    read: (kept) => {
      continued.current = kept.MerId;
      if (id) changes.current = kept;
      else change((old) => fromNewOrderDraft(kept, old));
    },
    write: () => {
      const unsaved = id ? changed.current : worthKeeping(current());
      return unsaved ? newOrderDraft(current()) : undefined;
    },
  });
  const record = useRecord(async () => waiting?.load() ?? { code: 1 }, id, draft.settled && id !== undefined);
  const loaded = record.value;
  // Before anything is drawn: the order must not show as loaded and empty.
  useLayoutEffect(() => {
    if (!loaded) return;
    const order = fromStoredSale(loaded);
    const kept = changes.current;
    continued.current = kept?.MerId ?? order.customerId;
    changed.current = kept !== undefined;
    change(() => (kept ? fromNewOrderDraft(kept, order) : order));
  }, [loaded, change]);

  // A client opened right on this screen is still signing in.
  const { workerId } = user;
  useEffect(() => {
    note((old) => ({ ...old, exPersonId: old.exPersonId ?? workerId }));
  }, [workerId, note]);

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
      change: (...next) => {
        changed.current = true;
        change(...next);
      },
    },
    lookups,
    takeCustomer: (customer) => {
      changed.current = true;
      return takeCustomer(customer);
    },
    record: id ? record : undefined,
    problem: lookups.refilling(
      () => newOrderProblem(current(), saleCompany()),
      () => {
        setRefused(true);
        askAgain();
      },
    ),
    wrong: refused ? wrongInNewOrder(work.document, saleCompany()) : undefined,
    rememberStyle: (saleStyle) => addStorage(styleKey, [saleStyle]),
    draft,
  };
}
