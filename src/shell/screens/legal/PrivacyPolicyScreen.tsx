import { LegalText } from '@/core/legal';
import { goBack, useRouteParams } from '@/core/nav';
import { BottomBar, Button } from '@/core/ui';
import { privacyPolicy } from './privacyPolicy';

export default function PrivacyPolicyScreen() {
  const { refreshTTTCount } = useRouteParams<'隐私政策'>();
  return (
    <LegalText
      title="隐私政策"
      html={privacyPolicy}
      onLeft={refreshTTTCount}
      footer={
        <BottomBar>
          <Button kind="quiet" title="返回" onPress={goBack} />
        </BottomBar>
      }
    />
  );
}
