import List from 'lucide-react-native/icons/list';
import { memo, useMemo, useState } from 'react';
import { useOnDevice } from '@/core/api';
import { companyHas } from '@/core/login';
import { actionSheet, Field, FieldRow } from '@/core/ui';
import { hjMoneyDdw } from '@/core/units';
import { chooseUnit } from '../parts/chooseUnit';
import { fieldText } from '../parts/fieldText';
import { GoodsName } from '../parts/GoodsName';
import { ProduceDateField } from '../parts/ProduceDateField';
import { StockBatchSheet } from '../parts/StockBatchSheet';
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
  // Elsewhere the batch comes with the date from the stock, which the device does not keep.
  const typesBatch = useOnDevice() && companyHas('batchEnable');
  const change = (fields: Partial<GoodsLine>) => onChange?.({ ...line, ...fields });

  const chooseNote = async () => {
    const note = usualNotes[await actionSheet({ actions: usualNotes.map((text) => ({ text })) })];
    if (note) change({ note });
  };
  const facts = [`条码：${line.barcode ?? ''}`, `规格：${line.norms ?? ''}`];
  if (canViewArrivePrice) facts.push(`毛利率：${grossMargin(line)}%`);
  // It would tell the price of a piece.
  const subtotal = editPrice === 0 ? null : <Subtotal amount={hjMoneyDdw(line)} />;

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
      <SaleFields line={line} onChange={onChange} priced={editPrice !== 0 && line.gift !== 1} fixed={given} />
      <FieldRow shares={shares}>
        <ProduceDateField
          value={line.produceDate}
          readOnly={given}
          onType={(text) => onChange?.(withDate(line, text))}
          onBatches={hasDateSel && !given && line.sgpbs?.length ? () => showBatches(true) : undefined}
        />
        {typesBatch ? (
          <Field
            label="批次："
            value={line.batch ?? ''}
            readOnly={given}
            onChangeText={(batch) => change({ batch })}
          />
        ) : null}
        <Field
          label="备注:"
          value={line.note ?? ''}
          onChangeText={(note) => change({ note })}
          right={{ icon: List, label: '常用备注', onPress: chooseNote }}
        />
        {typesBatch ? null : subtotal}
      </FieldRow>
      {typesBatch ? subtotal : null}
      <StockBatchSheet
        visible={batchesShown}
        batches={line.sgpbs}
        showBatch={companyHas('batchEnable')}
        showStock={companyHas('saleViewStock')}
        requiredStar={companyHas('productionTime')}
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
  const switchUnit = async () => {
    const unit = await chooseUnit(gus, saleUnit);
    if (unit) onChange?.(recounted(line, soldIn(line, unit)));
  };
  const counts = saleCountFields({ line, label: '数量:', required: true, readOnly: fixed, onChange });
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
