import { createContext, type RefObject, useContext, useEffect, useRef } from 'react';
import type { View } from 'react-native';

/** `room` is what stays free below the part. */
export type BringIntoView = (part: Pick<View, 'measureInWindow'>, room?: number) => void;

export const nowhere: BringIntoView = () => {};

/** How the parts of a page bring themselves into view. */
export const PageScroll = createContext(nowhere);

/** The toast with the words of a failed check must not cover what they are about. */
const roomForToast = 92;

/** Of several rows found wrong at once, the uppermost leads. */
let led = false;

/** True for the first that asks after a check. */
export function takeLead(): boolean {
  if (led) return false;
  led = true;
  setTimeout(() => {
    led = false;
  });
  return true;
}

/** For the row that a check found wrong: each new problem brings it into view. */
export function useWrongInView(problem: unknown): RefObject<View | null> {
  const row = useRef<View>(null);
  const bringIntoView = useContext(PageScroll);
  useEffect(() => {
    if (problem && row.current && takeLead()) bringIntoView(row.current, roomForToast);
  }, [problem, bringIntoView]);
  return row;
}

/** For a part that grows below its lower edge: each new `content` brings all of it into view. */
export function useContentInView(content: object | undefined): RefObject<View | null> {
  const part = useRef<View>(null);
  const bringIntoView = useContext(PageScroll);
  useEffect(() => {
    if (content && part.current) bringIntoView(part.current);
  }, [content, bringIntoView]);
  return part;
}

type Rows = readonly { key?: string }[];

/** Other rows in their place were not added by the user. */
const isOneAdded = (before: Rows, rows: Rows) =>
  before.length === 0 ? rows.length === 1 : rows.length > before.length && rows[0]?.key === before[0]?.key;

/** For the last of several rows: it comes into view when it was just added to them. */
export function useAddedInView(rows: Rows): RefObject<View | null> {
  const row = useRef<View>(null);
  const before = useRef(rows);
  const bringIntoView = useContext(PageScroll);
  useEffect(() => {
    const added = isOneAdded(before.current, rows);
    before.current = rows;
    if (added && row.current) bringIntoView(row.current);
  }, [rows, bringIntoView]);
  return row;
}
