import { useCallback, useState } from 'react';
import { useAsk } from '@/core/api';
import { useLogin } from '@/core/login';
import { toast } from '@/core/ui';
import { useLatest } from '@/core/useLatest';
import {
  lineContext,
  type PurchaseDocument,
  settledBy,
  settlementMode,
  useCustomerAnswer,
  useWork,
  type Work,
  withHeldMoney,
} from '@/documents';
import type { SupplierTerms } from '../../contract';
import { purchaseProblem, type SaveRules, wrongInPurchase } from '../../rules/purchaseProblem';
import { useHeaderLists } from './useHeaderLists';

interface Opening {
  rules: SaveRules;
  start: () => PurchaseDocument;
  total: (document: PurchaseDocument) => PurchaseDocument;
  /** The stored document once it has come; `true` for a new one. */
  opened: unknown;
  /** Whether a supplier brings his buyer and his usual settlement along. */
  takesTerms: () => boolean;
  /** Documents that are paid first can't return goods. */
  returnsNeedCredit?: boolean;
}

export interface PurchaseWork extends Work<PurchaseDocument> {
  /** Sets how the document is paid. */
  settle: (settlement: number, next?: (old: PurchaseDocument) => PurchaseDocument) => void;
}

/** A purchase document with the lists behind its header and what its supplier brings. */
export function usePurchase(opening: Opening) {
  const { opened, returnsNeedCredit = false } = opening;
  const ask = useAsk();
  const user = useLogin(({ login }) => login);
  const base = useWork(opening.start, opening.total);
  const { current, change, note } = base;
  const lookups = useHeaderLists(base, opened);
  const latest = useLatest({ opening, user });

  const settle: PurchaseWork['settle'] = useCallback(
    (settlement, next = (old) => old) => {
      const barred = returnsNeedCredit && settlement === settlementMode.prepaid;
      if (barred && current().returns.length > 0) {
        toast.fail('先款后货不允许添加退货，已添加的退货已被清空！', 1000);
      }
      change((old) => {
        const settled = settledBy(next(old), settlement);
        return barred ? { ...settled, returns: [] } : settled;
      });
    },
    [current, change, returnsNeedCredit],
  );

  const takeTerms = ({ supplier = {}, supplierAccount = { money: 0 } }: SupplierTerms) => {
    const { header, stored } = current();
    const customerId = header.merchantId;
    const account = withHeldMoney(supplierAccount, stored?.header ?? {}, { customerId, stored });
    const merchantName = supplier.name ?? header.merchantName;
    const known = (old: PurchaseDocument) => ({ ...old, account, header: { ...old.header, merchantName } });
    if (!latest.current.opening.takesTerms()) {
      note(known);
      return;
    }
    const { workerId, realname } = latest.current.user;
    settle(supplier.settlement || settlementMode.onDelivery, (old) => {
      const taken = known(old);
      const { companyWorkerId, companyWorker } = old.header;
      const buyer = {
        companyWorkerId: companyWorkerId || supplier.workerId || workerId,
        companyWorker: companyWorker || supplier.worker || realname,
      };
      return { ...taken, header: { ...taken.header, ...buyer } };
    });
  };

  const supplierId = base.document.header.merchantId ?? 0;
  const askPrepayments = useCustomerAnswer(
    supplierId,
    () => ask('/purchase/orient/goods', { supplierId }),
    (item) => change((old) => ({ ...old, prepayments: item ?? [] })),
  );
  const askTerms = useCustomerAnswer(
    supplierId,
    () => ask('/common/supplier/get/one', { id: supplierId }),
    (item) => takeTerms(item ?? {}),
  );

  const { lists, refilling } = lookups;
  const [refused, setRefused] = useState(false);
  return {
    work: { ...base, settle },
    lists,
    user,
    /** Why the document can't be saved. What is missing of lists and balances is asked for again. */
    check: refilling(
      () => purchaseProblem(current(), opening.rules, lineContext(), lists),
      () => {
        setRefused(true);
        if (!current().prepayments) askPrepayments();
        if (!current().account) askTerms();
      },
    ),
    /** The lines that stopped a save. */
    wrong: refused ? wrongInPurchase(base.document, opening.rules, lineContext()) : undefined,
  };
}
