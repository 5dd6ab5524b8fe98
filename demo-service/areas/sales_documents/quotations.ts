import type { BodyOf, ReplyOf, RowOf } from '../../../src/core/api/contract';
import { numberOf, toFixed } from '../../../src/core/numbers';
import { day, now } from '../../clock';
import { handlers, matches, page, pageOf, refuse, removeRow, reply } from '../../handlers';
import type { Company } from '../../installation';
import { cents } from '../../sample/random';
import { costOf, priceListOf } from '../goods/goodsRecords';

type Saved = BodyOf<'/quotation/save'>;
type Item = RowOf<ReplyOf<'/quotation/item/list'>>;

interface Stored extends Omit<Saved, 'id'> {
  id: number;
  valid: number;
  createdTime: string;
}

/** At wholesale prices of the largest unit. */
function sampleItems(company: Company, percent: number): Saved['quotationItemList'] {
  return company.goods.slice(2, 8).map(({ id: goodsId }, index) => {
    const prices = priceListOf(company, goodsId);
    const box = prices.filter(({ priceTypeId }) => priceTypeId === 1).at(-1);
    const retailPrice = prices.find(({ priceTypeId }) => priceTypeId === 2)?.price;
    const price = cents((numberOf(box?.price) * percent) / 100);
    const pieces = numberOf(box?.number) || 1;
    return {
      id: index + 1,
      goodsId,
      unit: box?.unit,
      price,
      prePrice: box?.price,
      retailPrice,
      saleRatio: toFixed((price - costOf(company, goodsId) * pieces) / price),
      reatilRatio: toFixed((numberOf(retailPrice) - price / pieces) / numberOf(retailPrice)),
    };
  });
}

const quotations = (company: Company) =>
  company.table<Stored>('quotations', () => [
    {
      id: 2,
      name: '连锁超市报价',
      customerLevelId: 1,
      customerTypeId: 2,
      discount: 95,
      accountPeriod: 0,
      valid: 1,
      createdTime: `${day(-12)} 09:41:20`,
      quotationItemList: sampleItems(company, 95),
    },
    {
      id: 1,
      name: '春节备货报价',
      customerLevelId: 1,
      customerTypeId: 1,
      discount: 102,
      accountPeriod: 20,
      valid: 0,
      createdTime: `${day(-320)} 15:06:02`,
      quotationItemList: sampleItems(company, 102),
    },
  ]);

const headerOf = (company: Company, { quotationItemList: _, ...quotation }: Stored) => ({
  ...quotation,
  customerLevel: company.priceTypes.find(({ id }) => id === quotation.customerLevelId)?.name,
  customerType: company.customerTypes.find(({ id }) => id === quotation.customerTypeId)?.name,
});

function itemOf(company: Company, item: Saved['quotationItemList'][number]): Item {
  const goods = company.goods.find(({ id }) => id === item.goodsId);
  return {
    ...item,
    goodsName: goods?.name ?? '',
    code: goods?.code,
    barcode: goods?.barcode,
    packNorms: goods?.packNorms,
    arrivePrice: costOf(company, item.goodsId),
    gus: priceListOf(company, item.goodsId),
  };
}

export const quotationHandlers = handlers({
  '/common/company/cus/type/list': ({ type }, { company }) =>
    reply(company.customerTypes.filter((one) => one.type === type)),
  '/quotation/list': ({ condition, ...paging }, { company }) =>
    pageOf(
      quotations(company).filter(({ name }) => matches(condition, name)),
      paging,
      (quotation) => headerOf(company, quotation),
    ),
  '/quotation/detail': (wanted, { company }) => {
    const quotation = quotations(company).find(({ id }) => id === wanted);
    return quotation ? reply(headerOf(company, quotation)) : refuse('报价单不存在或已删除');
  },
  '/quotation/item/list': ({ id: wanted, ...paging }, { company }) => {
    const quotation = quotations(company).find(({ id }) => id === wanted);
    if (!quotation) return refuse('报价单不存在或已删除');
    return page(
      quotation.quotationItemList.map((item) => itemOf(company, item)),
      paging,
    );
  },
  '/quotation/save': (sent, { company }) => {
    const all = quotations(company);
    if (all.some(({ id, name }) => name === sent.name && id !== sent.id)) return refuse('报价单名称已存在');
    const old = all.find(({ id }) => id === sent.id);
    if (sent.id && !old) return refuse('报价单不存在或已删除');
    const quotationItemList = sent.quotationItemList.map((item, index) => ({ ...item, id: index + 1 }));
    if (old) Object.assign(old, sent, { quotationItemList });
    else {
      const id = Math.max(0, ...all.map((one) => one.id)) + 1;
      all.unshift({ ...sent, id, valid: 1, createdTime: now(), quotationItemList });
    }
    return reply(null);
  },
  '/quotation/del': ([id], { company }) =>
    removeRow(quotations(company), id) ? reply(null) : refuse('报价单不存在或已删除'),
});
