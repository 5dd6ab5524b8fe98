import { useCallback, useRef } from 'react';
import type { LeaveQuestion } from '@/core/nav';
import type { Work } from './useWork';

/** Asked before a sales document with unsaved lines is left. */
export const unsavedQuestion: LeaveQuestion = {
  text: '当前数据未保存，是否强制退出！',
  go: '退出',
  stay: '继续开单',
  to: '应用',
};

/** Changes made through `tracked` are work that leaving would lose, until `saved` is called. */
export function useUnsaved<Document extends { header: object }>(work: Work<Document>, onEdit?: () => void) {
  const unsaved = useRef(false);
  const change: typeof work.change = (...next) => {
    unsaved.current = true;
    onEdit?.();
    work.change(...next);
  };
  return {
    tracked: { ...work, change },
    saved: useCallback(() => {
      unsaved.current = false;
    }, []),
    leaving: () => (unsaved.current ? unsavedQuestion : null),
  };
}
