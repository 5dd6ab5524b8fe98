import CirclePlus from 'lucide-react-native/icons/circle-plus';
import { useImperativeHandle } from 'react';
import { StyleSheet, View } from 'react-native';
import { datePattern, formatDateyyyyMMdd } from '@/core/dates';
import { companyHas } from '@/core/login';
import { Field, FieldRow, Figure, IconButton, scrollableAlert, Txt, toast } from '@/core/ui';
import { getLargeAndLittleNumber } from '@/core/units';
import { fieldText } from '../parts/fieldText';
import { useMadeFrom } from '../parts/useMadeFrom';
import {
  addCount,
  type CountedEntry,
  type CountRecord,
  checkCounts,
  countLarge,
  countLittle,
  countRecord,
  largestUnitOf,
  preparedCount,
} from '../rules/scanning/counting';
import { typedEntryDate } from '../rules/scanning/entryDates';
import { EntryBox } from './EntryBox';
import { PanelFrame } from './PanelFrame';
import type { ScanPanelProps } from './scanPanelProps';

/** For the goods of a stock-taking, counted by production date. */
export function ScanStockTakingPanel({ data, childRef }: ScanPanelProps<CountedEntry, CountRecord>) {
  const [entries, setEntries] = useMadeFrom(data, (found) => found.map(preparedCount));
  useImperativeHandle(childRef, () => ({
    getData: () => {
      const fault = checkCounts(entries, formatDateyyyyMMdd());
      if (fault) toast.fail(fault, 1000);
      return fault ? undefined : countRecord(entries);
    },
  }));
  const add = () => {
    if (entries.every(({ produceDate }) => produceDate && datePattern.test(produceDate))) {
      setEntries(addCount(entries));
    } else {
      scrollableAlert('警告', '请先输入已有条目的有效生产日期，然后增加条目;例:20220809/2022-08-09');
    }
  };
  const [goods] = entries;
  return (
    <PanelFrame
      title={
        <View style={styles.row}>
          <Txt size={17} bold style={styles.fill}>
            {goods?.goodsName}
            {goods?.packNorms ? ` (${goods.packNorms})` : ''}
          </Txt>
          {goods ? <IconButton icon={CirclePlus} label="增加一条" color="accent" onPress={add} /> : null}
        </View>
      }
      facts={[`条码:${goods?.barcode ?? ''}`]}
    >
      {entries.map((entry, index) => (
        <EntryBox
          key={entry.key}
          index={index}
          onRemove={
            index > 0 && !entry.id ? () => setEntries(entries.filter((other) => other !== entry)) : undefined
          }
        >
          <CountFields
            entry={entry}
            onChange={(next) => setEntries(entries.map((other) => (other === entry ? next : other)))}
          />
        </EntryBox>
      ))}
    </PanelFrame>
  );
}

function CountFields({ entry, onChange }: { entry: CountedEntry; onChange: (entry: CountedEntry) => void }) {
  const { gus, unit, stock, produceDate, batch } = entry;
  const boxes = largestUnitOf(entry)?.unitName;
  const held = getLargeAndLittleNumber({ gus, unit, basicNumber: stock });
  const batches = companyHas('batchEnable');
  return (
    <>
      <FieldRow columns={boxes ? 2 : 1}>
        {boxes ? (
          <Field
            label="盘点"
            keyboard="number"
            value={fieldText(entry.largeDataInventory)}
            unit={boxes}
            onChangeText={(text) => onChange(countLarge(entry, text))}
          />
        ) : null}
        <Field
          label={boxes ? `盘点${unit}` : '盘点'}
          bare={Boolean(boxes)}
          keyboard="decimal"
          value={fieldText(entry.littleDataInventory)}
          unit={unit ?? ''}
          onChangeText={(text) => onChange(countLittle(entry, text))}
        />
      </FieldRow>
      <Figure
        caption="库存 "
        value={`${boxes ? `${held.largeNumber}${boxes}` : ''}${held.littleNumber}${unit ?? ''}`}
      />
      <FieldRow columns={batches ? 2 : 1}>
        <Field
          label="生产日期"
          placeholder="yyyy-MM-dd"
          keyboard="date"
          value={produceDate ?? ''}
          onChangeText={(text) => onChange({ ...entry, produceDate: typedEntryDate(text) })}
        />
        {batches ? (
          <Field
            label="批次"
            value={batch ?? ''}
            onChangeText={(text) => onChange({ ...entry, batch: text })}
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
