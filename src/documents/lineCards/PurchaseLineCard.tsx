import { memo, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useOnDevice } from '@/core/api';
import { companyHas } from '@/core/company';
import { toFixed } from '@/core/numbers';
import { Field, FieldRow, Txt } from '@/core/ui';
import { type LineField, sheetItemValueChange } from '@/core/units';
import { lineContext } from '../entry/lineContext';
import { priceText } from '../parts/fieldText';
import { GoodsName } from '../parts/GoodsName';
import { ProduceDateField } from '../parts/ProduceDateField';
import { StockBatchSheet } from '../parts/StockBatchSheet';
import { stockAmount } from '../rules/amounts/sumLines';
import { needsBatch, needsDate } from '../rules/checks/checkLines';
import { getPromotionNote } from '../rules/lines/lineLabels';
import { withPurchaseUnits } from '../rules/lines/purchaseLine';
import { takenFrom, withDate } from '../rules/quantities/stockBatch';
import { LineCard } from './LineCard';
import type { PurchaseLineCardProps } from './lineCardProps';
import { PurchasePrice, StockFields } from './StockFields';
import { Subtotal } from './Subtotal';

export const PurchaseLineCard = memo(function PurchaseLineCard({
  data,
  index,
  onDel,
  onAdd,
  onChange,
  wrong,
  backgroundColor,
  computedPrice = 0,
  nameNote,
  priced = true,
}: PurchaseLineCardProps) {
  const line = useMemo(() => withPurchaseUnits(data), [data]);
  const [batchesShown, showBatches] = useState(false);
  const given = line.gift === 1 && line.giftFrom === 0;
  const company = lineContext();
  // The device keeps no stock of bought goods.
  const stocked = !useOnDevice() && companyHas('saleViewStock');
  const edit = (text: string, field: LineField) => onChange?.(sheetItemValueChange(line, text, field));

  const facts = [`条码：${line.barcode ?? ''}`, `箱规：${line.packNorms ?? ''}`];
  if (companyHas('productCode') && line.code) facts.push(`产品编码：${line.code}`);
  if (stocked) facts.push(`库存：${line.baseNumber ?? ''}`);
  const subtotal = priced ? <Subtotal amount={toFixed(stockAmount(line))} /> : null;
  const price =
    line.gift !== 1 ? (
      <PurchasePrice line={line} onChange={onChange} />
    ) : (
      <Field label="价格：" readOnly keyboard="decimal" value="0" />
    );

  return (
    <LineCard
      index={index}
      onDel={onDel}
      onAdd={onAdd}
      wrong={wrong}
      backgroundColor={backgroundColor}
      facts={facts}
      title={<GoodsName name={line.goodsName} label={nameNote ?? getPromotionNote(line)} />}
    >
      <StockFields line={line} onChange={onChange} price={priced ? price : undefined} counted />
      <FieldRow shares={shares}>
        <ProduceDateField
          value={line.produceDate}
          required={needsDate(line, company)}
          readOnly={given}
          onType={(text) => onChange?.(withDate(line, text))}
          onBatches={!given && line.sgpbs?.length ? () => showBatches(true) : undefined}
        />
        {company.batchEnable ? (
          <Field
            label="批次："
            required={needsBatch(line, company)}
            value={line.batch ?? ''}
            readOnly={given}
            onChangeText={(text) => edit(text, 'batch')}
          />
        ) : null}
        <Field
          label="备注:"
          value={line.note ?? ''}
          readOnly={given}
          onChangeText={(text) => edit(text, 'note')}
        />
        {company.batchEnable ? null : subtotal}
      </FieldRow>
      {priced && (company.batchEnable || computedPrice === 1) ? (
        <View style={styles.last}>
          <View style={styles.prices}>
            {computedPrice === 1 ? (
              <>
                <Txt size={12} color="ink2">{`当前采购价：${priceText(line.price)}`}</Txt>
                <Txt size={12} color="ink2">{`上次采购价：${priceText(line.lastPurchasePrice)}`}</Txt>
              </>
            ) : null}
          </View>
          {company.batchEnable ? subtotal : null}
        </View>
      ) : null}
      <StockBatchSheet
        visible={batchesShown}
        batches={line.sgpbs}
        showBatch={company.batchEnable}
        showStock={companyHas('saleViewStock')}
        onClose={() => showBatches(false)}
        onPick={(batch) => {
          showBatches(false);
          onChange?.(takenFrom(line, batch));
        }}
      />
    </LineCard>
  );
});

const shares = [1.35, 1, 1];

const styles = StyleSheet.create({
  last: { flexDirection: 'row', alignItems: 'flex-end', justifyContent: 'space-between', marginTop: -4 },
  prices: { flexShrink: 1, gap: 2 },
});
