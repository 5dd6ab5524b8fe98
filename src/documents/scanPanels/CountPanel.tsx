import CirclePlus from 'lucide-react-native/icons/circle-plus';
import { useMemo, useRef } from 'react';
import { StyleSheet, type TextInput, View } from 'react-native';
import { companyHas } from '@/core/company';
import type { NumberLike } from '@/core/numbers';
import { Field, FieldRow, Figure, IconButton, Txt } from '@/core/ui';
import { getLargeAndLittleNumber } from '@/core/units';
import { fieldText } from '../parts/fieldText';
import {
  type CountedEntry,
  type CountKind,
  countRules,
  isCounted,
  largestUnitOf,
} from '../rules/datedRows/counting';
import { type ChangeEntries, changeEntries, EntryBoxes } from './EntryBoxes';
import { PanelFrame } from './PanelFrame';

interface Props<Entry extends CountedEntry> {
  entries: readonly Entry[];
  kind: CountKind;
  onChange: (entries: Entry[]) => void;
  /** Before the counts: 盘点 or 清点. */
  label?: string;
  /** Off where the counting worker must not know what the books say. */
  showStock?: boolean;
}

/** The entries of one goods that is counted by production date and batch. */
export function CountPanel<Entry extends CountedEntry>(props: Props<Entry>) {
  const { entries, kind, onChange, label = '盘点', showStock = true } = props;
  const rules = useMemo(() => countRules<Entry>(kind), [kind]);
  const change = changeEntries(entries, rules, onChange);
  const [goods] = entries;
  return (
    <PanelFrame
      title={
        <View style={styles.row}>
          <Txt size={17} bold style={styles.fill}>
            {goods?.goodsName}
            {goods?.packNorms ? ` (${goods.packNorms})` : ''}
          </Txt>
          {goods ? (
            <IconButton
              icon={CirclePlus}
              label="增加一条"
              color="accent"
              atEdge
              onPress={() => change({ do: 'add' })}
            />
          ) : null}
        </View>
      }
      facts={[`条码:${goods?.barcode ?? ''}`]}
    >
      <EntryBoxes
        entries={entries}
        rules={rules}
        change={change}
        fields={(entry) => (
          <CountFields
            entry={entry}
            leads={entry === goods}
            label={label}
            showStock={showStock}
            change={change}
          />
        )}
      />
    </PanelFrame>
  );
}

interface FieldsProps {
  entry: CountedEntry;
  /** Typing starts here. */
  leads: boolean;
  label: string;
  showStock: boolean;
  change: ChangeEntries;
}

function CountFields({ entry, leads, label, showStock, change }: FieldsProps) {
  const pieces = useRef<TextInput>(null);
  const { key, gus, unit, stock, produceDate, batch } = entry;
  const boxes = largestUnitOf(entry)?.unitName;
  const held = getLargeAndLittleNumber({ gus, unit, basicNumber: stock });
  const batches = companyHas('batchEnable');
  // A 0 that stands there can't be typed: of an uncounted entry it is only a hint.
  const figure = (count: NumberLike) =>
    isCounted(entry) ? { value: fieldText(count) } : { placeholder: fieldText(count) || undefined };
  return (
    <>
      <FieldRow columns={boxes ? 2 : 1}>
        {boxes ? (
          <Field
            label={label}
            keyboard="number"
            {...figure(entry.largeDataInventory)}
            unit={boxes}
            autoFocus={leads}
            next={pieces}
            onChangeText={(text) => change({ do: 'large', key, text })}
          />
        ) : null}
        <Field
          label={boxes ? `${label}${unit ?? ''}` : label}
          bare={Boolean(boxes)}
          keyboard="decimal"
          {...figure(entry.littleDataInventory)}
          unit={unit ?? ''}
          autoFocus={leads && !boxes}
          inputRef={pieces}
          onChangeText={(text) => change({ do: 'little', key, text })}
        />
      </FieldRow>
      {showStock ? (
        <Figure
          caption="库存 "
          value={`${boxes ? `${held.largeNumber}${boxes}` : ''}${held.littleNumber}${unit ?? ''}`}
        />
      ) : null}
      <FieldRow columns={batches ? 2 : 1}>
        <Field
          label="生产日期"
          placeholder="yyyy-MM-dd"
          keyboard="date"
          value={produceDate ?? ''}
          onChangeText={(text) => change({ do: 'date', key, text })}
        />
        {batches ? (
          <Field
            label="批次"
            value={batch ?? ''}
            onChangeText={(text) => change({ do: 'batch', key, text })}
          />
        ) : null}
      </FieldRow>
    </>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  fill: { flex: 1 },
});
