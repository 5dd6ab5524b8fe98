import type { ReactNode } from 'react';
import { scrollableAlert, toast, useAddedInView } from '@/core/ui';
import {
  canRemove,
  type DatedEntry,
  dateEntries,
  type EntryChange,
  type EntryRules,
} from '../rules/datedRows/dateEntries';
import { EntryBox } from './EntryBox';

export type ChangeEntries = (change: EntryChange) => void;

/** Changes entries by their rules, and says why where they refuse. */
export function changeEntries<Entry extends DatedEntry>(
  entries: readonly Entry[],
  rules: EntryRules<Entry>,
  onChange: (entries: Entry[]) => void,
): ChangeEntries {
  return (change) => {
    const { entries: next, wrong, refused } = dateEntries(entries, change, rules);
    if (wrong) toast.fail(wrong);
    if (refused) scrollableAlert('警告', refused);
    if (next !== entries) onChange([...next]);
  };
}

interface Props<Entry extends DatedEntry> {
  entries: readonly Entry[];
  rules: EntryRules<Entry>;
  change: ChangeEntries;
  fields: (entry: Entry) => ReactNode;
}

/** One box for each production date of a goods. */
export function EntryBoxes<Entry extends DatedEntry>({ entries, rules, change, fields }: Props<Entry>) {
  const last = useAddedInView(entries);
  return entries.map((entry, index) => (
    <EntryBox
      key={entry.key}
      ref={index === entries.length - 1 ? last : undefined}
      index={index}
      onRemove={canRemove(entries, index, rules) ? () => change({ do: 'remove', key: entry.key }) : undefined}
    >
      {fields(entry)}
    </EntryBox>
  ));
}
