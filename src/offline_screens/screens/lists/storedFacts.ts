import { toFixed } from '@/core/numbers';
import type { CardFact, RecordFacts } from '@/core/records';
import type { StatusKind } from '@/core/ui';
import type { OfflineRow } from './OfflineRecordList';

const uploadStates: readonly { label: string; kind: StatusKind }[] = [
  { label: '未上传', kind: 'waiting' },
  { label: '上传成功', kind: 'done' },
  { label: '上传失败', kind: 'warning' },
];

/** A stored document as all lists of this device read it. */
interface StoredRow extends OfflineRow {
  merchantName?: string | null;
  createdTime?: string | null;
  totalNumber?: number | null;
  totalAmount?: number | null;
  note?: string | null;
}

/** How the upload of a record stands, and why it was refused. */
export function uploadFacts({ uploadStatus, uploadMsg }: OfflineRow): CardFact[][] {
  const { label, kind } = uploadStates[uploadStatus] ?? {};
  const state: CardFact = { label: '上传状态：', value: label, as: kind };
  return uploadStatus === 2 && uploadMsg
    ? [[state], [{ label: '', value: uploadMsg, as: 'word' }]]
    : [[state]];
}

/** What the card of a stored document tells; `partner` is the caption of its customer or supplier. */
export const storedFacts =
  (partner: string) =>
  (row: StoredRow): RecordFacts => {
    return {
      name: { label: partner, value: row.merchantName },
      amount: { label: '金额：', value: toFixed(row.totalAmount) },
      lines: [
        [
          { label: '单据时间：', value: row.createdTime },
          { label: '数量：', value: row.totalNumber, as: 'number' },
        ],
        ...uploadFacts(row),
      ],
      note: { label: '备注：', value: row.note },
      failed: row.uploadStatus === 2,
    };
  };
