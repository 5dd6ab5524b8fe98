import { useCallback } from 'react';
import type { Fields } from '@/core/forms';
import { Group, PlusRow, Pointed } from '@/core/ui';
import { QuickGoodsPicker, useDrawnParts } from '@/documents';
import {
  type ExpenseApplication,
  type ExpenseLine,
  hasPrice,
  hasQuantity,
  withChosen,
} from '../../rules/expense/expenseApplication';
import { ExpenseGoodsCard } from './ExpenseGoodsCard';

/** The goods that the money is spent on. */
export function ExpenseGoods({ fields }: { fields: Fields<ExpenseApplication> }) {
  const { values, change, problemOf } = fields;
  const { goods } = values;
  const { drawn } = useDrawnParts([goods]);
  const replace = useCallback(
    (changed: ExpenseLine) =>
      change(({ goods: lines }) => ({
        goods: lines.map((line) => (line.goodsId === changed.goodsId ? changed : line)),
      })),
    [change],
  );
  const remove = useCallback(
    ({ goodsId }: ExpenseLine) =>
      change(({ goods: lines }) => ({ goods: lines.filter((line) => line.goodsId !== goodsId) })),
    [change],
  );
  return (
    <>
      <Group>
        <Pointed problem={problemOf('goods')}>
          <PlusRow
            required
            label="促销商品"
            picker={(close) => (
              <QuickGoodsPicker
                type={4}
                preProdata={goods}
                close={(chosen) => {
                  if (chosen) change({ goods: withChosen(goods, chosen) });
                  else close();
                }}
              />
            )}
          />
        </Pointed>
      </Group>
      {drawn[0]?.map((line, index) => (
        <ExpenseGoodsCard
          key={line.goodsId}
          line={line}
          place={index + 1}
          counted={hasQuantity(values)}
          priced={hasPrice(values)}
          onChange={replace}
          onDelete={remove}
        />
      ))}
    </>
  );
}
