/** The company lives in China, wherever the machine stands. */
const aheadOfUtc = 8 * 3600_000;
const oneDay = 24 * 3600_000;

const inChina = (time: number) => new Date(time + aheadOfUtc).toISOString();

const { DAY } = process.env;
/** With `DAY` set to another day (yyyy-MM-dd) the company lives on that one, at the hour that it is. */
export const ahead = DAY ? Date.parse(DAY) - Date.parse(inChina(Date.now()).slice(0, 10)) : 0;

const real = () => Date.now() + ahead;
let clock = real;

/** Lets all of this module count from another hour (yyyy-MM-dd hh) while something is made. */
export function madeAt<Made>(hour: string, make: () => Made): Made {
  clock = () => Date.parse(`${hour.replace(' ', 'T')}:00+08:00`);
  try {
    return make();
  } finally {
    clock = real;
  }
}

const written = (time: number) => inChina(time).slice(0, 19).replace('T', ' ');

/** yyyy-MM-dd, counted from today. */
export const day = (fromToday: number) => inChina(clock() + fromToday * oneDay).slice(0, 10);

/** yyyy-MM-dd hh:mm:ss */
export const now = () => written(clock());

/** The same form of a time that travelled as ISO text. */
export const localTime = (iso: string) => written(Date.parse(iso));

const workStart = 8 * 3600_000;

/**
 * The same form of what happened at a time (hh:mm:ss) some days ago. Of today only a part has passed: what a working day
 * brings is drawn together before now.
 */
export function past(daysAgo: number, time: string): string {
  const date = day(-daysAgo);
  if (daysAgo > 0) return `${date} ${time}`;
  const midnight = Date.parse(`${date}T00:00+08:00`);
  // Just after midnight all of it would fall together.
  const passed = Math.max(clock() - midnight, 60_000);
  const start = Math.min(workStart, 0.75 * passed);
  const worked = Date.parse(`${date}T${time}+08:00`) - midnight - workStart;
  return written(midnight + start + (Math.max(0, worked) * (passed - start)) / (oneDay - workStart));
}
