import { toast } from '@/core/ui';
import { fromWireLine } from '@/documents/rules';
import { printTicket } from '@/printing';
import { withDues } from '../../rules/forTicket';
import { loadOrder } from './storedOrder';

export async function printOrder(id: number): Promise<void> {
  const { msg, item } = await loadOrder(id);
  if (!item) {
    toast.fail(msg || '详情获取出错！', 2000);
    return;
  }
  const { saleBusinessItemVoList = [], ...order } = item;
  const itemVoList = saleBusinessItemVoList.map(fromWireLine);
  await printTicket(({ printOfflineSaleOrder }) => printOfflineSaleOrder(withDues({ ...order, itemVoList })));
}
