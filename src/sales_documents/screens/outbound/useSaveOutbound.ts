import { useLock, useSubmit } from '@/core/forms';
import { refresh } from '@/core/login';
import { type RouteName, replaceRoute, useShown } from '@/core/nav';
import { documentStatus, outboundFunds, saleCompany, useWrongLines } from '@/documents';
import { outboundBody, type SavedStatus } from '../../rules/outbound/outboundBody';
import { outboundProblem, wrongInOutbound } from '../../rules/outbound/outboundProblem';
import type { Outbound } from './useOutbound';

interface Saving {
  outbound: Outbound;
  /** Leaving the screen loses nothing any more. */
  saved: () => void;
  /** What is shown after a save. */
  next: RouteName;
}

/** The two ways to save an out-bound document: for its goods to leave later, or audited at once. */
export function useSaveOutbound({ outbound, saved, next }: Saving) {
  const { work, lookups, record, askAgain, draft } = outbound;
  const { document, current } = work;
  const { lists, refilling } = lookups;
  const { wrong, refuse } = useWrongLines(() => wrongInOutbound(document, saleCompany()));
  const shown = useShown();
  const lock = useLock();

  const saving = (status: SavedStatus) => ({
    record,
    draft,
    lock,
    checks: [
      refilling(
        () => outboundProblem(current(), saleCompany(), lists, status),
        (problem) => {
          refuse(problem);
          askAgain();
        },
      ),
    ],
    on: {
      0: () => {
        saved();
        outboundFunds.forget();
        refresh('出库单列表');
        refresh('销售订单记录');
        refresh('销售出库单记录');
        if (shown()) replaceRoute(next);
      },
    },
  });
  const body = (status: SavedStatus) => outboundBody(current(), lists, saleCompany(), status);
  return {
    save: useSubmit({
      ...saving(documentStatus.undelivered),
      send: (post) => post('/inventory/outbound/sale/save', body(documentStatus.undelivered)),
    }),
    audit: useSubmit({
      ...saving(documentStatus.audited),
      send: (post) => post('/inventory/outbound/sale/approve', body(documentStatus.audited)),
    }),
    busy: lock.busy,
    wrong,
  };
}
