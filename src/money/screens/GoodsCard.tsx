import X from 'lucide-react-native/icons/x';
import type { ReactNode } from 'react';
import { type Fact, Facts, Group, IconButton } from '@/core/ui';
import { GoodsName, NameLine } from '@/documents';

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
  /** What is typed about the goods. */
  children?: ReactNode;
}

/** Goods that money was paid in advance for. */
export function GoodsCard({ goods, more, onDelete, children }: Props) {
  const { goodsName, barcode, brandName, packNorms, unit } = goods;
  return (
    <Group inset>
      <NameLine
        button={
          onDelete && <IconButton icon={X} label={`删除 ${goodsName}`} color="out" onPress={onDelete} />
        }
      >
        <GoodsName caption="品名:" name={goodsName} lines={3} />
      </NameLine>
      <Facts
        size={12}
        lines={[
          [['条码:', barcode]],
          [
            ['品牌:', brandName],
            ['箱规:', packNorms],
          ],
          [['单位:', unit], more ?? false],
        ]}
      />
      {children}
    </Group>
  );
}
