/*
 * Loads a customer's stock and draws a card for each goods, which opens a sheet with the amounts
 * per warehouse when pressed. The sheet needs no further request, because those amounts come along
 * in the row's items. The props type declared here is shared with the sales list, so both take the
 * same query and counter.
 */
import { StyleSheet, View } from 'react-native';
import { apiRequest } from '@/core/api';
import { GrowingListView, quiet, useGrowingList } from '@/core/lists';
import { RecordCard, type RecordFacts } from '@/core/records';
import { Facts, FieldScroll, Group, openSheet, Sheet, space } from '@/core/ui';
import type { CustomerStock } from '../../rules/customerData';

export interface CustomerGoodsProps {
  /**
   * An empty condition means no search text; it is a string even before anything was typed.
   */
  asked: { customerId?: number; customerOnlineId?: number; condition: string };
  /** Grows with each press of 搜索 and of a tab, which ask again for the same. */
  searches: number;
}

/**
 * No name is given, so the goods' name leads the lines instead. The amount shown is baseNumber,
 * the same field that the sheet shows for a single warehouse.
 */
const facts = (stock: CustomerStock): RecordFacts => ({
  lines: [
    [{ label: '品名：', value: stock.goodsName, as: 'name' }],
    [
      { label: '品牌：', value: stock.brandName, as: 'word' },
      { label: '条码：', value: stock.barcode },
    ],
    [
      { label: '单位：', value: stock.unit },
      { label: '箱规：', value: stock.packNorms },
    ],
    [
      { label: '批次：', value: stock.batch },
      { label: '生产日期：', value: stock.produceDate },
    ],
    [{ label: '库存：', value: stock.baseNumber, as: 'number' }],
  ],
});

/**
 * Missing items open an empty sheet. The index serves as key because the rows are fixed while the
 * sheet is open and carry no id here.
 */
const showWarehouses = ({ items = [] }: CustomerStock) =>
  openSheet((close) => (
    <Sheet visible title="仓库库存" height={0.4} closeWith="关闭" onClose={close}>
      <FieldScroll>
        <Group divided>
          {items.map(({ warehouseName, produceDate, batch, baseNumber }, index) => (
            <View key={index} style={styles.warehouse}>
              <Facts
                size={15}
                lines={[
                  [['仓库：', warehouseName]],
                  [
                    ['生产日期：', produceDate],
                    ['批次：', batch],
                  ],
                  [['库存：', baseNumber]],
                ]}
              />
            </View>
          ))}
        </Group>
      </FieldScroll>
    </Sheet>
  ));

/**
 * The caller chooses start, and mounts this anew under another key when it changes, so a different
 * start begins with a fresh list.
 */
export function CustomerStocks({ asked, searches, start }: CustomerGoodsProps & { start: number }) {
  const list = useGrowingList<CustomerStock, unknown>({
    start,
    step: 20,
    ...quiet,
    filters: { asked, searches },
    // Like the sales, the stock is asked as page 1 with a varying size; the brand and company
    // filters stay empty.
    load: ({ size }) =>
      apiRequest('/customer/data/ware/remind/list', {
        ...asked,
        brandId: '',
        companyId: '',
        currentPage: '1',
        pageSize: size,
      }),
  });
  return (
    <GrowingListView
      list={list}
      row={(row) => <RecordCard row={row} facts={facts} onPress={showWarehouses} />}
    />
  );
}

const styles = StyleSheet.create({ warehouse: { paddingVertical: space.m } });
