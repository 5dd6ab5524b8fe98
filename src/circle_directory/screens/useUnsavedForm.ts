import { type LeaveQuestion, useLeave } from '@/core/nav';
import { isLayerOpen } from '@/core/ui';

const question: LeaveQuestion = { text: '内容还没有保存，是否放弃？', go: '放弃', stay: '继续填写' };

/** Asks before a step back drops what was entered into a form; `release` lets the way back pass once it is saved. */
export function useUnsavedForm(changed: boolean): { release: () => void } {
  // A step back is meant for the sheet that lies over the form.
  return useLeave({ hold: () => (isLayerOpen() ? 'silent' : changed ? question : null) });
}
