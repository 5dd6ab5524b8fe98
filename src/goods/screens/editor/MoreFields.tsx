/*
 * Draws the rest of the form's rows: origin, supplier, ordering and the goods' custom parameters.
 * What is shown depends on the login as well as on the record: a factory gets two more rows, and
 * goods produced by the user's own company lose the supplier row. Edits go back through the shared
 * form.
 */
import { getTypeName, shfsTP } from '@/core/dictionaries';
import { useLogin } from '@/core/login';
import { Cell, CellField, Group, Switch } from '@/core/ui';
import { fieldRows } from './fieldRows';
import { type ChoiceName, typedBrand } from './goodsChoices';
import type { GoodsForm } from './useGoodsForm';
import { useNeedsDepartment } from './useSaveGoods';

interface Props {
  form: GoodsForm;
  brands: readonly { id?: number | string; name?: string; factoryName?: string }[];
  onChoose: (name: ChoiceName) => void;
  onSupplier: () => void;
}

/**
 * Compared with the company type of the login; for other types the producer switch and the daily
 * capacity stay hidden.
 */
const factory = 1;

/** Where the goods comes from and how it is dealt with. */
export function MoreFields({ form, brands, onChoose, onSupplier }: Props) {
  const { goods, change } = form;
  const { typed, number, chosen, list } = fieldRows(form, onChoose);
  const companyId = useLogin(({ login }) => login.companyId);
  const isFactory = useLogin(({ login }) => login.companyType) === factory;
  // Here it just marks the row; goodsProblems does the check when given the same need.
  const needsDepartment = useNeedsDepartment();
  // Without the first test, an unknown company and goods without a producerId would match as
  // undefined and hide the supplier. The switch below sets this by writing the company's id or
  // null into producerId.
  const own = companyId !== undefined && goods.producerId === companyId;
  // The rows are keyed by place and an edit finds its parameter by object identity, so two
  // parameters with the same name can be edited apart.
  const parameters = goods.goodsCustomParamVoList ?? [];
  return (
    <Group divided>
      {typed('code', '产品编码')}
      {typed('brandName', '品牌', {
        ...list('brand', '选择品牌'),
        // Typed text does not go into brandName directly: typedBrand makes the change from the
        // text, the current goods and the known brands.
        onChangeText: (text) => change(typedBrand(text, goods, brands)),
      })}
      {chosen('producer', '生产厂商', goods.producer, Boolean(goods.brandName))}
      {chosen('department', '所属部门', goods.departName, needsDepartment)}
      {typed('storeCondition', '存储条件')}
      {typed('step', '报货单位', { keyboard: 'decimal', unit: goods.unit })}
      {own ? null : (
        <Cell label="供货商" value={goods.supplierName} placeholder="请选择" onPress={onSupplier} />
      )}
      {typed('norms', '规格', { placeholder: '请输入 如:1*90' })}
      {number('indx', '排序', { keyboard: 'number' })}
      {chosen('afterSale', '售后方式', getTypeName(shfsTP, goods.afterSale))}
      {chosen('classification', '品类', goods.classiTitle)}
      {parameters.map((parameter, index) => (
        <CellField
          key={index}
          label={parameter.name}
          value={parameter.value}
          onChangeText={(value) =>
            change({
              goodsCustomParamVoList: parameters.map((old) => (old === parameter ? { ...old, value } : old)),
            })
          }
        />
      ))}
      {isFactory ? (
        <Switch
          row
          label="是否厂商"
          value={own}
          onChange={(on) => change({ producerId: on ? companyId : null })}
        />
      ) : null}
      {isFactory ? typed('dailyCapacity', '日产能') : null}
    </Group>
  );
}
