import { useCallback, useEffect, useState } from 'react';
import { apiRequest } from '../api/apiRequest';
import { untilReached } from '../api/untilReached';
import { useNewest } from '../useNewest';
import { useAnyAction } from './hooks';
import { getLoginState } from './loginStore';
import { useSecondTry } from './useSecondTry';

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
  const [code, setCode] = useState(0);
  const names = operations.join();
  const begin = useNewest();
  const ask = useCallback(async () => {
    const isNewest = begin();
    if (!getLoginState().logined) {
      setGranted(none);
      return;
    }
    const query = { module, moduleObject, operations: names.split(',') };
    const answer = await untilReached(
      () => apiRequest('/permission/permission/permission/query', query),
      isNewest,
      () => setGranted((known = none) => known),
    );
    if (!isNewest()) return;
    setCode(answer.code);
    setGranted((answer.code === 0 && answer.item?.canOperations) || none);
  }, [module, moduleObject, names]);
  useEffect(() => {
    void ask();
  }, [ask]);
  useAnyAction(({ type }) => {
    if (type === 'login' || type === 'logout') void ask();
  });
  useSecondTry(code, ask);
  return granted;
}
