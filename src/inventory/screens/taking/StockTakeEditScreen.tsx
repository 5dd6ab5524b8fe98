/*
 * Opens the stock take named by the route in `TakeForm`, or an empty draft when there is none.
 */
import { apiRequest } from '@/core/api';
import { StoredOrNew } from '@/core/forms';
import { useHeader, useRouteParams } from '@/core/nav';
import { newTake, openedTake } from '../../rules/taking/stockTake';
import { TakeForm } from './TakeForm';

const load = (id: number) => apiRequest('/inventory/take/stock/task/detail', id);

export default function StockTakeEditScreen() {
  const { id: given } = useRouteParams<'编辑盘点记录'>();
  // A missing id or one that isn't a number becomes 0, which stands for a new record in the title
  // and below.
  const id = Number(given) || 0;
  useHeader({ title: id > 0 ? '编辑盘点记录' : '新增盘点记录' });
  return (
    <StoredOrNew id={id} load={load}>
      {(detail) => <TakeForm opened={detail ? openedTake(id, detail) : newTake} />}
    </StoredOrNew>
  );
}
