import type { StoredFile } from '@/core/storedFile';
import { askableTypes } from './certificates';

interface RequestedCertificate {
  type?: number;
  files?: StoredFile[];
}

interface GoodsCertAsk {
  goodsId?: number;
  goodsName?: string;
  productionDate?: string;
  batch?: string | number;
  /** 1: the external report, 2: that of the batch, 3: both. */
  type?: number;
  certList?: RequestedCertificate[];
}

/** One company asks another for copies of its certificates, or for the reports of goods. */
export interface CertificateRequest {
  id: number;
  type?: number;
  partnerName?: string;
  createdTime?: string;
  processTime?: string;
  /** 1: answered. */
  status?: number;
  companyCertAskList?: { certiTypeId?: number }[];
  goodsCertAskList?: GoodsCertAsk[];
  certList?: RequestedCertificate[];
}

export const requestTypes = ['全部', '公司证件', '产品证件'] as const;
export const ofCompany = 1;
const ofGoods = 2;

export const askedWords = '索证成功，请等待商家上传证件，可以去我的索证查看索证记录！';

export const isAnswered = ({ status }: CertificateRequest) => status === 1;

/** The reports of goods; the bit asks for them, the type answers. */
const reports = [
  { name: '外检报告', bit: 1, type: 6 },
  { name: '批次报告', bit: 2, type: 7 },
] as const;

interface Asked {
  name: string;
  asked: boolean;
  files: readonly StoredFile[];
}

/** What a request asks for, part by part, with the files that answer it. */
interface AskedPart {
  goods?: GoodsCertAsk;
  kinds: Asked[];
}

/** Of several certificates of a type the first answers. */
const filesOf = (certificates: readonly RequestedCertificate[] = [], wanted: number) =>
  certificates.find(({ type }) => type === wanted)?.files ?? [];

export function askedParts({
  type,
  companyCertAskList,
  goodsCertAskList,
  certList,
}: CertificateRequest): AskedPart[] {
  if (type === ofCompany)
    return [
      {
        kinds: askableTypes.map(({ id, name }) => ({
          name,
          asked: companyCertAskList?.some(({ certiTypeId }) => certiTypeId === id) ?? false,
          files: filesOf(certList, id),
        })),
      },
    ];
  if (type !== ofGoods) return [];
  return (goodsCertAskList ?? []).map((goods) => ({
    goods,
    kinds: reports.map(({ name, bit, type: answer }) => ({
      name,
      asked: ((goods.type ?? 0) & bit) !== 0,
      files: filesOf(goods.certList, answer),
    })),
  }));
}

/** Lines that were asked for without a batch come back with a 0. */
export const batchOf = ({ batch }: Pick<GoodsCertAsk, 'batch'>) => (Number(batch) === 0 ? undefined : batch);

/** The lines of one goods get the same reports, whatever their batch. */
export function withReports(
  request: CertificateRequest,
  answers: readonly { goodsId?: number; goodsCertList?: RequestedCertificate[] }[] = [],
): CertificateRequest {
  return {
    ...request,
    goodsCertAskList: request.goodsCertAskList?.map((goods) => ({
      ...goods,
      certList: answers
        .filter(({ goodsId }) => goodsId === goods.goodsId)
        .flatMap(({ goodsCertList = [] }) => goodsCertList),
    })),
  };
}

/** The last thing that is wrong speaks. */
export function companyRequestProblem(types: readonly number[], onlineId?: number): string | undefined {
  if (!onlineId) return '不是平台供货商，不能索证，请线下索证！';
  return types.length > 0 ? undefined : '请选择选项';
}
