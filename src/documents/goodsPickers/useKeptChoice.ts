import { confirm, useSheetGuard } from '@/core/ui';

const question = { text: '所选商品还没有确定，是否放弃？', ok: '放弃', cancel: '继续选择', danger: true };

/** Asks before a step back gives up what was chosen: a slip would cost the quantities of a whole order. */
export function useKeptChoice(isChanged: () => boolean): void {
  useSheetGuard(() => !isChanged() || confirm(question));
}
