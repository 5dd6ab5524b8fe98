import { useLeave } from '../nav';
import { confirm, isLayerOpen, useSheetGuard } from '../ui';

const question = { text: '内容还没有保存，是否放弃？', go: '放弃', stay: '继续填写' };

/** Asks before a step back drops what was entered into a form; `release` lets the way back pass once it is saved. */
export function useUnsavedForm(changed: boolean): { release: () => void } {
  // A step back is meant for the sheet that lies over the form.
  return useLeave({ hold: () => (isLayerOpen() ? 'silent' : changed ? question : null) });
}

/** The same for a form in a sheet, which stays while it is being saved. */
export function useUnsavedSheet(changed: boolean, busy: boolean): void {
  const { text, go, stay } = question;
  useSheetGuard(() => !busy && (!changed || confirm({ text, ok: go, cancel: stay, danger: true })));
}
