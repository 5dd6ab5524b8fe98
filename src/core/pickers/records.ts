/** Any record that a picker offers; only the fields that the caller names are read. */
export type Choice = object;

export function field(record: Choice | null | undefined, name: string): unknown {
  return (record as Record<string, unknown> | null | undefined)?.[name];
}

export function textOf(record: Choice, name: string): string {
  const value = field(record, name);
  return value === null || value === undefined ? '' : String(value);
}

/** Two records are the same when their values are; a number matches its text form. */
export function sameValue(a: unknown, b: unknown): boolean {
  return a !== undefined && a !== null && String(a) === String(b);
}

export function containing<Row extends Choice>(
  rows: readonly Row[],
  labelField: string,
  keyword: string,
): readonly Row[] {
  return keyword ? rows.filter((row) => textOf(row, labelField).includes(keyword)) : rows;
}
