import type { NumberLike } from '@/core/numbers';
import { isSameBatch, typedEntryDate } from './entryDates';

/** What was counted or picked of one production date and batch. */
export interface DatedEntry {
  key?: string;
  produceDate?: string | null;
  batch?: string | null;
  /** Count of the largest unit. */
  largeDataInventory?: NumberLike;
  littleDataInventory?: NumberLike;
}

/** `unit` is the one that the little figure counts. */
type CountField = 'large' | 'little' | 'unit';

export type EntryChange =
  | { do: CountField | 'date' | 'batch'; key?: string; text: string }
  | { do: 'remove'; key?: string }
  | { do: 'add' };

/** In what the screens and scan panels differ that take quantities by production date. */
export interface EntryRules<Entry extends DatedEntry> {
  /** The entry with its quantity, after one of its figures changed. */
  count: (entry: Entry, field: CountField, text: string) => Entry;
  /** What a date field keeps of its text, and what to say when the digits are no date. */
  readDate: (text: string) => { text: string; error?: string };
  /** Every entry needs such a date before the next one is added. */
  isDate: (text: string) => boolean;
  noDate: string;
  /** The next entry, made from the first one. */
  add: (first: Entry) => Entry;
  /** Entries that can't be removed, besides the first. */
  stays?: (entry: Entry) => boolean;
  /** Said while a date is typed that another entry of the same batch has. */
  sameDate?: string;
}

interface EntriesStep<Entry> {
  entries: readonly Entry[];
  /** What is wrong with the text that was typed. */
  wrong?: string;
  /** Why no entry was added. */
  refused?: string;
}

/** The entries of one goods after a change by the user. */
export function dateEntries<Entry extends DatedEntry>(
  entries: readonly Entry[],
  change: EntryChange,
  rules: EntryRules<Entry>,
): EntriesStep<Entry> {
  if (change.do === 'add') {
    const [first] = entries;
    if (!first) return { entries };
    const dated = entries.every(({ produceDate }) => rules.isDate(typedEntryDate(produceDate ?? '')));
    return dated ? { entries: [...entries, rules.add(first)] } : { entries, refused: rules.noDate };
  }
  const place = entries.findIndex(({ key }) => key === change.key);
  const entry = entries[place];
  if (!entry) return { entries };
  if (change.do === 'remove') {
    return { entries: canRemove(entries, place, rules) ? entries.filter((one) => one !== entry) : entries };
  }
  const put = (next: Entry, wrong?: string) => ({
    entries: entries.map((one) => (one === entry ? next : one)),
    wrong,
  });
  if (change.do === 'batch') return put({ ...entry, batch: change.text });
  if (change.do !== 'date') return put(rules.count(entry, change.do, change.text));

  const { text: produceDate, error } = rules.readDate(change.text);
  const next = { ...entry, produceDate };
  const taken = rules.isDate(produceDate) && entries.some((one) => one !== entry && isSameBatch(one, next));
  return rules.sameDate && taken ? { entries, wrong: rules.sameDate } : put(next, error);
}

export function canRemove<Entry extends DatedEntry>(
  entries: readonly Entry[],
  place: number,
  { stays }: Pick<EntryRules<Entry>, 'stays'>,
): boolean {
  const entry = entries[place];
  return place > 0 && entry !== undefined && !stays?.(entry);
}
