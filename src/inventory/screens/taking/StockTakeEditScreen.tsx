import { apiRequest } from '@/core/api';
import { StoredRecord, useRecord } from '@/core/forms';
import { useHeader, useRouteParams } from '@/core/nav';
import { newTake, openedTake } from '../../rules/taking/stockTake';
import { TakeForm } from './TakeForm';

export default function StockTakeEditScreen() {
  const { id: given } = useRouteParams<'编辑盘点记录'>();
  const id = Number(given) || 0;
  useHeader({ title: id > 0 ? '编辑盘点记录' : '新增盘点记录' });
  return id > 0 ? <StoredTake id={id} /> : <TakeForm opened={newTake} />;
}

function StoredTake({ id }: { id: number }) {
  const record = useRecord(() => apiRequest('/inventory/take/stock/task/detail', id));
  return (
    <StoredRecord record={record}>{(detail) => <TakeForm opened={openedTake(id, detail)} />}</StoredRecord>
  );
}
