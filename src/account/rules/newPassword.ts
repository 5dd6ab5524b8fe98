/*
 * Checks the two forms that set a new password and builds their shared body. Both checks compare
 * the passwords exactly as typed, while the phone is judged without its spaces. They differ in
 * order: the forgotten password leaves the number's format for last, the change asks for it first.
 */
import { problemsOf } from '@/core/problem';
import { isPhone, plainPhone } from './phone';

export interface NewPasswordForm {
  phone: string;
  captcha: string;
  password: string;
  passwordAgain: string;
}

type Field = keyof NewPasswordForm;

/** For a user who can't sign in: everything filled, the passwords, then the number. */
export function forgottenProblems({ phone, captcha, password, passwordAgain }: NewPasswordForm) {
  // The four rows for empty fields share this message, whichever field is missing.
  const missing = '手机号，手机验证码，新密码，确认新密码 不能为空！';
  return problemsOf<Field>(
    [!phone, 'phone', missing, '请输入手机号'],
    [!captcha, 'captcha', missing, '请输入手机验证码'],
    [!password, 'password', missing, '请输入新密码'],
    [!passwordAgain, 'passwordAgain', missing, '请确认新密码'],
    [password !== passwordAgain, 'passwordAgain', '新密码和确认新密码输入值不一致，请修改！'],
    [!isPhone(phone), 'phone', '手机号格式不正确,请重新输入手机号！'],
  );
}

/** For a signed-in user: field by field. */
export function changeProblems({ phone, captcha, password, passwordAgain }: NewPasswordForm) {
  // An empty repetition needs no row of its own: once a password is typed, '' differs from it.
  return problemsOf<Field>(
    [!isPhone(phone), 'phone', '请输入正确手机号'],
    [!captcha, 'captcha', '请输入验证码！'],
    [!password, 'password', '请输入新密码！'],
    [password !== passwordAgain, 'passwordAgain', '确认密码一致！'],
  );
}

export const newPasswordBody = (form: NewPasswordForm) => ({ ...form, phone: plainPhone(form.phone) });
