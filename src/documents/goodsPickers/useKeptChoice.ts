import { useHold } from '@/core/ui';

/** Asks before a step back gives up what was chosen: a slip would cost the quantities of a whole order. */
export function useKeptChoice(isChanged: () => boolean, chosen: '商品' | '单据' = '商品'): void {
  const question = { text: `所选${chosen}还没有确定，是否放弃？`, go: '放弃', stay: '继续选择' };
  useHold(() => (isChanged() ? question : null));
}
