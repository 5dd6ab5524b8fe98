import type { LoginRecord } from '../../src/core/login/types';
import { openHandlers, refuse, reply } from '../handlers';
import type { Company } from '../installation';
import { companyName, type SampleUser } from '../sample/people';
import { sendSmsCode, takeSmsCode } from '../smsCodes';

const tokenStart = 'demo-login-';

/** The record that every way of signing in answers with. */
export function loginRecord(user: SampleUser): LoginRecord {
  const { id, loginPhone, realname, photo, workerId, roleId, address, createdTime } = user;
  return {
    token: `${tokenStart}${loginPhone}`,
    id,
    userId: id,
    username: loginPhone,
    loginPhone,
    realname,
    photo,
    companyId: user.companyId,
    companyName: user.companyId ? companyName : '',
    companyType: user.companyId ? 2 : 0,
    workerId,
    roleId,
    address,
    createdTime,
    valid: 1,
  };
}

const userOf = (company: Company, phone: string) =>
  company.users.find(({ loginPhone }) => loginPhone === phone);

export const accountHandlers = openHandlers({
  '/portal/login/captcha': ({ phone }, { company }) => {
    if (!userOf(company, phone)) return refuse('该手机号未注册');
    sendSmsCode(phone);
    return reply(null);
  },
  '/portal/login/password': ({ phone, password }, { company, signIn }) => {
    const user = userOf(company, phone);
    if (!user || user.password !== password) return refuse('手机号或密码错误');
    signIn(user);
    return reply(loginRecord(user));
  },
  '/portal/login/by/captcha': ({ phone, captcha }, { company, signIn }) => {
    const user = userOf(company, phone);
    if (!user || !takeSmsCode(phone, captcha)) return refuse('验证码错误或已失效');
    signIn(user);
    return reply(loginRecord(user));
  },
  '/portal/login/with/token': ({ loginToken }, { company, signIn }) => {
    const user = userOf(company, loginToken.replace(tokenStart, ''));
    if (!user || !loginToken.startsWith(tokenStart)) return refuse('登录已失效，请重新登录');
    signIn(user);
    return reply(loginRecord(user));
  },
});
