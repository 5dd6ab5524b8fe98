import { useState } from 'react';
import { apiRequest } from '../api/apiRequest';
import { useAnswer } from '../useAnswer';
import { useAnyAction, useLogin } from './hooks';
import { getLoginState } from './loginStore';

const none: readonly string[] = [];

/**
 * Which of these operations on an object the signed-in user may perform; undefined before the first answer. One that is
 * lost grants nothing until the service is reached.
 */
export function useOperations(
  module: string,
  moduleObject: string,
  operations: readonly string[],
): readonly string[] | undefined {
  const [granted, setGranted] = useState<readonly string[]>();
  const ask = useAnswer([module, moduleObject, ...operations].join(), {
    ask: async () => {
      if (!getLoginState().logined) return { code: 0 };
      const query = { module, moduleObject, operations: [...operations] };
      return apiRequest('/permission/permission/permission/query', query);
    },
    take: ({ code, item }) => setGranted((code === 0 && item?.canOperations) || none),
    missed: () => setGranted((known = none) => known),
  });
  useAnyAction(({ type }) => {
    if (type === 'login' || type === 'logout') void ask();
  });
  // Without waiting for `ask`: until then the report within 应用 would begin anew for nobody, and bring up the sign-in.
  const signedOut = useLogin(({ logined }) => !logined);
  return granted && signedOut ? none : granted;
}
