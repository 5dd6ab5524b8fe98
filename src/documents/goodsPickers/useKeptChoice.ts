import { useHold } from '@/core/ui';

const question = { text: '所选商品还没有确定，是否放弃？', go: '放弃', stay: '继续选择' };

/** Asks before a step back gives up what was chosen: a slip would cost the quantities of a whole order. */
export function useKeptChoice(isChanged: () => boolean): void {
  useHold(() => (isChanged() ? question : null));
}
