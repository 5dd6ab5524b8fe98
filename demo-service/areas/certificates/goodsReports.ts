import type { BodyOf, ReplyOf, RowOf } from '../../../src/core/api/contract';
import { day, now } from '../../clock';
import { handlers, matches, page, refuse, reply } from '../../handlers';
import type { Company } from '../../installation';
import type { SampleCompany } from '../../sample';

type Certificate = RowOf<ReplyOf<'/certificates/goods/cert/upload/list'>>;
type File = NonNullable<NonNullable<Certificate['batchReport']>['certFiles']>[number];
type Goods = SampleCompany['goods'][number];

export const externalReport = 6;
export const batchReport = 7;
const fields = { 6: 'externalReport', 7: 'batchReport', 8: 'otherGoodsCert' } as const;
type Kind = keyof typeof fields;

interface Stored extends Certificate {
  id: number;
  goodsId: number;
  savedTime: string;
}

/** Where a report comes from: the company itself, a supplier. */
const own = 0;
const supplied = 2;

const supplierOf = ({ suppliers }: Company, { supplierId }: Goods) =>
  suppliers.find(({ id }) => id === supplierId);
/** The supplier's own company on the platform. */
const onlineIdOf = (company: Company, goods: Goods) => supplierOf(company, goods)?.onlineId || undefined;
const file = (id: number, name: string): File => ({
  id,
  fileName: name,
  suffix: name.slice(name.lastIndexOf('.') + 1),
  url: `/certificates/${id}${name.slice(name.lastIndexOf('.'))}`,
});

/** One that the company uploaded itself, and one that came with what it bought. */
const sources = [
  { sourceType: own, batch: 'P0', first: 51 },
  { sourceType: supplied, batch: 'G0', first: 56 },
];

const reports = (company: Company) =>
  company.table<Stored>('goodsReports', () =>
    sources.flatMap(({ sourceType, batch, first }) =>
      company.goods.slice(0, 4).map(({ id, name }, index) => ({
        id: first + index,
        goodsId: id,
        goodsName: name,
        batch: `${batch}${index + 1}`,
        savedTime: `${day(-20)} 10:00:00`,
        batchReport: {
          id: first + index,
          endDate: day(-20 - index),
          certFiles: [file(first + index, '批次报告.svg'), file(first + index + 20, '检验明细.pdf')],
          sourceType,
        },
      })),
    ),
  );

export const reportsOf = (company: Company, goodsId: number | undefined, kind: number) =>
  reports(company)
    .filter((report) => report.goodsId === goodsId && report[fields[kind as Kind]])
    .map((report) => {
      const goods = company.goods.find(({ id }) => id === goodsId);
      return { ...report, supplierOnlineId: goods && onlineIdOf(company, goods) };
    });

function listed(
  company: Company,
  { goodsId, type, ...paging }: BodyOf<'/certificates/goods/cert/upload/list'>,
  source: number,
) {
  const found = reportsOf(company, goodsId, type);
  return page(
    found.filter((report) => report[fields[type as Kind]]?.sourceType === source),
    paging,
  );
}

const byBarcode = (company: Company, barcode: string | undefined, kind: number | undefined) => {
  const goods = company.goods.find((one) => one.barcode === barcode);
  return reportsOf(company, goods?.id, kind === 1 ? externalReport : batchReport);
};

const licences = (producer: string) =>
  reply(producer ? [{ type: 1, fileList: [file(91, '营业执照.svg')] }] : []);

export const goodsReportHandlers = handlers({
  '/certificates/goods/cert/goods/list': ({ condition, ...paging }, { company }) =>
    page(
      company.goods
        .filter((goods) => {
          const { name, barcode, brandName, producer } = goods;
          return matches(condition, name, barcode, brandName, producer, supplierOf(company, goods)?.name);
        })
        .map((goods) => ({
          id: goods.id,
          goodsId: goods.id,
          goodsName: goods.name,
          barcode: goods.barcode,
          brandName: goods.brandName,
          producer: goods.producer,
          classicTitle: company.categories.find(({ id }) => id === goods.categoryId)?.name,
          supplier: supplierOf(company, goods)?.name,
          supplierOnlineId: onlineIdOf(company, goods),
          // The newest report of goods stands first.
          lastCardTime: reports(company).find(({ goodsId }) => goodsId === goods.id)?.savedTime,
        })),
      paging,
    ),
  '/certificates/goods/cert/upload/list': (asked, { company }) => listed(company, asked, own),
  '/certificates/goods/cert/purchase/list': (asked, { company }) => listed(company, asked, supplied),
  '/certificates/goods/cert/share': ({ certId }, { company }) => {
    const found = reports(company)
      .flatMap((report) => Object.values(fields).map((field) => report[field]))
      .find((report) => report?.id === certId);
    if (!found) return refuse('报告不存在或已删除');
    found.lastShareTime = now();
    return reply(null);
  },
  '/certificates/goods/cert/save': (sent, { company }) => {
    const all = reports(company);
    const given = sent as unknown as Partial<
      Record<
        (typeof fields)[Kind],
        { id?: number; batch: string; endDate: string; files: File[]; filesAdd: File[] }
      >
    >;
    const field = Object.values(fields).find((name) => given[name]);
    const report = field && given[field];
    if (!report) return refuse('报告不能为空');
    const goodsId = Number(sent.goodsId);
    const first = Date.now() % 1_000_000_000;
    const added = report.filesAdd.map((one, index) => ({ ...one, id: first + index }));
    const old = report.id ? all.find((one) => one[field]?.id === report.id) : undefined;
    const stored = {
      id: report.id ?? first,
      endDate: report.endDate,
      certFiles: [...report.files, ...added],
      sourceType: own,
    };
    if (old) Object.assign(old, { batch: report.batch, [field]: stored });
    else
      all.unshift({
        id: Math.max(0, ...all.map(({ id }) => id)) + 1,
        goodsId,
        goodsName: company.goods.find(({ id }) => id === goodsId)?.name,
        batch: report.batch,
        savedTime: now(),
        [field]: stored,
      });
    return reply(null);
  },
  '/my/factory/certificate/list': ({ factoryName }) => licences(factoryName),
  '/business/circle/supplier/producer/certificate/list': ({ factoryName }) => licences(factoryName),
  '/business/circle/supplier/cert/goods/list': ({ kw, ...paging }, { company }) =>
    page(
      company.goods
        .filter(({ name, barcode, brandName, producer }) => matches(kw, name, barcode, brandName, producer))
        .map((goods) => ({
          goodsId: goods.id,
          name: goods.name,
          brandName: goods.brandName,
          barcode: goods.barcode,
          producer: goods.producer,
          supplierOnlineId: onlineIdOf(company, goods),
          lastBatchReport: {
            fileList: reportsOf(company, goods.id, batchReport)[0]?.batchReport?.certFiles,
          },
        })),
      paging,
    ),
  '/business/circle/supplier/goods/certificate/list': ({ barcode, certType, ...paging }, { company }) =>
    page(byBarcode(company, barcode, certType), paging),
  '/portal/index/search/company/certificate/list': () =>
    reply([{ id: 1, name: '营业执照', endDate: day(700), backFiles: [file(91, '营业执照.svg')] }]),
  '/app/portal/index/search/goods/certificate/list': ({ barcode, certType, ...paging }, { company }) =>
    page(
      byBarcode(company, barcode, certType).map((report) => ({
        ...report,
        endDate: (report.batchReport ?? report.externalReport)?.endDate,
      })),
      paging,
    ),
});
