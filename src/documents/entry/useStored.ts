import { useLayoutEffect, useRef } from 'react';
import type { ApiResult } from '@/core/api';
import { type Draft, type DraftOffer, type RecordState, useDraft, useRecord } from '@/core/forms';
import type { StorageKey } from '@/core/storage';
import { useLatest } from '@/core/useLatest';

/** Puts a stored document on screen each time it has loaded. */
export function useOpened<Stored>({ value }: RecordState<Stored>, open: (stored: Stored) => void): void {
  const latest = useLatest(open);
  // Before anything is drawn: the form must not show as loaded and empty.
  useLayoutEffect(() => {
    if (value !== undefined) latest.current(value);
  }, [value]);
}

/**
 * The stored document that an entry changes; a new one, whose `id` is 0, has none. `open` puts it on screen each time it
 * has loaded.
 */
export function useStored<Stored>(
  id: number,
  load: (id: number) => Promise<ApiResult<Stored>>,
  open: (stored: Stored) => void,
): RecordState<Stored> | undefined {
  const record = useRecord(() => load(id), id, id > 0);
  useOpened(record, open);
  return id > 0 ? record : undefined;
}

interface Waiting<Kept extends object, Stored> {
  /** Of a document that waits on this device for its upload; nothing for a new one. */
  id: number | undefined;
  load: () => Promise<ApiResult<Stored>>;
  /** Puts a waiting document on screen, and over it what its draft has changed. */
  open: (stored: Stored, changes: Kept | undefined) => void;
  /** Where drafts are kept. */
  key: StorageKey;
  offered: (draft: Kept) => DraftOffer | undefined;
  /** Puts the draft of a new document back on screen. */
  read: (draft: Kept) => void;
  write: () => Kept | undefined;
}

/**
 * Keeps a new document, or one that waits for its upload, through a killed client. The question about a draft comes
 * first, then the waiting document, then what the draft has changed of it. Each waiting document has a key of its own.
 */
export function useWaiting<Kept extends object, Stored>(
  config: Waiting<Kept, Stored>,
): {
  draft: Draft;
  /** Of a waiting document. */
  record?: RecordState<Stored>;
  /** Marks what a user does as a change worth keeping. */
  byUser: <Args extends unknown[], Answer>(act: (...args: Args) => Answer) => (...args: Args) => Answer;
} {
  const { id, load, open, key, offered, read, write } = config;
  const changes = useRef<Kept>(undefined);
  const changed = useRef(false);
  const draft = useDraft<Kept>({
    key,
    offered,
    read: (kept) => {
      if (id) changes.current = kept;
      else read(kept);
    },
    write: () => (id && !changed.current ? undefined : write()),
  });
  const record = useRecord(load, id, draft.settled && id !== undefined);
  useOpened(record, (stored) => {
    changed.current = changes.current !== undefined;
    open(stored, changes.current);
  });
  return {
    draft,
    record: id ? record : undefined,
    byUser:
      (act) =>
      (...args) => {
        changed.current = true;
        return act(...args);
      },
  };
}
