import { useEffect, useState } from 'react';
import { createStore } from '../store';

const openLayers = createStore<readonly symbol[]>([]);

/** Registers an overlay while it is shown and tells whether it is the topmost. */
export function useLayer(): boolean {
  const [id] = useState(() => Symbol('layer'));
  useEffect(() => {
    openLayers.set([...openLayers.get(), id]);
    return () => openLayers.set(openLayers.get().filter((layer) => layer !== id));
  }, [id]);
  return openLayers.use().at(-1) === id;
}

export function useNoLayer(): boolean {
  return openLayers.use().length === 0;
}
