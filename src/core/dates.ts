type DateLike = Date | number | string | null | undefined;

/** A day with or without separators; it does not know how long a month is. */
export const datePattern = /^\d{4}[-—]?(0\d|1[0-2])[-—]?([0-2]\d|3[01])$/;

/** The date-time of "yyyy-MM-dd" with or without " hh:mm:ss"; parts beyond their range carry over. */
export function getDate(text: string | null | undefined): Date | undefined {
  if (!text?.includes('-')) return undefined;
  const [day = '', time = '00:00:00'] = text.split(' ');
  const [year, month, date] = day.split('-');
  if (!year || !month || !date) return undefined;
  const [hour, minute, second] = time.split(':').map(Number);
  const read = new Date(Number(year), Number(month) - 1, Number(date), hour || 0, minute || 0, second || 0);
  return Number.isNaN(read.getTime()) ? undefined : read;
}

function toDate(date: DateLike): Date {
  if (date === null || date === undefined) return new Date();
  return (typeof date === 'string' && getDate(date)) || new Date(date);
}

export function formatDate(date: DateLike, pattern: string): string {
  const when = toDate(date);
  const year = String(when.getFullYear()).padStart(4, '0');
  const parts: [RegExp, number][] = [
    [/M+/, when.getMonth() + 1],
    [/d+/, when.getDate()],
    [/h+/, when.getHours()],
    [/m+/, when.getMinutes()],
    [/s+/, when.getSeconds()],
    [/q+/, Math.floor(when.getMonth() / 3) + 1],
    [/S/, when.getMilliseconds()],
  ];
  return parts.reduce(
    (text, [run, value]) =>
      text.replace(run, (found) => (found.length === 1 ? String(value) : String(value).padStart(2, '0'))),
    pattern.replace(/y+/, (found) => year.slice(-found.length)),
  );
}

export function formatNow(pattern: string): string {
  return formatDate(new Date(), pattern);
}

export function formatDateyyyyMMdd(date?: DateLike): string {
  const when = toDate(date);
  return Number.isNaN(when.getTime()) ? '' : formatDate(when, 'yyyy-MM-dd');
}

export function formatDateyyyyMM(date: DateLike): string {
  return date ? formatDate(date, 'yyyy-MM') : '';
}

export function getCurrentFrist(): string {
  return formatNow('yyyy-MM-01');
}

export function parseDateyyyyMMdd(text: string | null | undefined): Date {
  const [year, month, day] = (text ?? '').split('-');
  if (!year || !month || day === undefined) return new Date();
  return new Date(Number(year), Number(month) - 1, Number(day));
}

/** The same day a month earlier, or that month's last day. */
export function getlastMonth(date?: DateLike): Date {
  const when = toDate(date);
  const lastDay = new Date(when.getFullYear(), when.getMonth(), 0).getDate();
  const earlier = new Date(when);
  earlier.setMonth(when.getMonth() - 1, Math.min(when.getDate(), lastDay));
  return earlier;
}

interface ProduceDateText {
  text: string;
  /** What to tell the user when the typed digits are no date. */
  error?: string;
}

/** The text that a production-date field keeps; called on every keystroke. */
export function readProduceDate(
  typed: string | null | undefined,
  message = '生产日期格式错误！请输入20220101或者2022-01-01格式!',
  format = 'yyyy-MM-dd',
): ProduceDateText {
  const text = (typed ?? '').slice(0, format.length);
  const digits = text.replace(/\D/g, '');
  if (digits.length < format.length - 2) return { text };
  if (!datePattern.test(digits)) return { text: '', error: message };
  return {
    text: `${digits.slice(0, 4)}-${digits.slice(4, 6)}-${digits.slice(6)}`.slice(0, format.length),
  };
}
