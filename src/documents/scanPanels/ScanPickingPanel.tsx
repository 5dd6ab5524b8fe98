import ChevronsUpDown from 'lucide-react-native/icons/chevrons-up-down';
import CirclePlus from 'lucide-react-native/icons/circle-plus';
import { useImperativeHandle } from 'react';
import { StyleSheet, View } from 'react-native';
import { confirm, Field, FieldRow, Figure, IconButton, scrollableAlert, toast } from '@/core/ui';
import { chooseUnit } from '../parts/chooseUnit';
import { fieldText } from '../parts/fieldText';
import { GoodsName } from '../parts/GoodsName';
import { useMadeFrom } from '../parts/useMadeFrom';
import { getPromotionNote } from '../rules/lines/lineLabels';
import { isDashedDate, typedEntryDate } from '../rules/scanning/entryDates';
import {
  addPicked,
  checkPicking,
  countPicked,
  type PickedEntry,
  type PickingRecord,
  pickedTotal,
  pickIn,
  preparedPicking,
} from '../rules/scanning/picking';
import { EntryBox } from './EntryBox';
import { PanelFrame } from './PanelFrame';
import type { ScanPanelProps } from './scanPanelProps';

/** For the goods picked for an out-bound document. */
export function ScanPickingPanel({ data, childRef }: ScanPanelProps<PickingRecord, PickingRecord>) {
  const [record, setRecord] = useMadeFrom(data, ([found]) => found && preparedPicking(found));
  useImperativeHandle(childRef, () => ({
    getData: async () => {
      if (!record) return undefined;
      const fault = checkPicking(record);
      if (fault) {
        toast.fail(fault, 1000);
        return undefined;
      }
      const unit = record.unit ?? '';
      const right = await confirm({
        title: '数量确认',
        text: `订单数量：${record.basicNumber ?? 0}${unit}    拣货数量：${pickedTotal(record)}${unit}`,
        cancel: '重新修改',
      });
      return right ? record : undefined;
    },
  }));
  if (!record) return null;

  const { items, goodsName, packNorms, largeUnit, largeDataStock, littleUnit, littleDataStock } = record;
  const setItems = (next: PickedEntry[]) => setRecord({ ...record, items: next });
  const add = () => {
    if (items.every(({ produceDate }) => isDashedDate(typedEntryDate(produceDate ?? ''))))
      setItems(addPicked(record));
    else scrollableAlert('警告', '请先输入已有条目的有效生产日期，然后增加条目');
  };
  const remove = (index: number) => {
    if (items.length > 1) setItems(items.filter((_, place) => place !== index));
    else toast.fail('最少有一条记录');
  };
  const large = largeUnit ? `${largeDataStock || 0}${largeUnit}` : '';

  return (
    <PanelFrame
      title={<GoodsName size={17} name={goodsName} label={getPromotionNote(record)} norms={packNorms} />}
      facts={[`条码:${items[0]?.barcode ?? ''}`, `单位:${items[0]?.unit ?? ''}`]}
    >
      <View style={styles.row}>
        <Figure
          caption="订单数量:"
          value={` ${large}${littleDataStock || 0}${littleUnit ?? ''}`}
          size={17}
          captionSize={15}
          style={styles.fill}
        />
        <IconButton icon={CirclePlus} label="增加一条" color="accent" onPress={add} />
      </View>
      {items.map((entry, index) => (
        <EntryBox key={entry.key} index={index} onRemove={index > 0 ? () => remove(index) : undefined}>
          <PickedFields
            entry={entry}
            gus={record.gus}
            onChange={(next) => setItems(items.map((old, place) => (place === index ? next : old)))}
          />
        </EntryBox>
      ))}
    </PanelFrame>
  );
}

interface FieldsProps {
  entry: PickedEntry;
  gus: PickingRecord['gus'];
  onChange: (entry: PickedEntry) => void;
}

function PickedFields({ entry, gus, onChange }: FieldsProps) {
  const { largeUnit, basicUnit, littleUnit } = entry;
  const boxes = largeUnit && largeUnit !== basicUnit ? largeUnit : undefined;
  const count = (counts: Partial<PickedEntry>) => onChange(countPicked({ ...entry, ...counts }, gus));
  const switchUnit = async () => {
    const unit = await chooseUnit(gus);
    if (unit) onChange(pickIn(entry, unit, gus));
  };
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
                onChangeText={(largeDataInventory) => count({ largeDataInventory })}
              />
            ) : null}
            <Field
              label={boxes ? `拣货数量${littleUnit}` : '拣货数量'}
              bare={Boolean(boxes)}
              keyboard="decimal"
              value={fieldText(entry.littleDataInventory)}
              unit={littleUnit ?? ''}
              onChangeText={(littleDataInventory) => count({ littleDataInventory })}
            />
          </FieldRow>
        </View>
        {(gus?.length ?? 0) > 1 ? (
          <IconButton icon={ChevronsUpDown} label="切换单位" color="accent" size={18} onPress={switchUnit} />
        ) : null}
      </View>
      <Field
        label="生产日期"
        keyboard="date"
        value={entry.produceDate ?? ''}
        onChangeText={(text) => onChange({ ...entry, produceDate: typedEntryDate(text) })}
      />
    </>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  fill: { flex: 1 },
});
