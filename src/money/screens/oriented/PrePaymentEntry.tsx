import Plus from 'lucide-react-native/icons/plus';
import { useState } from 'react';
import { yhclfTP } from '@/core/dictionaries';
import { useFields } from '@/core/forms';
import { useLogin } from '@/core/login';
import { numberOf } from '@/core/numbers';
import {
  BottomBar,
  Button,
  Cell,
  CellField,
  colors,
  Group,
  Page,
  PickerCell,
  Pointed,
  RadioRow,
  Sheet,
  toast,
} from '@/core/ui';
import {
  BrandPicker,
  LineCards,
  MoneyField,
  named,
  optionsOf,
  QuickGoodsPicker,
  SupplierPicker,
  useLookups,
} from '@/documents';
import { isAmount } from '../../rules/isAmount';
import { type OrientedPrepayment, strategy } from '../../rules/oriented/orientedPrepayment';
import {
  openedPrePayment,
  prePaymentBody,
  prePaymentProblems,
  withPickedGoods,
} from '../../rules/oriented/prePayment';
import { orientedLookups } from './lookups';
import { PaidAccounts } from './PaidAccounts';
import { PrepaidGoodsCard } from './PrepaidGoodsCard';
import { useOrientedSave } from './useOrientedSave';
import { usePrepaidGoods } from './usePrepaidGoods';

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
  const lines = usePrepaidGoods(goods, change);

  const { busy, operate } = useOrientedSave({
    list: '定向预付款',
    audited: 4,
    checks: [
      () => lines.awaited() && '数据还没有加载，请稍后再试！',
      refilling(() => fields.point(prePaymentProblems(values, buyer))),
    ],
    checkMs: values.code && values.name && isAmount(payMoney) ? 1000 : 2000,
    send: (post, how, status) =>
      post(`/company/orient/payment/${how}`, prePaymentBody(values, { status, worker: buyer, stored })),
  });

  const enterBonus = (typed: string) => {
    const negative = numberOf(typed) < 0;
    if (negative) toast.fail('请填写赠送金额且大于0', 1000);
    change({ bonus: negative ? 0 : typed });
  };

  const plus = <Plus size={22} color={colors.accent} />;
  const head = (
    <>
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
    </>
  );
  const footer = (
    <BottomBar>
      <Button title="操作" busy={busy} onPress={operate} />
    </BottomBar>
  );
  return (
    <Page scroll={false} frozen={busy} footer={footer}>
      {/* A brand brings hundreds of goods. */}
      <LineCards
        lines={goods}
        keyOf={({ key }) => key}
        above={head}
        card={(line) => (
          <PrepaidGoodsCard
            line={line}
            counted={type === strategy.goods}
            onChange={lines.change}
            onDelete={lines.remove}
          />
        )}
      />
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
            if (!chosen?.[0]) return;
            const { id: brandId, name } = chosen[0];
            change({ brandId, brandName: name });
            void lines.addBrand(brandId);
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
    </Page>
  );
}
