import { answerCodes, apiRequest } from '@/core/api';
import { useLock } from '@/core/forms';
import { toast } from '@/core/ui';
import type { IncentiveStatistic } from '../../rules/incentives/incentive';

type Counted = Partial<Pick<IncentiveStatistic, 'excitationPlanId' | 'workerId' | 'statisticMonth'>>;

/** Lets the service count a month anew. It goes on counting after it has answered. */
export function useRecount(reload: () => void) {
  const { run, busy } = useLock();
  const recount = ({ excitationPlanId, workerId, statisticMonth }: Counted) =>
    run(async () => {
      const { code, msg } = await apiRequest('/excitation/statistic/recount', {
        planId: excitationPlanId || null,
        workerId: workerId || null,
        recountMonth: statisticMonth || null,
      });
      if (code === 0) toast.success('操作成功，请稍等！', 1000);
      else toast.fail(msg ?? '');
      if (code === 0 || code === answerCodes.notReached) reload();
    });
  return { recount, busy };
}
