import { type RefObject, useEffect } from 'react';
import { useLatest } from '../../useLatest';
import { createStore } from '../store';

/** What a step back does in each open overlay, the topmost last. */
const openLayers = createStore<readonly Readonly<RefObject<() => void>>[]>([]);

/** Registers an overlay while it is shown and tells whether it is the topmost. */
export function useLayer(onBack: () => void): boolean {
  const back = useLatest(onBack);
  useEffect(() => {
    openLayers.set([...openLayers.get(), back]);
    return () => openLayers.set(openLayers.get().filter((layer) => layer !== back));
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
