import { lazy, Suspense } from 'react';
import { LoadingView } from '../../ui';
import type { MapViewProps } from './mapTypes';

const LeafletMap = lazy(() => import('./LeafletMap'));

/** Fills its parent. */
export function MapView(props: MapViewProps) {
  return (
    <Suspense fallback={<LoadingView loading title="地图加载中" />}>
      <LeafletMap {...props} />
    </Suspense>
  );
}
