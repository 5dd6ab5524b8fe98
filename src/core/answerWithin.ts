/** What the work answers, or `late` where that takes longer. The work itself goes on. */
export function answerWithin<Answer>(
  ms: number,
  work: Promise<Answer>,
  late: NoInfer<Answer>,
): Promise<Answer> {
  let clock: ReturnType<typeof setTimeout>;
  const patience = new Promise<Answer>((answer) => {
    clock = setTimeout(answer, ms, late);
  });
  return Promise.race([work, patience]).finally(() => clearTimeout(clock));
}
