/*
 * Leads to the account pages and ends a session, either by signing out or by cancelling the
 * account. Both ways ask first, then wait for the service, and only then call the shared `leave`,
 * which clears the login on this device. The local login therefore stays as it is when the user
 * declines or the service refuses.
 */
import KeyRound from 'lucide-react-native/icons/key-round';
import UserRound from 'lucide-react-native/icons/user-round';
import UserRoundX from 'lucide-react-native/icons/user-round-x';
import { answerCodes, apiRequest } from '@/core/api';
import { login_storageTokenName } from '@/core/constants';
import { useLock } from '@/core/forms';
import { dispatch, getLoginState, logout, useLogin } from '@/core/login';
import { askOverWork, openRoute, useLeave, useShown } from '@/core/nav';
import { removeStorage } from '@/core/storage';
import { Button, Cell, confirm, Group, Page, toast } from '@/core/ui';

async function signOut(leave: () => void) {
  if (!(await confirm({ title: '确认', text: '确定退出账号吗？' }))) return;
  const { code } = await apiRequest('/portal/logout');
  // An expired session has ended already.
  if (code === 0 || code === answerCodes.signedOut) leave();
}

/**
 * Asks twice, since the account's data is deleted, and calls `leave` on code 0 only.
 */
async function cancelAccount(leave: () => void) {
  const sure = await confirm({
    title: '确认',
    text: '确定注销账号吗？账号注销之后，系统中将删除与该账号相关的注册信息，该账号将不能登录系统！',
    danger: true,
  });
  if (!sure) return;
  if (!(await confirm({ title: '最后确认', text: '点击确定之后将注销该账号！', danger: true }))) return;
  const answered = toast.blocking();
  const { code, msg } = await apiRequest('/portal/user/cancel');
  // Takes the blocking toast down before the result is looked at, so it is gone on success and on
  // refusal alike.
  answered();
  if (code === 0) leave();
  else toast.fail(msg ?? '');
}

export default function PersonalCentreScreen() {
  const signedIn = useLogin(({ login }) => !!login.loginPhone);
  // Signing out and cancelling each have a lock of their own, so the button's busy state follows
  // signing out alone.
  const leaving = useLock();
  const cancelling = useLock();
  const shown = useShown();
  const leave = () => {
    // Read once, before the logout is dispatched, because both later choices depend on where the
    // user was when the reply came. Still here: log out and go to '首页'. Gone on with `isLx` at 1:
    // only the stored token goes and the login state stays. Gone on otherwise: log out, then
    // `askOverWork`.
    const stayed = shown();
    // On a slow network he may have gone on. What he writes offline needs him: he is asked once he comes back, and no token
    // lets him in then.
    if (!stayed && getLoginState().offlineSkip.isLx === 1) return removeStorage(login_storageTokenName);
    dispatch(logout());
    if (stayed) openRoute('首页');
    else askOverWork();
  };
  useLeave({ to: '我的' });
  return (
    <Page>
      <Group divided>
        <Cell label="我的账户" icon={UserRound} onPress={() => openRoute('我的账户')} />
        <Cell label="修改密码" icon={KeyRound} onPress={() => openRoute('修改密码')} />
        <Cell label="注销账户" icon={UserRoundX} onPress={() => cancelling.run(() => cancelAccount(leave))} />
      </Group>
      {signedIn && (
        <Button
          kind="danger"
          title="退出登录"
          busy={leaving.busy}
          onPress={() => leaving.run(() => signOut(leave))}
        />
      )}
    </Page>
  );
}
