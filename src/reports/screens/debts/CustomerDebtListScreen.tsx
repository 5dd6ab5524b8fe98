import { useEffect, useState } from 'react';
import { apiRequest, type PageResult } from '@/core/api';
import { pageSizefiftyNum } from '@/core/constants';
import { openRoute } from '@/core/nav';
import { toFixed } from '@/core/numbers';
import { type RecordFacts, RecordList, type RecordsQuery, useSums } from '@/core/records';
import { toast } from '@/core/ui';
import type { CustomerDebtSummary } from '../../contract';
import { salesmen } from '../frame/reportTabs';
import { useWholeAnswer } from '../frame/useWholeAnswer';
import { DebtHead } from './DebtHead';

const tabs = [salesmen];
const typingPause = 200;

const query = ({ text, size, filters }: RecordsQuery<'业务员'>) => ({
  condition: text,
  sortList: [],
  workerId: filters.业务员 ?? null,
  currentPage: 1,
  pageSize: size,
});

/** Of all salesmen, whichever are chosen, and of the customers whose names are being typed. */
function useDebtOf(condition: string) {
  const { sums, known, load } = useSums(
    (text: string) =>
      apiRequest(
        '/data/io/customer/debt/by/customer/summarizing',
        query({ text, size: pageSizefiftyNum, page: 1, filters: { 业务员: undefined } }),
      ),
    toast.info,
  );
  useEffect(() => {
    const timer = setTimeout(() => void load(condition), condition ? typingPause : 0);
    return () => clearTimeout(timer);
  }, [condition, load]);
  return { debt: known && toFixed(sums), retry: () => load(condition, 'pull') };
}

const facts = ({ customerName, workerName, debt, earliestDebtTime }: CustomerDebtSummary): RecordFacts => ({
  name: { label: '客户名称：', value: customerName, as: 'link' },
  amount: { label: '单据总欠款：', value: toFixed(debt) },
  lines: [
    [{ label: '业务员：', value: workerName, as: 'word' }],
    [{ label: '最早未付款单据时间：', value: earliestDebtTime }],
  ],
});

/** What each customer owes; a tap shows for which documents. */
export default function CustomerDebtListScreen() {
  const [typed, setTyped] = useState('');
  const { item: page, keep } = useWholeAnswer<PageResult<CustomerDebtSummary>>();
  const { debt, retry } = useDebtOf(typed);
  return (
    <RecordList
      placeholder="客户名称"
      onType={setTyped}
      tabs={tabs}
      freshFilter
      behaviour={{ pull: 'none', search: { on: 'submit', size: 'keep' }, refused: { show: 'info' } }}
      load={(asked) => {
        // No pull here: a search asks again for a sum that was refused.
        void retry();
        return keep(apiRequest('/data/io/customer/debt/by/customer/list', query(asked)));
      }}
      summary={<DebtHead caption="单据总欠款合计:" debt={debt} time={page?.list?.[0]?.lastUpdateTime} />}
      facts={facts}
      onOpen={(row) => openRoute('客户欠款单据详情', row)}
      back={null}
    />
  );
}
