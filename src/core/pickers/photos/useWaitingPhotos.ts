import { useEffect, useMemo } from 'react';
import { type ApiResult, answerCodes, type UploadedFile } from '../../api/contract';
import { useSecondTry } from '../../login';
import type { LocalFile } from '../../ports/filePart';
import { addStorage, ofOneUser, readJson, type StorageKey } from '../../storage';
import { createStore, toast } from '../../ui';
import { useLatest } from '../../useLatest';
import { photograph, sendPhoto } from './choosePhoto';

interface WaitingPhoto<About> {
  file: LocalFile;
  /** What it was taken for. */
  about: About;
  /** Once the image server has it. */
  uploaded?: UploadedFile;
}

/**
 * Enters an uploaded photo where it belongs. `again` tells that it may be there already, since an earlier answer was
 * lost.
 */
type EnterPhoto<About> = (file: UploadedFile, about: About, again: boolean) => Promise<ApiResult>;

/** Another attempt may reach the service; what it refused for reasons of its own stays refused. */
const mayArrive = (code: number) => code === answerCodes.notReached || code === answerCodes.signedOut;

/** The photos under one key, whichever screen shows them: sending goes on after the screen was left. */
function createQueue<About>(key: StorageKey) {
  const state = createStore({ waiting: [] as readonly WaitingPhoto<About>[], sending: false, code: 0 });
  const change = (changes: Partial<ReturnType<typeof state.get>>) =>
    state.set({ ...state.get(), ...changes });
  const keep = (waiting: readonly WaitingPhoto<About>[]) => {
    change({ waiting });
    addStorage(key, waiting.length > 0 && waiting);
  };
  const restored = readJson<WaitingPhoto<About>[]>(key).then((kept = []) => {
    if (kept.length > 0) keep([...kept, ...state.get().waiting]);
  });
  const queue = {
    state,
    add,
    send,
    forget: () => keep([]),
    enter: undefined as EnterPhoto<About> | undefined,
  };
  let work: Promise<void> | undefined;

  async function sendOne({ file, about, uploaded }: WaitingPhoto<About>): Promise<ApiResult> {
    if (uploaded) return queue.enter?.(uploaded, about, true) ?? { code: answerCodes.notReached };
    const { code, item, msg } = await sendPhoto(file);
    if (code !== 0 || !item) return { code: code || 1, msg };
    keep(state.get().waiting.map((one) => (one.file === file ? { ...one, uploaded: item } : one)));
    return queue.enter?.(item, about, false) ?? { code: answerCodes.notReached };
  }

  async function sendAll(): Promise<void> {
    await restored;
    change({ sending: true });
    let [photo] = state.get().waiting;
    while (photo) {
      const { file } = photo;
      const { code, msg } = await sendOne(photo);
      change({ code });
      const others = state.get().waiting.filter((one) => one.file !== file);
      if (mayArrive(code)) {
        // The next attempt begins with the others: this one may never go.
        keep([...others, ...state.get().waiting.filter((one) => one.file === file)]);
        toast.info('照片还没有传上去，已保存在手机上，有网络时继续上传', 2000);
        break;
      }
      if (code !== 0) toast.fail(msg || '上传失败请重新操作！', 2000);
      keep(others);
      [photo] = state.get().waiting;
    }
    work = undefined;
    change({ sending: false });
  }

  function send(): Promise<void> {
    work ??= sendAll();
    return work;
  }

  async function add({ path, mime, name }: LocalFile, about: About): Promise<void> {
    keep([...state.get().waiting, { file: { path, mime, name }, about }]);
    await send();
  }
  return queue;
}

type Queue<About> = ReturnType<typeof createQueue<About>>;
const queues = new Map<StorageKey, Queue<never>>();
ofOneUser(() => queues.clear());

function queueOf<About>(key: StorageKey): Queue<About> {
  const queue = (queues.get(key) as Queue<About> | undefined) ?? createQueue<About>(key);
  queues.set(key, queue as unknown as Queue<never>);
  return queue;
}

/**
 * Photos on their way to the service. One that was taken without reception waits on the device, under `key`, and leaves
 * when there is reception again, also after the client was closed.
 */
export function useWaitingPhotos<About>(key: StorageKey, enter: EnterPhoto<About>) {
  const queue = useMemo(() => queueOf<About>(key), [key]);
  const latest = useLatest(enter);
  useEffect(() => {
    queue.enter = (...photo) => latest.current(...photo);
    void queue.send();
  }, [queue]);
  const { waiting, sending, code } = queue.state.use();
  useSecondTry(code, queue.send);
  return {
    waiting,
    sending,
    /** Sends what waits; ends once it is there or can't be sent now. */
    send: queue.send,
    /** Gives up what waits. */
    forget: queue.forget,
    take: async (about: About) => {
      const photo = await photograph();
      if (photo) await queue.add(photo, about);
    },
  };
}
