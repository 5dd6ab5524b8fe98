import { toFixed } from './numbers';

/** The fields of a record that came as null. Spreads and `without` carry the mark along; JSON text leaves it out. */
const cameAsNull = Symbol('came as null');

type Received = Record<string, unknown> & { [cameAsNull]?: string[] };

function dropNulls(list: unknown[]): void {
  let kept = 0;
  for (const member of list) if (member !== null) list[kept++] = member;
  list.length = kept;
}

/**
 * The service and the database write null for what is empty: a list, a text, a record. Here it becomes undefined, so
 * that default values, `?.` and optional fields cover it and nobody has to think of null. `toJson` turns it back, so
 * that a record returns to the service as it came. Lists come without their nulls: a joined query that found nothing
 * writes one where a row would be. Changes the value itself, which must be fresh.
 */
export function received<Value>(value: Value): Value {
  if (typeof value !== 'object' || value === null) return (value ?? undefined) as Value;
  if (Array.isArray(value)) dropNulls(value);
  const record = value as Received;
  let emptied: string[] | undefined;
  // A list of the names of each of ten thousand rows would take longer than all the rest.
  for (const name in record) {
    const field = record[name];
    if (field === null) {
      record[name] = undefined;
      emptied ??= [];
      emptied.push(name);
    } else if (typeof field === 'object') received(field);
  }
  if (emptied) record[cameAsNull] = emptied;
  return value;
}

export function fromJson<Value>(text: string): Value | undefined {
  return received(JSON.parse(text));
}

/**
 * Leaves out what is undefined, unless it came as null, and the noise of binary fractions: 1.1 times 12 is 13.2. The price
 * of a piece keeps enough digits for that of its boxes.
 */
export function toJson(value: unknown): string {
  return JSON.stringify(value, function (this: Received, name, field) {
    if (typeof field === 'number')
      return Number.isInteger(field) ? field : toFixed(field.toPrecision(14), 12);
    return field === undefined && this[cameAsNull]?.includes(name) ? null : field;
  });
}
