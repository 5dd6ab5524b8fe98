import { Page, Txt } from '@/core/ui';

export default function MerchantBasicInfoScreen() {
  return (
    <Page plain>
      <Txt>商户基本信息页</Txt>
    </Page>
  );
}
