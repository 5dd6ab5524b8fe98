import { useHold } from '../ui';

const question = { text: '内容还没有保存，是否放弃？', go: '放弃', stay: '继续填写' };

/** Asks before a step back, or a tap beside the sheet, drops what was entered into a form. */
export function useUnsavedForm(changed: boolean): void {
  useHold(() => question, changed);
}
