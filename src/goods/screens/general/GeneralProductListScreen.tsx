import { useState } from 'react';
import { apiRequest } from '@/core/api';
import { GrowingListView, ListSearch, useGrowingList } from '@/core/lists';
import { openRoute, useLeave } from '@/core/nav';
import { numberOf, trimSpace } from '@/core/numbers';
import { deleteDocument, RecordCard, type RecordFacts, useRowActions } from '@/core/records';
import { BottomBar, Button, Page } from '@/core/ui';
import { marginShare } from '@/documents';
import type { GeneralProduct } from '../../rules/generalProduct';
import { ChildrenSheet } from './ChildrenSheet';

function factsOf(product: GeneralProduct): RecordFacts {
  const { name, unit, barcode, packNorms, arrivePrice, price, goodsPriceList } = product;
  return {
    name: { label: '产品名称：', value: name },
    amount: { label: '零售价：', value: price },
    lines: [
      [
        { label: '单位：', value: unit },
        { label: '条码：', value: barcode },
      ],
      [
        { label: '箱规：', value: packNorms },
        { label: '到岸价：', value: arrivePrice, as: 'number' },
      ],
      ...(goodsPriceList ?? []).map(({ priceTypeName = '', ...one }) => [
        { label: `${priceTypeName}：`, value: numberOf(one.price).toFixed(2), as: 'number' as const },
        { label: `${priceTypeName}毛利率：`, value: marginShare(one.price, arrivePrice) },
      ]),
    ],
  };
}

export default function GeneralProductListScreen() {
  const [shown, setShown] = useState<GeneralProduct>();
  const list = useGrowingList<GeneralProduct>({
    load: ({ text, size }) =>
      apiRequest('/company/general/goods/list', {
        condition: trimSpace(text),
        currentPage: '1',
        pageSize: size,
      }),
    search: { on: 'submit', size: 'keep' },
    events: '总产品列表',
  });
  const remove = async ({ id, code }: GeneralProduct) => {
    const gone = await deleteDocument(code ?? '', () => apiRequest('/company/general/goods/del', [id]));
    if (gone) list.reload();
  };
  const { selected, open } = useRowActions<GeneralProduct>(
    ({ name }) => name,
    (product) => [
      { text: '详情', run: () => setShown(product) },
      { text: '删除', danger: true, run: () => remove(product) },
    ],
  );
  useLeave({ to: '应用' });
  return (
    <Page
      scroll={false}
      banner={<ListSearch list={list} placeholder="品名、条码" />}
      footer={
        <BottomBar>
          <Button title="新增总产品" onPress={() => openRoute('新增总产品')} />
        </BottomBar>
      }
    >
      <GrowingListView
        list={list}
        extraData={selected}
        row={(product) => (
          <RecordCard row={product} facts={factsOf} selected={product === selected} onPress={open} />
        )}
      />
      <ChildrenSheet product={shown} onClose={() => setShown(undefined)} />
    </Page>
  );
}
