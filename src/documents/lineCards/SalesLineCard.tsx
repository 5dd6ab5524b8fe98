import List from 'lucide-react-native/icons/list';
import { memo, useMemo, useState } from 'react';
import { companyHas } from '@/core/company';
import { Field, FieldRow, Figure, useMenu } from '@/core/ui';
import { hjMoneyDdw } from '@/core/units';
import { lineContext } from '../entry/lineContext';
import { fieldText } from '../parts/fieldText';
import { GoodsName } from '../parts/GoodsName';
import { ProduceDateField } from '../parts/ProduceDateField';
import { StockBatchSheet } from '../parts/StockBatchSheet';
import { useUnitMenu } from '../parts/useUnitMenu';
import { needsBatch, needsDate } from '../rules/checks/checkLines';
import type { GoodsLine } from '../rules/lines/goodsLine';
import { getPromotionNote } from '../rules/lines/lineLabels';
import { grossMargin } from '../rules/lines/linePrice';
import { canSwitchUnit, pricedAt, soldIn, withMissingSaleUnits } from '../rules/lines/saleLine';
import { numberText } from '../rules/quantities/quantityRow';
import { takenFrom, withDate } from '../rules/quantities/stockBatch';
import { LineCard } from './LineCard';
import type { SalesLineCardProps } from './lineCardProps';
import { Subtotal } from './Subtotal';
import { recounted, saleCountFields } from './saleCountFields';

const usualNotes = ['商品调价', '特价促销', '临期处理'];
const shares = [1.35, 1, 1];
const oneCountShares = [1.35, 2];

export const SalesLineCard = memo(function SalesLineCard({
  data,
  index,
  hasDateSel = true,
  onNameNote,
  editPrice = 1,
  onDel,
  onAdd,
  onChange,
  wrong,
  backgroundColor,
  canViewArrivePrice = false,
}: SalesLineCardProps) {
  const line = useMemo(() => withMissingSaleUnits(data), [data]);
  const [batchesShown, showBatches] = useState(false);
  const given = line.gift === 1 && line.giftFrom === 0;
  const company = lineContext();
  // What a promotion gives is fixed, but for what the stock asks to know of it.
  const dated = needsDate(line, company);
  const batched = needsBatch(line, company);
  const typesDate = !given || dated;
  const change = (fields: Partial<GoodsLine>) => onChange?.({ ...line, ...fields });
  const chooseNote = useMenu(usualNotes, (note) => change({ note }));
  const facts = [`条码：${line.barcode ?? ''}`, `规格：${line.norms ?? ''}`];
  if (canViewArrivePrice) facts.push(`毛利率：${grossMargin(line)}%`);
  // Without the price no subtotal either: it would tell the price of a piece.
  const priced = editPrice !== 0;
  const amount = hjMoneyDdw(line);

  return (
    <LineCard
      index={index}
      onDel={given ? undefined : onDel}
      onAdd={given ? undefined : onAdd}
      wrong={wrong}
      backgroundColor={backgroundColor}
      facts={[...facts, `库存：${line.baseNumber || 0}`]}
      title={
        <GoodsName
          name={line.goodsName}
          label={getPromotionNote(line)}
          onLabel={onNameNote && (() => onNameNote(line))}
        />
      }
    >
      <SaleFields line={line} onChange={onChange} priced={priced && line.gift !== 1} fixed={given} />
      <FieldRow shares={shares}>
        <ProduceDateField
          value={line.produceDate}
          required={dated}
          readOnly={!typesDate}
          onType={(text) => onChange?.(withDate(line, text))}
          onBatches={hasDateSel && typesDate && line.sgpbs?.length ? () => showBatches(true) : undefined}
        />
        {company.batchEnable ? (
          <Field
            label="批次："
            required={batched}
            value={line.batch ?? ''}
            readOnly={given && !batched}
            onChangeText={(batch) => change({ batch })}
          />
        ) : null}
        <Field
          label="备注:"
          value={line.note ?? ''}
          onChangeText={(note) => change({ note })}
          right={{ icon: List, label: '常用备注', onPress: chooseNote }}
        />
        {priced && !company.batchEnable ? <Subtotal amount={amount} /> : null}
      </FieldRow>
      {priced && company.batchEnable ? (
        <Figure caption="小计(元):" value={amount} size={20} captionSize={12} align="right" />
      ) : null}
      <StockBatchSheet
        visible={batchesShown}
        batches={line.sgpbs}
        showBatch={company.batchEnable}
        showStock={companyHas('saleViewStock')}
        requiredStar={company.productionTime}
        onClose={() => showBatches(false)}
        onPick={(batch) => {
          showBatches(false);
          onChange?.(takenFrom(line, batch));
        }}
      />
    </LineCard>
  );
});

interface SaleFieldsProps {
  line: GoodsLine;
  onChange?: (line: GoodsLine) => void;
  priced: boolean;
  fixed: boolean;
}

function SaleFields({ line, onChange, priced, fixed }: SaleFieldsProps) {
  const { saleUnit, gus } = line;
  const switchUnit = useUnitMenu(gus, saleUnit, (unit) => onChange?.(recounted(line, soldIn(line, unit))));
  const counts = saleCountFields({ line, label: '数量:', required: !fixed, readOnly: fixed, onChange });
  return (
    <FieldRow columns={counts.length + 1} shares={counts.length > 1 ? shares : oneCountShares}>
      {priced ? (
        <Field
          label="价格:"
          required
          keyboard="decimal"
          value={fieldText(line.saleUnitPrice)}
          unit={saleUnit ? `元/${saleUnit}` : '元'}
          onUnitPress={canSwitchUnit(line) ? switchUnit : undefined}
          onChangeText={(text) => onChange?.(pricedAt(line, numberText(text)))}
        />
      ) : (
        <Field label="价格：" readOnly keyboard="decimal" value="0" />
      )}
      {counts}
    </FieldRow>
  );
}
