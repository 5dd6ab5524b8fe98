import { FigurePair } from '@/documents';

const unlessNone = (caption: string, sum: number) => Math.abs(sum) >= 0.01 && ([caption, sum] as const);

/** What all lines deduct; nothing where none does. */
export function DeductionSums({ sums: { fund, fees } }: { sums: { fund: number; fees: number } }) {
  const figures = [unlessNone('资金抵扣：', fund), unlessNone('费用抵扣：', fees)];
  return figures.some(Boolean) && <FigurePair figures={figures} />;
}
