import { useEffect, useState } from 'react';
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

const none: RegionNode[] = [];

/** The region tree, empty until it is there. */
export function useRegions(wanted = true): RegionNode[] {
  const [regions, setRegions] = useState(none);
  useEffect(() => {
    let left = false;
    if (wanted)
      loadRegions().then(
        (tree) => {
          if (!left) setRegions(tree);
        },
        (failure) => console.warn('regions', failure),
      );
    return () => {
      left = true;
    };
  }, [wanted]);
  return regions;
}
