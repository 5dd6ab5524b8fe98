import { useCallback, useEffect, useRef, useState } from 'react';
import { AppState } from 'react-native';
import { inBackground, readJson, storage } from '../storage';
import { useLatest } from '../useLatest';

interface DraftConfig<Value> {
  key: string;
  /** Puts the stored draft back on screen. */
  read: (draft: Value) => void;
  /** The draft of what is on screen now; nothing when there is nothing worth keeping. */
  write: () => Value | undefined;
  /** Asks whether to go on with the stored draft. */
  offered: (draft: Value) => Promise<boolean>;
  /** False for documents that keep no draft, such as ones opened from another screen. */
  keepWhile?: boolean;
}

interface Draft {
  /** True once the stored text was read and the question about it answered. */
  settled: boolean;
  /** Forgets the draft, after the document was saved or given up. */
  clear: () => Promise<void>;
}

const writePause = 300;

/**
 * Keeps a document under work through a killed client. Nothing is written before the stored text was read and the
 * question about it answered: an early write would replace the very draft that is on offer.
 */
export function useDraft<Value>({ key, read, write, offered, keepWhile = true }: DraftConfig<Value>): Draft {
  const [settled, setSettled] = useState(false);
  const latest = useLatest({ read, write, offered });
  const written = useRef<string | undefined>(undefined);
  const closed = useRef(false);

  const keep = useCallback(() => {
    if (closed.current) return;
    const value = latest.current.write();
    const text = value === undefined ? undefined : JSON.stringify(value);
    if (text === written.current) return;
    written.current = text;
    inBackground(text === undefined ? storage.remove(key) : storage.set(key, text));
  }, [key]);

  useEffect(() => {
    if (!keepWhile) return;
    let gone = false;
    void (async () => {
      const draft = await readJson<Value>(key);
      if (gone) return;
      const wanted = draft !== undefined && (await latest.current.offered(draft));
      if (gone) return;
      if (wanted) latest.current.read(draft);
      else if (draft !== undefined) await storage.remove(key).catch(() => undefined);
      setSettled(true);
    })();
    return () => {
      gone = true;
    };
  }, [key, keepWhile]);

  // After every drawing, since the document's parts lie in many states; the text is compared before it is written.
  useEffect(() => {
    if (!settled || !keepWhile) return;
    const timer = setTimeout(keep, writePause);
    return () => clearTimeout(timer);
  });

  // What was typed in the last moments before the screen closed, or before the client was put aside: from there on the
  // system may end it at any time.
  useEffect(() => {
    if (!settled || !keepWhile) return;
    const watch = AppState.addEventListener('change', (state) => {
      if (state !== 'active') keep();
    });
    return () => {
      watch.remove();
      keep();
    };
  }, [settled, keepWhile, keep]);

  const clear = useCallback(async () => {
    closed.current = true;
    await storage.remove(key).catch(() => undefined);
  }, [key]);

  return { settled: settled || !keepWhile, clear };
}
