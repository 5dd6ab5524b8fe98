import { NavigationContainer } from '@react-navigation/native';
import { useState } from 'react';
import { navigationRef, openRoute } from '@/core/nav';
import { ConsentDialog } from './ConsentDialog';
import { ConsentStackNavigator } from './ConsentStackNavigator';
import { navigationTheme } from './navigationTheme';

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
