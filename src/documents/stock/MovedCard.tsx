import CalendarDays from 'lucide-react-native/icons/calendar-days';
import { useState } from 'react';
import { companyHas } from '@/core/company';
import { Field, FieldRow } from '@/core/ui';
import type { StockBatch } from '@/core/units';
import type { GoodsCardProps } from '../entry/goodsList';
import { lineContext } from '../entry/lineContext';
import { LineCard } from '../lineCards/LineCard';
import { StockFields } from '../lineCards/StockFields';
import { GoodsName } from '../parts/GoodsName';
import { StockBatchSheet } from '../parts/StockBatchSheet';
import { needsBatch, needsDate } from '../rules/checks/checkLines';
import { typedEntryDate } from '../rules/datedRows/entryDates';
import { asStockLine, type StockLine } from '../rules/lines/goodsLine';

const factsOf = {
  barcode: ({ barcode }: StockLine) => `条码：${barcode ?? ''}`,
  norms: ({ norms }: StockLine) => `规格：${norms ?? ''}`,
  packNorms: ({ packNorms }: StockLine) => `箱规：${packNorms ?? ''}`,
  unit: ({ unitValue }: StockLine) => `单位：${unitValue ?? ''}`,
  stock: ({ baseNumber, unit }: StockLine) => `库存：${baseNumber || 0}${unit ?? ''}`,
};

interface Props extends GoodsCardProps<StockLine> {
  /** Told under the goods' name, in this order. */
  facts: readonly (keyof typeof factsOf)[];
  dateLabel: string;
  datePlaceholder: string;
  /**
   * What a typed date changes, or one picked with its row of the stock; nothing but itself unless given. The save checks
   * how it is written.
   */
  dated?: (line: StockLine, date: string, row?: StockBatch) => StockLine;
  /** Offers the dates that are in stock. */
  offersStock?: boolean;
}

const withDate = (line: StockLine, produceDate: string): StockLine => ({ ...line, produceDate });

/** A line of goods that only change their warehouse: it has no price. */
export function MovedCard(props: Props) {
  const { line, index, actions, wrong, facts, dateLabel, datePlaceholder, offersStock } = props;
  const { dated = withDate } = props;
  const [choosing, setChoosing] = useState(false);
  const { goodsName, code, produceDate, batch, note, sgpbs } = line;
  const company = lineContext();
  const coded = companyHas('productCode') && code ? [`产品编码：${code}`] : [];
  return (
    <LineCard
      index={index}
      wrong={wrong}
      onDel={() => actions.remove(line)}
      title={<GoodsName name={goodsName} label="" />}
      facts={[...coded, ...facts.map((name) => factsOf[name](line))]}
    >
      <StockFields line={line} counted onChange={(next) => actions.change(asStockLine(next))} />
      <FieldRow shares={shares}>
        <Field
          label={dateLabel}
          placeholder={datePlaceholder}
          keyboard="date"
          required={needsDate(line, company)}
          value={produceDate ?? ''}
          // Not every phone has a hyphen on this keyboard.
          onChangeText={(text) => actions.change(dated(line, typedEntryDate(text)))}
          right={
            offersStock && sgpbs?.length
              ? { icon: CalendarDays, label: '选择生产日期', onPress: () => setChoosing(true) }
              : undefined
          }
        />
        {company.batchEnable ? (
          <Field
            label="批次:"
            required={needsBatch(line, company)}
            value={batch ?? ''}
            onChangeText={(text) => actions.change({ ...line, batch: text })}
          />
        ) : null}
        <Field
          label="备注"
          placeholder="请输入"
          value={note ?? ''}
          onChangeText={(text) => actions.change({ ...line, note: text })}
        />
      </FieldRow>
      <StockBatchSheet
        visible={choosing}
        batches={sgpbs}
        showBatch={company.batchEnable}
        showStock
        onPick={(row) => {
          setChoosing(false);
          actions.change(dated(line, row.produceDate || '', row));
        }}
        onClose={() => setChoosing(false)}
      />
    </LineCard>
  );
}

/** A date is longer than the rest, and has a button behind it. */
const shares = [1.5, 1, 1];
