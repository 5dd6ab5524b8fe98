import { datePattern } from '@/core/dates';
import { problemsOf } from '@/core/problem';
import type { StoredFile } from '@/core/storedFile';
import { splitFiles } from './certificates';

/** What a report's batch holds depends on its kind: the end of its validity, or the batch that was inspected. */
export const reportKinds = [
  { id: 6, name: '外检报告', field: 'externalReport', batchLabel: '有效期' },
  { id: 7, name: '批次报告', field: 'batchReport', batchLabel: '批次' },
  { id: 8, name: '其他报告', field: 'otherGoodsCert', batchLabel: '批次' },
] as const;

export type ReportKind = (typeof reportKinds)[number]['id'];
export const external: ReportKind = 6;
export const ofBatch: ReportKind = 7;

/** The marketplace and the search of the home page count them in another way. */
export const circleKinds = { external: 1, ofBatch: 2 } as const;

export const kindOf = (kind: ReportKind) => reportKinds.find(({ id }) => id === kind) ?? reportKinds[1];

interface GoodsReport {
  id?: number;
  endDate?: string;
  certFiles?: StoredFile[];
  lastShareTime?: string;
  /** 0: the company itself, 1: the manufacturer, 2: the supplier. */
  sourceType?: number;
}

/** The reports of one goods and one batch. */
export interface GoodsCertificate {
  goodsId?: number;
  goodsName?: string;
  batch?: string;
  /** In searches; elsewhere the reports have it. */
  endDate?: string;
  supplierOnlineId?: number;
  externalReport?: GoodsReport;
  batchReport?: GoodsReport;
  otherGoodsCert?: GoodsReport;
}

export const reportOf = (row: GoodsCertificate, kind: ReportKind): GoodsReport =>
  row[kindOf(kind).field] ?? {};

/** The day of the production, as any of the reports has it. */
export const producedOn = ({ batchReport, externalReport, otherGoodsCert }: GoodsCertificate) =>
  [batchReport, externalReport, otherGoodsCert].find((report) => report?.endDate)?.endDate;
/** The goods that a report is about. */
export interface ReportedGoods {
  goodsId?: number;
  platGoodsId?: number;
  goodsName?: string;
  producer?: string;
  brandName?: string;
  classicTitle?: string;
}

interface ReportForm {
  goods?: ReportedGoods;
  kind: ReportKind;
  endDate: string;
  batch: string;
  /** A kind keeps its files while another one is looked at. */
  files: Readonly<Partial<Record<ReportKind, readonly StoredFile[]>>>;
}

export const openedReport = (
  kind: ReportKind,
  goods?: ReportedGoods,
  stored?: GoodsCertificate,
): ReportForm => ({
  goods,
  kind,
  endDate: (stored && (reportOf(stored, kind).endDate || producedOn(stored))) ?? '',
  batch: stored?.batch ?? '',
  files: { [kind]: (stored && reportOf(stored, kind).certFiles) ?? [] },
});

export const reportProblems = ({ goods, kind, endDate, batch, files }: ReportForm) =>
  problemsOf<keyof ReportForm>(
    [!goods?.goodsId || !goods.goodsName, 'goods', '请选择商品'],
    [!endDate, 'endDate', '请选择生产日期'],
    [kind === external && !batch, 'batch', '请填写有效期'],
    [kind === external && !datePattern.test(batch), 'batch', '有效期格式不正确!'],
    [!files[kind]?.length, 'files', '报告不能为空，请上传！'],
  );

/** Of a stored report its other fields go back as they came, but for what the service keeps for itself. */
export function reportBody({ goods, kind, endDate, batch, files }: ReportForm, stored?: GoodsCertificate) {
  const {
    certFiles = [],
    lastShareTime: _,
    sourceCompanyId: __,
    sourceType: ___,
    platGoodsId: ____,
    goodsId: _____,
    producer: ______,
    ...own
  } = (stored ? reportOf(stored, kind) : {}) as GoodsReport & Record<string, unknown>;
  const { kept, added, removed } = splitFiles(files[kind] ?? [], certFiles);
  const report = { ...own, batch, endDate, files: kept, filesAdd: added, filesDel: removed };
  return { goodsId: goods?.goodsId, platGoodsId: goods?.platGoodsId, [kindOf(kind).field]: report };
}

/** What a supplier is asked for: bit 1 the external report, bit 2 that of the batch. */
export interface AskedReport {
  askType: number;
  /** 0 for added lines that nobody gave one. */
  batch: string | 0;
  goodsId?: number;
  productionDate?: string;
}

export const askable = [
  { bit: 1, label: '外检报告：' },
  { bit: 2, label: '批次报告：' },
] as const;

export const askedLines = (lines: readonly AskedReport[]) => lines.filter(({ askType }) => askType > 0);

/** Somebody has stopped in the middle of it. */
const isHalfDay = ({ askType, productionDate }: AskedReport) =>
  askType > 0 && !!productionDate && !datePattern.test(productionDate);

/** Those of a line stand under its place. */
export const askProblems = (lines: readonly AskedReport[]) =>
  problemsOf(
    [askedLines(lines).length === 0, 'lines', '请选择要索取的证件！'],
    ...lines.map((line, place) => [isHalfDay(line), String(place), '生产日期格式错误！'] as const),
  );

/** A manufacturer's licences; of each type all files. */
export interface FactoryCertificate {
  type?: number;
  fileList?: StoredFile[];
}

/** A goods with the time of its newest certificate. */
export interface CertifiedGoods extends ReportedGoods {
  id: number;
  barcode?: string;
  supplier?: string;
  supplierOnlineId?: number;
  lastCardTime?: string;
}

/** A goods that the marketplace offers, with its latest reports. */
export interface CircleGoods {
  id?: number;
  goodsId: number;
  name?: string;
  brandName?: string;
  barcode?: string;
  producer?: string;
  supplierOnlineId?: number;
  lastInspectionReport?: FactoryCertificate;
  lastBatchReport?: FactoryCertificate;
}
