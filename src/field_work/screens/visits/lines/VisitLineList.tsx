import { apiRequest, untilReached } from '@/core/api';
import { openRoute } from '@/core/nav';
import { numberOf } from '@/core/numbers';
import { type RecordFacts, RecordList, type RecordsQuery } from '@/core/records';
import { toast } from '@/core/ui';
import { useNewest } from '@/core/useNewest';
import type { VisitLine } from '../../../contract';
import { dropLine, keepLine } from './lineSession';

interface Props {
  /** Called after every load with the number of lines that came. */
  onLoad?: (count: number) => void;
}

function choose(line: VisitLine): void {
  if (numberOf(line.customerNumber) <= 0) {
    toast.fail('当前线路没有客户不能进行拜访！');
    return;
  }
  keepLine(line);
  openRoute('拜访线路客户', { visitlineId: line.id, visitlineName: line.name });
}

const facts = ({ name, ...line }: VisitLine): RecordFacts => ({
  name: { label: '', value: name },
  lines: [
    [
      { label: '客户数量：', value: line.customerNumber, as: 'number' },
      { label: '拜访间隔（天）：', value: line.visitInterval, as: 'word' },
    ],
    [{ label: '业务员：', value: line.workerName, as: 'word' }],
    [{ label: '上次拜访：', value: line.visitDate, as: 'word' }],
  ],
});

/** The lines that a salesman can visit today; he confirms one. */
export function VisitLineList({ onLoad }: Props) {
  const begin = useNewest();
  const load = async ({ text, size }: RecordsQuery) => {
    const isNewest = begin();
    const tell = (count: number) => {
      if (count === 0) dropLine();
      onLoad?.(count);
    };
    const ask = () => apiRequest('/visit/line/list', { condition: text, currentPage: 1, pageSize: size });
    const answer = await untilReached(ask, isNewest, () => tell(0));
    if (isNewest()) tell((answer.code === 0 && answer.item?.list?.length) || 0);
    return answer;
  };
  return (
    <RecordList
      placeholder="线路名称、业务员"
      behaviour={behaviour}
      load={load}
      facts={facts}
      title={({ name }) => name}
      actions={(line) => [{ text: '确认拜访', run: () => choose(line) }]}
      event="选择拜访线路"
    />
  );
}

const behaviour = { refused: { rows: 'clear', show: 'none' } } as const;
