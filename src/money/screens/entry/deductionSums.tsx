import { FigurePair } from '@/documents';

const unlessNone = (caption: string, sum: number) => Math.abs(sum) >= 0.01 && ([caption, sum] as const);

/** What all lines deduct; nothing where none does, which a component could not tell the group around it. */
export function deductionSums({ fund, fees }: { fund: number; fees: number }) {
  const figures = [unlessNone('资金抵扣：', fund), unlessNone('费用抵扣：', fees)];
  return figures.some(Boolean) && <FigurePair figures={figures} />;
}
