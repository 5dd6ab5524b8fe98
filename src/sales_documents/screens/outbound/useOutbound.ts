/*
 * Opens a sales out-bound document for editing and gathers what its screen needs: the work on it,
 * lookup lists, the stored record, the draft and the customer's terms. All of them feed one shared
 * `work`: the stored record replaces its document, while drafts, lists and terms adjust what is
 * there. An `id` of 0 means a new document, and only that one keeps a draft and gets the writer's
 * own warehouse. A stored one also brings the funds and fees it held, which count when balances
 * are worked out.
 */
import { useEffect } from 'react';
import { type ApiResult, apiRequest } from '@/core/api';
import { xsckStorageName } from '@/core/constants';
import { type Draft, type RecordState, useDraft, useLookups } from '@/core/forms';
import {
  accountOf,
  type CustomerRecord,
  type FundFeeSnapshot,
  lookup,
  outboundFunds,
  type SaleDocument,
  type SaleWork,
  saleCompany,
  useOwnHandler,
  useSaleCustomer,
  useSaleWork,
  useStored,
  useWriter,
  withHeldMoney,
  withLateDepartment,
} from '@/documents';
import {
  fromOutboundDraft,
  isWorthContinuing,
  outboundDraft,
  type SalesOutboundDraft,
} from '../../rules/outbound/outboundDraft';
import {
  fromOwnWarehouse,
  fromStoredOutbound,
  outboundTotals,
  quantityTotals,
  withBalances,
  withCustomersSalesman,
} from '../../rules/outbound/salesOutbound';

interface OpenedOutbound {
  document: SaleDocument;
  /** The fund and fees that it held when it was opened. */
  held: FundFeeSnapshot;
}

/**
 * A refusal, or a success without an item, returns just `code` and `msg`, with no document. The
 * held funds are read from the raw record rather than from the converted document.
 */
async function loadOutbound(id: number): Promise<ApiResult<OpenedOutbound>> {
  const { code, msg, item } = await apiRequest('/inventory/outbound/sale/detail', { id });
  if (code !== 0 || !item) return { code, msg };
  // Its record may lack the id: sent without one it would be stored a second time.
  const stored = { ...item, id };
  return { code, item: { document: fromStoredOutbound(stored), held: outboundFunds.of(stored) } };
}

const offer = { text: '当期有一个正在进行的销售出库单，是否继续？', ok: '继续', cancel: '新增' };

export interface Outbound {
  work: SaleWork;
  lookups: ReturnType<typeof useLookups<typeof lookup>>;
  /** The stored document; a new one has none. */
  record: RecordState<unknown> | undefined;
  takeCustomer: (customer: CustomerRecord) => void;
  /** Asks again for promotions and terms that have not come. */
  askAgain: () => void;
  draft: Draft;
}

/** A new or stored out-bound document with what its opening brings; `id` is 0 for a new one. */
export function useOutbound(id: number): Outbound {
  const isNew = id === 0;
  const user = useWriter();
  // Companies that do not show prices get totals of quantities only. The same choice must serve
  // `useSaleWork` and the later `withBalances`, or the two would total one document differently.
  const totals = saleCompany().stockViewPrice ? outboundTotals : quantityTotals;
  const work = useSaleWork(totals);
  const { current, note, settle } = work;
  const lookups = useLookups(lookup, {
    // The workers may arrive after the document, so the department is completed when the list
    // comes.
    workers: (list) => note((old) => withLateDepartment(old, list)),
  });
  const { workers, warehouses } = lookups.lists;

  const draft = useDraft<SalesOutboundDraft>({
    key: xsckStorageName,
    keepWhile: isNew,
    // Returning `undefined` means there is no question to ask: a draft not worth continuing is not
    // offered.
    offered: (kept) => (isWorthContinuing(kept) ? offer : undefined),
    // The fund choice lives outside the document, so what was remembered for another one is
    // dropped before the draft is read in.
    read: (kept) => {
      outboundFunds.forget();
      note((old) => fromOutboundDraft(kept, old));
    },
    write: () => outboundDraft(current()),
  });

  // The loaded document replaces the current one whole; its `held` part stays in `record` for the
  // balances below.
  const record = useStored(id, loadOutbound, ({ document }) => note(() => document));

  useOwnHandler(work, isNew);
  const { workerId } = user;
  const { settled } = draft;
  // Waits until the draft question is settled, so that the warehouse is set on the document that
  // is really continued. It runs again when the warehouses or the worker arrive later.
  useEffect(() => {
    if (isNew && settled) note((old) => fromOwnWarehouse(old, warehouses, workerId));
  }, [isNew, settled, warehouses, workerId, note]);

  // Runs with the customer's terms. With `chosen` the customer has just been picked, so settlement
  // and account are set anew; without it only the balances of the existing document are renewed.
  const { takeCustomer, askAgain } = useSaleCustomer(work, (terms, chosen) => {
    // A new document has no record and holds nothing, hence the empty object.
    const account = withHeldMoney(accountOf(terms), record?.value?.held ?? {}, current());
    if (chosen) {
      settle(chosen.settlement, (old) => {
        const known = { ...old, account };
        // A salesman that came with the chosen customer wins; otherwise one is looked for through
        // the terms and the list of workers.
        return chosen.salesman ? known : withCustomersSalesman(known, terms, workers, user);
      });
    } else note((old) => withBalances(old, account, totals));
  });

  return {
    work,
    lookups,
    record,
    askAgain,
    takeCustomer,
    draft,
  };
}
