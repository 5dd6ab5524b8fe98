import type { ReactNode } from 'react';
import { createStore } from '../store';

interface OpenSheet {
  id: number;
  render: (close: () => void) => ReactNode;
}

/** One that closes under another leaves that one as it is. */
export const openSheets = createStore<readonly OpenSheet[]>([]);

let lastId = 0;

/** Shows a sheet on behalf of a plain function, over whichever screen is there. */
export function openSheet(render: OpenSheet['render']): void {
  lastId += 1;
  openSheets.set([...openSheets.get(), { id: lastId, render }]);
}

export function closeSheet(id: number): void {
  openSheets.set(openSheets.get().filter((sheet) => sheet.id !== id));
}
