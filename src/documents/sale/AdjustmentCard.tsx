import { StyleSheet, View } from 'react-native';
import { companyHas } from '@/core/company';
import { numberOf, toFixed } from '@/core/numbers';
import { Field, FieldRow, Figure } from '@/core/ui';
import type { GoodsCardProps } from '../entry/goodsList';
import { LineCard } from '../lineCards/LineCard';
import { recounted, saleCountFields } from '../lineCards/saleCountFields';
import { fieldText } from '../parts/fieldText';
import { GoodsName } from '../parts/GoodsName';
import { ProduceDateField } from '../parts/ProduceDateField';
import { useUnitMenu } from '../parts/useUnitMenu';
import { priceChange } from '../rules/amounts/sumLines';
import { adjustedIn } from '../rules/lines/adjustedLine';
import type { SaleLine } from '../rules/lines/goodsLine';
import { getPromotionNote } from '../rules/lines/lineLabels';
import { numberText } from '../rules/quantities/quantityRow';
import { withDate } from '../rules/quantities/stockBatch';

/** A line of a price adjustment, with the price at which the goods were sold and the one that holds now. */
export function AdjustmentCard({ line, index, actions, wrong, backgroundColor }: GoodsCardProps<SaleLine>) {
  const { gus, saleUnit, saleUnitPrice, reservedNumber3 } = line;
  const change = (fields: Partial<SaleLine>) => actions.change({ ...line, ...fields });
  const switchUnit = useUnitMenu(gus, saleUnit, (unit) => change(recounted(line, adjustedIn(line, unit))));
  const counts = saleCountFields({
    line,
    label: '数量：',
    whole: Boolean(line.barcode),
    onChange: change,
  });
  return (
    <LineCard
      index={index}
      onDel={() => actions.remove(line)}
      wrong={wrong}
      backgroundColor={backgroundColor}
      facts={[
        `条码：${line.barcode ?? ''}`,
        `规格：${line.norms ?? ''}`,
        `保质期(天):${line.days ?? ''}`,
        `可用库存:${line.baseNumber ?? ''}`,
      ]}
      title={
        <GoodsName
          name={line.goodsName}
          label={getPromotionNote({ ...line, price: saleUnitPrice })}
          lines={3}
        />
      }
    >
      <FieldRow columns={2}>
        <Field
          label="原售价:"
          keyboard="decimal"
          value={fieldText(reservedNumber3)}
          onChangeText={(text) => change({ reservedNumber3: numberText(text) })}
        />
        <Field
          label="现售价:"
          placeholder="请输入"
          keyboard="decimal"
          value={fieldText(saleUnitPrice)}
          unit={saleUnit ?? ''}
          onUnitPress={(gus?.length ?? 0) > 1 ? switchUnit : undefined}
          onChangeText={(text) => change({ saleUnitPrice: numberText(text) })}
        />
      </FieldRow>
      <FieldRow columns={counts.length}>{counts}</FieldRow>
      <FieldRow columns={companyHas('batchEnable') ? 3 : 2}>
        <ProduceDateField value={line.produceDate} onType={(text) => actions.change(withDate(line, text))} />
        {companyHas('batchEnable') ? (
          <Field
            label="批次："
            placeholder="请输入"
            value={line.batch ?? ''}
            onChangeText={(batch) => change({ batch })}
          />
        ) : null}
        <Field
          label="备注:"
          placeholder="请输入"
          readOnly={line.gift === 1 && line.giftFrom === 0}
          value={line.note ?? ''}
          onChangeText={(note) => change({ note })}
        />
      </FieldRow>
      <View style={styles.differences}>
        <Figure caption="补差价:" value={toFixed(numberOf(saleUnitPrice) - numberOf(reservedNumber3))} />
        <Figure caption="差额(元):" value={toFixed(priceChange(line))} size={20} />
      </View>
    </LineCard>
  );
}

const styles = StyleSheet.create({
  differences: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'baseline',
    justifyContent: 'space-between',
    columnGap: 12,
  },
});
