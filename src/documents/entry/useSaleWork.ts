import { useCallback, useState } from 'react';
import { toast } from '@/core/ui';
import { useLatest } from '@/core/useLatest';
import {
  changeSettlement,
  recompute,
  type SaleDocument,
  type SaleHeader,
  type SaleRules,
  settlementMode,
} from '../rules';

type Change = (document: SaleDocument) => SaleDocument;

export interface SaleWork {
  document: SaleDocument;
  /** The document as it is now, for what runs after an answer or a press. */
  current: () => SaleDocument;
  /**
   * Changes lines, promotions or money: sums, promotion gifts, fund and fees follow. `demanded` where goods came or
   * went or the money to pay changed.
   */
  change: (next: Change, demanded?: boolean) => void;
  /** Changes what no sum follows from. */
  note: (next: Change) => void;
  noteHeader: (fields: Partial<SaleHeader>) => void;
  /** Sets how the document is paid, after `next` where the customer brought more along. */
  settle: (settlement: number, next?: Change) => void;
}

export function useSaleWork(rules: SaleRules, start: () => SaleDocument): SaleWork {
  const [document, setDocument] = useState(start);
  const latest = useLatest(document);
  const current = useCallback(() => latest.current, []);
  const change = useCallback(
    (next: Change, demanded = false) => setDocument((old) => recompute(next(old), rules, demanded)),
    [rules],
  );
  const noteHeader = useCallback(
    (fields: Partial<SaleHeader>) => setDocument((old) => ({ ...old, header: { ...old.header, ...fields } })),
    [],
  );
  const settle = useCallback(
    (settlement: number, next: Change = (old) => old) => {
      if (settlement === settlementMode.prepaid && latest.current.returns.length > 0) {
        toast.fail('先款后货不允许添加退货，已添加的退货已被清空！', 1000);
      }
      setDocument((old) => changeSettlement(next(old), settlement, rules));
    },
    [rules],
  );
  return { document, current, change, note: setDocument, noteHeader, settle };
}
