import ChevronDown from 'lucide-react-native/icons/chevron-down';
import Search from 'lucide-react-native/icons/search';
import { Cell, CellField, Group } from '@/core/ui';
import type { ChoiceName } from './goodsChoices';
import type { GoodsForm } from './useGoodsForm';

interface Props {
  form: GoodsForm;
  onBarcode: (barcode: string) => void;
  /** Searches the platform's product library; not offered for stored goods. */
  onLibrary?: () => void;
  onChoose: (name: ChoiceName) => void;
}

/** What the goods is, how it is packed and what it costs. */
export function BasicFields({ form, onBarcode, onLibrary, onChoose }: Props) {
  const { goods, change, changeNumber } = form;
  const { days } = goods;
  return (
    <Group divided>
      <CellField
        label="产品条码"
        keyboard="code"
        value={goods.barcode ?? ''}
        onChangeText={onBarcode}
        right={onLibrary && { icon: Search, label: '从产品库选择', onPress: onLibrary }}
      />
      <CellField
        label="产品名称"
        required
        placeholder="品牌+品名+型号 如:卫龙大面筋102g"
        value={goods.name ?? ''}
        onChangeText={(name) => change({ name })}
      />
      <CellField
        label="基本单位"
        required
        placeholder="请输入或选择"
        value={goods.unit ?? ''}
        onChangeText={form.renameUnit}
        right={{ icon: ChevronDown, label: '选择基本单位', onPress: () => onChoose('unit') }}
      />
      <CellField
        label="保质期"
        required
        keyboard="number"
        value={Number(days) >= 0 ? String(days) : ''}
        unit="天"
        onChangeText={(text) => changeNumber('days', text)}
      />
      <Cell
        label="类别"
        required
        value={goods.categoryName}
        placeholder="请选择"
        onPress={() => onChoose('category')}
      />
      <CellField
        label="箱规"
        required
        placeholder="请输入如 1*10*100"
        value={goods.packNorms ?? ''}
        onChangeText={(packNorms) => change({ packNorms })}
      />
      <CellField
        label="成本价"
        required
        keyboard="decimal"
        value={String(goods.arrivePrice ?? '')}
        unit="元"
        onChangeText={(text) => changeNumber('arrivePrice', text)}
      />
      <CellField
        label="产地"
        value={goods.productionPlace ?? ''}
        onChangeText={(productionPlace) => change({ productionPlace })}
      />
      <CellField
        label="零售价"
        keyboard="decimal"
        value={String(goods.price ?? '')}
        onChangeText={(text) => changeNumber('price', text)}
      />
      <CellField
        label="最近采购价"
        keyboard="decimal"
        value={String(goods.reserved4 ?? '')}
        onChangeText={(reserved4) => change({ reserved4 })}
      />
    </Group>
  );
}
