import { useLeave } from '../nav';
import { confirm, useSheetGuard } from '../ui';

const question = { text: '内容还没有保存，是否放弃？', go: '放弃', stay: '继续填写' };

/**
 * On a screen: asks before a step back gives up what was entered, and keeps the form while it is being saved. A step back
 * after the save needs `release()` first.
 */
export function useKeptForm(isChanged: boolean, busy: boolean): { release: () => void } {
  return useLeave({ hold: isChanged || busy ? () => (busy ? 'silent' : question) : undefined });
}

/** The same for a form in a sheet. */
export function useKeptSheet(isChanged: boolean, busy: boolean): void {
  const { text, go, stay } = question;
  useSheetGuard(() => !busy && (!isChanged || confirm({ text, ok: go, cancel: stay, danger: true })));
}
