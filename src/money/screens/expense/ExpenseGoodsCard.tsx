import { memo } from 'react';
import { toFixed } from '@/core/numbers';
import { Figure } from '@/core/ui';
import { MoneyField } from '@/documents';
import { type ExpenseLine, madeUp } from '../../rules/expense/expenseApplication';
import { GoodsCard } from '../GoodsCard';

interface Props {
  line: ExpenseLine;
  place: number;
  counted: boolean;
  priced: boolean;
  onChange: (line: ExpenseLine) => void;
  onDelete: (line: ExpenseLine) => void;
}

/** Drawn again only when its own line changes. */
export const ExpenseGoodsCard = memo(function ExpenseGoodsCard(props: Props) {
  const { line, place, counted, priced, onChange, onDelete } = props;
  const { goodsName, barcode, packNorms, unit, number, money } = line;
  const lines = [
    [['序号：', place] as const, ['条码：', barcode] as const],
    [['箱规：', packNorms] as const, ['单位：', unit] as const],
  ];
  return (
    <GoodsCard caption="品名：" name={goodsName} lines={lines} onDelete={() => onDelete(line)}>
      {counted && (
        <MoneyField
          narrow
          label="数量"
          placeholder="请输入数量"
          value={number}
          onChange={(typed) => onChange({ ...line, number: typed })}
        />
      )}
      {priced && (
        <MoneyField
          narrow
          label="补差单价"
          placeholder="请输入补差单价"
          value={money}
          onChange={(typed) => onChange({ ...line, money: typed })}
        />
      )}
      {priced && <Figure caption="补差合计:" value={toFixed(madeUp(line)).toFixed(2)} align="right" />}
    </GoodsCard>
  );
});
