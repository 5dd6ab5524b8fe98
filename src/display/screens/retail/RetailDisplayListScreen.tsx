import { apiRequest } from '@/core/api';
import { formatNow } from '@/core/dates';
import { quiet } from '@/core/lists';
import { openRoute, useRouteParams } from '@/core/nav';
import { trimSpace } from '@/core/numbers';
import { type RecordAction, type RecordFacts, RecordList } from '@/core/records';
import { alertBox, BottomBar, Button, type StatusKind } from '@/core/ui';
import { monthProblem, type RetailRow, retailState, retailSteps } from '../../rules/retail/application';

const kinds: Readonly<Record<string, StatusKind>> = {
  草稿: 'draft',
  待确认: 'waiting',
  待审核: 'audit',
  已结算: 'done',
};

function facts(row: RetailRow): RecordFacts {
  const state = retailState(row);
  return {
    name: { label: '客户:', value: row.customerName },
    lines: [
      [
        { label: '活动主题:', value: row.displayName, as: 'word' },
        { label: '状态:', value: state, as: kinds[state] ?? 'warning' },
      ],
      [{ label: '陈列时间:', value: `${row.startDate ?? ''}-${row.endDate ?? ''}`, as: 'word' }],
      [
        { label: '联系人：', value: row.contactor },
        { label: '电话：', value: row.phone },
      ],
      [
        { label: '检核时间：', value: row.checkMonth, as: 'word' },
        { label: '业务员：', value: row.worker, as: 'word' },
      ],
      [
        { label: '陈列数量：', value: row.displayNumber, as: 'number' },
        { label: '金额：', value: row.inspecMoney, as: 'number' },
      ],
      [
        { label: '检核数量：', value: row.inspectNumber, as: 'number' },
        { label: '审批金额：', value: row.money, as: 'number' },
      ],
      [
        { label: '审核数量：', value: row.auditNumber, as: 'number' },
        { label: '结算数量：', value: row.settleNumber, as: 'number' },
      ],
      [
        { label: '结算金额：', value: row.settleMoney, as: 'number' },
        { label: '结算时间：', value: row.settleDate },
      ],
    ],
    note: { label: '备注：', value: row.note },
  };
}

function actions(row: RetailRow): RecordAction[] {
  const { id, customerId, customerName, checkMonth } = row;
  const { check, reply, edit, settle } = retailSteps(row);
  const displays = { customerId, storeName: customerName, storeDisplayId: id, checkMonth };
  const startCheck = () => {
    const problem = monthProblem(checkMonth ?? formatNow('yyyy-MM'), row);
    if (problem) alertBox({ title: '错误', text: problem });
    else openRoute('retaildisplayapplycheck', displays);
  };
  const offered: (false | RecordAction)[] = [
    { text: '详情', run: () => openRoute('retaildisplayapplydetail', displays) },
    check && { text: '检核', run: startCheck },
    reply && { text: '批复', run: () => openRoute('retaildisplayapplysure', { customerId, id }) },
    edit && { text: '修改', run: () => openRoute('retaildisplayapplyadd', { id }) },
    settle && { text: '审核结算', run: () => openRoute('retaildisplayapplysettle', displays) },
  ];
  return offered.filter((action) => action !== false);
}

const behaviour = {
  step: 30,
  growOn: 'pull',
  growWhile: 'always',
  search: { on: 'key', size: { to: 30 }, submitSize: 'keep' },
  ...quiet,
} as const;

/** What stores are paid for to display, and the way to all that follows. */
export default function RetailDisplayListScreen() {
  const { customerId } = useRouteParams<'retaildisplayapplys'>();
  return (
    <RecordList
      placeholder="客户名、活动主题"
      behaviour={behaviour}
      load={({ text, size }) =>
        apiRequest('/display/apply/retail/list', {
          condition: trimSpace(text),
          currentPage: 1,
          pageSize: size,
          customerId: customerId ?? '',
        })
      }
      facts={facts}
      title={({ customerName }) => customerName}
      actions={actions}
      event="门店陈列"
      back={null}
      footer={
        !customerId && (
          <BottomBar>
            <Button title="新增陈列" onPress={() => openRoute('retaildisplayapplyadd')} />
          </BottomBar>
        )
      }
    />
  );
}
