import type { Fields } from '@/core/forms';
import { Group, PlusRow, Pointed } from '@/core/ui';
import { BrandPicker, QuickGoodsPicker } from '@/documents';
import { type PrePayment, withPickedGoods } from '../../rules/oriented/prePayment';

interface Props {
  fields: Fields<PrePayment>;
  addBrand: (brandId: number) => Promise<void>;
}

/** Adds goods that a supplier is paid for in advance: all of a brand, or one by one. */
export function AddPrepaidGoods({ fields, addBrand }: Props) {
  const { values, change, problemOf } = fields;
  const { brandName, goods } = values;
  return (
    <Group divided>
      <PlusRow
        label="品牌："
        value={brandName}
        picker={(close) => (
          <BrandPicker
            type={1}
            close={(chosen) => {
              close();
              if (!chosen?.[0]) return;
              const { id: brandId, name } = chosen[0];
              change({ brandId, brandName: name });
              void addBrand(brandId);
            }}
          />
        )}
      />
      <Pointed problem={problemOf('goods')}>
        <PlusRow
          label="添加产品："
          picker={(close) => (
            <QuickGoodsPicker
              type={1}
              preProdata={goods}
              close={(chosen) => {
                if (chosen) change({ goods: withPickedGoods(goods, chosen) });
                else close();
              }}
            />
          )}
        />
      </Pointed>
    </Group>
  );
}
