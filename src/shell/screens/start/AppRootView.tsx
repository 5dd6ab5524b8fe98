import { useCallback, useEffect, useState } from 'react';
import { StatusBar } from 'react-native';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { initClientHeader } from '@/core/api';
import { registerRoutes } from '@/core/nav';
import { inBackground, storage } from '@/core/storage';
import { UiHost } from '@/core/ui';
import { developmentRoutes } from '../../developmentRoutes';
import { routeTable } from '../../routeTable';
import { askPortalAhead } from '../tabs/home/portalRequests';
import { ConsentTree } from './ConsentTree';
import { MainTree } from './MainTree';
import { PermissionNote } from './PermissionNote';

registerRoutes([...routeTable, ...developmentRoutes]);

const consentKey = 'private_brisvan_storage_argee';

/** Until the stored answer is read, nothing is shown: the wrong tree must not flash at every start. */
type Consent = 'unread' | 'missing' | 'given';

async function readConsent(): Promise<Consent> {
  // Every request needs the installation's identity, and the first ones leave as soon as the main tree is there.
  const [, agreed] = await Promise.all([initClientHeader(), storage.get(consentKey).catch(() => null)]);
  return agreed ? 'given' : 'missing';
}

export function AppRootView() {
  const [consent, setConsent] = useState<Consent>('unread');
  const answer = useCallback((given: Consent) => {
    if (given === 'given') askPortalAhead();
    setConsent(given);
  }, []);
  useEffect(() => {
    void readConsent().then(answer);
  }, [answer]);
  const agree = () => {
    inBackground(storage.set(consentKey, '1'));
    answer('given');
  };
  return (
    <SafeAreaProvider initialMetrics={initialWindowMetrics}>
      <StatusBar barStyle="dark-content" />
      {consent === 'missing' && <ConsentTree onAgree={agree} />}
      {consent === 'given' && <MainTree />}
      <PermissionNote />
      <UiHost />
    </SafeAreaProvider>
  );
}
