export const requestLimit = 30_000;

/** Gives up what takes longer: on poor connections an answer may never come. */
export async function withinLimit<Result>(
  work: (signal: AbortSignal) => Promise<Result>,
  milliseconds = requestLimit,
): Promise<Result> {
  const watch = new AbortController();
  const timer = setTimeout(() => watch.abort(), milliseconds);
  try {
    return await work(watch.signal);
  } finally {
    clearTimeout(timer);
  }
}
