import type { CircleGoods } from '@/documents/rules';

/** What a supplier tells of one batch of his goods; nothing where he keeps none. */
export function goodsNote({ produceDate, batch }: Pick<CircleGoods, 'produceDate' | 'batch'>): string {
  const facts = [produceDate && `日期：${produceDate}`, batch && `批次：${batch}`].filter(Boolean);
  return facts.length > 0 ? `备注：${facts.join(' ')}` : '';
}
