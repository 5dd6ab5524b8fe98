import { encodeGbk } from './escpos/gbk';

/** Columns that a text takes on paper: the printer gives a character one column per byte. */
export function textWidth(text: string): number {
  return encodeGbk(text).length;
}

export type Column = string | number | null | undefined;

/** Columns of the last line when the joined texts run on, each after the first one column behind the one before it. */
function lastRowWidth(columns: readonly string[], width: number): number {
  const last = columns.join('').length - 1;
  let row = 0;
  let at = 0;
  for (const [index, column] of columns.entries()) {
    for (let place = 0; place < column.length; place += 1) {
      const own = textWidth(column.charAt(place));
      row += own + (index > 0 && place === 0 ? 1 : 0);
      if (row > width && at < last) row = own;
      at += 1;
    }
  }
  return row;
}

/** Cuts a text into lines; the last character stays on the last line even where it is a column too wide. */
function cut(text: string, width: number): string[] {
  const lines = [''];
  let used = 0;
  for (let at = 0; at < text.length; at += 1) {
    const own = textWidth(text.charAt(at));
    used += own;
    if (used > width && at < text.length - 1) {
      lines.push('');
      used = own;
    }
    lines[lines.length - 1] += text.charAt(at);
  }
  return lines;
}

/** Counts with their units: 1箱6瓶. */
const quantity = /^-?(?:\d+(?:\.\d+)?[^\d./]+)+$/;

/** The place of a quantity that begins on one line and ends on the next, or -1. The first text may always break. */
function tornQuantity(texts: readonly string[], lines: readonly string[], gaps: readonly number[]): number {
  const breaks = lines.slice(0, -1).map((_, index) => lines.slice(0, index + 1).join('').length);
  let start = 0;
  return texts.findIndex((text, index) => {
    const from = start;
    start += text.length + (gaps[index] ?? 0);
    return index > 0 && quantity.test(text) && breaks.some((at) => from < at && at < from + text.length);
  });
}

/** Lays texts out on lines of so many columns. A text longer than a line counts on the printer's own wrapping. */
export function ticketLayout(width: number) {
  const fillLine = (fill = '-') => fill.charAt(0).repeat(width);

  return {
    fillLine,

    /** One text at the left margin, one at the right. */
    inline(left: string, right = '', fill = ' '): string {
      const rest = width - (textWidth(left + right) % width);
      return left + fill.charAt(0).repeat(rest) + right;
    },

    fillAround(text: string, fill = '-'): string {
      const rest = width - textWidth(text);
      if (rest <= 0) return text;
      const before = Math.round(rest / 2);
      return fill.charAt(0).repeat(before) + text + fill.charAt(0).repeat(rest - before);
    },

    /** Columns spread over the line; what is empty or the number 0 has no column. */
    inlineArr(columns: readonly Column[], fill = ' '): string[] {
      const texts = columns.filter(Boolean).map(String);
      if (texts.length === 0) return [fillLine(fill)];
      const slack = width - (lastRowWidth(texts, width) % width);
      const last = texts.length - 1;
      const gap = Math.max(1, Math.floor(slack / last));
      const others = gap * (last - 1);
      const lastGap = slack > others ? slack - others : slack;
      const gaps = texts.map((_, index) => (index === last ? 0 : index === last - 1 ? lastGap : gap));
      const line = texts.map((text, index) => text + fill.charAt(0).repeat(gaps[index] ?? 0)).join('');
      const lines = cut(line, width);
      const torn = tornQuantity(texts, lines, gaps);
      if (torn < 0) return lines;
      return [...this.inlineArr(texts.slice(0, torn), fill), ...this.inlineArr(texts.slice(torn), fill)];
    },
  };
}
