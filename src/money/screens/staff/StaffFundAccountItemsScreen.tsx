import X from 'lucide-react-native/icons/x';
import { useState } from 'react';
import { apiRequest } from '@/core/api';
import { getTypeName } from '@/core/dictionaries';
import { useHeader, useRouteParams } from '@/core/nav';
import { daysOf, daysTab, statesTab, stateTab, type TitleOf } from '@/core/pickers';
import { type RecordFacts, RecordList, type RecordsQuery } from '@/core/records';
import { BottomBar, Button, IconButton, Sheet } from '@/core/ui';
import { useAnswer } from '@/core/useAnswer';
import {
  entryAmount,
  entryTypes,
  type StaffFundAccount,
  type StaffFundAccountItem,
} from '../../rules/staff/staffFund';
import { staffTab } from '../lists/moneyTabs';
import { refused, useFundSum } from './FundSum';
import { StaffEntryForm } from './StaffEntryForm';

const tabs = [
  staffTab('结算人'),
  stateTab('收支类型', [
    { id: '0', name: '收入' },
    { id: '1', name: '支出' },
  ]),
  statesTab('结算类型', entryTypes),
  daysTab('时间'),
];

type Asked = RecordsQuery<TitleOf<typeof tabs>>;

const query = (workerId: number, { text, size, filters }: Asked) => {
  const { 结算人: settlers = [], 收支类型: ways = [], 结算类型: types = [], 时间: days } = filters;
  return {
    condition: text,
    currentPage: 1,
    pageSize: size,
    workerId,
    ...daysOf(days),
    operatorIds: settlers.length > 0 ? settlers : null,
    pcType: ways[0] ?? null,
    types: types.length > 0 ? types : null,
  };
};

const facts = (item: StaffFundAccountItem): RecordFacts => ({
  name: { label: '员工:', value: item.workerName },
  amount: { label: '余额(元)：', value: entryAmount(item.type, item.money) },
  lines: [
    [{ label: '结算类型:', value: getTypeName(entryTypes, item.type), as: 'word' }],
    [
      { label: '时间:', value: item.createdTime },
      { label: '结算人：', value: item.operator },
    ],
  ],
  note: { label: '备注:', value: item.note, whole: true },
});

/** What went in and out of one fund account. */
export default function StaffFundAccountItemsScreen() {
  const { workerId = 0 } = useRouteParams<'员工资金账户明细'>();
  // Money is booked from here: whoever sends a link must not choose the name above it.
  const [account, setAccount] = useState<StaffFundAccount>();
  useAnswer(workerId, {
    ask: () =>
      apiRequest('/company/worker/account/list', {
        workerIds: [workerId],
        statusList: [],
        currentPage: 1,
        pageSize: 1,
      }),
    take: ({ item }) => setAccount(item?.list?.find((one) => one.workerId === workerId)),
  });
  useHeader({ title: `${account?.workerName ?? ''}账户明细` });
  return <Items workerId={workerId} />;
}

function Items({ workerId }: { workerId: number }) {
  const [adding, setAdding] = useState(false);
  const close = () => setAdding(false);
  const sum = useFundSum((asked: Asked) =>
    apiRequest('/company/worker/account/item/list/sum', query(workerId, asked)),
  );
  return (
    <>
      <RecordList
        {...sum}
        placeholder="结算人、备注"
        searchButton="查询"
        tabs={tabs}
        event="员工资金账户"
        behaviour={{ search: { on: 'submit', size: 'keep' }, refused }}
        load={(asked) => apiRequest('/company/worker/account/item/list', query(workerId, asked))}
        facts={facts}
        footer={
          <BottomBar>
            <Button title="新增" onPress={() => setAdding(true)} />
          </BottomBar>
        }
      />
      <Sheet
        visible={adding}
        title="新增"
        height={2 / 3}
        right={<IconButton icon={X} label="关闭" color="ink2" onPress={close} />}
        onClose={close}
      >
        <StaffEntryForm workerId={workerId} onSaved={close} />
      </Sheet>
    </>
  );
}
