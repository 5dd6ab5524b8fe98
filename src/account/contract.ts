import type { Call, PageResult, Posting } from '@/core/api';
import type { LoginRecord } from '@/core/login';
import type { AddressRecord, SentAddress } from '@/core/regions';
import type { CompanyProfile, companyBody } from './rules/company';
import type { newPasswordBody } from './rules/newPassword';
import type { identityBody, PersonalVerificationInfo, Profile, profileBody } from './rules/profile';
import type { enterpriseBody, personBody } from './rules/registration';
import type { VerificationRecord, verificationBody } from './rules/verification';

export interface Message {
  id: number;
  title: string;
  content?: string;
  createdTime: string;
  /** 1 once it was opened. */
  readed: 0 | 1;
  /** A route that opens instead of the message. */
  appUrl?: string;
}

export type PersonalProfile = Profile & AddressRecord;
export type CompanyRecord = CompanyProfile & AddressRecord;
export type CompanyVerificationInfo = VerificationRecord & AddressRecord;

type Nothing = Record<string, never>;
type SmsCode = Call<{ phone: string }, null>;
type Saved<Body extends (...values: never) => object> = Call<ReturnType<Body>, null>;
type Sent<Body extends (...values: never) => object> = Posting<ReturnType<Body>, null>;

interface NewEnterprise extends SentAddress {
  /** Absent when none was chosen; the service decides. */
  type?: number;
  name: string;
  contactor: string;
}

declare module '@/core/api' {
  interface ServiceContract {
    '/portal/login/captcha': SmsCode;
    '/portal/login/password': Call<{ phone: string; password: string; loginMachine: 3 }, LoginRecord>;
    '/portal/login/by/captcha': Call<{ phone: string; captcha: string; loginMachine: 1 }, LoginRecord>;
    '/portal/logout': Call<undefined, null>;

    '/portal/reset/password/captcha': SmsCode;
    '/portal/reset/password': Saved<typeof newPasswordBody>;

    '/portal/regist/captcha': SmsCode;
    '/portal/regist/person': Sent<typeof personBody>;
    '/portal/regist/enterprise': Sent<typeof enterpriseBody>;
    '/portal/user/regist/enterprise': Posting<NewEnterprise, null>;
    '/portal/user/cancel': Call<undefined, null>;

    /** Its page lies one level deeper than those of other lists. */
    '/message/list': Call<
      { currentPage: number; pageSize: number; pageLimit: 1; messageType: 0 },
      { list?: PageResult<Message> }
    >;
    /** The ids of the messages that were opened. */
    '/message/read': Call<number[], null>;

    '/user/center/detail': Call<Nothing, PersonalProfile>;
    '/user/center/save': Saved<typeof profileBody>;
    '/user/center/authentication/info': Call<Nothing, PersonalVerificationInfo>;
    '/user/center/authentication': Sent<typeof identityBody>;

    '/company/center/detail': Call<undefined, CompanyRecord>;
    '/company/center/update': Saved<typeof companyBody>;
    '/company/center/get/authentication': Call<Nothing, CompanyVerificationInfo>;
    '/company/center/authentication': Sent<typeof verificationBody>;
  }
}
