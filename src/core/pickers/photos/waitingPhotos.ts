import type { UploadedFile } from '../../api/contract';
import { toJson } from '../../json';
import { keptFiles } from '../../ports/keptFiles';
import { onceClosed, thisPage, watchOtherPages } from '../../ports/otherPages';
import { ofOneUser, readJson, sameUser, storage } from '../../storage';
import { createStore } from '../../ui';

/** A photo that its user has taken and the service does not have yet. */
export interface WaitingPhoto<About = unknown> {
  id: string;
  /** The key of its kind. */
  kind: string;
  /** What it was taken for. */
  about: About;
  /** The same for its user. */
  subject: string;
  /** The page of the browser that sends it, where pages can be told apart. */
  page?: string;
  /** Where the device keeps it, until it is uploaded. */
  place: string;
  mime: string;
  name: string;
  uploaded?: UploadedFile;
  /** When the service was last asked to enter it, which it may have done without saying so. */
  sentAt?: number;
  /** The service has entered it: it is shown until the record comes that holds it. */
  arrived?: boolean;
}

const nothing = {
  photos: [] as readonly WaitingPhoto[],
  sending: false,
  /** False while the device's storage is too full for them. */
  kept: true,
};

export const waitingPhotos = createStore(nothing);
const storageKey = 'waitingPhotos';

ofOneUser(() => {
  waitingPhotos.set(nothing);
  keptFiles.dropAll();
});

const change = (changes: Partial<typeof nothing>) =>
  waitingPhotos.set({ ...waitingPhotos.get(), ...changes });

export const setSending = (sending: boolean) => change({ sending });

let written = Promise.resolve();

/** All that were ever here. What else is stored was taken in another page of the browser, which sends it. */
const own = new Set<string>();

async function readOthers(): Promise<readonly WaitingPhoto[]> {
  const stored = await readJson<WaitingPhoto[]>(storageKey);
  return stored?.filter(({ id }) => !own.has(id)) ?? [];
}

async function write(): Promise<void> {
  const isHis = sameUser();
  const others = await readOthers();
  if (!isHis()) return;
  const lasting = [...others, ...waitingPhotos.get().photos.filter(({ arrived }) => !arrived)];
  await (lasting.length > 0 ? storage.set(storageKey, toJson(lasting)) : storage.remove(storageKey));
}

function keep(photos: readonly WaitingPhoto[]): void {
  for (const { id } of photos) own.add(id);
  change({ photos });
  written = written.then(write).then(
    () => change({ kept: true }),
    () => change({ kept: false }),
  );
}

/** Whether they would outlive the client now. */
export async function areKept(): Promise<boolean> {
  await written;
  return waitingPhotos.get().kept;
}

/** Takes over what closed pages have left, now or when they close. Whose they are is settled before he is signed in. */
export async function restorePhotos(send: () => void): Promise<void> {
  const followed = new Set<string | undefined>();
  const takeOver = async (closed: string | undefined) => {
    const left = (await readOthers()).filter(({ page }) => page === closed);
    if (left.length === 0) return;
    keep([...left.map((photo) => ({ ...photo, page: thisPage })), ...waitingPhotos.get().photos]);
    // Only then may a third page look for them.
    await written;
    send();
  };
  const follow = async () => {
    // Pages that can't be told apart have no name: what they left is taken now or never.
    const pages = new Set([undefined, ...(await readOthers()).map(({ page }) => page)]);
    const met = [...pages].filter((page) => !followed.has(page));
    for (const page of met) followed.add(page);
    await Promise.all(met.map((page) => onceClosed(page, () => takeOver(page))));
  };
  watchOtherPages(storageKey, () => void follow());
  await follow();
}

/** Where the picture can be seen. */
export const pictureOf = ({ uploaded, place }: WaitingPhoto) => uploaded?.url ?? keptFiles.pathOf(place);

export const isWaiting = (id: string) => waitingPhotos.get().photos.some((photo) => photo.id === id);

export const putPhoto = (photo: WaitingPhoto) =>
  keep([...waitingPhotos.get().photos, { ...photo, page: thisPage }]);

export const markPhoto = (id: string, changes: Partial<WaitingPhoto>) =>
  keep(waitingPhotos.get().photos.map((photo) => (photo.id === id ? { ...photo, ...changes } : photo)));

export function dropPhotos(unwanted: (photo: WaitingPhoto) => boolean | undefined): void {
  const { photos } = waitingPhotos.get();
  const gone = photos.filter(unwanted);
  if (gone.length === 0) return;
  keep(photos.filter((photo) => !gone.includes(photo)));
  for (const { place } of gone) if (place) keptFiles.drop(place);
}
