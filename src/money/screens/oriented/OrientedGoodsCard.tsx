import type { ReactNode } from 'react';
import type { Fact } from '@/core/ui';
import { GoodsCard } from '../GoodsCard';

interface Goods {
  goodsName?: string;
  barcode?: string | null;
  brandName?: string | null;
  packNorms?: string | null;
  unit?: string | null;
}

interface Props {
  goods: Goods;
  /** After the unit, such as a price or a quantity. */
  more?: Fact | false;
  onDelete?: () => void;
  children?: ReactNode;
}

/** Goods that money was paid in advance for. */
export function OrientedGoodsCard({ goods, more = false, onDelete, children }: Props) {
  const { goodsName, barcode, brandName, packNorms, unit } = goods;
  const lines = [
    [['条码:', barcode] as const],
    [['品牌:', brandName] as const, ['箱规:', packNorms] as const],
    [['单位:', unit] as const, more],
  ];
  return (
    <GoodsCard caption="品名:" name={goodsName} lines={lines} onDelete={onDelete}>
      {children}
    </GoodsCard>
  );
}
