/*
 * Shows the filed appeals as a searchable list, leading from a row to its details and from the
 * bottom button to a new appeal. RecordList calls load for the rows and passes them to facts,
 * title and actions; the screen itself holds no state.
 */
import { apiRequest } from '@/core/api';
import { openRoute } from '@/core/nav';
import { type RecordFacts, RecordList } from '@/core/records';
import { BottomBar, Button } from '@/core/ui';
import { appealState, type ListedAppeal } from '../../rules/appeal';

/**
 * Status 0 is coloured as waiting and everything else, a missing status too, as done. The words
 * come from appealState on their own, so the two have to agree about 0.
 */
const facts = (appeal: ListedAppeal): RecordFacts => ({
  name: { label: '品牌：', value: appeal.brand },
  lines: [
    [{ label: '业务区域：', value: appeal.pca, as: 'word' }],
    [
      { label: '产品数量：', value: appeal.number, as: 'number' },
      {
        label: '处理状态：',
        value: appealState(appeal.status, '待处理'),
        as: appeal.status === 0 ? 'waiting' : 'done',
      },
    ],
  ],
});

/** What the company has objected to: others who sell its goods where they should not. */
export default function DistributionAppealListScreen() {
  // The page stays at 1, so more rows can come only from a larger size.
  return (
    <RecordList<ListedAppeal>
      placeholder="品名、条码"
      load={({ text, size }) =>
        apiRequest('/business/circle/goods/appeal/list', { condition: text, currentPage: 1, pageSize: size })
      }
      facts={facts}
      title={({ brand }) => brand}
      actions={({ id }) => [{ text: '详情', run: () => openRoute('产品经销申诉详情', { id }) }]}
      event="产品经销申诉"
      back={null}
      footer={
        <BottomBar>
          <Button title="新增" onPress={() => openRoute('新增产品经销申诉')} />
        </BottomBar>
      }
    />
  );
}
