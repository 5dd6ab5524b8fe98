/** A browser starts no task of a page that is closed. */
export function registerBackgroundTask(_name: string, _task: () => Promise<void>): void {}
