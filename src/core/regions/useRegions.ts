import { useEffect, useState } from 'react';
import { type RegionNode, regionTree } from './regionTree';

let loading: Promise<RegionNode[]> | undefined;

/** The table weighs as much as half of the first bundle, so it is loaded when it is first needed. */
export function loadRegions(): Promise<RegionNode[]> {
  loading ??= import('@vant/area-data').then(({ areaList }) => regionTree(areaList));
  return loading;
}

const none: RegionNode[] = [];

/** The region tree, empty until it is there. */
export function useRegions(wanted = true): RegionNode[] {
  const [regions, setRegions] = useState(none);
  useEffect(() => {
    let left = false;
    if (wanted)
      void loadRegions().then((tree) => {
        if (!left) setRegions(tree);
      });
    return () => {
      left = true;
    };
  }, [wanted]);
  return regions;
}
