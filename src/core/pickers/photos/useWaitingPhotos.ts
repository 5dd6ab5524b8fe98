import { useEffect, useMemo } from 'react';
import { type ApiResult, answerCodes, type UploadedFile } from '../../api/contract';
import { toJson } from '../../json';
import { useSecondTry } from '../../login';
import type { LocalFile } from '../../ports/filePart';
import { ofOneUser, readJson, type StorageKey, storage } from '../../storage';
import { createStore, toast } from '../../ui';
import { useLatest } from '../../useLatest';
import { type Cut, photograph, sendPhoto } from './choosePhoto';

interface WaitingPhoto<About> {
  file: LocalFile;
  /** What it was taken for. */
  about: About;
  /** Once the image server has it. */
  uploaded?: UploadedFile;
}

export interface PhotoRules<About> {
  /** The file type code that goes with the upload. */
  type?: number;
  /**
   * Enters an uploaded photo where it belongs. `again` tells that it may be there already, since an earlier answer was
   * lost.
   */
  enter: (file: UploadedFile, about: About, again: boolean) => Promise<ApiResult>;
  /** A new photo takes the place of the waiting one with the same key. */
  keyOf?: (about: About) => string;
  /** Says that a photo could not be sent and waits. */
  missed?: () => void;
  /** Says why the service does not want a photo; it is dropped. */
  refused?: (msg: string) => void;
}

const sayMissed = () => toast.info('照片还没有传上去，已保存在手机上，有网络时继续上传', 2000);
const sayUnkept = () =>
  toast.fail('手机存储空间不足，照片没有保存在手机上。请不要关闭，有网络时继续上传！', 4000);
const sayRefused = (msg: string) => toast.fail(msg || '上传失败请重新操作！', 2000);

/** Another attempt may reach the service; what it refused for reasons of its own stays refused. */
const mayArrive = (code: number) => code === answerCodes.notReached || code === answerCodes.signedOut;

/** The photos under one key, whichever screen shows them: sending goes on after the screen was left. */
function createQueue<About>(key: StorageKey, firstRules: PhotoRules<About>) {
  const state = createStore({
    waiting: [] as readonly WaitingPhoto<About>[],
    sending: false,
    code: 0,
    /** False while the device's storage is too full for them. */
    kept: true,
  });
  const change = (changes: Partial<ReturnType<typeof state.get>>) =>
    state.set({ ...state.get(), ...changes });
  /** Somebody else has signed in: nothing is written or sent any more. */
  let left = false;
  let written = Promise.resolve();
  const keep = (waiting: readonly WaitingPhoto<About>[]) => {
    if (left) return;
    change({ waiting });
    written = (waiting.length > 0 ? storage.set(key, toJson(waiting)) : storage.remove(key)).then(
      () => change({ kept: true }),
      () => change({ kept: false }),
    );
  };
  const restored = readJson<WaitingPhoto<About>[]>(key).then((kept = []) => {
    if (kept.length > 0) keep([...kept, ...state.get().waiting]);
  });
  const leave = () => {
    left = true;
  };
  const queue = { state, add, send, forget: () => keep([]), leave, rules: firstRules };
  let work: Promise<void> | undefined;

  async function sendOne({ file, about, uploaded }: WaitingPhoto<About>): Promise<ApiResult> {
    if (uploaded) return queue.rules.enter(uploaded, about, true);
    const { code, item, msg } = await sendPhoto(file, queue.rules.type);
    if (code !== 0 || !item || left) return { code: code || 1, msg };
    keep(state.get().waiting.map((one) => (one.file === file ? { ...one, uploaded: item } : one)));
    return queue.rules.enter(item, about, false);
  }

  async function sendAll(quiet: boolean): Promise<void> {
    await restored;
    let [photo] = state.get().waiting;
    const done = photo && !quiet ? toast.loading('上传中') : undefined;
    change({ sending: true });
    while (photo) {
      const { file } = photo;
      const { code, msg = '' } = await sendOne(photo);
      if (left) break;
      const { missed = sayMissed, refused = sayRefused } = queue.rules;
      const { waiting } = state.get();
      const others = waiting.filter((one) => one.file !== file);
      change({ code });
      if (mayArrive(code)) {
        // The next attempt begins with the others: this one may never go.
        keep([...others, ...waiting.filter((one) => one.file === file)]);
        if (!quiet) missed();
        break;
      }
      if (code !== 0) refused(msg);
      keep(others);
      [photo] = others;
    }
    work = undefined;
    change({ sending: false });
    done?.();
    await written;
    // In the place of words that promise it.
    if (!state.get().kept) sayUnkept();
  }

  /** `quiet` where the user did not ask for it. */
  function send(quiet = false): Promise<void> {
    work ??= sendAll(quiet);
    return work;
  }

  async function add({ path, mime, name }: LocalFile, about: About): Promise<void> {
    const { keyOf } = queue.rules;
    const isReplaced = (photo: WaitingPhoto<About>) => keyOf?.(photo.about) === keyOf?.(about);
    const others = state.get().waiting.filter((photo) => !keyOf || !isReplaced(photo));
    keep([...others, { file: { path, mime, name }, about }]);
    await send();
  }
  return queue;
}

type Queue<About> = ReturnType<typeof createQueue<About>>;
const queues = new Map<StorageKey, Queue<never>>();
ofOneUser(() => {
  for (const { leave } of queues.values()) leave();
  queues.clear();
});

function queueOf<About>(key: StorageKey, rules: PhotoRules<About>): Queue<About> {
  const queue = (queues.get(key) as Queue<About> | undefined) ?? createQueue(key, rules);
  queues.set(key, queue as unknown as Queue<never>);
  return queue;
}

/**
 * Photos on their way to the service. One that was taken without reception waits on the device, under `key`, and leaves
 * when there is reception again, also after the client was closed.
 */
export function useWaitingPhotos<About>(key: StorageKey, rules: PhotoRules<About>, cut?: Cut) {
  const latest = useLatest(rules);
  const queue = useMemo(() => queueOf(key, latest.current), [key]);
  useEffect(() => {
    queue.rules = rules;
  });
  useEffect(() => {
    void queue.send(true);
  }, [queue]);
  const { waiting, sending, code, kept } = queue.state.use();
  useSecondTry(code, () => void queue.send(true));
  return {
    waiting,
    sending,
    kept,
    /** Sends what waits; ends once it is there or can't be sent now. */
    send: () => queue.send(),
    /** Gives up what waits. */
    forget: queue.forget,
    /** `about` is asked once the photo is there. */
    take: async (about: () => About) => {
      const photo = await photograph(cut);
      if (photo) await queue.add(photo, about());
    },
  };
}
