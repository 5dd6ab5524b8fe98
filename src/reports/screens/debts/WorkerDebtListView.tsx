import { apiRequest, type PageResult } from '@/core/api';
import { toFixed } from '@/core/numbers';
import { type RecordFacts, RecordList, type RecordsQuery, useSums } from '@/core/records';
import { toast } from '@/core/ui';
import type { WorkerDebtSummary } from '../../contract';
import { salesmen } from '../frame/reportTabs';
import { useWholeAnswer } from '../frame/useWholeAnswer';
import { DebtHead } from './DebtHead';

const tabs = [salesmen];

const query = ({ size, filters }: RecordsQuery<'业务员'>) => ({
  currentPage: 1,
  pageSize: size,
  sortList: [],
  workerId: filters.业务员,
});

const facts = ({ workerName, customerNum, debt, earliestDebtTime }: WorkerDebtSummary): RecordFacts => ({
  lines: [
    [
      workerName
        ? { label: '业务员：', value: workerName, as: 'name' }
        : { label: '业务员：', value: '业务员已删除', as: 'warning' },
      { label: '单据总欠款：', value: toFixed(debt), as: 'amount' },
    ],
    [{ label: '客户数量：', value: customerNum, as: 'number' }],
    [{ label: '最早未付款单据时间：', value: earliestDebtTime }],
  ],
});

/** What the customers of each salesman owe. */
export function WorkerDebtListView() {
  const { item: page, keep } = useWholeAnswer<PageResult<WorkerDebtSummary>>();
  const { sums, known, load } = useSums(
    (asked: RecordsQuery<'业务员'>) =>
      apiRequest('/data/io/customer/debt/by/worker/summarizing', query(asked)),
    toast.info,
  );
  return (
    <RecordList
      tabs={tabs}
      freshFilter
      behaviour={{ pull: 'none', refused: { show: 'info' } }}
      load={(asked) => {
        void load(asked);
        return keep(apiRequest('/data/io/customer/debt/by/worker/list', query(asked)));
      }}
      summary={(filter) => (
        <DebtHead
          caption={'单据总欠款合计(元):\u2002'}
          debt={known && (sums ?? 0)}
          time={page?.list?.[0]?.lastUpdateTime}
          right={filter}
        />
      )}
      facts={facts}
      back={null}
    />
  );
}
