import { apiRequest } from '@/core/api';
import { formatDate } from '@/core/dates';
import { getTypeName, type TypeDictionary, yhclfTP, yhclsTP } from '@/core/dictionaries';
import { openRoute } from '@/core/nav';
import { daysOf, daysTab, stateTab } from '@/core/pickers';
import {
  type CardFact,
  deleteDocument,
  type RecordAction,
  type RecordFacts,
  type RecordsQuery,
  type RowTools,
  usualActions,
} from '@/core/records';
import { statusFact } from '@/documents';
import { auditedFrom, type OrientedPrepayment, strategy } from '../../rules/oriented/orientedPrepayment';
import { deletion } from './paymentRecords';

type Asked = RecordsQuery<'时间' | '优惠策略'>;

const query = ({ text, size, filters }: Asked) => ({
  condition: text,
  currentPage: 1,
  pageSize: size,
  ...daysOf(filters.时间),
  type: filters.优惠策略?.[0],
});

interface Way {
  event: '定向预收款' | '定向预付款';
  edit: '修改定向预收款' | '修改定向预付款';
  placeholder: string;
  partner: (row: OrientedPrepayment) => CardFact;
  name: string;
  amount: string;
  worker: string;
  strategies: TypeDictionary;
  /** Stands for what is left when the service tells nothing of it. */
  nothingLeft?: number;
  /** Of a record without a state. */
  noState: string;
  load: (query: Asked) => ReturnType<typeof loadPreReceipts>;
  remove: (id: number) => ReturnType<typeof removePreReceipt>;
}

const loadPreReceipts = (asked: Asked) => apiRequest('/customer/orient/payment/list', query(asked));
const removePreReceipt = (id: number) => apiRequest('/customer/orient/payment/del', { id });

const ways: Record<'receipts' | 'payments', Way> = {
  receipts: {
    event: '定向预收款',
    edit: '修改定向预收款',
    placeholder: '客户名称/联系人/业务员/活动名称',
    partner: ({ customerName }) => ({ label: '客户名称：', value: customerName }),
    name: '活动名称：',
    amount: '预收金额：',
    worker: '业务员：',
    strategies: yhclsTP,
    nothingLeft: 0,
    noState: '已审核',
    load: loadPreReceipts,
    remove: removePreReceipt,
  },
  payments: {
    event: '定向预付款',
    edit: '修改定向预付款',
    placeholder: '供货商名称/联系人/采购员/活动名称',
    partner: ({ supplierName }) => ({ label: '供货商名称：', value: supplierName }),
    name: '活动名称 :',
    amount: '预付金额：',
    worker: '采购员：',
    strategies: yhclfTP,
    noState: '其他',
    load: (asked) => apiRequest('/company/orient/payment/list', query(asked)),
    remove: (id) => apiRequest('/company/orient/payment/del', { id }),
  },
};

function stateOf(status: number | undefined, noState: string): CardFact {
  const state = status === undefined ? undefined : status < auditedFrom;
  const name = state === undefined ? noState : state ? '待审核' : '已审核';
  return statusFact(state ? 3 : 4, name, '状态：');
}

/** The list of money paid in advance, by customers or to suppliers. */
export function orientedRecords(kind: keyof typeof ways) {
  const way = ways[kind];
  const { strategies, nothingLeft, noState } = way;
  return {
    placeholder: way.placeholder,
    event: way.event,
    tabs: [daysTab('时间'), stateTab('优惠策略', strategies)],
    load: way.load,
    facts: (row: OrientedPrepayment): RecordFacts => {
      const { type, remainMoney, remainNumber, createdTime } = row;
      const left = type === strategy.bonus ? remainMoney : remainNumber;
      return {
        name: way.partner(row),
        amount: { label: way.amount, value: row.payMoney },
        lines: [
          [{ label: way.name, value: row.name, as: 'word' }],
          [
            { label: '活动编号：', value: row.code },
            { label: '余额余货：', value: left ?? nothingLeft, as: 'number' },
          ],
          [
            { label: '联系人：', value: row.contactor },
            { label: '电话：', value: row.phone },
          ],
          [
            { label: '优惠策略：', value: getTypeName(strategies, type), as: 'word' },
            { label: way.worker, value: row.worker },
          ],
          [
            { label: '时间：', value: createdTime && formatDate(createdTime, 'yyyy-MM-dd hh:mm') },
            stateOf(row.status, noState),
          ],
        ],
      };
    },
    actions: ({ id, name, status }: OrientedPrepayment, { reload }: RowTools): RecordAction[] => {
      // The record is audited where it is changed.
      const change = !(Number(status) >= auditedFrom) && (() => openRoute(way.edit, { id }));
      return usualActions({
        change,
        audit: change,
        remove: async () => {
          if (await deleteDocument(name, () => way.remove(id), deletion)) reload();
        },
      });
    },
  };
}
