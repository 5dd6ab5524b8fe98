import type { Call, PageResult } from '@/core/api';
import type { LoginRecord } from '@/core/login';

export interface Message {
  id: number;
  title: string;
  content: string;
  createdTime: string;
  /** 1 once it was opened. */
  readed: 0 | 1;
  /** A route that opens instead of the message. */
  appUrl?: string;
}

declare module '@/core/api' {
  interface ServiceContract {
    '/portal/login/captcha': Call<{ phone: string }, null>;
    '/portal/login/password': Call<{ phone: string; password: string; loginMachine: 3 }, LoginRecord>;
    '/portal/login/by/captcha': Call<{ phone: string; captcha: string; loginMachine: 1 }, LoginRecord>;
    /** Its page lies one level deeper than those of other lists. */
    '/message/list': Call<
      { currentPage: number; pageSize: number; pageLimit: 1; messageType: 0 },
      { list: PageResult<Message> }
    >;
  }
}
