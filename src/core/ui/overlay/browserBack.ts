/** Phones tell their overlays about the back key themselves. */
export function giveBrowserBackToLayers(): void {}
