import { companyHas } from '@/core/login';
import { Field, FieldRow } from '@/core/ui';
import { type LineField, sheetItemValueChange } from '@/core/units';
import type { GoodsCardProps } from '../entry/goodsList';
import { LineCard } from '../lineCards/LineCard';
import { StockFields } from '../lineCards/StockFields';
import { GoodsName } from '../parts/GoodsName';
import { ProduceDateField } from '../parts/ProduceDateField';
import { asStockLine, type StockLine } from '../rules/lines/goodsLine';

/** A line of goods that only change their warehouse: it has no price. */
export function MovedCard({ line, index, actions, wrong }: GoodsCardProps<StockLine>) {
  const edit = (text: string, field: LineField) => actions.change(sheetItemValueChange(line, text, field));
  return (
    <LineCard
      index={index}
      wrong={wrong}
      onDel={() => actions.remove(line)}
      onAdd={() => actions.addAfter(line)}
      title={<GoodsName name={line.goodsName} label="" />}
      facts={[
        `条码：${line.barcode ?? ''}`,
        `规格：${line.norms ?? ''}`,
        `库存：${line.baseNumber || 0}${line.unit ?? ''}`,
      ]}
    >
      <StockFields line={line} counted onChange={(next) => actions.change(asStockLine(next))} />
      <FieldRow>
        <ProduceDateField value={line.produceDate} onType={(text) => edit(text, 'produceDate')} />
        {companyHas('batchEnable') ? (
          <Field label="批次:" value={line.batch ?? ''} onChangeText={(text) => edit(text, 'batch')} />
        ) : null}
        <Field
          label="备注"
          placeholder="请输入"
          value={line.note ?? ''}
          onChangeText={(text) => edit(text, 'note')}
        />
      </FieldRow>
    </LineCard>
  );
}
