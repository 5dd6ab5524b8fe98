import { addNetworkStateListener, getNetworkStateAsync, type NetworkState } from 'expo-network';

const isConnected = (state: NetworkState) => state.isConnected === true;

export async function getNetwork(): Promise<boolean> {
  return getNetworkStateAsync().then(isConnected, () => false);
}

export function watchNetwork(report: (connected: boolean) => void): () => void {
  let changed = false;
  const listener = addNetworkStateListener((state) => {
    changed = true;
    report(isConnected(state));
  });
  // A change that comes before the first answer is the newer one.
  void getNetwork().then((connected) => {
    if (!changed) report(connected);
  });
  return () => listener.remove();
}
