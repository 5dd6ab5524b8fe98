import { matches, openHandlers, page, reply } from '../../handlers';
import type { Company } from '../../installation';
import { batchReport, externalReport, reportsOf } from '../certificates/goodsReports';
import { merchants, rated } from './merchants';

const suppliers = [
  { merchantId: 1, companyName: '溪澄饮品有限公司' },
  { merchantId: 4, companyName: '惠济丰源商贸' },
  { merchantId: 2, companyName: '豆野食品有限公司' },
];

const products = [
  ['溪澄天然饮用水550ml', '溪澄', '溪澄饮品有限公司', 24, '2', [0, 1]],
  ['溪澄苏打水400ml', '溪澄', '溪澄饮品有限公司', 15, '4', [0]],
  ['豆野香脆花生', '豆野', '豆野食品有限公司', 30, '5.5', [1, 2]],
  ['豆野五香瓜子', '豆野', '豆野食品有限公司', 40, '4.5', [2]],
  ['禾牧里纯牛奶250ml', '禾牧里', '禾牧里乳业', 12, '3.5', []],
] as const;

/** Those that the sample company sells too are known by their barcode there, and so are their reports. */
function found(company: Company, kw: string) {
  const goods = products.map(([name, brandName, producer, packNorms, price, sellers], index) => {
    const sold = company.goods.find((one) => name.startsWith(one.name));
    const has = (kind: number) => Number(reportsOf(company, sold?.id, kind).length > 0);
    return {
      name,
      brandName,
      barcode: sold?.barcode ?? `69018882${1000 + index}`,
      producer,
      packNorms,
      price,
      unit: index === 4 ? '盒' : '瓶',
      classiTitle: index === 4 ? '乳制品' : '饮料零食',
      merchantList: sellers.map((place) => suppliers[place]).filter((one) => one !== undefined),
      skip: 0,
      producerId: index + 1,
      producerCert: index % 2,
      inspectionReport: has(externalReport),
      batchReport: has(batchReport),
    };
  });
  return goods.filter(({ name, brandName, barcode, producer }) =>
    matches(kw, name, brandName, barcode, producer),
  );
}

export const homeSearchHandlers = openHandlers({
  '/app/portal/index/search/products': ({ kw, ...paging }, { company }) => page(found(company, kw), paging),
  '/portal/index/search/cert/goods/list': ({ kw, ...paging }, { company }) =>
    page(found(company, kw), paging),
  '/app/portal/index/search/company/list': ({ kw }, { company }) =>
    reply(
      merchants(company)
        .filter(({ name, brandStr, phone, contactor, address }) =>
          matches(kw, name, brandStr, phone, contactor, address),
        )
        .map(rated(company)),
    ),
});
