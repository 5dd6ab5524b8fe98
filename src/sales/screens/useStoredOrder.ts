import { useCallback, useEffect, useRef, useState } from 'react';
import { apiRequest } from '@/core/api';
import { xsbjPStorageName } from '@/core/constants';
import { useDraft } from '@/core/forms';
import { useLogin } from '@/core/login';
import { addStorage, readJson, removeStorage } from '@/core/storage';
import { confirm } from '@/core/ui';
import {
  type CustomerRecord,
  emptySale,
  type FundFeeSnapshot,
  type SaleHeader,
  type SaleWork,
  settlementMode,
  takeCustomer,
  useSaleCustomer,
  useSaleWork,
  withHeldMoney,
} from '@/documents';
import {
  editDraft,
  fromEditDraft,
  fromStored,
  type LoadedOrder,
  type SalesOrderEditDraft,
} from '../rules/editDraft';
import { editRules } from '../rules/editOrder';

/** The fund and fees that the order held when it was opened. */
const snapshotStorage = 'xsDefaultZjAndFyStorageName';

const loading = { state: 'loading', msg: '' } as const;

function offerDraft(): Promise<boolean> {
  return confirm({ text: '本地缓存存在已编辑未保存单据，是否继续？', ok: '继续', needsAnswer: true });
}

interface StoredOrder {
  work: SaleWork;
  record: { state: 'loading' | 'ready' | 'refused'; msg: string; retry: () => void };
  /** The header as loaded. */
  loaded: () => SaleHeader;
  /** From the first change of a line on, the changes are kept on the device. */
  keep: () => void;
  chooseCustomer: (customer: CustomerRecord) => void;
  /** Forgets the kept changes, once they are saved. */
  forget: () => Promise<void>;
}

export function useStoredOrder(id: number): StoredOrder {
  const user = useLogin(({ login }) => login);
  const work = useSaleWork(editRules, emptySale);
  const { current, note, settle } = work;
  const [record, setRecord] = useState<{ state: 'loading' | 'ready' | 'refused'; msg: string }>(loading);
  const loaded = useRef<SaleHeader>({});
  const held = useRef<FundFeeSnapshot>({});
  const customerChosen = useRef(false);
  const kept = useRef(false);
  const continued = useRef(false);

  const show = useCallback(
    (opened: LoadedOrder) => {
      loaded.current = opened.loaded;
      note(() => opened.order);
      setRecord({ state: 'ready', msg: '' });
    },
    [note],
  );

  const { settled, clear } = useDraft<SalesOrderEditDraft>({
    key: xsbjPStorageName,
    offered: offerDraft,
    // The draft goes on with the order it was made of, whichever was opened.
    read: async (draft) => {
      const opened = fromEditDraft(draft);
      continued.current = true;
      kept.current = true;
      const stored = await readJson<FundFeeSnapshot>(snapshotStorage);
      if (stored?.id === opened.loaded.id) held.current = stored ?? {};
      else removeStorage(snapshotStorage);
      show(opened);
    },
    write: () => (kept.current ? editDraft(loaded.current, current()) : undefined),
  });

  const load = useCallback(async () => {
    setRecord(loading);
    const { code, msg = '', item } = await apiRequest('/business/sale/detail', { businessId: id });
    if (code !== 0 || !item) {
      setRecord({ state: 'refused', msg });
      return;
    }
    const { fund, fees, status, financialStatus } = item;
    held.current = { id: item.id, fund, fees, status, financialStatus };
    addStorage(snapshotStorage, held.current);
    show(fromStored(item));
  }, [id, show]);

  useEffect(() => {
    if (settled && !continued.current) void load();
  }, [settled, load]);

  useSaleCustomer(work, ({ customer = {}, customerAccount }) => {
    const account = withHeldMoney(customerAccount ?? {}, held.current);
    if (!customerChosen.current) {
      note((old) => ({ ...old, account }));
      return;
    }
    const { workerId, realname } = user;
    const salesman = workerId
      ? { companyWorkerId: workerId, companyWorker: realname }
      : { companyWorkerId: customer.workerId, companyWorker: customer.worker };
    settle(customer.settlement || settlementMode.onDelivery, (old) => ({
      ...old,
      account,
      departmentLocked: Boolean(customer.departId),
      header: old.header.companyWorkerId ? old.header : { ...old.header, ...salesman },
    }));
  });

  return {
    work,
    record: { ...record, retry: load },
    loaded: useCallback(() => loaded.current, []),
    keep: useCallback(() => {
      kept.current = true;
    }, []),
    chooseCustomer: (customer) => {
      customerChosen.current = true;
      void takeCustomer(work, customer);
    },
    forget: useCallback(async () => {
      removeStorage(snapshotStorage);
      await clear();
    }, [clear]),
  };
}
