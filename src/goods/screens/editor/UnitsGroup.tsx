import { useState } from 'react';
import type { Choices } from '@/core/choices';
import { Cell, Group, toast } from '@/core/ui';
import type { PriceType } from '../../rules/goodsTypes';
import { PriceTable } from './PriceTable';
import { UnitSheet } from './UnitSheet';
import type { GoodsForm } from './useGoodsForm';

interface Props {
  form: GoodsForm;
  goodsId: number;
  priceTypes: readonly PriceType[];
  unitNames: Choices<object>;
}

export function UnitsGroup({ form, goodsId, priceTypes, unitNames }: Props) {
  const [open, setOpen] = useState(false);
  return (
    <Group>
      <Cell
        label="添加多单位"
        plus
        onPress={() => (form.goods.unit ? setOpen(true) : toast.info('请先选择基本单位', 1000))}
      />
      <PriceTable form={form} goodsId={goodsId} priceTypes={priceTypes} />
      <UnitSheet
        form={form}
        goodsId={goodsId}
        priceTypes={priceTypes}
        unitNames={unitNames}
        visible={open}
        onClose={() => setOpen(false)}
      />
    </Group>
  );
}
