import { confirmDelete } from '@/core/ui';
import { deleteExtraUnit } from '../../rules/unitsAndPrices';
import type { GoodsForm } from './useGoodsForm';

/** Takes the unit at this place away; one that has a name is asked about, since its prices go with it. */
export async function removeUnit(form: GoodsForm, index: number): Promise<void> {
  const name = form.goods.companyGoodsUnitsList?.[index]?.unitName;
  if (name && !(await confirmDelete(`确定删除多单位：${name} 吗？`, '删除提示'))) return;
  form.change(deleteExtraUnit(form.current(), index));
}
