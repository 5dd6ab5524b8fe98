/** A phone shows the client once. */
export const watchOtherPages = () => () => undefined;

export const thisPage = undefined;

export const onceClosed = (_page: string | undefined, task: () => Promise<void>) => task();

export const startAnew = (): void => undefined;
