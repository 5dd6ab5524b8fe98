import { type ApiResult, answerCodes, type UploadedFile } from '../../api/contract';
import { uploadFile } from '../../api/uploadFile';
import { getLoginState, watchActions } from '../../login/loginStore';
import { randomString } from '../../numbers';
import { keptFiles } from '../../ports/keptFiles';
import type { LocalPhoto } from '../../ports/photos';
import { type RefreshName, refresh } from '../../refresh';
import { ofOneUser } from '../../storage';
import { alertBox, scrollableAlert, toast } from '../../ui';
import type { Cut } from './choosePhoto';
import {
  areKept,
  dropPhotos,
  isWaiting,
  markPhoto,
  putPhoto,
  restorePhotos,
  setSending,
  type WaitingPhoto,
  waitingPhotos,
} from './waitingPhotos';

/** What photos are taken for, and how they get there. */
export interface PhotoKind<About> {
  /** Tells its photos from all others, and the user what became of them. */
  name: string;
  /** The file type code that goes with the upload. */
  type?: number;
  cut?: Cut;
  /** Enters an uploaded photo where it belongs. Without it photos rest there until whoever took them drops them. */
  enter?: (file: UploadedFile, about: About) => Promise<ApiResult>;
  /** Asked after a lost answer, where a photo must not be entered twice. */
  isEntered?: (file: UploadedFile, about: About) => Promise<ApiResult<boolean>>;
  /** Loads again what shows the entered photos. */
  event?: RefreshName;
  /** Said when a photo was entered. */
  done?: string;
  /** A new photo takes the place of the one with the same key. */
  keyOf?: (about: About) => string;
  /** Nobody needs the photo any more. */
  isOver?: (about: About) => boolean;
  /** Says that a photo could not be sent and waits. */
  missed?: () => void;
  /** Says why the service does not want a photo: its file, or what it was entered for. */
  refused?: (words: string, what: 'file' | 'entry') => void;
}

const retryMs = 30_000;
const kinds = new Map<string, PhotoKind<unknown>>();

let restored = Promise.resolve();
let retry: ReturnType<typeof setTimeout> | undefined;
/** The user asked for what is being sent, and hears what becomes of it. */
let asked = false;
/** The last photo that could not go. The next attempt begins behind it, since it may never go. */
let stuck: string | undefined;

// What is being sent for the last user ends by itself: no answer to him comes.
ofOneUser(() => clearTimeout(retry));

const sayMissed = () => toast.info('照片还没有传上去，已保存在手机上，有网络时继续上传', 2000);
const sayUnkept = () =>
  toast.fail('手机存储空间不足，照片没有保存在手机上。请不要关闭，有网络时继续上传！', 4000);
const sayRefused = (words: string) => toast.fail(words || '上传失败请重新操作！', 2000);

/** Nothing leaves in offline mode: a sign-in that has expired must not come between the user and his work there. */
function mayLeave(): boolean {
  const { logined, offlineStatus, offlineSkip } = getLoginState();
  return logined === 1 && offlineStatus !== 0 && offlineSkip.isLx !== 1;
}

/** Without reception, or with nobody signed in, the other photos need not be tried. */
const isCutOff = (code: number) => code === answerCodes.notReached || code === answerCodes.signedOut;
/** A busy service takes it later; what it refused for reasons of its own stays refused. */
const mayPass = (code: number) => isCutOff(code) || code >= 500;

async function upload({ id, kind, place, mime, name }: WaitingPhoto): Promise<ApiResult> {
  const path = keptFiles.pathOf(place);
  if (!path) {
    alertBox({ title: '提示', text: `有一张${kind}在手机上找不到了，没有上传，请重新拍照！` });
    dropPhotos((photo) => photo.id === id);
    return { code: 0 };
  }
  const { code, item, msg } = await uploadFile({ path, mime, name }, kinds.get(kind)?.type);
  if (!item) return { code: code || answerCodes.notReached, msg };
  markPhoto(id, { uploaded: item, place: '' });
  keptFiles.drop(place);
  return { code };
}

async function enter({ id, kind, about, doubtful }: WaitingPhoto, file: UploadedFile): Promise<ApiResult> {
  const { isEntered, enter: send, event, done } = kinds.get(kind) ?? {};
  const seen = doubtful ? await isEntered?.(file, about) : undefined;
  if (seen && seen.code !== 0) return seen;
  markPhoto(id, { doubtful: true });
  const answer = seen?.item ? seen : await send?.(file, about);
  if (answer && answer.code !== 0) return answer;
  markPhoto(id, { arrived: true });
  if (event) refresh(event);
  if (done && asked) toast.success(done, 1000);
  return { code: 0 };
}

/** Whether the service still has to get something of it. */
export const isOnItsWay = ({ kind, uploaded, arrived }: WaitingPhoto) =>
  !arrived && (!uploaded || kinds.get(kind)?.enter !== undefined);

function next(failed: readonly string[] = []): WaitingPhoto | undefined {
  const { photos } = waitingPhotos.get();
  const start = photos.findIndex(({ id }) => id === stuck) + 1;
  const left = [...photos.slice(start), ...photos.slice(0, start)].filter(
    (photo) => isOnItsWay(photo) && !failed.includes(photo.id),
  );
  // What is not entered by itself belongs to something that its user is about to save.
  return left.find(({ kind }) => !kinds.get(kind)?.enter) ?? left[0];
}

function refuse({ id, kind, uploaded }: WaitingPhoto, words = ''): void {
  // The user has taken it off meanwhile.
  if (!isWaiting(id)) return;
  const { refused = sayRefused } = kinds.get(kind) ?? {};
  if (asked) refused(words, uploaded ? 'entry' : 'file');
  // He does something else by now.
  else scrollableAlert(`${kind}没有上传成功`, words);
  dropPhotos((photo) => photo.id === id);
}

async function sendAll(): Promise<void> {
  setSending(true);
  await restored;
  const failed: string[] = [];
  let last = 0;
  let missed: PhotoKind<unknown> | undefined;
  dropPhotos(({ kind, about }) => kinds.get(kind)?.isOver?.(about));
  for (let photo = next(); photo && mayLeave() && !isCutOff(last); photo = next(failed)) {
    const step = photo.uploaded ? enter(photo, photo.uploaded) : upload(photo);
    const { code, msg } = await step.catch((fault): ApiResult => {
      // An answer that can't be read says nothing against the photo.
      console.warn('photo', fault);
      return { code: answerCodes.notReached };
    });
    last = code;
    if (mayPass(code)) {
      failed.push(photo.id);
      stuck = photo.id;
      missed ??= kinds.get(photo.kind);
    } else if (code !== 0) refuse(photo, msg);
  }
  setSending(false);
  // Signed out, he is asked to sign in once, not again and again.
  if (next() && mayLeave() && last !== answerCodes.signedOut) retry = setTimeout(run, retryMs);
  const speaks = asked;
  asked = false;
  if (!(await areKept())) sayUnkept();
  else if (speaks && next()) (missed?.missed ?? sayMissed)();
}

function run(): void {
  clearTimeout(retry);
  if (!waitingPhotos.get().sending) void sendAll();
}

/**
 * Sends what waits. Ends once it is there or can't be sent now; whoever needs some photos only is not held up by all others.
 */
export function sendPhotos(isEnough = () => false): Promise<void> {
  asked = true;
  run();
  return waitingPhotos.until(({ sending }) => !sending || isEnough());
}

/** The user has left what he took photos for: from now on he hears of refused ones only, and which they were. */
export function leavePhotos(): void {
  asked = false;
}

export async function addPhoto<About>(
  kind: PhotoKind<About>,
  photo: LocalPhoto,
  about: About,
): Promise<void> {
  const { path, mime, name } = photo;
  const { keyOf } = kind;
  // Its photos would be uploaded, taken off the device and entered nowhere.
  if (!kinds.has(kind.name)) throw new Error(`Nobody sends ${kind.name}: see MainTree.tsx`);
  const place = await keptFiles.keep(path);
  await restored;
  dropPhotos((old) => old.kind === kind.name && keyOf && keyOf(old.about as About) === keyOf(about));
  putPhoto({ id: randomString(12), kind: kind.name, about, place, mime, name });
  void sendPhotos();
}

/** From now on photos leave whenever there is reception and their user is signed in, whatever screen is open. */
export function startSending(all: readonly PhotoKind<never>[]): () => void {
  for (const kind of all) kinds.set(kind.name, kind as PhotoKind<unknown>);
  restored = restorePhotos();
  return watchActions(({ type }) => {
    if (type === 'login' || type === 'setOfflineStatus' || type === 'setOfflineSkip') run();
  });
}
