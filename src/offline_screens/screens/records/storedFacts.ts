import { toFixed } from '@/core/numbers';
import type { StatusKind } from '@/core/ui';
import type { RecordFacts } from '@/documents';
import type { OfflineRow } from './OfflineRecordList';

export const uploadStates: readonly { label: string; kind: StatusKind }[] = [
  { label: '未上传', kind: 'waiting' },
  { label: '上传成功', kind: 'done' },
  { label: '上传失败', kind: 'warning' },
];

/** A stored document as all lists of this device read it. */
export interface StoredRow extends OfflineRow {
  merchantName?: string | null;
  createdTime?: string | null;
  totalNumber?: number | null;
  totalAmount?: number | null;
  note?: string | null;
}

/** What the card of a stored document tells; `partner` is the caption of its customer or supplier. */
export const storedFacts =
  (partner: string) =>
  (row: StoredRow): RecordFacts => {
    const { label, kind } = uploadStates[row.uploadStatus] ?? {};
    const failed = row.uploadStatus === 2;
    return {
      name: { label: partner, value: row.merchantName },
      amount: { label: '金额：', value: toFixed(row.totalAmount) },
      lines: [
        [
          { label: '单据时间：', value: row.createdTime },
          { label: '数量：', value: row.totalNumber, as: 'number' },
        ],
        [{ label: '上传状态：', value: label, as: kind }],
        failed && [{ label: '', value: row.uploadMsg, as: 'word' }],
      ],
      note: { label: '备注：', value: row.note },
      failed,
    };
  };
