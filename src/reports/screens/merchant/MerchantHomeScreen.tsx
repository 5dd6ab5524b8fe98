import { Page, Txt } from '@/core/ui';

export default function MerchantHomeScreen() {
  return (
    <Page plain>
      <Txt>商户首页</Txt>
    </Page>
  );
}
