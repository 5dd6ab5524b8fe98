import { yhclfTP } from '@/core/dictionaries';
import type { Fields } from '@/core/forms';
import { numberOf } from '@/core/numbers';
import { CellField, Group, Pointed, RadioRow, toast } from '@/core/ui';
import { MoneyField } from '@/documents';
import { strategy } from '../../rules/oriented/orientedPrepayment';
import type { PrePayment } from '../../rules/oriented/prePayment';

const strategies = yhclfTP.map(({ id, name }) => ({ value: Number(id), label: name }));

/** What we pay in advance, and what the supplier gives for it. */
export function PrePaymentTerms({ fields }: { fields: Fields<PrePayment> }) {
  const { values, change, field, problemOf } = fields;
  const { type, payMoney, bonus } = values;
  const enterBonus = (typed: string) => {
    const negative = numberOf(typed) < 0;
    if (negative) toast.fail('请填写赠送金额且大于0', 1000);
    change({ bonus: negative ? 0 : typed });
  };
  return (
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
  );
}
