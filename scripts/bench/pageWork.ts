import type { CDPSession } from '@playwright/test';

interface TraceEvent {
  name: string;
  pid: number;
  tid: number;
  /** Microseconds that the thread itself ran, whatever else the machine was doing. */
  tdur?: number;
  args?: { name?: string };
}

/** Milliseconds of processor that the page's own thread takes for an action and what follows from it, task by task. */
export async function pageTasks(session: CDPSession, action: () => Promise<void>): Promise<number[]> {
  const events: TraceEvent[] = [];
  const collect = ({ value }: { value: unknown[] }) => events.push(...(value as TraceEvent[]));
  session.on('Tracing.dataCollected', collect);
  await session.send('Tracing.start', { traceConfig: { includedCategories: ['toplevel', '__metadata'] } });
  await action();
  const complete = new Promise((resolve) => session.once('Tracing.tracingComplete', resolve));
  await session.send('Tracing.end');
  await complete;
  session.off('Tracing.dataCollected', collect);
  const pages = events
    .filter(({ name, args }) => name === 'thread_name' && args?.name === 'CrRendererMain')
    .map(({ pid, tid }) => `${pid}-${tid}`);
  const tasks = events.filter(
    ({ name, pid, tid }) => name.endsWith('RunTask') && pages.includes(`${pid}-${tid}`),
  );
  if (tasks.length === 0) throw new Error('The browser told nothing of its work.');
  return tasks.map(({ tdur = 0 }) => tdur / 1000);
}

/** The sum of them. */
export async function pageWork(session: CDPSession, action: () => Promise<void>): Promise<number> {
  return (await pageTasks(session, action)).reduce((sum, time) => sum + time, 0);
}
