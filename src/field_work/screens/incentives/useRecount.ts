import { apiRequest } from '@/core/api';
import { useSubmit } from '@/core/forms';
import { toast } from '@/core/ui';
import type { IncentiveStatistic } from '../../rules/incentives/incentive';

type Counted = Partial<Pick<IncentiveStatistic, 'excitationPlanId' | 'workerId' | 'statisticMonth'>>;

/** Lets the service count a month anew. It goes on counting after it has answered. */
export const useRecount = (reload: () => void) =>
  useSubmit({
    send: (_, { excitationPlanId, workerId, statisticMonth }: Counted) =>
      apiRequest('/excitation/statistic/recount', {
        planId: excitationPlanId || null,
        workerId: workerId || null,
        recountMonth: statisticMonth || null,
      }),
    on: {
      0: () => {
        toast.success('操作成功，请稍等！', 1000);
        reload();
      },
    },
  });
