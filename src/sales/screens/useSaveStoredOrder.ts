import { type useLookups, useSubmit } from '@/core/forms';
import { goBack } from '@/core/nav';
import { refresh } from '@/core/refresh';
import { type lookup, openingFunds, saleCompany, useWrongLines } from '@/documents';
import { editBody, editProblem, wrongInEdit } from '../rules/editOrder';
import type { StoredOrder } from './useStoredOrder';

interface Saving {
  order: StoredOrder;
  lookups: ReturnType<typeof useLookups<typeof lookup>>;
  /** Leaving the screen loses nothing any more. */
  saved: () => void;
}

/** Saves the changes to a stored order, and tells which lines stop that. */
export function useSaveStoredOrder({ order, lookups, saved }: Saving) {
  const { work, record, askAgain, draft } = order;
  const { document, current } = work;
  const { lists, refilling } = lookups;
  const { wrong, refuse } = useWrongLines(() => wrongInEdit(document, saleCompany()));
  const { submit, busy } = useSubmit({
    record,
    checks: [refilling(() => refuse(editProblem(current(), saleCompany(), lists)), askAgain)],
    draft,
    send: async (post) => {
      const result = await post('/business/sale/save', editBody(current(), lists, saleCompany()));
      // After a refusal too: the changes wait as a draft, so that leaving loses nothing.
      saved();
      return result;
    },
    on: {
      0: () => {
        openingFunds.forget();
        refresh('销售订单记录');
        refresh('销售单据历史记录');
      },
    },
    next: goBack,
  });
  return { submit, busy, wrong };
}
