/*
 * Loads a stock-taking unit for editing, or opens an empty form when the route gives no id.
 */
import { apiRequest } from '@/core/api';
import { StoredOrNew } from '@/core/forms';
import { useHeader, useRouteParams } from '@/core/nav';
import { asUnitGoods } from '../../rules/taking/unit';
import { UnitForm } from './UnitForm';

/**
 * The id comes from the request, whatever the answer holds, and an empty message is replaced as
 * well as a missing one.
 */
async function load(id: number) {
  const { code, msg, item } = await apiRequest('/inventory/unit/detail', { id });
  return {
    code,
    msg: msg || '获取详情失败',
    item: item && { ...item, id, items: item.items?.map(asUnitGoods) },
  };
}

export default function StockTakingUnitEditScreen() {
  const { id = 0 } = useRouteParams<'编辑盘点单元'>();
  useHeader({ title: id > 0 ? '编辑盘点单元' : '新增盘点单元' });
  return (
    <StoredOrNew id={id} load={load}>
      {(unit) => <UnitForm stored={unit} />}
    </StoredOrNew>
  );
}
