import { optionsOf } from '@/core/choices';
import type { Fields } from '@/core/forms';
import { CellField, DateCell, Group, PickerCell, Pointed } from '@/core/ui';
import { MoneyField } from '@/documents';
import { expenseType, promotionTypes } from '../../rules/expense/customerExpense';
import type { ExpenseApplication } from '../../rules/expense/expenseApplication';
import { takesAmount } from '../entry/takesAmount';

const activityTypes = optionsOf(promotionTypes);

/** What is done for the money, and how much of it. */
export function ActivityRows({ fields }: { fields: Fields<ExpenseApplication> }) {
  const { values, change, field, problemOf } = fields;
  const { type, subType, lowestSales, startDate, endDate } = values;
  const promotion = type === expenseType.promotion;
  const rebate = type === expenseType.rebate;
  const amount = (name: 'applyMoney' | 'expectedSales', label: string, placeholder: string) => (
    <MoneyField
      required
      label={label}
      placeholder={placeholder}
      value={values[name]}
      error={problemOf(name)?.text}
      onChange={(typed) => change({ [name]: typed })}
    />
  );
  return (
    <Group divided>
      <CellField required label="活动名称" placeholder="输入活动名称" {...field('activityName')} />
      {!rebate && amount('applyMoney', '费用金额', '输入费用金额')}
      {promotion && (
        <Pointed problem={problemOf('subType')}>
          <PickerCell
            required
            label="促销费用类型"
            options={activityTypes}
            value={subType}
            onPick={(chosen) => change({ subType: chosen })}
          />
        </Pointed>
      )}
      {promotion && amount('expectedSales', '预估销售额', '预估销售额')}
      {rebate && (
        <MoneyField
          label="最低销售额"
          placeholder="输入销售额"
          value={lowestSales}
          takes={takesAmount}
          onChange={(typed) => change({ lowestSales: typed })}
        />
      )}
      {rebate && (
        <CellField
          label="返利商品"
          placeholder={`请输入返利商品/品牌${' '.repeat(16)}`}
          {...field('rebateProduct')}
        />
      )}
      {rebate && (
        <CellField
          required
          label="返利比例"
          keyboard="number"
          unit="%"
          placeholder="请输入返利比例"
          {...field('ratio')}
        />
      )}
      {(promotion || rebate) && (
        <DateCell label="开始日期" value={startDate} onPick={(day) => change({ startDate: day })} />
      )}
      {(promotion || rebate) && (
        <Pointed problem={problemOf('endDate')}>
          <DateCell label="结束日期" value={endDate} onPick={(day) => change({ endDate: day })} />
        </Pointed>
      )}
    </Group>
  );
}
