import { useCallback, useEffect, useState } from 'react';
import { apiRequest } from '@/core/api';
import { type Fields, type Lock, useLock, useSubmit } from '@/core/forms';
import {
  dispatch,
  getLoginState,
  type LoginRecord,
  loadSignInCaches,
  login,
  namesUser,
  refresh,
  useAnyAction,
  useLogin,
} from '@/core/login';
import { useLeave, useRouteParams } from '@/core/nav';
import { scrollableAlert, toast } from '@/core/ui';
import { plainPhone } from '../../rules/phone';
import { type SignInForm, type SignInMode, signInProblems } from '../../rules/signIn';
import { handOver } from './handOver';
import { signInWithToken } from './signInWithToken';
import { useLeaveSignedIn } from './useLeaveSignedIn';

function askService(mode: SignInMode, { phone: typed, password, captcha }: SignInForm) {
  const phone = plainPhone(typed);
  return mode === 'password'
    ? apiRequest('/portal/login/password', { phone, password, loginMachine: 3 })
    : apiRequest('/portal/login/by/captcha', { phone, captcha, loginMachine: 1 });
}

/** Signing in by hand, and by itself with a stored token whenever the service can be reached. */
export function useSignIn(form: Fields<SignInForm>, mode: SignInMode, lock: Lock) {
  // As they were when the screen opened: whoever came by himself may always leave.
  const params = useRouteParams<'登录'>();
  const [{ type = 0, refresh: afterwards }] = useState(params);
  const leave = useLeaveSignedIn();

  const { release } = useLeave({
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

  const { run } = useLock();
  const signInAlone = useCallback(
    () =>
      run(async () => {
        if (!(await signInWithToken())) return;
        release();
        await leave();
      }),
    [run, release, leave],
  );
  // The application signed him in by itself, as when he did so in another page of the browser.
  useAnyAction(({ type: action }) => {
    if (action !== 'login') return;
    void lock.run(async () => {
      release();
      await leave();
    });
  });
  const connected = useLogin(({ offlineStatus }) => offlineStatus === 1);
  useEffect(() => {
    void signInAlone();
  }, [signInAlone]);
  useEffect(() => {
    if (connected) void signInAlone();
  }, [connected, signInAlone]);

  const enter = async (record: LoginRecord) => {
    if (!(await handOver(record))) {
      // Another page of the browser may still work as the last user.
      await apiRequest('/portal/logout');
      return;
    }
    release();
    if (record.companyId) await loadSignInCaches();
    dispatch(login(record));
    afterwards?.();
    await leave();
    refresh('登录成功信息');
  };
  return useSubmit({
    lock,
    checks: [() => form.point(signInProblems(mode, form.values))],
    send: async () => namesUser(await askService(mode, form.values)),
    on: { 0: ({ item }) => item && enter(item) },
    refuse: (words) =>
      mode === 'password' ? scrollableAlert('警告', `登录失败:${words}`) : toast.fail(words, 2000),
  });
}
