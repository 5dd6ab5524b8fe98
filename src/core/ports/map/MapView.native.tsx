import { type ComponentType, useEffect, useState } from 'react';
import { View } from 'react-native';
import { EmptyView, LoadingView } from '../../ui';
import { mapSdk } from './gaodeMap';
import type { MapViewProps } from './mapTypes';

type State = 'loading' | 'no key' | { Map: ComponentType<MapViewProps> };

/** Fills its parent. */
export function MapView(props: MapViewProps) {
  const [state, setState] = useState<State>('loading');
  useEffect(() => {
    void mapSdk().then(async (sdk) => {
      setState(sdk ? { Map: (await import('./GaodeMap')).GaodeMap } : 'no key');
    });
  }, []);
  if (state === 'loading') return <LoadingView loading title="地图加载中" />;
  if (state === 'no key') return <EmptyView title="未设置地图密钥，无法显示地图" />;
  return (
    <View style={{ flex: 1 }}>
      <state.Map {...props} />
    </View>
  );
}
