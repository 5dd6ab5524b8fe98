type InTurn = <Answer>(task: () => Promise<Answer>) => Promise<Answer>;

/** Makes a queue, in which each task begins when the one before has ended, in whatever way. */
export function newQueue(): InTurn {
  let last: Promise<unknown> = Promise.resolve();
  return (task) => {
    const answer = last.then(task);
    last = answer.catch(() => undefined);
    return answer;
  };
}
