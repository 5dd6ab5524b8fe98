import type { Ref } from 'react';

/** How the scanner asks a panel for its result: nothing after the panel has said what is wrong. */
export interface ScanPanelHandle<Result> {
  getData: () => Result | undefined | Promise<Result | undefined>;
}

export interface ScanPanelProps<Data, Result> {
  /** What the scanned barcode found; another list starts the panel anew. */
  data: readonly Data[];
  childRef: Ref<ScanPanelHandle<Result>>;
}
