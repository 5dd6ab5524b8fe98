import ChevronDown from 'lucide-react-native/icons/chevron-down';
import { getTypeName, shfsTP } from '@/core/dictionaries';
import { useLogin } from '@/core/login';
import { Cell, CellField, Group, Switch } from '@/core/ui';
import { type ChoiceName, typedBrand } from './goodsChoices';
import type { GoodsForm } from './useGoodsForm';
import { useNeedsDepartment } from './useSaveGoods';

interface Props {
  form: GoodsForm;
  brands: readonly { id?: number | string; name?: string; factoryName?: string }[];
  onChoose: (name: ChoiceName) => void;
  onSupplier: () => void;
}

const factory = 1;

/** Where the goods comes from and how it is dealt with. */
export function MoreFields({ form, brands, onChoose, onSupplier }: Props) {
  const { goods, change, changeNumber } = form;
  const companyId = useLogin(({ login }) => login.companyId);
  const isFactory = useLogin(({ login }) => login.companyType) === factory;
  const needsDepartment = useNeedsDepartment();
  const own = companyId !== undefined && goods.producerId === companyId;
  const parameters = goods.goodsCustomParamVoList ?? [];

  const chooser = (name: ChoiceName, label: string, value?: string, required?: boolean) => (
    <Cell
      label={label}
      required={required}
      value={value}
      placeholder="请选择"
      onPress={() => onChoose(name)}
    />
  );
  return (
    <Group divided>
      <CellField label="产品编码" value={goods.code ?? ''} onChangeText={(code) => change({ code })} />
      <CellField
        label="品牌"
        placeholder="请输入或选择"
        value={goods.brandName ?? ''}
        onChangeText={(text) => change(typedBrand(text, goods, brands))}
        right={{ icon: ChevronDown, label: '选择品牌', onPress: () => onChoose('brand') }}
      />
      {chooser('producer', '生产厂商', goods.producer, Boolean(goods.brandName))}
      {chooser('department', '所属部门', goods.departName, needsDepartment)}
      <CellField
        label="存储条件"
        value={goods.storeCondition ?? ''}
        onChangeText={(storeCondition) => change({ storeCondition })}
      />
      <CellField
        label="报货单位"
        keyboard="decimal"
        value={String(goods.step ?? '')}
        unit={goods.unit}
        onChangeText={(step) => change({ step })}
      />
      {own ? null : (
        <Cell label="供货商" value={goods.supplierName} placeholder="请选择" onPress={onSupplier} />
      )}
      <CellField
        label="规格"
        placeholder="请输入 如:1*90"
        value={goods.norms ?? ''}
        onChangeText={(norms) => change({ norms })}
      />
      <CellField
        label="排序"
        keyboard="number"
        value={String(goods.indx ?? '')}
        onChangeText={(text) => changeNumber('indx', text)}
      />
      {chooser('afterSale', '售后方式', getTypeName(shfsTP, goods.afterSale))}
      {chooser('classification', '品类', goods.classiTitle)}
      {parameters.map(({ name, value }, index) => (
        <CellField
          key={index}
          label={name}
          value={value}
          onChangeText={(text) =>
            change({
              goodsCustomParamVoList: parameters.map((one, place) =>
                place === index ? { ...one, value: text } : one,
              ),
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
      {isFactory ? (
        <CellField
          label="日产能"
          value={goods.dailyCapacity ?? ''}
          onChangeText={(dailyCapacity) => change({ dailyCapacity })}
        />
      ) : null}
    </Group>
  );
}
