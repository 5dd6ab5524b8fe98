export interface GoodsIdentity {
  goodsId?: number | string | null;
  promotionId?: number | string | null;
  orientId?: number | string | null;
  /** The prepayment of a supplier who is not chosen now: `orientId` while he is. */
  otherTie?: { orientId?: number | string | null };
  produceDate?: string | null;
  gift?: number | string | null;
}

/** Two document lines with the same key are the same line. */
export function getGoodsKey(line: GoodsIdentity): string {
  return `${line.goodsId}-${line.promotionId || 'nopromotion'}-${line.orientId || line.otherTie?.orientId || 'noorient'}`;
}

export function getGoodsKeyWithDate(line: GoodsIdentity): string {
  return `${getGoodsKey(line)}-${line.produceDate || 'nodate'}-${line.gift || 'nogift'}`;
}

export function list2Obj<Item extends object>(
  list: readonly Item[] | null | undefined,
  key: keyof Item,
): Record<string, Item>;
export function list2Obj<Item extends object, Value extends keyof Item>(
  list: readonly Item[] | null | undefined,
  key: keyof Item,
  value: Value,
): Record<string, Item[Value]>;
export function list2Obj<Item extends object>(
  list: readonly Item[] | null | undefined,
  key: keyof Item,
  value?: keyof Item,
): Record<string, unknown> {
  return Object.fromEntries((list ?? []).map((item) => [item[key], value ? item[value] : item]));
}

/** Fills the target's own empty fields in place; fields that only the defaults have are not added. */
export function ObjSetDefaultVal<Target extends object>(target: Target, defaults: Partial<Target>): Target {
  for (const name of Object.keys(target) as (keyof Target)[]) {
    const value = defaults[name];
    if (!target[name] && value !== undefined) target[name] = value as Target[keyof Target];
  }
  return target;
}

/** A copy without some fields. Symbols come along: by one of them a record goes back to the service as it came. */
export function without<Source extends object>(source: Source, fields: readonly string[]): Partial<Source> {
  const kept = Reflect.ownKeys(source).filter((name) => !fields.includes(name as string));
  return Object.fromEntries(kept.map((name) => [name, source[name as keyof Source]])) as Partial<Source>;
}

/** A copy with some ids and codes as numbers, as rules compare them: drafts and tables of the device may hold text. */
export function withNumbers<Source extends object>(source: Source, fields: readonly string[]): Source {
  const record = source as Record<string, unknown>;
  const written = fields.filter((name) => typeof record[name] === 'string' && /^\d+$/.test(record[name]));
  if (written.length === 0) return source;
  return { ...source, ...Object.fromEntries(written.map((name) => [name, Number(record[name])])) };
}

export function isEmptyObj(value: object | null | undefined): boolean {
  return !value || Object.keys(value).length === 0;
}

function isFilledObject(value: unknown): value is Record<string, unknown> {
  return typeof value === 'object' && !Array.isArray(value) && !isEmptyObj(value);
}

function serviceFieldName(name: string): string {
  const lowered = /^[A-Z]/.test(name) ? name.toLowerCase() : name;
  const [first = '', ...later] = lowered.split('_');
  if (later.length === 0) return lowered;
  return (
    first.slice(0, -1) +
    first.slice(-1).toLowerCase() +
    later.map((piece) => piece.charAt(0).toUpperCase() + piece.slice(1)).join('')
  );
}

function converted(value: unknown): unknown {
  if (Array.isArray(value)) return isFilledObject(value[0]) ? value.map((item) => objKeysSort(item)) : value;
  return isFilledObject(value) ? objKeysSort(value) : value;
}

/** Turns a database row, with all rows inside it, into the field names of the service. */
export function objKeysSort(row: object | null | undefined): Record<string, unknown> {
  const renamed = Object.fromEntries(
    Object.entries(row ?? {}).map(([name, value]) => [serviceFieldName(name), converted(value)]),
  );
  return Object.fromEntries(Object.entries(renamed).sort(([a], [b]) => (a < b ? -1 : 1)));
}
