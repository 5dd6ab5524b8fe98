import { useCallback, useRef, useState } from 'react';
import { useNewSettings } from '@/core/company';
import type { LeaveQuestion } from '@/core/nav';
import { useTypedState } from '@/core/useTypedState';
import type { Speaker, WrongLines } from '../rules/checks/checkLines';
import type { SaveProblem } from '../rules/checks/spokenFailure';

type Change<Document> = (document: Document) => Document;

/** A document under work. */
export interface Work<Document extends { header: object }> {
  document: Document;
  /** The document as it is now, for what runs after an answer or a press. */
  current: () => Document;
  /** Changes what sums follow from. `demanded` where goods came or went or the money to pay changed. */
  change: (next: Change<Document>, demanded?: boolean) => void;
  /** Changes what no sum follows from. */
  note: (next: Change<Document>) => void;
  noteHeader: (fields: Partial<Document['header']>) => void;
}

/**
 * `total` brings a document's sums in line with its lines, and with the company's settings, whenever one of them changes;
 * give the same function at every drawing.
 */
export function useWork<Document extends { header: object }>(
  start: () => Document,
  total: (document: Document, demanded: boolean) => Document,
): Work<Document> {
  const { value: document, current, change: note } = useTypedState(start);
  const change = useCallback(
    (next: Change<Document>, demanded = false) => note((old) => total(next(old), demanded)),
    [total],
  );
  useNewSettings(() => change((old) => old));
  const noteHeader = useCallback(
    (fields: Partial<Document['header']>) =>
      note((old) => ({ ...old, header: { ...old.header, ...fields } })),
    [],
  );
  return { document, current, change, note, noteHeader };
}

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

/** What refused saves found wrong in the lines, as far as it is not mended yet. */
export interface Refusal {
  lines: WrongLines;
  /** The one that the user was told of. */
  speaks: Speaker;
  /** What the user was told. Another object for each refused save, which leads him to its place once more. */
  said: SaveProblem;
}

/** The lines that stop a save, once one was refused. */
export function useWrongLines(
  find: () => WrongLines,
  speaks: Speaker = 'last',
): {
  wrong?: Refusal;
  /** Marks what a check found wrong, and hands its words to `useSubmit`. */
  refuse: (found: SaveProblem | undefined) => string | undefined;
} {
  const [said, note] = useState<SaveProblem>();
  const refuse = useCallback((found: SaveProblem | undefined) => {
    if (found) note({ ...found });
    return found?.text;
  }, []);
  return { wrong: said && { lines: find(), speaks, said }, refuse };
}
