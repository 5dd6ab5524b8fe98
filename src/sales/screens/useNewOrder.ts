import { useEffect, useRef } from 'react';
import { apiRequest } from '@/core/api';
import { xsStorageName } from '@/core/constants';
import { useDraft } from '@/core/forms';
import { useLogin } from '@/core/login';
import { addStorage, readJson } from '@/core/storage';
import { confirm, toast } from '@/core/ui';
import { useLatest } from '@/core/useLatest';
import {
  type CustomerTerms,
  emptySale,
  followWarehouse,
  type HeaderChoice,
  type LoadedLookups,
  type SaleWork,
  salesmanDefault,
  settlementMode,
  takeCustomer,
  takeHeaderChoice,
  useSaleCustomer,
  useSaleLookups,
  useSaleWork,
  warehouseDefault,
} from '@/documents';
import { entryDraft, fromEntryDraft, type SalesOrderDraft, worthKeeping } from '../rules/entryDraft';
import { entryRules } from '../rules/entryOrder';
import { saleCompany } from './saleCompany';

/** Holds the sale style chosen last, as a list of one. */
const lastStyleStorage = 'xslxStorageName';

function offerDraft({ P1 = [], P2 = [], P3 = [] }: SalesOrderDraft): Promise<boolean> {
  if (!worthKeeping({ sales: P1, returns: P2, gifts: P3 })) return Promise.resolve(false);
  return confirm({
    text: '当期有一个正在进行的订单，是否继续？',
    ok: '继续订单',
    cancel: '新增订单',
    needsAnswer: true,
  });
}

interface NewOrder {
  work: SaleWork;
  lookups: LoadedLookups;
  choose: (field: HeaderChoice, value: number) => void;
  /** Forgets the draft, once the order is saved. */
  forget: () => Promise<void>;
}

/** A new order with what its opening brings: the look-up lists, the visited customer, the draft, the last sale style. */
export function useNewOrder(visitedCustomer?: number): NewOrder {
  const user = useLogin(({ login }) => login);
  const { saleDepartment } = saleCompany();
  const work = useSaleWork(entryRules, emptySale);
  const { current, change, note, settle } = work;

  const lookups = useSaleLookups(saleDepartment, {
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

  /** The customer of a continued draft. */
  const continued = useRef(0);
  useSaleCustomer(work, ({ customer = {}, customerAccount }: CustomerTerms) => {
    const { defaultSalesman } = saleCompany();
    const { departmentLocked, ...salesman } = salesmanDefault(
      customer,
      lookups.workers,
      user,
      defaultSalesman,
    );
    const account = customerAccount ?? {};
    if (continued.current === current().customerId) {
      // The draft holds what the user chose: a prepaying customer's returns would go with his usual settlement.
      change((old) => ({ ...old, account, departmentLocked }));
      return;
    }
    continued.current = 0;
    settle(customer.settlement || settlementMode.onDelivery, (old) => {
      const taken = { ...old, account, departmentLocked, header: { ...old.header, ...salesman } };
      return followWarehouse(taken, old, lookups.warehouses);
    });
  });

  const { clear } = useDraft<SalesOrderDraft>({
    key: xsStorageName,
    offered: offerDraft,
    read: (draft) => {
      continued.current = draft.MerId;
      change((old) => fromEntryDraft(draft, old));
    },
    write: () => (worthKeeping(current()) ? entryDraft(current()) : undefined),
  });

  // A client opened right on this screen is still signing in.
  const { workerId } = user;
  useEffect(() => {
    note((old) => ({ ...old, exPersonId: old.exPersonId ?? workerId }));
  }, [workerId, note]);

  const latestWarehouses = useLatest(lookups.warehouses);
  useEffect(() => {
    void readJson<number[]>(lastStyleStorage).then((stored) => {
      const saleStyle = stored?.[0];
      if (saleStyle) note((old) => followWarehouse({ ...old, saleStyle }, old, latestWarehouses.current));
    });
  }, [note]);

  useEffect(() => {
    if (!visitedCustomer) return;
    void apiRequest('/customer/detail', { customerId: visitedCustomer }).then(({ code, msg, item }) => {
      if (code !== 0) toast.fail(msg ?? '');
      // A draft continued in the meantime brought its own customer.
      else if (item && current().customerId === 0) void takeCustomer({ current, change, note }, item);
    });
  }, [visitedCustomer, current, change, note]);

  const choose = (field: HeaderChoice, value: number) => {
    if (field === 'saleStyle') addStorage(lastStyleStorage, [value]);
    takeHeaderChoice(work, lookups, { withDepartment: saleDepartment, movesWarehouse: true }, field, value);
  };
  return { work, lookups, choose, forget: clear };
}
