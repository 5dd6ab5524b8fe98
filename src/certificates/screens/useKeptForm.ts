import { confirm, useSheetGuard } from '@/core/ui';

const question = { text: '内容还没有保存，是否放弃？', ok: '放弃', cancel: '继续填写', danger: true };

/** Asks before a step back gives up what was entered, and keeps the form while it is being saved. */
export function useKeptForm(isChanged: boolean, busy: boolean): void {
  useSheetGuard(() => !busy && (!isChanged || confirm(question)));
}
