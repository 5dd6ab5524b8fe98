import { sha1 } from 'js-sha1';
import { sentMarksStorageName } from '../constants';
import { randomString } from '../numbers';
import { ofOneUser, readJson, storage } from '../storage';

interface SentMark {
  /** The id of what was sent, however often it was tried. */
  submission: string;
  at: number;
  /** Absent once the service has stored it. */
  content?: string;
}

/** Why something must not be sent without asking: its answer never came, or the service has stored it already. */
export type Doubt = 'unanswered' | 'stored';

export const newSubmission = () => randomString(16);

const mostUnanswered = 100;
/** Only copies of the same draft ask for them: in another tab, or opened while the first was being saved. */
const mostStored = 20;

/** What a full storage did not take. */
let held: readonly SentMark[] | undefined;
ofOneUser(() => {
  held = undefined;
});
let lastUpdate: Promise<void> = Promise.resolve();

const readMarks = async () => held ?? (await readJson<SentMark[]>(sentMarksStorageName)) ?? [];

function update(change: (marks: readonly SentMark[]) => readonly SentMark[]): Promise<void> {
  lastUpdate = lastUpdate.then(async () => {
    const marks = change(await readMarks());
    const unanswered = marks.filter(({ content }) => content).slice(-mostUnanswered);
    const next = [...unanswered, ...marks.filter(({ content }) => !content).slice(-mostStored)];
    held = await storage.set(sentMarksStorageName, JSON.stringify(next)).then(
      () => undefined,
      () => next,
    );
  });
  return lastUpdate;
}

/** Typed anew they differ, and they are nothing to leave on a device. */
const leftOut: readonly string[] = ['password', 'passwordAgain', 'captcha'];

/** The same text whenever the same things are sent to the same path. */
export function contentOf(path: string, body: unknown): string {
  return sha1(path + JSON.stringify(body, (name, value) => (leftOut.includes(name) ? undefined : value)));
}

/** To be awaited before it leaves, so that even a client killed at that moment knows of it. */
export function markSent(submission: string, content: string): Promise<void> {
  return update((marks) => [
    ...marks.filter((mark) => mark.submission !== submission),
    { submission, content, at: Date.now() },
  ]);
}

/** `storedAs`: the id under which its success is remembered; absent after a refusal. */
export function markAnswered(submission: string, content: string, storedAs?: string): Promise<void> {
  return update((marks) => {
    const others = marks.filter((mark) => mark.submission !== submission && mark.content !== content);
    return storedAs ? [...others, { submission: storedAs, at: Date.now() }] : others;
  });
}

/** `content` finds what was typed once more after a reload. What was sent before `seenAt` shows on screen by now. */
export async function doubtOf(submission: string, content?: string, seenAt = 0): Promise<Doubt | undefined> {
  const marks = (await readMarks()).filter(({ at }) => at >= seenAt);
  const unanswered = marks.filter((mark) => mark.content);
  if (unanswered.some((mark) => mark.submission === submission || mark.content === content))
    return 'unanswered';
  return marks.some((mark) => !mark.content && mark.submission === submission) ? 'stored' : undefined;
}
