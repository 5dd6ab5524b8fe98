import { firstProblem } from '@/core/problem';
import { isPhone } from './phone';

export type SignInMode = 'password' | 'captcha';

export interface SignInForm {
  phone: string;
  password: string;
  captcha: string;
}

const missing = { password: '请输入手机号和密码', captcha: '请输入手机号和验证码' };

export function signInProblem(mode: SignInMode, form: SignInForm) {
  return firstProblem<keyof SignInForm>(
    [!form.phone, 'phone', missing[mode]],
    [!form[mode], mode, missing[mode]],
    [!isPhone(form.phone), 'phone', '手机号格式不正确请重新输入'],
  );
}
