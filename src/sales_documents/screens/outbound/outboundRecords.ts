/*
 * Describes the shared list of outbound documents and returns: its tabs, the filters kept between
 * visits, the facts of a row and the query to the service. Tab titles tie these together, serving
 * as filter keys in the query and as targets of the kept names. Since both kinds of document share
 * a row shape, some fields are read differently depending on the row's type.
 */
import { apiRequest } from '@/core/api';
import { cgjsfsTP, getTypeName, returnStyleTP, saleStyleTP, slipSettlementTP } from '@/core/dictionaries';
import { toFixed } from '@/core/numbers';
import { daysTab, statesTab, stateTab, type TitleOf } from '@/core/pickers';
import type { KeptFilters, RecordFacts, RecordsQuery } from '@/core/records';
import { customerTab, goodsTab, outboundStates, statusFact, warehouseTab, workerTab } from '@/documents';
import type { SalesOutboundsQuery } from '../../contract';
import { isReturn, rowType, type SalesOutboundListRow } from '../../rules/outbound/outboundRow';
import { outboundActions } from './outboundActions';

/**
 * Used twice: as the choices of the type tab and to name a row's type in its facts.
 */
const types = [
  { id: rowType.saleReturn, name: '销售退货单' },
  { id: rowType.outbound, name: '销售出库单' },
];
/**
 * The extra state is added to a copy, which leaves the shared dictionary unchanged for other
 * screens.
 */
const settlementStates = [...slipSettlementTP, { id: 5, name: '待还单' }];
/**
 * Compared with a row's takeStatus, which is a different field from the financialStatus that the
 * settlement states describe, although the number 5 occurs in both.
 */
const paperOut = 5;

/**
 * A document state is identified by its position in outboundStates, turned into text: the first
 * name has id "0". The facts look names up by the same position, so reordering that array would
 * change both.
 */
const tabs = [
  stateTab('单据类型', types),
  statesTab(
    '单据状态',
    outboundStates.map((name, id) => ({ id: `${id}`, name })),
  ),
  statesTab('结算状态', settlementStates),
  customerTab,
  workerTab('业务员'),
  goodsTab,
  warehouseTab('出库仓库'),
  daysTab('单据时间'),
];

/**
 * Pairs the name under which each filter is stored with the title of its tab. The department tab
 * is added by the screen and has no entry here.
 */
const kept: KeptFilters<TitleOf<typeof tabs>> = {
  key: 'xsckdlb_searchStorage',
  tabs: {
    djlx: '单据类型',
    djzts: '单据状态',
    jszts: '结算状态',
    khs: '客户',
    ywy: '业务员',
    sps: '商品',
    cks: '出库仓库',
    sjs: '单据时间',
  },
};

type Asked = RecordsQuery<TitleOf<typeof tabs> | '营销部门'>;

/**
 * The type tab yields a single value, taken from the front of its list, while the other choices go
 * out as whole lists, empty when nothing is chosen. An empty date becomes undefined, so a range
 * with only a start sends no end. The departments stay undefined if their tab was not used.
 */
function listQuery({ text, size, filters }: Asked): SalesOutboundsQuery {
  const [type] = filters.单据类型 ?? [];
  const [startDate, endDate] = filters.单据时间 ?? [];
  return {
    criteria: text,
    type,
    status: filters.单据状态 ?? [],
    financialStatus: filters.结算状态 ?? [],
    customerIds: filters.客户 ?? [],
    workerIds: filters.业务员 ?? [],
    goodsIds: filters.商品 ?? [],
    warehouseId: filters.出库仓库 ?? [],
    startDate: startDate || undefined,
    endDate: endDate || undefined,
    departIds: filters.营销部门,
    currentPage: 1,
    pageSize: size,
  };
}

function facts(row: SalesOutboundListRow): RecordFacts {
  const { type, createdTime, saleStyle, settlement } = row;
  // The type decides how saleStyle is read: for an outbound document it is the sale type, for a
  // return the way of returning. A return takes its type text from reservedStr1 instead, and its
  // settlement is not shown. A missing status falls back to position -1, which finds no name.
  const returned = isReturn(row);
  return {
    name: { label: '客户名称：', value: row.merchantName },
    amount: { label: '金额：', value: toFixed(row.totalAmount) },
    lines: [
      [
        { label: '单据类型：', value: getTypeName(types, type), as: 'word' },
        { label: '单号：', value: row.code },
      ],
      [
        { label: '单据时间：', value: createdTime?.slice(0, 16) },
        { label: '数量：', value: row.totalNumber, as: 'number' },
      ],
      [
        { label: '出库仓库：', value: row.warehouseName },
        { label: '业务员：', value: row.companyWorker },
      ],
      [
        { label: '结算状态：', value: getTypeName(settlementStates, row.financialStatus), as: 'word' },
        statusFact(row.status, outboundStates[row.status ?? -1]),
      ],
      [
        {
          label: '销售/退货类型：',
          value: returned ? row.reservedStr1 : getTypeName(saleStyleTP, saleStyle),
        },
      ],
      [
        {
          label: '结算/退货方式：',
          value: returned ? getTypeName(returnStyleTP, saleStyle) : getTypeName(cgjsfsTP, settlement),
        },
        { label: '出/入库人：', value: row.exPerson },
      ],
      [
        { label: '制单人：', value: row.createByName },
        { label: '审核人：', value: row.auditor },
      ],
      [{ label: '出库/退货时间：', value: row.reservedStr6 || createdTime }],
    ],
    note: { label: '备注：', mark: Number(row.takeStatus) === paperOut && '(待还单)', value: row.note },
  };
}

/** The list of what went out and came back, as the frame of the document lists takes it. */
export const outboundRecords = {
  placeholder: '单号、条码',
  event: '销售出库单记录' as const,
  tabs,
  kept,
  facts,
  actions: outboundActions,
  // Requests the first page each time, so the number of rows depends on the size in the query.
  load: (query: Asked) => apiRequest('/inventory/outbound/sale/list', listQuery(query)),
};
