import type { ReactNode } from 'react';
import { createStore } from '../store';

type OpenSheet = (close: () => void) => ReactNode;

export const openSheets = createStore<readonly OpenSheet[]>([]);

/** Shows a sheet on behalf of a plain function, over whichever screen is there. */
export function openSheet(render: OpenSheet): void {
  openSheets.set([...openSheets.get(), render]);
}

export function closeSheet(render: OpenSheet): void {
  openSheets.set(openSheets.get().filter((other) => other !== render));
}
