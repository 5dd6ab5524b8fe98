/** The company lives in China, wherever the machine stands. */
const aheadOfUtc = 8 * 3600_000;
const oneDay = 24 * 3600_000;

const real = () => Date.now();
let clock = real;

/** Lets `day` and `now` count from another day while something is made. */
export function madeOn<Made>(date: string, make: () => Made): Made {
  clock = () => Date.parse(`${date}T12:00+08:00`);
  try {
    return make();
  } finally {
    clock = real;
  }
}

const inChina = (time: number) => new Date(time + aheadOfUtc).toISOString();

/** yyyy-MM-dd, counted from today. */
export const day = (fromToday: number) => inChina(clock() + fromToday * oneDay).slice(0, 10);

/** yyyy-MM-dd hh:mm:ss */
export const now = () => inChina(clock()).slice(0, 19).replace('T', ' ');

/** The same form of a time that travelled as ISO text. */
export const localTime = (iso: string) => inChina(Date.parse(iso)).slice(0, 19).replace('T', ' ');
