import { type LinkingOptions, NavigationContainer, type ParamListBase } from '@react-navigation/native';
import { useState } from 'react';
import { navigationRef, openRoute } from '@/core/nav';
import { ConsentDialog } from './ConsentDialog';
import { ConsentStackNavigator } from './ConsentStackNavigator';
import { navigationTheme } from './navigationTheme';

let opened = '/';

/** A browser's way back leads from a text to the question; the address stays the one to open after the consent. */
const linking: LinkingOptions<ParamListBase> = {
  prefixes: [],
  getStateFromPath: (address) => {
    opened = address;
    return undefined;
  },
  getPathFromState: () => opened,
};

/** What a user sees until he has agreed. Nothing here calls the service. */
export function ConsentTree({ onAgree }: { onAgree: () => void }) {
  const [asking, setAsking] = useState(true);
  const read = (name: '用户协议' | '隐私政策') => {
    setAsking(false);
    openRoute(name, { refreshTTTCount: () => setAsking(true) });
  };
  return (
    <>
      <NavigationContainer
        ref={navigationRef}
        linking={linking}
        theme={navigationTheme}
        // A text that is left before its code has arrived can't call back.
        onStateChange={(state) => state?.index === 0 && setAsking(true)}
      >
        <ConsentStackNavigator />
      </NavigationContainer>
      {asking && <ConsentDialog onAgree={onAgree} onRead={read} />}
    </>
  );
}
