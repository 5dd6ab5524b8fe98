import { day, past } from '../../clock';
import type { SampleCompany } from '../../sample';
import { saveDocument } from '../orders';
import { sampleMoves, sampleStockTakes } from './inventory';
import { sampleMoney } from './money';
import { samplePurchases } from './purchase';
import { sampleSales, sampleVanSales } from './sales';

const all = [sampleSales, samplePurchases, sampleMoves, sampleStockTakes, sampleMoney, sampleVanSales];

/** Samples need few goods; in a large company looking each one up would take seconds. */
function withFewGoods(company: SampleCompany): SampleCompany {
  const goods = company.goods.slice(0, 400);
  const last = goods.length;
  return {
    ...company,
    goods,
    goodsUnits: company.goodsUnits.filter(({ companyGoodsId }) => companyGoodsId <= last),
    goodsPrices: company.goodsPrices.filter(({ goodsId }) => goodsId <= last),
    stock: company.stock.filter(({ goodsId }) => goodsId <= last),
  };
}

/** The documents of the last weeks, entered and posted as users would have done it. */
export function enterSamples(company: SampleCompany): void {
  const few = withFewGoods(company);
  const user = { realname: '赵敏' };
  for (const samples of all) {
    samples(few, (kind, header, lines) => saveDocument({ company: few, user }, kind, header, lines));
  }
  for (const document of company.documents) {
    const date = document.createdTime.slice(0, 10);
    if (document.auditor) document.auditTime = date === day(0) ? past(0, '18:05:00') : `${date} 18:05:00`;
  }
}
