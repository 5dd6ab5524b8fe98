import type { BodyOf } from '../../../src/core/api/contract';
import type { LoginRecord } from '../../../src/core/login/types';
import { now } from '../../clock';
import { handlers, openHandlers, refuse, reply } from '../../handlers';
import type { Company } from '../../installation';
import type { SampleUser } from '../../sample/people';
import { sendSmsCode, takeSmsCode } from '../../smsCodes';
import { companyOf } from './profiles';

const tokenStart = 'demo-login-';

/** The record that every way of signing in answers with. */
function loginRecord(company: Company, user: SampleUser): LoginRecord {
  const own = company.company.find((one) => one.id === user.companyId);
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
    companyName: own?.name ?? '',
    companyType: own?.type ?? 0,
    workerId,
    departId: company.workers.find((worker) => worker.id === workerId)?.salePartmentId,
    ...(user.role === 'manager' && { allData: 1 }),
    roleId,
    address,
    createdTime,
    valid: 1,
  };
}

const userOf = (company: Company, phone: string) =>
  company.users.find(({ loginPhone }) => loginPhone === phone);

type Registration = BodyOf<'/portal/regist/enterprise'> | BodyOf<'/portal/regist/person'>;

function refusedRegistration(company: Company, { phone, captcha, password, passwordAgain }: Registration) {
  if (userOf(company, phone)) return refuse<null>('该手机号已注册，请直接登录');
  if (password !== passwordAgain) return refuse<null>('两次密码不一致');
  return takeSmsCode(phone, captcha) ? undefined : refuse<null>('验证码错误或已失效');
}

function addCompany(company: Company, name: string, type: number, phone: string): number {
  const id = company.company.length + 1;
  company.company.push({ id, name, type, phone });
  return id;
}

/** Who founds a company is its first worker. */
const inCompany = (
  companyId: number,
  id: number,
): Pick<SampleUser, 'role' | 'roleId' | 'companyId' | 'workerId'> =>
  companyId
    ? { role: 'manager', roleId: 1, companyId, workerId: id }
    : { role: 'none', roleId: 0, companyId, workerId: 0 };

function addUser(company: Company, body: Registration, realname: string, companyId: number): void {
  // Never that of a cancelled account, whose profile may still be there.
  const id = Date.now();
  company.users.push({
    id,
    loginPhone: body.phone,
    password: body.password,
    realname,
    ...inCompany(companyId, id),
    photo: '',
    address: body.address,
    createdTime: now(),
  });
}

const openAccountHandlers = openHandlers({
  '/portal/login/captcha': ({ phone }, { company }) => {
    if (!userOf(company, phone)) return refuse('该手机号未注册');
    sendSmsCode(phone);
    return reply(null);
  },
  '/portal/login/password': ({ phone, password }, { company, signIn }) => {
    const user = userOf(company, phone);
    if (!user || user.password !== password) return refuse('手机号或密码错误');
    signIn(user);
    return reply(loginRecord(company, user));
  },
  '/portal/login/by/captcha': ({ phone, captcha }, { company, signIn }) => {
    const user = userOf(company, phone);
    if (!user || !takeSmsCode(phone, captcha)) return refuse('验证码错误或已失效');
    signIn(user);
    return reply(loginRecord(company, user));
  },
  '/portal/login/with/token': ({ loginToken }, { company, signIn }) => {
    const user = userOf(company, loginToken.replace(tokenStart, ''));
    if (!user || !loginToken.startsWith(tokenStart)) return refuse('登录已失效，请重新登录');
    signIn(user);
    return reply(loginRecord(company, user));
  },

  '/portal/reset/password/captcha': ({ phone }, { company }) => {
    if (!userOf(company, phone)) return refuse('该手机号未注册');
    sendSmsCode(phone);
    return reply(null);
  },
  '/portal/reset/password': ({ phone, captcha, password, passwordAgain }, { company }) => {
    const user = userOf(company, phone);
    if (!user || !takeSmsCode(phone, captcha)) return refuse('验证码错误或已失效');
    if (password !== passwordAgain) return refuse('两次密码不一致');
    user.password = password;
    return reply(null);
  },

  '/portal/regist/captcha': ({ phone }, { company }) => {
    if (userOf(company, phone)) return refuse('该手机号已注册，请直接登录');
    sendSmsCode(phone);
    return reply(null);
  },
  '/portal/regist/person': (body, { company }) => {
    const refused = refusedRegistration(company, body);
    if (!refused) addUser(company, body, body.realname, 0);
    return refused ?? reply(null);
  },
  '/portal/regist/enterprise': (body, { company }) => {
    const refused = refusedRegistration(company, body);
    if (!refused)
      addUser(company, body, body.contactor, addCompany(company, body.name, body.type, body.phone));
    return refused ?? reply(null);
  },
});

const signedInHandlers = handlers({
  '/portal/user/regist/enterprise': (sent, { company, user }) => {
    const { name, type } = sent;
    if (user.companyId) return refuse('您已经属于一家企业');
    if (!name) return refuse('请输入企业名称');
    if (!type) return refuse('请选择经营类型');
    Object.assign(user, inCompany(addCompany(company, name, type, user.loginPhone), user.id));
    Object.assign(companyOf(company, user), sent);
    return reply(null);
  },
  '/portal/logout': (_, { signIn }) => {
    signIn();
    return reply(null);
  },
  '/portal/user/cancel': (_, { company, user, signIn }) => {
    company.users.splice(company.users.indexOf(user), 1);
    signIn();
    return reply(null);
  },
});

export const accountHandlers = { ...openAccountHandlers, ...signedInHandlers };
