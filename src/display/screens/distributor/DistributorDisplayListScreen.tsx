import { apiRequest } from '@/core/api';
import { quiet } from '@/core/lists';
import { openRoute } from '@/core/nav';
import { trimSpace } from '@/core/numbers';
import { type RecordAction, type RecordFacts, RecordList, type RecordsQuery } from '@/core/records';
import { BottomBar, Button, type StatusKind } from '@/core/ui';
import {
  type DistributorRow,
  distributorStates,
  distributorSteps,
} from '../../rules/distributor/application';

const kinds: readonly StatusKind[] = ['draft', 'waiting', 'audit', 'waiting', 'done'];

const load = ({ text, size }: RecordsQuery) =>
  apiRequest('/display/apply/distributor/list', {
    condition: trimSpace(text),
    currentPage: 1,
    pageSize: size,
    brandId: null,
    departId: null,
    status: null,
    startTime: null,
    endTime: null,
  });

const facts = (row: DistributorRow): RecordFacts => ({
  name: { label: '活动名称:', value: row.name },
  lines: [
    [
      { label: '费用编号:', value: row.code },
      { label: '状态:', value: distributorStates[row.status ?? -1], as: kinds[row.status ?? -1] },
    ],
    [
      { label: '营销部门:', value: row.departName },
      { label: '业务员:', value: row.salesman, as: 'word' },
    ],
    [
      { label: '活动主题:', value: row.displayName, as: 'word' },
      { label: '陈列时间:', value: row.startTime?.slice(0, 7), as: 'word' },
    ],
    [
      { label: '品牌:', value: row.brandNameList?.join(',') },
      { label: '门店数量:', value: row.salesrooms, as: 'number' },
    ],
    [
      { label: '陈列数量:', value: row.displayNumber, as: 'number' },
      { label: '金额:', value: row.cost, as: 'number' },
    ],
    [
      { label: '检核次数:', value: row.checkTimes },
      { label: '检核数量:', value: row.totalInspec, as: 'number' },
    ],
    [
      { label: '审核数量:', value: row.totalAudit, as: 'number' },
      { label: '审核金额:', value: row.totalAuditMoney, as: 'number' },
    ],
    [
      { label: '上账金额:', value: row.totalAccount, as: 'number' },
      { label: '上账时间:', value: row.costTime },
    ],
  ],
});

function actions({ id, displayId, status }: DistributorRow): RecordAction[] {
  const { edit, reply, check, audit, book } = distributorSteps(status);
  const offered: (false | RecordAction)[] = [
    { text: '详情', run: () => openRoute('displayapplydetail', { id }) },
    edit && { text: '修改', run: () => openRoute('displayapplyadd', { id }) },
    reply && { text: '批复', run: () => openRoute('displayapplysure', { id }) },
    check && { text: '检核', run: () => openRoute('displayapplycheck', { id }) },
    audit && { text: '审核', run: () => openRoute('displayapplyaudit', { id, displayId }) },
    book && { text: '上账', run: () => openRoute('displayapplysettle', { id, displayId }) },
  ];
  return offered.filter((action) => action !== false);
}

const behaviour = {
  step: 30,
  growOn: 'pull',
  growWhile: 'always',
  search: { on: 'key', size: 'keep' },
  ...quiet,
} as const;

/** What distributors have applied for, and the way to all that follows. */
export default function DistributorDisplayListScreen() {
  return (
    <RecordList
      placeholder="客户名、活动名、活动主题"
      behaviour={behaviour}
      load={load}
      facts={facts}
      title={({ name }) => name}
      actions={actions}
      event="经销商陈列"
      back={null}
      footer={
        <BottomBar>
          <Button title="新增陈列" onPress={() => openRoute('displayapplyadd', {})} />
        </BottomBar>
      }
    />
  );
}
