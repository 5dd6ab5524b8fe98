import { GrowingListView } from '@/core/lists';
import { toFixed } from '@/core/numbers';
import { RecordCard, type RecordFacts } from '@/core/records';
import type { DirectedDetail } from '../../rules/reconciliation';
import { BehindSheet } from './month';
import type { Behind } from './useBehind';

interface Props {
  behind: Behind<DirectedDetail>;
  title: string;
  /** Goods have no amounts. */
  amounts?: boolean;
}

/** The documents behind money or goods that were paid ahead. */
export function DirectedDocuments({ behind: { list, open, close }, title, amounts = false }: Props) {
  const facts = (line: DirectedDetail): RecordFacts => ({
    lines: [
      [{ label: '品名:', value: line.goodsName, as: 'name' }],
      [
        { label: '条码:', value: line.barcode },
        { label: '单位:', value: line.basicUnit },
      ],
      [
        { label: '数量:', value: line.basicNumber, as: 'number' },
        amounts && { label: '金额:', value: toFixed(line.money), as: 'number' },
      ],
      [{ label: '单号:', value: line.busiCode, as: 'word' }],
      [
        { label: '时间:', value: line.createdTime },
        { label: '业务员:', value: line.worker },
      ],
    ],
  });
  return (
    <BehindSheet visible={open} title={title} onClose={close}>
      <GrowingListView list={list} row={(row) => <RecordCard row={row} facts={facts} />} />
    </BehindSheet>
  );
}
