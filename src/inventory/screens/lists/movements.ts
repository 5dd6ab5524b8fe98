import type { ApiResult } from '@/core/api';
import { getTypeName, jsTP } from '@/core/dictionaries';
import { openRoute } from '@/core/nav';
import { toFixed } from '@/core/numbers';
import {
  type CardFact,
  type RecordAction,
  type RecordFacts,
  removeDocument,
  usualActions,
} from '@/core/records';
import { toast } from '@/core/ui';
import { documentStatus, statusFact } from '@/documents';
import { type StockKind, stockRoute } from '../../rules/stockKinds';
import { movedOn, type StockRecord } from '../../rules/stockRecords';

/** What the lists of transfers, out-bound and in-bound documents say after a deletion. */
export const deletion = { done: () => toast.success('删除成功', 1000) };

interface Told {
  direction: '出库' | '入库';
  kind: string;
  partner: '客户名称：' | '供货商：';
  status?: string;
  /** Who had to do with the document, and what one direction tells beyond the other. */
  more: readonly (readonly CardFact[])[];
}

/** The card of a document that moved stock. Its kind stands first: not all have a partner. */
export function movementFacts(row: StockRecord, told: Told): RecordFacts {
  const { direction, kind, partner, status, more } = told;
  return {
    name: { label: `${direction}类型：`, value: kind },
    amount: { label: '金额：', value: toFixed(row.totalAmount) },
    lines: [
      Boolean(row.merchantName) && [{ label: partner, value: row.merchantName, as: 'word' }],
      [
        { label: '制单时间：', value: row.createdTime },
        { label: '单号：', value: row.code },
      ],
      [
        { label: `${direction}时间：`, value: movedOn(row)?.slice(0, 10) },
        { label: `${direction}仓库：`, value: row.warehouseName, as: 'word' },
      ],
      ...more,
      [
        { label: '结算状态：', value: getTypeName(jsTP, row.financialStatus), as: 'word' },
        statusFact(row.status, status),
      ],
    ],
    note: { label: '备注：', value: row.note },
  };
}

interface Ways {
  kind: StockKind | undefined;
  print?: (() => Promise<void>) | false;
  remove: () => Promise<ApiResult<null>>;
  reload: () => void;
}

/** A document is read, changed and audited on the screens of whatever made it. */
export function movementActions({ id, status }: StockRecord, ways: Ways): readonly RecordAction[] {
  const { kind, print, remove, reload } = ways;
  const open = (action: 'view' | 'edit') => () => {
    const way = stockRoute(kind, action);
    if ('route' in way) openRoute(way.route, { id });
    else toast.fail(way.refused);
  };
  const edit = status !== documentStatus.audited && open('edit');
  return usualActions({
    view: open('view'),
    edit,
    audit: edit,
    print,
    remove: async () => {
      if (await removeDocument(remove, deletion)) reload();
    },
  });
}
