import { apiRequest } from '@/core/api';
import { pageSizeNum } from '@/core/constants';
import { GrowingListView, useGrowingList } from '@/core/lists';
import { useLogin } from '@/core/login';
import { openRoute } from '@/core/nav';
import { toFixed } from '@/core/numbers';
import { Facts, scrollableAlert, toast } from '@/core/ui';
import { type OfferedProduct, supplierCell } from '../../rules/homeSearch';
import type { Wanted } from './HomeSearchScreen';
import { Link, ResultCard } from './ResultCard';

function Supplier({ product }: { product: OfferedProduct }) {
  const signedIn = useLogin(({ logined }) => logined === 1);
  const { text, opens } = supplierCell(product, signedIn);
  if (!opens) return text;
  const open = () => {
    if (opens === 'signIn') openRoute('登录');
    else if (opens === 'page') toast.fail('商户信息未实现不能跳转');
    else {
      const names = (product.merchantList ?? []).map(({ companyName }) => companyName);
      scrollableAlert(`${product.name}的供货商列表`, names.join('\n'));
    }
  };
  return <Link text={text} onPress={open} />;
}

export function ProductResults({ wanted }: { wanted: Wanted }) {
  const list = useGrowingList<OfferedProduct, Wanted>({
    load: ({ size, filters }) =>
      apiRequest('/app/portal/index/search/products', { currentPage: 1, pageSize: size, ...filters }),
    start: pageSizeNum,
    pull: 'restart',
    filters: wanted,
    refused: { show: 'none' },
  });
  return (
    <GrowingListView
      list={list}
      keyOf={({ barcode, name }, index) => `${barcode} ${name} ${index}`}
      row={(product) => (
        <ResultCard url={product.url} name={product.name}>
          <Facts
            lines={[
              [['条码：', product.barcode]],
              [
                ['箱规：', product.packNorms],
                ['单位：', product.unit],
              ],
              [['零售价(￥)：', toFixed(product.price)]],
              [['商品品类：', product.classiTitle]],
              [['生产厂家：', product.producer]],
              [['供货商：', <Supplier key="supplier" product={product} />]],
            ]}
          />
        </ResultCard>
      )}
    />
  );
}
