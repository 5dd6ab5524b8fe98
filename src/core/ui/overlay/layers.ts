import { type RefObject, useLayoutEffect } from 'react';
import { useLatest } from '../../useLatest';
import { createStore } from '../store';

/** What a step back does in each open overlay, the topmost last. */
const openLayers = createStore<readonly Readonly<RefObject<() => void>>[]>([]);

/** Longer than an overlay takes to rise, or to give the window back to what lay below. */
const settleMs = 250;
let changedAt = Number.NEGATIVE_INFINITY;

function setLayers(layers: ReturnType<typeof openLayers.get>): void {
  changedAt = Date.now();
  openLayers.set(layers);
}

/**
 * Runs it at once, or when the overlay that is opening or closing has come to rest: neither browser nor phone gives the
 * keyboard to a field before. Returns what calls it off.
 */
export function onceAtRest(run: () => void): (() => void) | undefined {
  const wait = changedAt + settleMs - Date.now();
  if (wait <= 0) {
    run();
    return undefined;
  }
  const timer = setTimeout(run, wait);
  return () => clearTimeout(timer);
}

/** Registers an overlay while it is shown and tells whether it is the topmost. */
export function useLayer(onBack: () => void): boolean {
  const back = useLatest(onBack);
  // Ahead of the effects inside: a field there must know that it is rising.
  useLayoutEffect(() => {
    setLayers([...openLayers.get(), back]);
    return () => setLayers(openLayers.get().filter((layer) => layer !== back));
  }, []);
  return openLayers.use().at(-1) === back;
}

export function useLayerCount(): number {
  return openLayers.use().length;
}

export function isLayerOpen(): boolean {
  return openLayers.get().length > 0;
}

/** Does in the topmost overlay what the back key of a phone does. */
export function stepBackInTopLayer(): void {
  openLayers.get().at(-1)?.current();
}
