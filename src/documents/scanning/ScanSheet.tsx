import { alertBox, Sheet } from '@/core/ui';
import type { GoodsLine } from '../rules/lines/goodsLine';
import { mergeScanned, type ScanMerge, type ScanMode } from '../rules/scanning/mergeScanned';
import { BarcodeScanModal, type ScanAnswer } from './BarcodeScanModal';
import type { LineScan, ScanFilter } from './scanKinds';

interface Props<Line extends GoodsLine> {
  /** Which documents the goods are for; hidden without one. */
  type?: LineScan;
  params?: ScanFilter;
  /** Off hides the price and does not ask for it. */
  showPrice?: boolean;
  /** The page that the goods go to, and how it takes them. */
  lines: readonly Line[];
  merge: Pick<ScanMerge<Line>, 'keyOf' | 'prepare' | 'requantify'>;
  /** Why the page can't take these goods. They stay in the scanner's panel. */
  refuse?: (scanned: readonly Line[]) => string | undefined;
  onLines: (lines: Line[]) => void;
  onClose: () => void;
}

/** Scans goods onto a page of document lines. */
export function ScanSheet<Line extends GoodsLine>({
  type,
  params,
  showPrice,
  lines,
  merge,
  refuse,
  onLines,
  onClose,
}: Props<Line>) {
  const take = (scanned?: GoodsLine[], mode: ScanMode = 0, answer?: ScanAnswer) => {
    if (!scanned?.length) {
      onClose();
      return;
    }
    const problem = refuse?.(scanned as Line[]);
    if (problem) {
      alertBox({ text: problem });
      answer?.('refused');
      return;
    }
    const merged = mergeScanned(lines, scanned as Line[], { mode, ...merge });
    if ('ask' in merged) {
      answer?.({ list: merged.ask });
      return;
    }
    onLines(merged.lines);
    answer?.();
  };
  return (
    <Sheet visible={type !== undefined} height={1} onClose={onClose}>
      {type ? <BarcodeScanModal type={type} params={params} showPrice={showPrice} close={take} /> : null}
    </Sheet>
  );
}
