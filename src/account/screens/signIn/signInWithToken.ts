import { untilReached } from '@/core/api';
import { askWithToken, dispatch, login, logout } from '@/core/login';

/** Signs in with the stored token once the service is reached, while that is `wanted`. One that is refused changes nothing. */
export async function signInWithToken(wanted = () => true): Promise<void> {
  const { code, item } = await untilReached(async () => {
    const answer = await askWithToken();
    if (!answer) dispatch(logout());
    return answer ?? { code: 1 };
  }, wanted);
  if (code === 0 && item) dispatch(login(item));
}
