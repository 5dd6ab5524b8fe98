import { useLatest } from '../../useLatest';
import { actionSheet } from './dialogs';

/**
 * Lets the user choose one of several texts. Answers may come while he does: `take` is that of the latest drawing, and
 * knows them.
 */
export function useMenu<Text extends string>(
  texts: readonly Text[],
  take: (chosen: Text) => unknown,
): () => Promise<void> {
  const latest = useLatest(take);
  return async () => {
    const chosen = texts[await actionSheet({ actions: texts.map((text) => ({ text })) })];
    if (chosen !== undefined) latest.current(chosen);
  };
}
