import type { Call, PageResult, Paging, Posting } from '@/core/api';
import type {
  CertificateSet,
  OwnCertificate,
  otherSetBody,
  ownCertificateBody,
  partnerSetBody,
} from './rules/certificates';
import type { CertificateRequest } from './rules/requests';

type RequestsQuery = Paging & { condition: string };

declare module '@/core/api' {
  interface ServiceContract {
    '/certificates/company/cert/my/list': Call<Record<string, never>, OwnCertificate[]>;
    '/certificates/company/cert/my/save': Posting<ReturnType<typeof ownCertificateBody>, null>;
    '/certificates/company/cert/my/del': Call<{ id: number }, null>;
    '/certificates/company/cert/partner/list': Call<
      Paging & { condition: string; partnerType: number },
      PageResult<CertificateSet>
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
    '/certificates/ask/cert/process': Call<{ id: number }, null>;
  }
}
