import { type RefObject, useCallback, useEffect, useRef, useState } from 'react';
import { locationRange } from '../constants';
import { type Fix, watchFixes } from '../ports/location';
import { askPermission } from '../ports/permissions';
import { alertBox } from '../ui';
import { checkPosition, type PositionState } from './checkPosition';
import { type LocatedFix, locate, withAddress } from './currentPosition';

interface Options {
  /** Metres that a fresh fix may lie away from the held position. */
  range?: number;
  /** How many fixes refine the held position after the screen opened or `hold` was called. */
  fixes?: number;
}

interface HeldPosition {
  position: LocatedFix | null;
  /** The same at any moment: a better one may come while a press is under way. */
  here: Readonly<RefObject<LocatedFix | null>>;
  /** Until the first fix, or the answer that there will be none. */
  waiting: boolean;
  /** Takes a position and lets the next fixes refine it. */
  hold: (position: LocatedFix) => void;
  /**
   * Takes a fresh fix and compares. Unless the device stood still, the fresh fix is held from then on, so that a second
   * press goes through.
   */
  check: () => Promise<{ state: PositionState | 'no fix'; fresh?: LocatedFix }>;
}

/** Says why a record can't be saved yet where its user stands. */
export function refusePosition(state: 'moved' | 'unknown'): void {
  const text =
    state === 'unknown'
      ? '定位出错，请重新操作！'
      : `最新定位位置与当前位置偏差大于：${locationRange}米,当前位置更新为最新定位位置，请重新点击保存！`;
  alertBox({ title: '警告', text });
}

/** The position that a screen saves with its record, kept current while the screen is open. */
export function useHeldPosition({ range = locationRange, fixes = 2 }: Options = {}): HeldPosition {
  const [position, setPosition] = useState<LocatedFix | null>(null);
  const [waiting, setWaiting] = useState(true);
  const here = useRef(position);
  const running = useRef(() => {});
  const keep = useCallback((next: LocatedFix) => {
    here.current = next;
    setPosition(next);
    setWaiting(false);
  }, []);

  const watch = useCallback(() => {
    let taken = 0;
    let left = false;
    let newest = 0;
    /** Where the address was last looked up. */
    let named = here.current?.address ? here.current : null;
    let stop = () => {};
    const refine = async (fix: Fix) => {
      if (taken >= fixes) return;
      taken += 1;
      const own = taken;
      if (taken === fixes) stop();
      // A device that stands still reports every second: its address is known, unless the phone names a better one.
      const still = !fix.address && checkPosition(named, fix, range) === 'ok' ? named : null;
      const { latitude, longitude } = fix;
      const located = still ? { ...still, latitude, longitude } : await withAddress(fix);
      if (left || own < newest) return;
      newest = own;
      if (!still && located.address) named = located;
      keep(located);
    };
    const start = async () => {
      const granted = await askPermission('exactLocation').catch(() => false);
      if (left) return;
      if (granted) stop = watchFixes(refine);
      else setWaiting(false);
    };
    void start();
    return () => {
      left = true;
      stop();
    };
  }, [fixes, range, keep]);

  useEffect(() => {
    running.current = watch();
    return () => running.current();
  }, [watch]);

  const hold = useCallback(
    (next: LocatedFix) => {
      keep(next);
      running.current();
      running.current = watch();
    },
    [keep, watch],
  );

  const check = useCallback(async () => {
    const fresh = await locate();
    if (!fresh) return { state: 'no fix' as const };
    // The first position may still wait for its address, or have found none.
    const state = checkPosition(here.current ?? fresh, fresh, range);
    if (state !== 'ok' || !here.current?.address) keep(fresh);
    return { state, fresh };
  }, [keep, range]);

  return { position, here, waiting, hold, check };
}
