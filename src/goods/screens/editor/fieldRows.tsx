import ChevronDown from 'lucide-react-native/icons/chevron-down';
import { Cell, CellField, type CellFieldProps } from '@/core/ui';
import type { CompanyGoods } from '../../rules/goodsTypes';
import type { ChoiceName } from './goodsChoices';
import type { CheckedField, GoodsForm } from './useGoodsForm';

type TextField = {
  [Field in keyof CompanyGoods]-?: string extends CompanyGoods[Field] ? Field : never;
}[keyof CompanyGoods];

type More = Partial<Omit<CellFieldProps, 'label'>>;

/** The rows that most fields of the form are made of. */
export function fieldRows(form: GoodsForm, onChoose: (name: ChoiceName) => void) {
  const { goods, change, changeNumber } = form;
  return {
    typed: (field: TextField, label: string, more?: More) => (
      <CellField
        label={label}
        value={String(goods[field] ?? '')}
        onChangeText={(text) => change({ [field]: text })}
        {...more}
      />
    ),
    number: (field: CheckedField, label: string, more?: More) => (
      <CellField
        label={label}
        keyboard="decimal"
        value={String(goods[field] ?? '')}
        onChangeText={(text) => changeNumber(field, text)}
        {...more}
      />
    ),
    chosen: (name: ChoiceName, label: string, value?: string, required?: boolean) => (
      <Cell
        label={label}
        required={required}
        value={value}
        placeholder="请选择"
        onPress={() => onChoose(name)}
      />
    ),
    /** For a field that is typed or chosen. */
    list: (name: ChoiceName, label: string) => ({
      placeholder: '请输入或选择',
      right: { icon: ChevronDown, label, onPress: () => onChoose(name) },
    }),
  };
}
