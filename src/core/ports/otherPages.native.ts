/** A phone shows the client once. */
export const watchOtherPages = () => () => undefined;

export const startAnew = (): void => undefined;
