import Plus from 'lucide-react-native/icons/plus';
import { useCallback, useRef, useState } from 'react';
import { apiRequest } from '@/core/api';
import { yhclfTP } from '@/core/dictionaries';
import { FormPage, useFields } from '@/core/forms';
import { useLogin } from '@/core/login';
import { numberOf } from '@/core/numbers';
import { Cell, CellField, colors, Group, PickerCell, Pointed, RadioRow, Sheet, toast } from '@/core/ui';
import { useLatest } from '@/core/useLatest';
import {
  type Brand,
  BrandPicker,
  MoneyField,
  named,
  optionsOf,
  QuickGoodsPicker,
  readGoodsList,
  SupplierPicker,
  useDrawnParts,
  useLookups,
} from '@/documents';
import { isAmount } from '../../rules/isAmount';
import { type OrientedPrepayment, strategy } from '../../rules/oriented/orientedPrepayment';
import {
  openedPrePayment,
  type PrepaidLine,
  prePaymentBody,
  prePaymentProblems,
  withBrandGoods,
  withPickedGoods,
} from '../../rules/oriented/prePayment';
import { orientedLookups } from './lookups';
import { PaidAccounts } from './PaidAccounts';
import { PrepaidGoodsCard } from './PrepaidGoodsCard';
import { useOrientedSave } from './useOrientedSave';

const strategies = yhclfTP.map(({ id, name }) => ({ value: Number(id), label: name }));

/** We pay a supplier in advance, for a bonus or for goods that he holds for us. */
export function PrePaymentEntry({ stored }: { stored?: OrientedPrepayment }) {
  const [start] = useState(() => openedPrePayment(stored));
  const fields = useFields(start);
  const { values, change, field, problemOf } = fields;
  const { supplierName, workerId, type, payMoney, bonus, brandName, goods, accounts } = values;
  const realname = useLogin(({ login }) => login.realname);
  const { lists, refilling } = useLookups(orientedLookups);
  const buyer = named(lists.workers, workerId);
  const [open, setOpen] = useState<'supplier' | 'brand' | 'goods'>();
  const close = () => setOpen(undefined);
  const { drawn } = useDrawnParts([goods]);
  const latest = useLatest({ goods, change });
  /** Their goods are on the way: a record that is saved now would lack them. */
  const awaitedBrands = useRef(0);

  const { busy, operate } = useOrientedSave({
    list: '定向预付款',
    audited: 4,
    checks: [
      () => awaitedBrands.current > 0 && '数据还没有加载，请稍后再试！',
      refilling(() => fields.point(prePaymentProblems(values, buyer))),
    ],
    checkMs: values.code && values.name && isAmount(payMoney) ? 1000 : 2000,
    send: (post, how, status) =>
      post(`/company/orient/payment/${how}`, prePaymentBody(values, { status, worker: buyer, stored })),
  });

  const changeLine = useCallback((changed: PrepaidLine) => {
    const { goods: lines, change: put } = latest.current;
    put({ goods: lines.map((line) => (line.key === changed.key ? changed : line)) });
  }, []);
  const deleteLine = useCallback(({ key }: PrepaidLine) => {
    const { goods: lines, change: put } = latest.current;
    put({ goods: lines.filter((line) => line.key !== key) });
  }, []);
  const takeBrand = async ({ id: brandId, name }: Brand) => {
    change({ brandId, brandName: name });
    awaitedBrands.current += 1;
    const { code, item } = await apiRequest('/common/company/goods/list7', { brandId });
    awaitedBrands.current -= 1;
    if (code === 0) change({ goods: withBrandGoods(latest.current.goods, readGoodsList(item).rows) });
  };
  const enterBonus = (typed: string) => {
    const negative = numberOf(typed) < 0;
    if (negative) toast.fail('请填写赠送金额且大于0', 1000);
    change({ bonus: negative ? 0 : typed });
  };

  const plus = <Plus size={22} color={colors.accent} />;
  return (
    <FormPage button="操作" busy={busy} onPress={operate}>
      <Group divided>
        <Pointed problem={problemOf('supplierName')}>
          <Cell
            label="供货商名称："
            value={supplierName}
            arrow={false}
            right={!stored && plus}
            onPress={stored ? undefined : () => setOpen('supplier')}
          />
        </Pointed>
        <Pointed problem={problemOf('workerId')}>
          <PickerCell
            label="采购人："
            options={optionsOf(lists.workers)}
            value={workerId}
            name={stored?.worker}
            locked={stored !== undefined}
            onPick={(id) => change({ workerId: id })}
          />
        </Pointed>
        <Cell label="付款人：" value={stored ? stored.createdByName : realname} />
      </Group>
      <Group divided>
        <CellField label="活动编号:" placeholder="请输入" {...field('code', 'name')} />
        <CellField label="活动名称:" placeholder="请输入" {...field('name')} />
        <Pointed problem={problemOf('type')}>
          <RadioRow
            label="优惠策略:"
            options={strategies}
            value={type}
            onChange={(chosen) => change({ type: chosen })}
          />
        </Pointed>
        <MoneyField
          label="预付金额："
          placeholder="0.00"
          value={payMoney}
          error={problemOf('payMoney')?.text}
          onChange={(typed) => change({ payMoney: typed })}
        />
        {type === strategy.bonus && (
          <MoneyField
            label="赠送金额："
            placeholder="0.00"
            value={bonus}
            error={problemOf('bonus')?.text}
            onChange={enterBonus}
          />
        )}
      </Group>
      <PaidAccounts
        way="付款"
        rows={accounts}
        accounts={lists.cashAccounts}
        problem={problemOf('accounts')}
        onChange={(rows) => change({ accounts: rows })}
      />
      <Group divided>
        <Cell label="品牌：" value={brandName} arrow={false} right={plus} onPress={() => setOpen('brand')} />
        <Pointed problem={problemOf('goods')}>
          <Cell label="添加产品：" arrow={false} right={plus} onPress={() => setOpen('goods')} />
        </Pointed>
      </Group>
      {drawn[0]?.map((line) => (
        <PrepaidGoodsCard
          key={line.key}
          line={line}
          counted={type === strategy.goods}
          onChange={changeLine}
          onDelete={deleteLine}
        />
      ))}
      <Sheet visible={open === 'supplier'} height={1} onClose={close}>
        <SupplierPicker
          close={(chosen) => {
            close();
            if (chosen?.[0]) change({ supplierId: chosen[0].id, supplierName: chosen[0].name });
          }}
        />
      </Sheet>
      <Sheet visible={open === 'brand'} height={1} onClose={close}>
        <BrandPicker
          type={1}
          close={(chosen) => {
            close();
            if (chosen?.[0]) void takeBrand(chosen[0]);
          }}
        />
      </Sheet>
      <Sheet visible={open === 'goods'} height={1} onClose={close}>
        <QuickGoodsPicker
          type={1}
          preProdata={goods}
          close={(chosen) => {
            if (chosen) change({ goods: withPickedGoods(goods, chosen) });
            else close();
          }}
        />
      </Sheet>
    </FormPage>
  );
}
