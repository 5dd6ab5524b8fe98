import { answerWithin } from '../../answerWithin';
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
  isEntered?: (file: UploadedFile, about: About, sentAt: number) => Promise<ApiResult<boolean>>;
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
/** Steps that are on their way. One may hang for minutes. */
const underway = new Map<string, Promise<number>>();
/** The last photo that could not go. The next attempt begins behind it, since it may never go. */
let stuck: string | undefined;

ofOneUser(() => {
  clearTimeout(retry);
  // No answer to the last user comes.
  underway.clear();
});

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

/** Ends once the sign-in that a start begins with has its answer, and before anybody loses patience. */
function afterSignIn(): Promise<void> {
  return new Promise((go) => {
    const end = () => {
      stop();
      clearTimeout(clock);
      go();
    };
    const stop = watchActions(() => getLoginState().loginning || end());
    const clock = setTimeout(end, patienceMs);
    if (!getLoginState().loginning) end();
  });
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
  const { id, about, sentAt } = photo;
  const { isEntered, enter: send, event, done } = kinds.get(photo.kind) ?? {};
  const seen = sentAt === undefined ? undefined : await isEntered?.(file, about, sentAt);
  if (seen && seen.code !== 0) return seen;
  markPhoto(id, { sentAt: Date.now() });
  const answer = seen?.item ? seen : await send?.(file, about);
  if (answer && answer.code !== 0) return answer;
  markPhoto(id, { arrived: true });
  if (event) refresh(event);
  if (done && asked.includes(id)) toast.success(done, 1000);
  return { code: 0 };
}

/** Whether the service still has to get something of it. */
export const isOnItsWay = ({ kind, uploaded, arrived }: WaitingPhoto) =>
  !arrived && (!uploaded || kinds.get(kind)?.enter !== undefined);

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

/** One step of a photo, answered with its code. Whoever comes while it is under way gets the same answer. */
function advance(photo: WaitingPhoto): Promise<number> {
  const { id, uploaded } = photo;
  const running = underway.get(id);
  if (running) return running;
  const step = (uploaded ? enter(photo, uploaded) : upload(photo))
    .catch((fault): ApiResult => {
      // An answer that can't be read says nothing against the photo.
      console.warn('photo', fault);
      return { code: answerCodes.notReached };
    })
    .then(({ code, msg }) => {
      if (code !== 0 && !mayPass(code)) refuse(photo, msg);
      return code;
    })
    .finally(() => underway.delete(id));
  underway.set(id, step);
  return step;
}

/** The same for somebody who waits: one that hangs counts as not sent. */
const advanceSoon = (photo: WaitingPhoto) => answerWithin(patienceMs, advance(photo), answerCodes.notReached);

/** What the service still has to get, in its turn. */
function unsent(): readonly WaitingPhoto[] {
  const { photos } = waitingPhotos.get();
  const start = photos.findIndex(({ id }) => id === stuck) + 1;
  const rank = ({ id }: WaitingPhoto) => (asked.includes(id) ? 0 : 1);
  return [...photos.slice(start), ...photos.slice(0, start)]
    .filter((photo) => kinds.has(photo.kind) && isOnItsWay(photo))
    .sort((one, other) => rank(one) - rank(other));
}

/**
 * Sends one photo after the other until none is left that could go now: all, or those that somebody waits for. Answers the
 * last code.
 */
async function sendInTurn(awaited?: readonly string[]): Promise<number> {
  const failed: string[] = [];
  const next = () =>
    unsent().find(({ id }) => !failed.includes(id) && (awaited === undefined || awaited.includes(id)));
  let code = 0;
  for (let photo = next(); photo && mayLeave() && !isCutOff(code); photo = next()) {
    code = await (awaited ? advanceSoon(photo) : advance(photo));
    if (!mayPass(code)) continue;
    failed.push(photo.id);
    stuck = photo.id;
  }
  return code;
}

/** Tells whoever asked for photos that they have to wait, and everybody whose phone has no room for them. */
async function sayWaiting(): Promise<void> {
  const late = unsent().find(({ id }) => asked.includes(id));
  asked = [];
  if (!(await areKept())) sayUnkept();
  else if (late) (kinds.get(late.kind)?.missed ?? sayMissed)();
}

async function run(): Promise<void> {
  if (waitingPhotos.get().sending) return;
  clearTimeout(retry);
  setSending(true);
  await restored;
  dropPhotos(({ kind, about }) => kinds.get(kind)?.isOver?.(about));
  const code = await sendInTurn();
  setSending(false);
  // Signed out, he is asked to sign in once, not again and again.
  if (unsent().length > 0 && mayLeave() && code !== answerCodes.signedOut) retry = setTimeout(run, retryMs);
  // Whoever waits for one that is still under way hears of it then.
  if (underway.size === 0) await sayWaiting();
}

/** Sends photos that their user waits for, beside one that hangs. Ends once they are there or can't be sent now. */
export async function sendPhotos(photos: readonly WaitingPhoto[]): Promise<void> {
  await afterSignIn();
  const ids = photos.map(({ id }) => id);
  asked = ids;
  void run();
  await sendInTurn(ids);
  await sayWaiting();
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
  void run();
}

/** From now on photos leave whenever there is reception and their user is signed in, whatever screen is open. */
export function startSending(all: readonly PhotoKind<never>[]): () => void {
  for (const kind of all) kinds.set(kind.key, kind as PhotoKind<unknown>);
  restored = restorePhotos(() => void run());
  return watchActions(({ type }) => {
    if (type === 'login' || type === 'setOfflineStatus' || type === 'setOfflineSkip') void run();
  });
}
