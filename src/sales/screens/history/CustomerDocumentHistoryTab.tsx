import { StyleSheet, View } from 'react-native';
import { apiRequest } from '@/core/api';
import { getTypeName, saleStyleTP } from '@/core/dictionaries';
import { type GrowingList, GrowingListView, ListSearch, useGrowingList } from '@/core/lists';
import { toFixed } from '@/core/numbers';
import { RecordCard, type RecordFacts, useRowActions } from '@/core/records';
import { space, Txt } from '@/core/ui';
import { type CustomerHistoryDocument, documentNames, saleReturnType } from '../../rules/customerHistory';
import { documentActions } from './documentActions';

const rowsAtATime = 20;

export function useCustomerDocuments(customerId: number): GrowingList<CustomerHistoryDocument> {
  return useGrowingList<CustomerHistoryDocument>({
    load: async ({ text, size }) => {
      const reply = await apiRequest('/visiting/history/business', {
        currentPage: 1,
        criteria: text,
        customerId,
        pageSize: size,
      });
      const { item } = reply;
      // Without a search the service answers the latest documents and no more, whatever it counts.
      return text || !item ? reply : { ...reply, item: { ...item, total: item.list?.length ?? 0 } };
    },
    start: rowsAtATime,
    search: { on: 'submit', trim: true, size: 'restart' },
    events: '销售单据历史记录',
  });
}

function facts(document: CustomerHistoryDocument, index: number): RecordFacts {
  const { type, saleStyle, reservedStr1, createdTime } = document;
  const returned = type === saleReturnType;
  const amount = toFixed(document.totalAmount);
  return {
    name: { label: `${index + 1}.单号：`, value: document.code, as: 'link' },
    amount: { label: '金额(元)：', value: returned ? 0 - amount : amount },
    lines: [
      [
        { label: '单据类型：', value: documentNames[type], as: 'word' },
        {
          label: '销售/退货类型：',
          value: returned ? reservedStr1 : getTypeName(saleStyleTP, saleStyle),
          as: 'word',
        },
      ],
      [
        { label: '业务员：', value: document.companyWorker },
        { label: '创建时间：', value: createdTime },
      ],
    ],
  };
}

/** The documents made with a customer. */
export function CustomerDocumentHistoryTab({ list }: { list: GrowingList<CustomerHistoryDocument> }) {
  const { selected, open } = useRowActions<CustomerHistoryDocument>(
    ({ code }) => code || '操作',
    (row) => documentActions(row, list.reload),
  );
  return (
    <>
      <ListSearch list={list} placeholder="单号、业务员" />
      <GrowingListView
        list={list}
        header={
          <View style={styles.note}>
            <Txt size={12} color="ink2">
              备注：非搜索状态下最多显示最近20条记录
            </Txt>
          </View>
        }
        extraData={selected}
        row={(row, index) => (
          <RecordCard row={row} index={index} facts={facts} selected={row === selected} onPress={open} />
        )}
      />
    </>
  );
}

const styles = StyleSheet.create({ note: { paddingHorizontal: space.xl, paddingVertical: space.s } });
