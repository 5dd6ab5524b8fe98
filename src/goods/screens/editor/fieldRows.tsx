import ChevronDown from 'lucide-react-native/icons/chevron-down';
import type { TextName } from '@/core/forms';
import { Cell, CellField, type CellFieldProps, Pointed } from '@/core/ui';
import type { CompanyGoods } from '../../rules/goodsTypes';
import { type ChoiceName, choiceOf } from './goodsChoices';
import type { CheckedField, GoodsForm } from './useGoodsForm';

type TypedField = TextName<CompanyGoods>;
type More = Partial<Omit<CellFieldProps, 'label'>>;

/** Where the return key leads; it ends before the prices and with the last field. */
const next: Partial<Record<TypedField, TypedField>> = {
  barcode: 'name',
  name: 'unit',
  unit: 'days',
  days: 'packNorms',
  packNorms: 'arrivePrice',
  arrivePrice: 'productionPlace',
  productionPlace: 'price',
  price: 'reserved4',
  code: 'brandName',
  brandName: 'storeCondition',
  storeCondition: 'step',
  step: 'norms',
  norms: 'indx',
};

/** The rows that most fields of the form are made of. */
export function fieldRows(form: GoodsForm, onChoose: (name: ChoiceName) => void) {
  const typed = (field: TypedField, label: string, more?: More) => (
    <CellField label={label} {...form.field(field, next[field])} {...more} />
  );
  return {
    typed,
    number: (field: CheckedField, label: string, more?: More) =>
      typed(field, label, {
        keyboard: 'decimal',
        onChangeText: (text) => form.changeNumber(field, text),
        ...more,
      }),
    chosen: (name: ChoiceName, label: string, value?: string, required?: boolean) => (
      <Pointed problem={form.problemOf(choiceOf(name).field)}>
        <Cell
          label={label}
          required={required}
          value={value}
          placeholder="请选择"
          onPress={() => onChoose(name)}
        />
      </Pointed>
    ),
    /** For a field that is typed or chosen. */
    list: (name: ChoiceName, label: string) => ({
      placeholder: '请输入或选择',
      right: { icon: ChevronDown, label, onPress: () => onChoose(name) },
    }),
  };
}
