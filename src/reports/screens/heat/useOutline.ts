import { useCallback, useEffect, useState } from 'react';
import { withinLimit } from '@/core/api';
import { host } from '@/core/constants';
import { toast } from '@/core/ui';
import { useNewest } from '@/core/useNewest';
import type { Outline } from '../../rules/heat/outline';

type Loaded = { outline: Outline } | { fault: string };

/** Outlines lie beside the service's calls, as plain files. One that it doesn't have is answered with a page. */
async function loadOutline(mapName: string, signal: AbortSignal): Promise<Loaded> {
  try {
    const file = `${encodeURIComponent(mapName)}.geojson`;
    const response = await fetch(host.replace(/\/api\/?$/, '/geojson/') + file, { signal });
    if (!response.ok) return { fault: '请求出错！' };
    const [type = ''] = (response.headers.get('content-type') ?? '').split(';');
    if (type.trim().toLowerCase() === 'text/html') {
      return { fault: `编码：${mapName}不存在,无法加载地图！` };
    }
    const text = await response.text();
    try {
      return { outline: JSON.parse(text) };
    } catch {
      return { fault: '返回值解析出错！' };
    }
  } catch {
    return { fault: '请求出错！' };
  }
}

/** The outline of a region with all that it is made of, or why there is none. */
export function useOutline(mapName: string) {
  const [loaded, setLoaded] = useState<Partial<{ outline: Outline; fault: string }>>({});
  const begin = useNewest();
  const load = useCallback(async () => {
    const isNewest = begin();
    setLoaded({});
    const answer = await withinLimit((signal) => loadOutline(mapName, signal));
    if (!isNewest()) return;
    setLoaded(answer);
    if ('fault' in answer) toast.fail(answer.fault, 2000);
  }, [mapName]);
  useEffect(() => void load(), [load]);
  return { ...loaded, load };
}
