import { apiRequest } from '@/core/api';
import { openRoute } from '@/core/nav';
import { toast } from '@/core/ui';
import { lineOfToday } from './lines/lineSession';

/**
 * Goes on with the visit in progress, or with today's line, or starts at the choice of a line. `shown` tells whether the
 * user is still where he pressed.
 */
export async function openVisits(shown: () => boolean): Promise<void> {
  const answered = toast.loading();
  const { code, item } = await apiRequest('/visiting/daily/doing', {});
  answered();
  if (!shown()) return;
  if (code === 0 && item) {
    const { id: visitedId, customerId, customerName, visitlineId, visitlineName } = item;
    openRoute('进店拜访', { visitedId, customerId, customerName, visitlineId, visitlineName });
    return;
  }
  const line = await lineOfToday();
  if (line) openRoute('拜访线路客户', { visitlineId: line.visitingLineId, visitlineName: line.visitingLine });
  else openRoute('拜访线路');
}
