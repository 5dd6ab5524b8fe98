import { forgottenProblems } from '../../rules/newPassword';
import { NewPasswordForm, type NewPasswordKind } from './NewPasswordForm';

const forgotten: NewPasswordKind = {
  titles: ['通过以下方式验证信息', '新密码'],
  labels: {
    phone: '手机号:',
    captcha: '手机验证码:',
    password: '新密码:',
    passwordAgain: '确认新密码:',
  },
  placeholders: { password: '请输入密码', passwordAgain: '请确认新密码' },
  reveal: true,
  problemsOf: forgottenProblems,
  ms: 1000,
  done: '密码重置成功！',
  refused: '密码重置失败！',
  button: '完成',
};

export default function ForgotPasswordScreen() {
  return <NewPasswordForm kind={forgotten} />;
}
