/*
 * Draws the first rows of the goods editor from the builders that fieldRows makes for this form.
 * Most rows name just their field and options. The barcode and the basic unit bring their own
 * change handlers, because a change there reaches into the unit list as well.
 */
import Search from 'lucide-react-native/icons/search';
import { Group } from '@/core/ui';
import { fieldRows } from './fieldRows';
import type { ChoiceName } from './goodsChoices';
import type { GoodsForm } from './useGoodsForm';

interface Props {
  form: GoodsForm;
  /**
   * Stands in for a plain change of the field: the editor may also update the basic unit's barcode
   * and look the barcode up.
   */
  onBarcode: (barcode: string) => void;
  /** Searches the platform's product library; not offered for stored goods. */
  onLibrary?: () => void;
  onChoose: (name: ChoiceName) => void;
}

/** What the goods is, how it is packed and what it costs. */
export function BasicFields({ form, onBarcode, onLibrary, onChoose }: Props) {
  // Days are shown only when they read as a number of 0 or more: 30 shows as 30, while -1 or a
  // missing value leaves the field blank.
  const { days, categoryName } = form.goods;
  const { typed, number, chosen, list } = fieldRows(form, onChoose);
  return (
    <Group divided>
      {typed('barcode', '产品条码', {
        keyboard: 'barcode',
        onChangeText: onBarcode,
        right: onLibrary && { icon: Search, label: '从产品库选择', onPress: onLibrary },
      })}
      {typed('name', '产品名称', { required: true, placeholder: '品牌+品名+型号 如:卫龙大面筋102g' })}
      {typed('unit', '基本单位', {
        ...list('unit', '选择基本单位'),
        required: true,
        onChangeText: form.renameUnit,
      })}
      {number('days', '保质期', {
        required: true,
        keyboard: 'number',
        value: Number(days) >= 0 ? String(days) : '',
        unit: '天',
      })}
      {chosen('category', '类别', categoryName, true)}
      {typed('packNorms', '箱规', { required: true, placeholder: '请输入如 1*10*100' })}
      {number('arrivePrice', '成本价', { required: true, unit: '元' })}
      {typed('productionPlace', '产地')}
      {number('price', '零售价')}
      {typed('reserved4', '最近采购价', { keyboard: 'decimal' })}
    </Group>
  );
}
