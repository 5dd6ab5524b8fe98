import { useCallback, useEffect, useState } from 'react';
import { awaited, type Choices, refusedChoices } from '../choices';
import { useNewest } from '../useNewest';
import { type RegionNode, regionTree } from './regionTree';

let loading: Promise<RegionNode[]> | undefined;

/** The table weighs as much as half of the first bundle, so it is loaded when it is first needed. */
export function loadRegions(): Promise<RegionNode[]> {
  loading ??= import('@vant/area-data')
    .then(({ areaList }) => regionTree(areaList))
    .catch((failure) => {
      // Without a network the browser can't fetch it; the next one who needs it tries again.
      loading = undefined;
      throw failure;
    });
  return loading;
}

/** The region tree, once it is wanted. */
export function useRegions(wanted = true): Choices<RegionNode> {
  const [regions, setRegions] = useState<Choices<RegionNode>>(awaited);
  const begin = useNewest();
  const load = useCallback(() => {
    const isNewest = begin();
    setRegions((old) => (old.missing ? awaited : old));
    loadRegions().then(
      (tree) => isNewest() && setRegions(tree),
      (failure) => {
        console.warn('regions', failure);
        if (isNewest()) setRegions(refusedChoices('省市区没有加载成功，请检查网络！', load));
      },
    );
  }, []);
  useEffect(() => {
    if (wanted) load();
  }, [wanted, load]);
  return regions;
}
