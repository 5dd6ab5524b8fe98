import CalendarDays from 'lucide-react-native/icons/calendar-days';
import ChevronsUpDown from 'lucide-react-native/icons/chevrons-up-down';
import CirclePlus from 'lucide-react-native/icons/circle-plus';
import { useMemo, useRef, useState } from 'react';
import { StyleSheet, type TextInput, View } from 'react-native';
import { DatePicker, Field, FieldRow, Figure, IconButton } from '@/core/ui';
import type { UnitList } from '@/core/units';
import { fieldText } from '../parts/fieldText';
import { useUnitMenu } from '../parts/useUnitMenu';
import {
  orderedText,
  type PickedEntry,
  type Picking,
  type PickingKind,
  pickingRules,
  pickingUnits,
} from '../rules/datedRows/picking';
import { type ChangeEntries, changeEntries, EntryBoxes } from './EntryBoxes';

interface Props {
  record: Picking;
  kind: PickingKind;
  onChange: (items: PickedEntry[]) => void;
  /** Offers a calendar beside the typed dates. */
  calendar?: boolean;
}

/** What was ordered of a goods, and what was picked of each production date. */
export function PickedGoods({ record, kind, onChange, calendar = false }: Props) {
  const { items } = record;
  const gus = pickingUnits(record);
  const rules = useMemo(() => pickingRules(kind, gus), [kind, gus]);
  const change = changeEntries(items, rules, onChange);
  return (
    <>
      <View style={styles.row}>
        <Figure
          caption="订单数量:"
          value={orderedText(record)}
          size={17}
          captionSize={15}
          style={styles.fill}
        />
        <IconButton
          icon={CirclePlus}
          label="增加一条"
          color="accent"
          atEdge
          onPress={() => change({ do: 'add' })}
        />
      </View>
      <EntryBoxes
        entries={items}
        rules={rules}
        change={change}
        fields={(entry) => <PickedFields entry={entry} gus={gus} calendar={calendar} change={change} />}
      />
    </>
  );
}

interface FieldsProps {
  entry: PickedEntry;
  gus: UnitList;
  calendar: boolean;
  change: ChangeEntries;
}

function PickedFields({ entry, gus, calendar, change }: FieldsProps) {
  const { key, largeUnit, basicUnit, littleUnit, produceDate } = entry;
  const [choosing, setChoosing] = useState(false);
  const pieces = useRef<TextInput>(null);
  const boxes = largeUnit && largeUnit !== basicUnit ? largeUnit : undefined;
  const switchUnit = useUnitMenu(gus, littleUnit, (unit) => change({ do: 'unit', key, text: unit }));
  const setDate = (text: string) => change({ do: 'date', key, text });
  return (
    <>
      <View style={styles.row}>
        <View style={styles.fill}>
          <FieldRow columns={boxes ? 2 : 1}>
            {boxes ? (
              <Field
                label="拣货数量"
                keyboard="decimal"
                value={fieldText(entry.largeDataInventory)}
                unit={boxes}
                next={pieces}
                onChangeText={(text) => change({ do: 'large', key, text })}
              />
            ) : null}
            <Field
              label={boxes ? `拣货数量${littleUnit ?? ''}` : '拣货数量'}
              bare={Boolean(boxes)}
              keyboard="decimal"
              value={fieldText(entry.littleDataInventory)}
              unit={littleUnit ?? ''}
              inputRef={pieces}
              onChangeText={(text) => change({ do: 'little', key, text })}
            />
          </FieldRow>
        </View>
        {(gus?.length ?? 0) > 1 ? (
          <IconButton icon={ChevronsUpDown} label="切换单位" color="accent" size={18} onPress={switchUnit} />
        ) : null}
      </View>
      <Field
        label="生产日期"
        placeholder="请输入"
        keyboard="date"
        value={produceDate ?? ''}
        onChangeText={setDate}
        right={calendar ? { icon: CalendarDays, label: '日期', onPress: () => setChoosing(true) } : undefined}
      />
      <DatePicker
        visible={choosing}
        value={produceDate ?? ''}
        onPick={setDate}
        onClose={() => setChoosing(false)}
      />
    </>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  fill: { flex: 1 },
});
