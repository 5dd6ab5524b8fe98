import type { Call, PageResult, Paging, Posting } from '@/core/api';
import type {
  CompanyCertificate,
  otherSetBody,
  ownCertificateBody,
  PartnerCertificateSet,
  partnerSetBody,
} from './rules/certificates';
import type {
  AskedReport,
  CertifiedGoods,
  CircleGoods,
  FactoryCertificate,
  GoodsCertificate,
  reportBody,
} from './rules/goodsReports';
import type { CertificateRequest } from './rules/requests';

interface ReportsQuery extends Paging {
  batch: '';
  goodsId?: number;
  /** A kind of reports. */
  type: number;
}

/** Whose licences are looked for. */
interface FactoryQuery {
  barcode?: string;
  factoryName: string;
  supplierOnlineId?: number;
}

type RequestsQuery = Paging & { condition: string };

declare module '@/core/api' {
  interface ServiceContract {
    '/certificates/company/cert/my/list': Call<Record<string, never>, CompanyCertificate[]>;
    '/certificates/company/cert/my/save': Posting<ReturnType<typeof ownCertificateBody>, null>;
    '/certificates/company/cert/my/del': Call<{ id: number }, null>;
    '/certificates/company/cert/partner/list': Call<
      Paging & { condition: string; partnerType: number },
      PageResult<PartnerCertificateSet>
    >;
    '/certificates/company/cert/partner/save': Posting<
      NonNullable<ReturnType<typeof partnerSetBody>> | ReturnType<typeof otherSetBody>,
      null
    >;
    '/certificates/company/cert/partner/del': Call<readonly (number | undefined)[], null>;
    '/certificates/company/cert/partner/other/del': Call<readonly (number | undefined)[], null>;
    '/certificates/ask/cert/deal/company/commit': Posting<
      readonly { onlineId?: number; typeList: readonly number[] }[],
      null
    >;
    '/certificates/ask/cert/my/list': Call<RequestsQuery, PageResult<CertificateRequest>>;
    '/certificates/ask/cert/customer/list': Call<RequestsQuery, PageResult<CertificateRequest>>;
    '/certificates/ask/cert/company/detail': Call<
      { id: number },
      { certList?: CertificateRequest['certList'] }
    >;
    '/certificates/ask/cert/goods/detail': Call<
      { id: number },
      { goodsList?: { goodsId?: number; goodsCertList?: CertificateRequest['certList'] }[] }
    >;
    '/certificates/ask/cert/del': Call<readonly number[], null>;
    '/certificates/ask/cert/deal/goods/commit': Posting<
      readonly { onlineId?: number; goodsList: readonly AskedReport[] }[],
      null
    >;
    '/certificates/goods/cert/goods/list': Call<RequestsQuery, PageResult<CertifiedGoods>>;
    '/certificates/goods/cert/upload/list': Call<ReportsQuery, PageResult<GoodsCertificate>>;
    '/certificates/goods/cert/purchase/list': Call<ReportsQuery, PageResult<GoodsCertificate>>;
    '/certificates/goods/cert/save': Posting<ReturnType<typeof reportBody>, null>;
    /** Sends a report to the company's customers. */
    '/certificates/goods/cert/share': Call<{ certId: number }, null>;
    '/my/factory/certificate/list': Call<FactoryQuery, FactoryCertificate[]>;
    '/business/circle/supplier/producer/certificate/list': Call<FactoryQuery, FactoryCertificate[]>;
    '/business/circle/supplier/cert/goods/list': Call<Paging & { kw: string }, PageResult<CircleGoods>>;
    '/business/circle/supplier/goods/certificate/list': Call<
      Paging & { barcode?: string; certType: number },
      PageResult<GoodsCertificate>
    >;
    '/portal/index/search/company/certificate/list': Call<{ producerId: number }, CompanyCertificate[]>;
    '/app/portal/index/search/goods/certificate/list': Call<
      Paging & { barcode?: string; certType?: number; dateEnd: ''; dateStart: ''; producerId?: number },
      PageResult<GoodsCertificate>
    >;
    '/certificates/ask/cert/process': Call<{ id: number }, null>;
  }
}
