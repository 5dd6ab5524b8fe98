/** What most lists know a row by. Those that mix kinds of documents number each kind by itself. */
interface KnownRow {
  id?: number | string | null;
  type?: number | string | null;
}

export const idOf = ({ type, id }: KnownRow) => `${type}-${id}`;

/** Rows that nothing tells apart, as in reports, are known by their place among one another: a list draws no key twice. */
export function rowKeys<Row extends object>(rows: readonly Row[], keyOf: (row: Row) => string): string[] {
  const seen = new Map<string, number>();
  return rows.map((row) => {
    const key = keyOf(row);
    const before = seen.get(key) ?? 0;
    seen.set(key, before + 1);
    return before > 0 ? `${key} ${before}` : key;
  });
}
