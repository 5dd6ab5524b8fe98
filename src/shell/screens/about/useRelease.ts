import { useCallback, useEffect, useState } from 'react';
import { apiRequest } from '@/core/api';
import { buildVersion } from '@/core/constants';
import type { ClientRelease } from '../../contract';
import { isNewer } from '../../rules/isNewer';

const phoneClient = 2;

/** The newest release that the service knows; a refused check keeps what was known. */
export function useRelease() {
  const [release, setRelease] = useState<ClientRelease>({});
  const check = useCallback(async () => {
    const { code, item } = await apiRequest('/system/version/release/num', phoneClient);
    if (code === 0) setRelease(item ?? {});
  }, []);
  useEffect(() => {
    void check();
  }, [check]);
  return { release, newer: isNewer(release.versionNumber, buildVersion), check };
}
