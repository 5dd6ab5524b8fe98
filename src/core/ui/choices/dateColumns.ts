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

/** Reads a text in the mode's format; a longer text, such as one with seconds, reads as far as needed. */
export function readParts(text: string, mode: DateMode, now: DateParts): DateParts {
  const numbers = text.match(/\d+/g)?.map(Number) ?? [];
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

/** The texts sort like the times they stand for, so a limit is compared as far as the text goes. */
function optionsOf(part: Part, parts: DateParts, mode: DateMode, { min, max }: DateLimits, now: DateParts) {
  const around = part === 'year' ? yearsAround : 0;
  const from = around
    ? Math.min(parts.year, min ? Number(min.slice(0, 4)) : now.year - around)
    : rules[part].first;
  const to = around
    ? Math.max(parts.year, max ? Number(max.slice(0, 4)) : now.year + around)
    : lastOf(part, parts);
  const values = Array.from({ length: to - from + 1 }, (_, index) => from + index);
  return values.filter((value) => {
    const text = writeParts({ ...parts, [part]: value }, mode, part);
    return (!min || text >= min.slice(0, text.length)) && (!max || text <= max.slice(0, text.length));
  });
}

/** The columns to choose from, and the parts moved to the nearest ones on offer. */
export function dateColumns(
  wanted: DateParts,
  mode: DateMode,
  limits: DateLimits,
  now: DateParts,
): { parts: DateParts; columns: DateColumn[] } {
  const parts = { ...wanted };
  const columns = partsOf[mode].map((part) => {
    const values = optionsOf(part, parts, mode, limits, now);
    const below = values.filter((value) => value <= parts[part]).at(-1);
    parts[part] = below ?? values[0] ?? parts[part];
    return { part, options: values.map((value) => ({ value, label: `${value}${rules[part].unit}` })) };
  });
  return { parts, columns };
}
