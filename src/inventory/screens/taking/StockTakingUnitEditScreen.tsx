import { apiRequest } from '@/core/api';
import { StoredRecord, useRecord } from '@/core/forms';
import { useHeader, useRouteParams } from '@/core/nav';
import { asUnitGoods } from '../../rules/taking/unit';
import { UnitForm } from './UnitForm';

export default function StockTakingUnitEditScreen() {
  const { id = 0 } = useRouteParams<'编辑盘点单元'>();
  useHeader({ title: id > 0 ? '编辑盘点单元' : '新增盘点单元' });
  return id > 0 ? <StoredUnit id={id} /> : <UnitForm />;
}

function StoredUnit({ id }: { id: number }) {
  const record = useRecord(async () => {
    const { code, msg, item } = await apiRequest('/inventory/unit/detail', { id });
    return { code, msg: msg || '获取详情失败', item };
  }, id);
  return (
    <StoredRecord record={record}>
      {(unit) => <UnitForm stored={{ ...unit, id, items: unit.items?.map(asUnitGoods) }} />}
    </StoredRecord>
  );
}
