/*
 * Lists the products a search found, each as a `ResultCard` with its supplier as the link below
 * the picture. `useResults` loads the rows, and `supplierCell` decides from the product and the
 * login state what the supplier text says and what pressing it does.
 */
import { apiRequest } from '@/core/api';
import { GrowingListView } from '@/core/lists';
import { useLogin } from '@/core/login';
import { openRoute } from '@/core/nav';
import { toFixed } from '@/core/numbers';
import { scrollableAlert, toast } from '@/core/ui';
import { type SearchProductRow, supplierCell } from '../../rules/homeSearch';
import { CardLink, ResultCard } from './ResultCard';
import { type ResultsProps, useResults } from './useResults';

function Supplier({ product }: { product: SearchProductRow }) {
  // Reduces the login state to a boolean, which is all that `supplierCell` is given of it.
  const signedIn = useLogin(({ logined }) => logined === 1);
  const { text, opens } = supplierCell(product, signedIn);
  const open = () => {
    // Any value of `opens` other than these two shows the supplier names, one per line; a missing
    // `merchantList` gives an empty text.
    if (opens === 'signIn') openRoute('登录');
    else if (opens === 'page') toast.fail('商户信息未实现不能跳转');
    else {
      const names = (product.merchantList ?? []).map(({ companyName }) => companyName);
      scrollableAlert(`${product.name}的供货商列表`, names.join('\n'));
    }
  };
  // When `opens` is falsy, no handler is passed on and `CardLink` shows plain text, so `open`
  // never runs without a target.
  return <CardLink caption="供货商：" text={text} onPress={opens && open} />;
}

export function ProductResults(props: ResultsProps) {
  const list = useResults<SearchProductRow>(props, (asked) =>
    apiRequest('/app/portal/index/search/products', asked),
  );
  return (
    <GrowingListView
      list={list}
      row={(product) => (
        <ResultCard
          url={product.url}
          name={product.name}
          links={<Supplier product={product} />}
          lines={[
            [
              ['条码：', product.barcode],
              ['箱规：', product.packNorms],
            ],
            [
              ['单位：', product.unit],
              ['零售价(￥)：', toFixed(product.price)],
            ],
            [
              ['商品品类：', product.classiTitle],
              ['生产厂家：', product.producer],
            ],
          ]}
        />
      )}
    />
  );
}
