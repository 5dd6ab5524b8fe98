/** A phone shows the client once. */
export const watchOtherPages = () => () => undefined;

export const inOnePage = (_name: string, task: () => Promise<void>) => task();

export const startAnew = (): void => undefined;
