import type { Call } from '@/core/api';
import type { LoginRecord } from '@/core/login';

declare module '@/core/api' {
  interface ServiceContract {
    '/portal/login/captcha': Call<{ phone: string }, null>;
    '/portal/login/password': Call<{ phone: string; password: string; loginMachine: 3 }, LoginRecord>;
    '/portal/login/by/captcha': Call<{ phone: string; captcha: string; loginMachine: 1 }, LoginRecord>;
  }
}
