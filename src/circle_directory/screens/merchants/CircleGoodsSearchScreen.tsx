/*
 * Searches goods by the typed text and shows each as a card of facts. RecordList supplies text and
 * size, and the answer of the request goes back to it unchanged.
 */
import { apiRequest } from '@/core/api';
import { type RecordFacts, RecordList } from '@/core/records';
import type { FoundGoods } from '../../rules/merchant';

const facts = (goods: FoundGoods): RecordFacts => ({
  name: { label: '商品：', value: goods.goodsName },
  lines: [
    [
      { label: '条码：', value: goods.barcode },
      { label: '单位：', value: goods.unit },
    ],
    [
      { label: '产品品类：', value: goods.classiTitle },
      { label: '箱规：', value: goods.packNorms },
    ],
    [
      { label: '零售价：', value: goods.price, as: 'number' },
      { label: '保质期：', value: goods.days },
    ],
    [{ label: '生产厂家：', value: goods.companyName }],
  ],
});

/** The goods that members offer. */
export default function CircleGoodsSearchScreen() {
  // Page 1 is asked for at whatever size the list wants, and the industry is sent empty, so the
  // text is the only condition the user sets.
  return (
    <RecordList<FoundGoods>
      placeholder="品牌、品名、条码、公司名"
      load={({ text, size }) =>
        apiRequest('/business/circle/info/search/goods/list', {
          industryTypeId: '',
          condition: text,
          currentPage: 1,
          pageSize: size,
        })
      }
      facts={facts}
      back={null}
    />
  );
}
