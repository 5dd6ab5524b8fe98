import { useCallback, useRef } from 'react';
import { useAsk, useOnDevice } from '@/core/api';
import { toast } from '@/core/ui';
import { useLatest } from '@/core/useLatest';
import {
  isBooked,
  lineContext,
  settlementMode,
  usePartnerAnswer,
  useWork,
  useWriter,
  useWrongLines,
  type Work,
  withHeldMoney,
} from '@/documents';
import type { SupplierTerms } from '../../contract';
import type { PurchaseDocument } from '../../rules/document/purchaseDocument';
import { purchaseProblem, type SaveRules, wrongInPurchase } from '../../rules/document/purchaseProblem';
import { settledBy } from '../../rules/document/purchaseTotals';
import { supplierChosen } from '../../rules/document/supplierChosen';
import { useHeaderLists } from './useHeaderLists';

interface Opening {
  rules: SaveRules;
  start: () => PurchaseDocument;
  total: (document: PurchaseDocument) => PurchaseDocument;
  /** The stored document once it has come; `true` for a new one. */
  opened: unknown;
  /**
   * When a supplier brings his buyer and his usual settlement along: always, or only one chosen here, so that what a
   * stored document or a draft says of them holds.
   */
  terms?: 'always' | 'ofChosen';
  /** Documents that are paid first can't return goods. */
  returnsNeedCredit?: boolean;
}

export interface PurchaseWork extends Work<PurchaseDocument> {
  chooseSupplier: (supplier: { id: number; name?: string }) => void;
  chooseSettlement: (settlement: number) => void;
}

/** A purchase document with the lists behind its header and what its supplier brings. */
export function usePurchase(opening: Opening) {
  const { opened, terms, returnsNeedCredit = false } = opening;
  const ask = useAsk();
  const onDevice = useOnDevice();
  const base = useWork(opening.start, opening.total);
  const { current, change, note } = base;
  const lookups = useHeaderLists(base, opened);
  const latestUser = useLatest(useWriter());
  const seesMoney = opening.rules.money !== undefined;
  /** Whether the supplier was chosen since the document was opened. */
  const chosenHere = useRef(false);

  const settle = useCallback(
    (settlement: number | undefined, next: (old: PurchaseDocument) => PurchaseDocument) => {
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
    // Orders that wait on the device hold nothing against the balances there.
    const held = onDevice ? {} : (stored?.header ?? {});
    const account = withHeldMoney(supplierAccount, held, { customerId, stored });
    const merchantName = supplier.name ?? header.merchantName;
    const known = (old: PurchaseDocument) => ({ ...old, account, header: { ...old.header, merchantName } });
    if (!terms || (terms === 'ofChosen' && !chosenHere.current)) {
      note(known);
      return;
    }
    const { workerId, realname } = latestUser.current;
    const usual = Number(supplier.settlement) || settlementMode.onDelivery;
    // The user may have been faster than the answer; and what a continued draft returns would go with the usual settlement
    // of a supplier who is paid first.
    const stays = header.settledByHand || (!chosenHere.current && current().returns.length > 0);
    settle(stays ? header.settlement : usual, (old) => {
      const taken = known(old);
      const own = { companyWorkerId: workerId, companyWorker: realname };
      const theirs = { companyWorkerId: supplier.workerId, companyWorker: supplier.worker };
      const buyers = onDevice ? [old.header, own, theirs] : [old.header, theirs, own];
      const { companyWorkerId, companyWorker } = buyers.find((one) => one.companyWorkerId) ?? {};
      const buyer = { companyWorkerId, companyWorker };
      return { ...taken, header: { ...taken.header, ...buyer } };
    });
  };

  const refusing = (name: 'account' | 'prepayments') => () =>
    note((old) => ({ ...old, refused: { ...old.refused, [name]: true } }));
  const supplierId = base.document.header.merchantId ?? 0;
  const askPrepayments = usePartnerAnswer(
    supplierId,
    () => ask('/purchase/orient/goods', { supplierId }),
    (item) => change((old) => ({ ...old, prepayments: item ?? [] })),
    refusing('prepayments'),
  );
  const askTerms = usePartnerAnswer(
    supplierId,
    () => ask('/common/supplier/get/one', { id: supplierId }),
    (item) => takeTerms(item ?? {}),
    refusing('account'),
  );

  const work: PurchaseWork = {
    ...base,
    chooseSupplier: (supplier) => {
      chosenHere.current = true;
      change((old) => supplierChosen(old, supplier, seesMoney));
    },
    chooseSettlement: (settlement) => {
      // Goods that are not paid first start anew with fund and fees; money that is booked or not seen stays where it is.
      const seen = seesMoney && !isBooked(current());
      const keeps = settlement === settlementMode.prepaid || !seen;
      const unused = keeps ? {} : { fund: 0, fees: 0 };
      settle(settlement, (old) => ({
        ...old,
        header: { ...old.header, ...unused, settledByHand: true },
      }));
    },
  };

  const { lists, refilling } = lookups;
  const { wrong, refuse } = useWrongLines(() => wrongInPurchase(base.document, opening.rules, lineContext()));
  return {
    work,
    lists,
    /** Why the document can't be saved. What is missing of lists and balances is asked for again. */
    check: refilling(
      () => refuse(purchaseProblem(current(), opening.rules, lineContext(), lists)),
      () => {
        if (!current().prepayments) askPrepayments();
        if (!current().account) askTerms();
      },
    ),
    /** The lines that stopped a save. */
    wrong,
  };
}
