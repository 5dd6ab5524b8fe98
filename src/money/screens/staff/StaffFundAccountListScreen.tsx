import { apiRequest } from '@/core/api';
import { getTypeName } from '@/core/dictionaries';
import { openRoute } from '@/core/nav';
import { statesTab, type TitleOf } from '@/core/pickers';
import { type RecordAction, type RecordFacts, RecordList, type RecordsQuery } from '@/core/records';
import type { StatusKind } from '@/core/ui';
import { useDepartmentTab } from '@/documents';
import { accountStates, type StaffFundAccount } from '../../rules/staff/staffFund';
import { staffTab } from '../lists/moneyTabs';
import { refused, useFundSum } from './FundSum';

const tabs = [staffTab('员工'), statesTab('状态', accountStates)];

type Asked = RecordsQuery<TitleOf<typeof tabs> | '营销部门'>;

const query = ({ size, filters }: Asked) => ({
  currentPage: 1,
  pageSize: size,
  workerIds: filters.员工 ?? [],
  statusList: filters.状态 ?? [],
  // Left out where the filter offers no departments.
  departIds: filters.营销部门,
});

const load = async (asked: Asked) => {
  const { item, ...answer } = await apiRequest('/company/worker/account/list', query(asked));
  const list = (item?.list ?? []).map((account) => ({ ...account, id: account.workerId }));
  return { ...answer, item: { list, total: item?.total ?? 0 } };
};

const colors: readonly StatusKind[] = ['done', 'draft', 'waiting'];

const facts = ({ workerName, departName, money, status }: StaffFundAccount): RecordFacts => ({
  name: { label: '员工:', value: workerName },
  amount: { label: '余额(元)：', value: money },
  lines: [
    [
      { label: '所属部门：', value: departName },
      { label: '状态:', value: getTypeName(accountStates, status), as: colors[status ?? -1] },
    ],
  ],
});

const actions = ({ workerId }: StaffFundAccount): RecordAction[] => [
  { text: '明细', run: () => openRoute('员工资金账户明细', { workerId }) },
];

/** What the company and each member of its staff owe one another. */
export default function StaffFundAccountListScreen() {
  const sum = useFundSum((asked: Asked) => apiRequest('/company/worker/account/list/sum', query(asked)));
  return (
    <RecordList
      {...sum}
      tabs={[...tabs, ...useDepartmentTab()]}
      event="员工资金账户"
      behaviour={{ refused }}
      load={load}
      facts={facts}
      title={({ workerName }) => workerName}
      actions={actions}
    />
  );
}
