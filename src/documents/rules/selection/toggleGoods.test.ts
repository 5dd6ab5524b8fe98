import type { GoodsLine } from '../lines/goodsLine';
import { toggleGoods } from './toggleGoods';

const milk: GoodsLine = { goodsId: 7, goodsName: '纯牛奶', url: '/7.png' };
const offered: GoodsLine = { ...milk, promotionId: 5 };
const water: GoodsLine = { goodsId: 8, goodsName: '水' };

test('each tap adds goods at the end, or takes them out under whatever promotion they are listed', () => {
  const both = toggleGoods([water], milk);
  expect(both.map(({ goodsId }) => goodsId)).toEqual([8, 7]);
  expect(both.some((line) => 'url' in line)).toBe(false);
  for (const listed of [milk, offered]) expect(toggleGoods(both, listed)).toEqual([water]);
});
