/*
 * Saves an out-bound document in one of two ways and leaves the screen afterwards. The way chosen,
 * `SavedAs`, decides the status, and that status goes both into the check and into the body sent,
 * so the two cannot disagree. Checks and body read `current()` when they run, while the marks on
 * wrong lines follow the document last rendered.
 */
import { useSubmit } from '@/core/forms';
import { type RouteName, replaceRoute } from '@/core/nav';
import { refresh } from '@/core/refresh';
import { documentStatus, outboundFunds, postAs, type SavedAs, saleCompany, useWrongLines } from '@/documents';
import { outboundBody } from '../../rules/outbound/outboundBody';
import { outboundProblem, wrongInOutbound } from '../../rules/outbound/outboundProblem';
import type { Outbound } from './useOutbound';

interface Saved {
  outbound: Outbound;
  /** Leaving the screen loses nothing any more. */
  saved: () => void;
  /** What is shown after a save. */
  next: RouteName;
}

/**
 * Every way other than 'audited' gives the undelivered status.
 */
const statusOf = (as: SavedAs) => documentStatus[as === 'audited' ? 'audited' : 'undelivered'];

/** The two ways to save an out-bound document: for its goods to leave later, or audited at once. */
export function useSaveOutbound({ outbound, saved, next }: Saved) {
  const { work, lookups, record, askAgain, draft } = outbound;
  const { document, current } = work;
  const { lists, refilling } = lookups;
  // `wrong` marks the lines; `refuse` takes the problem found by the check below.
  const { wrong, refuse } = useWrongLines(() => wrongInOutbound(document, saleCompany()));

  const saving = useSubmit<null, SavedAs>({
    record,
    draft,
    checks: [
      refilling((as) => refuse(outboundProblem(current(), saleCompany(), lists, statusOf(as))), askAgain),
    ],
    // `postAs` gets both addresses and picks by `as`; the body is the same apart from its status.
    send: (post, as) =>
      postAs(
        post,
        as,
        { kept: '/inventory/outbound/sale/save', audited: '/inventory/outbound/sale/approve' },
        outboundBody(current(), lists, saleCompany(), statusOf(as)),
      ),
    on: {
      // Runs for reply code 0 alone. `saved()` tells the screen that leaving loses nothing, then
      // the remembered funds are dropped and the three lists that show this document are
      // refreshed.
      0: () => {
        saved();
        outboundFunds.forget();
        refresh('出库单列表');
        refresh('销售订单记录');
        refresh('销售出库单记录');
      },
    },
    next: () => replaceRoute(next),
  });
  return { saving, wrong };
}
