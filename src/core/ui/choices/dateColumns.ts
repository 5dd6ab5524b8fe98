export type DateMode = 'date' | 'time' | 'datetime' | 'year' | 'month';

type Part = 'year' | 'month' | 'day' | 'hour' | 'minute';
type DateParts = Record<Part, number>;

interface PartRule {
  /** What stands before the part in the text. */
  before: string;
  unit: string;
  first: number;
  last: number;
}

const rules: Record<Part, PartRule> = {
  year: { before: '', unit: '年', first: 0, last: 9999 },
  month: { before: '-', unit: '月', first: 1, last: 12 },
  day: { before: '-', unit: '日', first: 1, last: 31 },
  hour: { before: ' ', unit: '时', first: 0, last: 23 },
  minute: { before: ':', unit: '分', first: 0, last: 59 },
};

const partsOf: Record<DateMode, readonly Part[]> = {
  date: ['year', 'month', 'day'],
  time: ['hour', 'minute'],
  datetime: ['year', 'month', 'day', 'hour', 'minute'],
  year: ['year'],
  month: ['year', 'month'],
};

/** Years offered before and after the current one when the caller sets no limits. */
const yearsAround = 30;
/** Farther away stand licences without an end (9999) and days that nobody set (0001): no rows lead up to them. */
const farthestYears = 200;

export interface DateLimits {
  min?: string;
  max?: string;
}

interface DateColumn {
  part: Part;
  options: { value: number; label: string }[];
}

export function partsOfDate(date: Date): DateParts {
  return {
    year: date.getFullYear(),
    month: date.getMonth() + 1,
    day: date.getDate(),
    hour: date.getHours(),
    minute: date.getMinutes(),
  };
}

/**
 * Reads a text in the mode's format, also half a date that was typed without hyphens; a longer text, such as one with
 * seconds, reads as far as needed.
 */
export function readParts(text: string, mode: DateMode, now: DateParts): DateParts {
  const hyphened = text.replace(/^(\d{4})(\d\d?)/, '$1-$2-');
  const numbers = hyphened.match(/\d+/g)?.map(Number) ?? [];
  const skipped = mode === 'time' && numbers.length > 3 ? 3 : 0;
  const read = { ...now };
  partsOf[mode].forEach((part, index) => {
    read[part] = numbers[index + skipped] ?? now[part];
  });
  return read;
}

export function writeParts(parts: DateParts, mode: DateMode, upTo?: Part): string {
  const list = partsOf[mode];
  const shown = upTo ? list.slice(0, list.indexOf(upTo) + 1) : list;
  return shown
    .map((part, index) => {
      const digits = String(parts[part]).padStart(part === 'year' ? 4 : 2, '0');
      return index === 0 ? digits : rules[part].before + digits;
    })
    .join('');
}

function lastOf(part: Part, parts: DateParts): number {
  return part === 'day' ? new Date(parts.year, parts.month, 0).getDate() : rules[part].last;
}

const range = (first: number, last: number) =>
  Array.from({ length: last - first + 1 }, (_, index) => first + index);

/** Years have no first and last of their own: a limit ends them, or the distance from today. */
function yearsWithin({ min, max }: DateLimits, chosen: number, now: number): number[] {
  const isNear = (year: number) => Math.abs(year - now) <= farthestYears;
  const end = (limit: string | undefined, usual: number) => {
    const year = Number(limit?.slice(0, 4) || usual);
    return isNear(year) ? year : usual;
  };
  const first = end(min, now - yearsAround);
  const last = end(max, now + yearsAround);
  if (isNear(chosen)) return range(Math.min(chosen, first), Math.max(chosen, last));
  return [...range(first, last), chosen].sort((one, other) => one - other);
}

/** The texts sort like the times they stand for, so a limit is compared as far as the text goes. */
const isWithin = ({ min, max }: DateLimits, text: string): boolean =>
  (!min || text >= min.slice(0, text.length)) && (!max || text <= max.slice(0, text.length));

/** The columns to choose from, and the parts moved to the nearest ones on offer. */
export function dateColumns(
  wanted: DateParts,
  mode: DateMode,
  limits: DateLimits,
  now: DateParts,
): { parts: DateParts; columns: DateColumn[] } {
  const parts = { ...wanted };
  const columns = partsOf[mode].map((part) => {
    const all =
      part === 'year'
        ? yearsWithin(limits, parts.year, now.year)
        : range(rules[part].first, lastOf(part, parts));
    const values = all.filter((value) =>
      isWithin(limits, writeParts({ ...parts, [part]: value }, mode, part)),
    );
    const below = values.filter((value) => value <= parts[part]).at(-1);
    parts[part] = below ?? values[0] ?? parts[part];
    return { part, options: values.map((value) => ({ value, label: `${value}${rules[part].unit}` })) };
  });
  return { parts, columns };
}
