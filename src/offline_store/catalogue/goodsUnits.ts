import type { GoodsUnit } from '@/core/units';
import { anyOf, every, where } from '../conditions';
import { ListGroupingByKey } from '../rules/grouping';
import type { Row } from '../schema/rows';
import { store } from '../store';

type StoredUnit = GoodsUnit & Pick<Row<'company_goods_units'>, 'companyGoodsId'>;

/** The units of these goods without prices: the basic one first, the largest last. Goods without units are missing. */
export async function storedUnits(
  companyId: number,
  goodsIds: readonly number[],
): Promise<Map<number, StoredUnit[]>> {
  const goods = anyOf('id', goodsIds);
  const wanted = every(
    where('companyId = ?', companyId),
    anyOf('companyGoodsId', goodsIds),
    where('value > 0'),
  );
  const [basic, units] = await Promise.all([
    store.all<{ id: number; unit: string | null }>(
      `select id, unit from company_goods where ${goods.sql}`,
      goods.values,
    ),
    store.all<StoredUnit>(
      `select * from company_goods_units where ${wanted.sql} order by value, id`,
      wanted.values,
    ),
  ]);
  const unitsOf = ListGroupingByKey(units, 'companyGoodsId');
  const found = new Map<number, StoredUnit[]>();
  for (const { id, unit } of basic) {
    const own = unitsOf[id] ?? [];
    const [smallest] = own;
    if (!smallest) continue;
    const first = { companyGoodsId: id, unitName: unit ?? '', value: 1 };
    found.set(id, unit && smallest.value !== 1 ? [first, ...own] : own);
  }
  return found;
}
