/*
 * Sets up the shared new-password form for changing a password: captions, checks and messages come
 * from one constant.
 */
import { changeProblems } from '../../rules/newPassword';
import { NewPasswordForm, type NewPasswordKind } from './NewPasswordForm';

/**
 * Both password placeholders are empty, and `reveal` is off.
 */
const change: NewPasswordKind = {
  labels: {
    phone: '登录手机号',
    captcha: '验证码',
    password: '新密码',
    passwordAgain: '确认密码',
  },
  placeholders: { password: '', passwordAgain: '' },
  reveal: false,
  problemsOf: changeProblems,
  ms: 2000,
  done: '修改成功',
  refused: '出错了',
  button: '保存',
};

export default function ChangePasswordScreen() {
  return <NewPasswordForm kind={change} />;
}
