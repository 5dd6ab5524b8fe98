/*
 * Checks the sign-in form for either way of signing in: the phone and the one secret that the mode
 * calls for must be filled before the number's format counts.
 */
import { problemsOf } from '@/core/problem';
import { isPhone } from './phone';

/**
 * The modes are also names of form fields, which lets form[mode] read the right one.
 */
export type SignInMode = 'password' | 'captcha';

export interface SignInForm {
  phone: string;
  password: string;
  captcha: string;
}

const missing = { password: '请输入手机号和密码', captcha: '请输入手机号和验证码' };

export function signInProblems(mode: SignInMode, form: SignInForm) {
  return problemsOf<keyof SignInForm>(
    [!form.phone, 'phone', missing[mode], '请输入手机号'],
    [!form[mode], mode, missing[mode], mode === 'password' ? '请输入密码' : '请输入验证码'],
    [!isPhone(form.phone), 'phone', '手机号格式不正确请重新输入'],
  );
}
