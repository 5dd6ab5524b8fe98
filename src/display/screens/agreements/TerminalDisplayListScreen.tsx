/*
 * Lists the displays agreed with stores, with filters, a search and actions on each card. One card
 * stands for a group that may cover several displays, and deleting it sends all ids that idsOf
 * finds. The filters feed the list request; an action opens the form, opens the detail sheet or
 * deletes. A decision in the sheet changes just its row, while a deletion reloads the list.
 */
import { apiRequest } from '@/core/api';
import { formatDateyyyyMMdd, getCurrentFrist } from '@/core/dates';
import { clsxTP, getTypeName, zdclTP } from '@/core/dictionaries';
import { whileTyping } from '@/core/lists';
import { useOperations } from '@/core/login';
import { openRoute } from '@/core/nav';
import { trimSpace } from '@/core/numbers';
import { daysTab, type FilterTabDef, searchedTab, stateOrAllTab, stateTab } from '@/core/pickers';
import { PlaceCard, type PlaceFacts } from '@/core/places';
import { routeToPlace } from '@/core/position';
import { type RecordAction, RecordList, type RowTools, removeDocument } from '@/core/records';
import { BottomBar, Button, confirm, openSheet, type StatusKind, toast } from '@/core/ui';
import { useDepartmentTab, workerTab } from '@/documents';
import { idsOf, storeOf, type TerminalDisplayGroup, typeName } from '../../rules/agreements/agreement';
import { AgreementDetail } from './AgreementDetail';

/**
 * The position is the status: 1 gives 'waiting', 2 gives 'done', and a status beyond the list
 * falls back to 'draft'.
 */
const stateKinds: readonly StatusKind[] = ['draft', 'waiting', 'done', 'draft'];

const facts = (group: TerminalDisplayGroup): PlaceFacts => {
  const { storeName, workerName, costMoney, displayType, displayStyle, number, brandName } = group;
  // These defaults step in for undefined, so that a missing contact doesn't print as the word
  // "undefined".
  const { status = 0, startDate, endDate, contactor = '', phone = '' } = group;
  return {
    name: `${storeName} (${typeName(displayType)})`,
    tag: { kind: stateKinds[status] ?? 'draft', text: getTypeName(zdclTP, status) },
    lines: [
      [
        ['业务员：', workerName],
        ['陈列费用/月：', costMoney],
      ],
      [
        ['陈列类型：', displayStyle],
        ['陈列数量：', number],
      ],
      [['陈列品牌：', brandName]],
      [['陈列时间：', `${startDate ?? ''}~~${endDate ?? ''}`]],
      [
        ['联系人：', `${contactor}(${phone})`],
        ['经营面积：', `${storeOf(group).businessArea}m²`],
      ],
    ],
    addressCaption: '门店地址:',
  };
};

const navigate = ({ storeName, address, location }: TerminalDisplayGroup) =>
  routeToPlace({ name: storeName, address, location }, `门店：${storeName}没有设置经纬度，无法导航！`);

/**
 * A group with ids is known by them; otherwise its single id serves, turned into text so that the
 * key is of one kind.
 */
const keyOf = ({ id, ids }: TerminalDisplayGroup) => ids ?? `${id}`;

const titleOf = ({ storeName, displayType }: TerminalDisplayGroup) =>
  `${storeName}(${typeName(displayType)})`;

async function remove(group: TerminalDisplayGroup, { reload }: RowTools) {
  const sure = {
    title: '提示',
    text: `确认删除 ${titleOf(group)} 吗？`,
    ok: '确认',
    cancel: '关闭',
    danger: true,
  };
  if (!(await confirm(sure))) return;
  const gone = await removeDocument(() => apiRequest('/display/terminal/del', { ids: idsOf(group) }), {
    done: (msg) => toast.success(msg || '删除成功！', 1000),
  });
  // After a failed deletion the list stays as it is.
  if (gone) reload();
}

/**
 * The name is both what is shown and what is sent, because the list request filters displayStyle
 * by name and not by id.
 */
const stylesTab: FilterTabDef<'陈列类型'> = {
  title: '陈列类型',
  dataFormat: ['name', 'name'],
  multiple: false,
  load: () => apiRequest('/common/display/type/list', {}),
};

/**
 * The setting for a single choice stands after the spread so that it wins over what searchedTab
 * brings; the request takes one brandId.
 */
const brandsTab = {
  ...searchedTab('品牌', (kw = '') => apiRequest('/common/company/brand/list', { kw })),
  multiple: false,
};

const thisMonth = () => {
  const today = new Date();
  // Day 0 of the next month is the last day of this one. In December, month index 11, this asks
  // for day 0 of month 12, which is 31 December of the same year.
  const end = new Date(today.getFullYear(), today.getMonth() + 1, 0);
  return [getCurrentFrist(), formatDateyyyyMMdd(end)];
};

/** Displays agreed with stores, from their first days to their confirmation. */
export default function TerminalDisplayListScreen() {
  // As long as the operations are undefined, confirming is not offered.
  const mayConfirm = useOperations('销售', '终端陈列管理', ['确认'])?.includes('确认') ?? false;
  // The list request reads the chosen filters by these titles, so a tab that is renamed here needs
  // the same new name there. It takes only the first value of most tabs, but both ends of 时间.
  const tabs = [
    stateOrAllTab('陈列属性', clsxTP),
    { ...workerTab('业务员'), multiple: false },
    stylesTab,
    brandsTab,
    { ...stateTab('陈列状态', zdclTP), chooseArr: zdclTP.filter(({ name }) => name === '有效') },
    daysTab('时间', thisMonth),
    ...useDepartmentTab(),
  ];
  const actions = (group: TerminalDisplayGroup, tools: RowTools<TerminalDisplayGroup>): RecordAction[] => {
    // Needs both the right and status 1. It renames the action from 详情 to 确认 and tells the sheet
    // to offer the decision; with status 2 the same user just sees the detail.
    const confirming = mayConfirm && group.status === 1;
    const show = () =>
      openSheet((close) => (
        <AgreementDetail
          group={group}
          confirming={confirming}
          onDecided={(status) => tools.change({ status })}
          onClose={close}
        />
      ));
    // Editing is left out at status 3, while deleting is offered at every status. The group
    // travels as route parameters, from which the form screen takes its ids.
    return [
      ...(group.status === 3 ? [] : [{ text: '编辑', run: () => openRoute('新增终端陈列', group) }]),
      { text: confirming ? '确认' : '详情', run: show },
      { text: '删除', danger: true, run: () => remove(group, tools) },
    ];
  };
  // Each request asks for page 1 and lets size decide how many rows come, so a longer list is
  // fetched again from its start. An empty or zero 陈列属性 is sent as undefined and doesn't narrow
  // the result.
  return (
    <RecordList
      placeholder="门店名称/联系人/地址"
      tabs={tabs}
      behaviour={{ ...whileTyping, start: 30, pull: 'restart' }}
      load={({ text, size, filters }) =>
        apiRequest('/display/terminal/list', {
          displayType: filters.陈列属性?.[0] || undefined,
          workerId: filters.业务员?.[0],
          displayStyle: filters.陈列类型?.[0],
          brandId: filters.品牌?.[0],
          status: filters.陈列状态?.[0],
          monthStart: filters.时间?.[0],
          monthEnd: filters.时间?.[1],
          condition: trimSpace(text),
          currentPage: 1,
          pageSize: size,
          departIds: filters.营销部门,
        })
      }
      card={({ row, selected, onPress }) => (
        <PlaceCard row={row} facts={facts} selected={selected} onPress={onPress} onAddress={navigate} />
      )}
      keyOf={keyOf}
      title={titleOf}
      actions={actions}
      event="终端陈列管理"
      footer={
        <BottomBar>
          <Button title="新增终端陈列" onPress={() => openRoute('新增终端陈列', {})} />
        </BottomBar>
      }
    />
  );
}
