import { apiRequest } from '@/core/api';
import { openRoute } from '@/core/nav';
import { scrollableAlert, toast } from '@/core/ui';

/** Opens the goods that a barcode stands for, or offers to add it. */
export async function findByBarcode(barcode: string, pageSize: number, shown: () => boolean): Promise<void> {
  const found = toast.loading();
  const { code, item, msg } = await apiRequest('/company/goods/list', {
    categoryId: null,
    online: null,
    supplierId: null,
    condition: barcode.trim(),
    currentPage: 1,
    pageSize,
  });
  found();
  if (!shown()) return;
  const [goods] = item?.list ?? [];
  if (code !== 0) {
    scrollableAlert('提示', `条码：${barcode}商品信息查询出错！ 错误信息：${msg ?? ''}`);
  } else if (goods) {
    openRoute('商品详情', { id: goods.id });
  } else {
    scrollableAlert('提示', `条码：${barcode} 未查询出商品，去新增商品！`, [
      { text: '取消' },
      { text: '去新增', bold: true, onPress: () => openRoute('新增商品', { id: 0 }) },
    ]);
  }
}
