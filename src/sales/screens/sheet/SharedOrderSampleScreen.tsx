import Ellipsis from 'lucide-react-native/icons/ellipsis';
import { useHeader } from '@/core/nav';
import { IconButton, Page, toast } from '@/core/ui';
import { SaleSheet } from './SaleSheet';

const button = (
  <IconButton icon={Ellipsis} label="分享" onPress={() => toast.info('这是示例单据，不能分享')} />
);

const widths = [50, 200, 80, 60, 60, 60, 80, 60];

/** What customers get to see of a shared order. */
export default function SharedOrderSampleScreen() {
  useHeader({ right: button });
  return (
    <Page plain>
      <SaleSheet
        title="溪禾商贸销售单"
        head={[
          ['单据日期：', '单号：'],
          ['经手人：', '客户名称：'],
          ['客户电话：'],
          ['客户地址：'],
          ['单据摘要：'],
        ]}
        widths={widths}
        rows={[['1', '溪澄天然饮用水', '1*24', '件', '120', '451', '12569800', '']]}
        foot={[['发货物流：', '代收金额：'], ['地址：'], ['电话：']]}
      />
    </Page>
  );
}
