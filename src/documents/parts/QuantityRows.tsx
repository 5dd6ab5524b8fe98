import CircleMinus from 'lucide-react-native/icons/circle-minus';
import CirclePlus from 'lucide-react-native/icons/circle-plus';
import { useRef, useState } from 'react';
import { StyleSheet, type TextInput, View } from 'react-native';
import { Field, FieldRow, IconButton } from '@/core/ui';
import { useTypedState } from '@/core/useTypedState';
import {
  goodsOf,
  type PickedLine,
  type QuantityCount,
  type QuantityRow,
  type QuantityShape,
} from '../rules/quantities/quantityRow';
import { pickedBatch, typedDate } from '../rules/quantities/stockBatch';
import { fieldText } from './fieldText';
import { ProduceDateField } from './ProduceDateField';
import { StockBatchSheet } from './StockBatchSheet';

type Stock = boolean | 'aboveZero';

interface Props {
  shape: QuantityShape;
  goods: PickedLine;
  rows: readonly QuantityRow[];
  onChange: (rows: QuantityRow[]) => void;
  /** Production dates, and one row for each of them. */
  dated?: boolean;
  /** The company keeps batches. */
  batches: boolean;
  /** The stock of single batches: what the batch sheet shows and what a row takes over. */
  stockShown: Stock;
  stockTaken: Stock;
  /** Typing starts in the first count. */
  autoFocus?: boolean;
  /** The return key after the last count; a missing date that a save would ask for is offered first. */
  onSubmit?: () => void;
  dateNeeded?: boolean;
}

const dateShare = 1.65;

function uncounted(row: QuantityRow, { emptyRow }: QuantityShape): QuantityRow {
  const { produceDate, batch } = row;
  return { ...row, ...emptyRow, produceDate, batch };
}

/** The quantities of one goods. */
export function QuantityRows(props: Props) {
  const { shape, goods, rows, onChange, dated = true, batches, stockShown, stockTaken, autoFocus } = props;
  const [batchesOf, offerBatchesOf] = useState<number>();
  // Two boxes typed for new goods are two boxes, not two and the piece that stood there at first.
  const proposed = useTypedState(goods.firstAdd);
  const second = useRef<TextInput>(null);
  const change = (index: number, fields: QuantityRow) =>
    onChange(rows.map((row, place) => (place === index ? { ...row, ...fields } : row)));
  const countsOf = (row: QuantityRow) =>
    shape.large.unit(goodsOf(goods, row)) ? [shape.large, shape.small] : [shape.small];
  const columnsOf = (row: QuantityRow) => {
    const counts = countsOf(row);
    // Beside a date, two counts have room for four digits and a unit of one character.
    const short = counts.every((count) => (count.unit(goodsOf(goods, row))?.length ?? 0) < 2);
    const three = counts.length > 1 && dated && !batches && short;
    return three ? 3 : Math.min(2, counts.length + (dated ? 1 : 0));
  };

  const lacksDate = (row: QuantityRow) => props.dateNeeded && goods.sgpbs?.length && !row.produceDate;

  const countField = (count: QuantityCount, index: number, row: QuantityRow) => {
    const own = goodsOf(goods, row);
    const unit = count.unit(own) ?? '';
    const counts = countsOf(row);
    const first = count === counts[0];
    const leads = first && counts.length > 1 && index === 0;
    const submit = lacksDate(row) ? () => offerBatchesOf(index) : props.onSubmit;
    return (
      <Field
        key={unit}
        label={first ? '数量：' : `数量：${unit ?? ''}`}
        bare={!first}
        required={first}
        keyboard={count.whole(own) ? 'number' : 'decimal'}
        value={fieldText(count.count(row) || '')}
        unit={unit}
        autoFocus={autoFocus && first && index === 0}
        inputRef={!first && index === 0 ? second : undefined}
        next={leads ? second : undefined}
        onSubmit={leads ? undefined : submit}
        typesOn={submit && submit === props.onSubmit}
        onChangeText={(text) => {
          change(index, count.typed(own, proposed.value ? uncounted(row, shape) : row, text));
          proposed.change(() => false);
        }}
      />
    );
  };

  return (
    <View style={styles.rows}>
      {rows.map((row, index) => (
        <View key={index} style={styles.row}>
          <View style={styles.fields}>
            <FieldRow columns={columnsOf(row)} shares={columnsOf(row) === 3 ? [1, 1, dateShare] : undefined}>
              {countsOf(row).map((count) => countField(count, index, row))}
              {dated ? (
                <ProduceDateField
                  value={row.produceDate}
                  required={rows.length > 1}
                  onType={(text) => change(index, typedDate(row, goods, text, batches))}
                  onBatches={goods.sgpbs?.length ? () => offerBatchesOf(index) : undefined}
                />
              ) : null}
              {batches ? (
                <Field
                  label="批次："
                  value={row.batch ?? ''}
                  onChangeText={(batch) => change(index, { batch })}
                />
              ) : null}
            </FieldRow>
          </View>
          {dated ? (
            <IconButton
              icon={index === 0 ? CirclePlus : CircleMinus}
              label={index === 0 ? '增加一行' : `删除第${index + 1}行`}
              color={index === 0 ? 'accent' : 'ink2'}
              atEdge
              onPress={() =>
                onChange(index === 0 ? [...rows, shape.emptyRow] : rows.filter((_, place) => place !== index))
              }
            />
          ) : null}
        </View>
      ))}
      <StockBatchSheet
        visible={batchesOf !== undefined}
        batches={goods.sgpbs}
        showBatch={batches}
        showStock={stockShown}
        onClose={() => offerBatchesOf(undefined)}
        onPick={(batch) => {
          change(batchesOf ?? 0, pickedBatch(batch, { batches, stock: stockTaken }));
          offerBatchesOf(undefined);
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  rows: { gap: 8 },
  row: { flexDirection: 'row', alignItems: 'flex-start' },
  fields: { flex: 1 },
});
