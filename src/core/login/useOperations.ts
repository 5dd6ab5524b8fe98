import { useCallback, useEffect, useState } from 'react';
import { apiRequest } from '../api/apiRequest';
import { useNewest } from '../useNewest';
import { useAnyAction } from './hooks';
import { getLoginState } from './loginStore';

const none: readonly string[] = [];

/** Which of these operations on an object the signed-in user may perform; undefined before the service has said so. */
export function useOperations(
  module: string,
  moduleObject: string,
  operations: readonly string[],
): readonly string[] | undefined {
  const [granted, setGranted] = useState<readonly string[]>();
  const names = operations.join();
  const begin = useNewest();
  const ask = useCallback(async () => {
    const isNewest = begin();
    if (!getLoginState().logined) {
      setGranted(none);
      return;
    }
    const query = { module, moduleObject, operations: names.split(',') };
    const { code, item } = await apiRequest('/permission/permission/permission/query', query);
    if (isNewest()) setGranted((code === 0 && item?.canOperations) || none);
  }, [module, moduleObject, names]);
  useEffect(() => {
    void ask();
  }, [ask]);
  useAnyAction(({ type }) => {
    if (type === 'login' || type === 'logout') void ask();
  });
  return granted;
}
