import { type RefObject, useCallback, useEffect, useRef, useState } from 'react';
import { AppState } from 'react-native';
import { toJson } from '../json';
import { useLogin } from '../login';
import { useIsShown } from '../nav';
import { readJson, type StorageKey, sameUser, storage } from '../storage';
import { confirm, toast } from '../ui';
import { useLatest } from '../useLatest';
import { doubtOf, newSubmission } from './sentMarks';

export interface DraftOffer {
  text: string;
  /** Goes on with the draft. */
  ok: string;
  /** Drops it. */
  cancel?: string;
}

interface DraftConfig<Value> {
  key: StorageKey;
  /** Puts the stored draft back on screen. */
  read: (draft: Value) => void;
  /** The draft of what is on screen now; nothing when there is nothing worth keeping. */
  write: () => Value | undefined;
  /** The question whether to go on with the stored draft; nothing when it is not worth one. */
  offered: (draft: Value) => DraftOffer | undefined;
  /** False for documents that keep no draft, such as ones opened from another screen. */
  keepWhile?: boolean;
}

export interface Draft {
  /** True once the stored text was read and the question about it answered. */
  settled: boolean;
  /** Forgets the draft, after the document was given up. `useSubmit` does it for one that was saved. */
  clear: () => Promise<void>;
  /** Id of what is sent in the end; it goes on with a continued draft. */
  submission: RefObject<string>;
}

/** What is stored: the draft and whose it is. */
type Kept<Value> = Value & { submission?: string };

const writePause = 300;
const unknown = Symbol();

async function readDraft<Value extends object>(key: StorageKey): Promise<Kept<Value> | undefined> {
  const kept = await readJson<Kept<Value> | string | number | null>(key);
  return typeof kept === 'object' && kept !== null ? kept : undefined;
}

/** Whether to go on with a kept draft. One that was sent may be stored already, and the user must know before he does. */
async function askAbout(
  offer: DraftOffer | undefined,
  submission: string | undefined,
  signal: AbortSignal,
): Promise<boolean> {
  const doubt = submission && (await doubtOf(submission));
  // The client ended between the service's answer and the draft's removal.
  if (!offer || doubt === 'stored' || signal.aborted) return false;
  const warning = doubt ? '这张单据提交后没有收到答复，可能已经保存成功，请先查看记录！\n' : '';
  return confirm({ ...offer, text: warning + offer.text, safe: 'ok', needsAnswer: true }, signal);
}

/**
 * Keeps a document under work through a killed client. Nothing is written before the stored text was read and the
 * question about it answered: an early write would replace the very draft that is on offer.
 */
export function useDraft<Value extends object>(config: DraftConfig<Value>): Draft {
  const { key, keepWhile = true } = config;
  const [settledKey, setSettledKey] = useState<StorageKey>();
  const settled = settledKey === key;
  // Nobody else is asked about his work: a sign-in that opens over it takes the question back.
  const known = useLogin(({ offlineLogin }) => Boolean(offlineLogin.loginPhone));
  const isHere = useIsShown(!settled) && known;
  const latest = useLatest(config);
  const [submission] = useState(() => ({ current: newSubmission() }));
  const written = useRef<string | undefined | typeof unknown>(undefined);
  /** The text of a draft that goes on, until it stands on screen. */
  const continued = useRef<string>(undefined);
  const closed = useRef(false);
  const [isHis] = useState(sameUser);

  const keep = useCallback(async () => {
    // Whoever signs in after another user finds nothing of his.
    if (closed.current || !isHis()) return;
    const value = latest.current.write();
    const text = value && toJson({ ...value, submission: submission.current });
    if (text === written.current) return;
    const told = written.current === unknown;
    written.current = text;
    try {
      await (text === undefined ? storage.remove(key) : storage.set(key, text));
    } catch {
      // The next change tries again: there may be room by then.
      written.current = unknown;
      if (!told) toast.fail('手机存储空间不足，当前内容无法暂存，请尽快保存！', 3000);
    }
  }, [key, submission, isHis]);

  useEffect(() => {
    if (!keepWhile || !isHere || settled) return;
    const left = new AbortController();
    const { signal } = left;
    const open = async () => {
      const draft = await readDraft<Value>(key);
      if (!draft || signal.aborted) return;
      const wanted = await askAbout(latest.current.offered(draft), draft.submission, signal);
      if (signal.aborted) return;
      // Whoever steps back while his document is being saved meets its draft once more.
      const savedMeanwhile = wanted && !(await readDraft(key));
      if (savedMeanwhile) toast.info('这张单据已经保存！', 2000);
      else if (wanted) {
        submission.current = draft.submission ?? submission.current;
        continued.current = toJson(draft);
        latest.current.read(draft);
      } else await storage.remove(key);
    };
    open()
      // A damaged draft must not keep the next one from being written.
      .catch((error) => console.warn('draft', error))
      .then(() => {
        if (!signal.aborted) setSettledKey(key);
      });
    return () => left.abort();
  }, [key, keepWhile, isHere, settled, submission]);

  // After every drawing, since the document's parts lie in many states; the text is compared before it is written.
  useEffect(() => {
    if (!settled || !keepWhile) return;
    // Whoever empties it at once, before it is written again, has nothing to keep.
    if (continued.current && latest.current.write()) {
      written.current = continued.current;
      continued.current = undefined;
    }
    const timer = setTimeout(keep, writePause);
    return () => clearTimeout(timer);
  });

  // What was typed in the last moments before the screen closed, or before the client was put aside: from there on the
  // system may end it at any time.
  useEffect(() => {
    if (!settled || !keepWhile) return;
    const watch = AppState.addEventListener('change', () => void keep());
    return () => {
      watch.remove();
      void keep();
    };
  }, [settled, keepWhile, keep]);

  const clear = useCallback(async () => {
    closed.current = true;
    // The next document may have been begun while this one was being saved.
    const kept = await readDraft<Value>(key);
    if (kept?.submission === submission.current) await storage.remove(key).catch(() => undefined);
  }, [key, submission]);

  return { settled: settled || !keepWhile, clear, submission };
}
