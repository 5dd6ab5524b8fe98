import { useEffect, useState } from 'react';
import { apiRequest } from '@/core/api';
import { loadCompanySettings } from '@/core/company';
import { type Fields, notSent, useSubmit } from '@/core/forms';
import {
  dispatch,
  getLoginState,
  type LoginRecord,
  login,
  namesUser,
  useAnyAction,
  useLogin,
} from '@/core/login';
import { useLeave, useRouteParams } from '@/core/nav';
import { refresh } from '@/core/refresh';
import { scrollableAlert, toast } from '@/core/ui';
import { useLatest } from '@/core/useLatest';
import { useNewest } from '@/core/useNewest';
import { plainPhone } from '../../rules/phone';
import { type SignInForm, type SignInMode, signInProblems } from '../../rules/signIn';
import type { SmsCode } from '../smsCode/useSmsCode';
import { handOver, mayFollow } from './handOver';
import { signInWithToken } from './signInWithToken';
import { useLeaveSignedIn } from './useLeaveSignedIn';

function askService(mode: SignInMode, { phone: typed, password, captcha }: SignInForm) {
  const phone = plainPhone(typed);
  return mode === 'password'
    ? apiRequest('/portal/login/password', { phone, password, loginMachine: 3 })
    : apiRequest('/portal/login/by/captcha', { phone, captcha, loginMachine: 1 });
}

/** Signing in by hand, and by itself with a stored token whenever the service can be reached. */
export function useSignIn(form: Fields<SignInForm>, mode: SignInMode, code: SmsCode) {
  // As they were when the screen opened: whoever came by himself may always leave.
  const params = useRouteParams<'登录'>();
  const [{ type = 0, refresh: afterwards }] = useState(params);
  const leave = useLeaveSignedIn();

  useLeave({
    hold() {
      const { logined, offlineStatus } = getLoginState();
      if (type !== 1 || (logined === 1 && offlineStatus === 1)) return null;
      return {
        text: '您未登录账号，不能回退到上一页，请选择操作',
        stay: '继续登录',
        go: '去首页',
        to: '首页',
      };
    },
  });

  const enter = async (record: LoginRecord) => {
    try {
      await handOver(record);
    } catch (error) {
      // The device would take him for the last user, and show him what that one was writing.
      console.warn('storage', error);
      toast.fail('手机存储空间不足，无法切换用户，请清理后再登录！', 3000);
      return;
    }
    if (record.companyId) await loadCompanySettings();
    dispatch(login(record));
    afterwards?.();
    await leave();
    refresh('登录成功信息');
  };
  const byHand = useSubmit({
    checks: [() => form.point(signInProblems(mode, form.values))],
    send: async () => {
      await code.answered();
      if (!(await mayFollow(plainPhone(form.values.phone)))) return { code: notSent };
      return namesUser(await askService(mode, form.values));
    },
    on: { 0: ({ item }) => item && enter(item) },
    refuse: (words) =>
      mode === 'password' ? scrollableAlert('警告', `登录失败:${words}`) : toast.fail(words, 2000),
  });
  const cutOff = useLogin(({ offlineStatus }) => offlineStatus === 0);
  const begin = useNewest();
  const signingIn = useLatest(byHand.busy);
  useEffect(() => {
    const isNewest = begin();
    if (!cutOff) void signInWithToken(() => isNewest() && !signingIn.current);
  }, [cutOff]);

  // By the token, or in another page of the browser. Who is signing in by hand is led on once that has an answer.
  useAnyAction(({ type: action }) => {
    if (action === 'login' && !byHand.busy) void leave();
  });
  return byHand;
}
