import { type ApiResult, answerCodes, type UploadedFile } from '../../api/contract';
import { uploadFile } from '../../api/uploadFile';
import { getLoginState, watchActions } from '../../login/loginStore';
import { randomString } from '../../numbers';
import { keptFiles } from '../../ports/keptFiles';
import { inOnePage } from '../../ports/otherPages';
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
  /** What its photos remember on the device, also through an update that calls them otherwise. */
  key: string;
  /** Tells the user what became of them. */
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
  /** Says which photo the service does not want and why: its file, or what it was entered for. */
  refused?: (words: string, what: 'file' | 'entry') => void;
}

const retryMs = 30_000;
/** Nobody waits longer for reception in front of a customer. */
const patienceMs = 10_000;
const kinds = new Map<string, PhotoKind<unknown>>();

let restored = Promise.resolve();
let retry: ReturnType<typeof setTimeout> | undefined;
/** Those whose user looks at where he took them: they go first, and he hears what becomes of them. */
let asked: readonly string[] = [];
/** Those that are on their way. One may hang for minutes. */
const underway = new Map<string, Promise<ApiResult>>();
/** A round that began later has taken over all others but the photo that the one before it hangs on. */
let newestRound = 0;
/** The last photo that could not go. The next attempt begins behind it, since it may never go. */
let stuck: string | undefined;

// What is being sent for the last user ends by itself: no answer to him comes.
ofOneUser(() => clearTimeout(retry));

const sayMissed = () => toast.info('照片还没有传上去，已保存在手机上，有网络时继续上传', 2000);
const sayUnkept = () =>
  toast.fail('手机存储空间不足，照片没有保存在手机上。请不要关闭，有网络时继续上传！', 4000);
const sayRefused = (words: string) => toast.fail(words, 2000);
/** What is said about a photo names what it shows: its user may be at the next store by now. */
const named = ({ subject }: WaitingPhoto, words: string) => (subject ? `${subject}：${words}` : words);

/** Nothing leaves in offline mode: a sign-in that has expired must not come between the user and his work there. */
function mayLeave(): boolean {
  const { logined, offlineStatus, offlineSkip } = getLoginState();
  return logined === 1 && offlineStatus !== 0 && offlineSkip.isLx !== 1;
}

/** Without reception, or with nobody signed in, the other photos need not be tried. */
const isCutOff = (code: number) => code === answerCodes.notReached || code === answerCodes.signedOut;
/** A busy service takes it later; what it refused for reasons of its own stays refused. */
const mayPass = (code: number) => isCutOff(code) || code >= 500;

async function upload(photo: WaitingPhoto): Promise<ApiResult> {
  const { id, place, mime, name } = photo;
  const kind = kinds.get(photo.kind);
  const path = keptFiles.pathOf(place);
  if (!path) {
    const text = named(photo, `有一张${kind?.name}在手机上找不到了，没有上传，请重新拍照！`);
    alertBox({ title: '提示', text });
    dropPhotos((one) => one.id === id);
    return { code: 0 };
  }
  const { code, item, msg } = await uploadFile({ path, mime, name }, kind?.type);
  if (!item) return { code: code || answerCodes.notReached, msg };
  markPhoto(id, { uploaded: item, place: '' });
  keptFiles.drop(place);
  return { code };
}

async function enter(photo: WaitingPhoto, file: UploadedFile): Promise<ApiResult> {
  const { id, doubtful } = photo;
  const { isEntered, enter: send, event, done } = kinds.get(photo.kind) ?? {};
  const seen = doubtful ? await isEntered?.(file, photo.about) : undefined;
  if (seen && seen.code !== 0) return seen;
  markPhoto(id, { doubtful: true });
  const answer = seen?.item ? seen : await send?.(file, photo.about);
  if (answer && answer.code !== 0) return answer;
  markPhoto(id, { arrived: true });
  if (event) refresh(event);
  if (done && asked.includes(id)) toast.success(done, 1000);
  return { code: 0 };
}

/** Whether the service still has to get something of it. */
export const isOnItsWay = ({ kind, uploaded, arrived }: WaitingPhoto) =>
  !arrived && (!uploaded || kinds.get(kind)?.enter !== undefined);

/** One step of a photo; whoever comes while it is under way gets the same answer. */
function advance(photo: WaitingPhoto): Promise<ApiResult> {
  const { id, uploaded } = photo;
  const running = underway.get(id);
  if (running) return running;
  const step = (uploaded ? enter(photo, uploaded) : upload(photo))
    .catch((fault): ApiResult => {
      // An answer that can't be read says nothing against the photo.
      console.warn('photo', fault);
      return { code: answerCodes.notReached };
    })
    .finally(() => underway.delete(id));
  underway.set(id, step);
  return step;
}

function next(failed: readonly string[] = []): WaitingPhoto | undefined {
  const { photos } = waitingPhotos.get();
  const start = photos.findIndex(({ id }) => id === stuck) + 1;
  const left = [...photos.slice(start), ...photos.slice(0, start)].filter(
    (photo) => kinds.has(photo.kind) && isOnItsWay(photo) && !failed.includes(photo.id),
  );
  const free = left.filter(({ id }) => !underway.has(id));
  return free.find(({ id }) => asked.includes(id)) ?? free[0] ?? left[0];
}

function refuse(photo: WaitingPhoto, words = ''): void {
  const { id, kind, uploaded } = photo;
  // The user has taken it off meanwhile.
  if (!isWaiting(id)) return;
  const { name, refused = sayRefused } = kinds.get(kind) ?? {};
  const told = named(photo, words || '上传失败请重新操作！');
  if (asked.includes(id)) refused(told, uploaded ? 'entry' : 'file');
  // He does something else by now.
  else scrollableAlert(`${name}没有上传成功`, told);
  dropPhotos((one) => one.id === id);
}

/** Tells whoever asked for photos that they have to wait. */
function sayWaiting(): void {
  const late = waitingPhotos.get().photos.find((photo) => asked.includes(photo.id) && isOnItsWay(photo));
  asked = [];
  if (late) (kinds.get(late.kind)?.missed ?? sayMissed)();
}

async function sendAll(): Promise<void> {
  clearTimeout(retry);
  newestRound += 1;
  const round = newestRound;
  setSending(true);
  await restored;
  const failed: string[] = [];
  let last = 0;
  dropPhotos(({ kind, about }) => kinds.get(kind)?.isOver?.(about));
  for (let photo = next(); photo && mayLeave() && !isCutOff(last); photo = next(failed)) {
    const { code, msg } = await advance(photo);
    if (round !== newestRound) return;
    last = code;
    if (mayPass(code)) {
      failed.push(photo.id);
      stuck = photo.id;
    } else if (code !== 0) refuse(photo, msg);
  }
  setSending(false);
  // Signed out, he is asked to sign in once, not again and again.
  if (next() && mayLeave() && last !== answerCodes.signedOut) retry = setTimeout(run, retryMs);
  if (!(await areKept())) sayUnkept();
  else if (round === newestRound) sayWaiting();
}

function run(): void {
  if (!waitingPhotos.get().sending) void sendAll();
}

/**
 * Sends photos that their user waits for, beside one that hangs. Ends once they are there or can't be sent now, and before
 * he loses patience.
 */
export async function sendPhotos(photos: readonly WaitingPhoto[]): Promise<void> {
  const ids = photos.map(({ id }) => id);
  asked = ids;
  void sendAll();
  const areThere = () => !waitingPhotos.get().photos.some((one) => ids.includes(one.id) && isOnItsWay(one));
  let clock: ReturnType<typeof setTimeout> | undefined;
  const late = new Promise<void>((over) => {
    clock = setTimeout(over, patienceMs);
  }).then(sayWaiting);
  await Promise.race([late, waitingPhotos.until(({ sending }) => !sending || areThere())]);
  clearTimeout(clock);
}

/** The user has left what he took photos for: from now on he hears of refused ones only. */
export function leavePhotos(): void {
  asked = [];
}

/** `subject` names what the photo shows: the store, the display. */
export async function addPhoto<About>(
  kind: PhotoKind<About>,
  photo: LocalPhoto,
  about: About,
  subject: string,
): Promise<void> {
  const { path, mime, name } = photo;
  const { key, keyOf } = kind;
  if (!kinds.has(key)) {
    console.error(new Error(`After a restart nobody sends ${key}: name it in MainTree.tsx`));
    kinds.set(key, kind as PhotoKind<unknown>);
  }
  const place = await keptFiles.keep(path);
  await restored;
  dropPhotos((old) => old.kind === key && keyOf && keyOf(old.about as About) === keyOf(about));
  const id = randomString(12);
  putPhoto({ id, kind: key, about, subject, place, mime, name });
  asked = [...asked, id];
  run();
}

/** From now on photos leave whenever there is reception and their user is signed in, whatever screen is open. */
export function startSending(all: readonly PhotoKind<never>[]): () => void {
  for (const kind of all) kinds.set(kind.key, kind as PhotoKind<unknown>);
  // Photos once remembered the name of their kind.
  const keyOf = (kind: string) => all.find(({ name }) => name === kind)?.key ?? kind;
  restored = inOnePage('waitingPhotos', () => restorePhotos(keyOf).then(run));
  return watchActions(({ type }) => {
    if (type === 'login' || type === 'setOfflineStatus' || type === 'setOfflineSkip') run();
  });
}
