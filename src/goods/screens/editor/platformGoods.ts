import { apiRequest } from '@/core/api';
import { confirm, toast } from '@/core/ui';
import { fillFromPlatformGoods } from '../../rules/goodsRecord';
import type { GoodsForm } from './useGoodsForm';

/** Barcodes of this length are the ones that the platform's product library knows. */
const libraryBarcode = 13;

/** Offers what the product library says of a barcode that was just entered. */
export async function lookUpPlatformBarcode(
  form: GoodsForm,
  barcode: string,
  shown: () => boolean,
): Promise<void> {
  if (barcode.length !== libraryBarcode) return;
  const { code, item } = await apiRequest('/company/goods/plat/goods/by/barcode', { barcode });
  // The user may have typed on meanwhile, or left.
  if (code !== 0 || form.current().barcode !== barcode || !shown()) return;
  const [found] = Array.isArray(item) ? item : (item?.list ?? []);
  if (!found) {
    toast.info(`条码：${barcode} 产品库不存在,请手动输入产品信息！`);
    return;
  }
  const wanted = await confirm({
    text: `根据输入的条码从产品库中查出来商品：${found.goodsName} 是否填充商品信息？`,
    ok: '是',
    cancel: '否',
  });
  if (wanted) form.change(fillFromPlatformGoods(form.current(), found));
}
