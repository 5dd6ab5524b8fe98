import ScanBarcode from 'lucide-react-native/icons/scan-barcode';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { GrowingListView } from '@/core/lists';
import { openRoute } from '@/core/nav';
import { exact, numberOf, toFixed } from '@/core/numbers';
import { RecordCard, type RecordFacts } from '@/core/records';
import { EmptyView, IconButton, SearchBar, Sheet } from '@/core/ui';
import { BarcodeScanModal } from '@/documents';
import { type CustomerLineHistoryRow, lineType } from '../../rules/customerHistory';
import { GoodsSuggestions } from './GoodsSuggestions';
import type { LineHistory } from './useLineHistory';

const documents: Readonly<Record<number, { name: string; sign: 1 | -1 }>> = {
  [lineType.outbound]: { name: '销售出库单', sign: 1 },
  [lineType.returned]: { name: '销售退货单', sign: -1 },
};

function facts(line: CustomerLineHistoryRow, index: number): RecordFacts {
  const { type, price, totalNumber, unit } = line;
  const document = documents[type];
  const amount = toFixed(exact(numberOf(totalNumber) * numberOf(price)));
  return {
    name: { label: `${index + 1}.品名：`, value: line.goodsName },
    amount: { label: '金额(元)：', value: document && document.sign * amount },
    lines: [
      [
        { label: '数量：', value: toFixed(totalNumber), as: 'number' },
        { label: '价格：', value: `${toFixed(price)}${unit ? `/${unit}` : ''}`, as: 'word' },
      ],
      [
        { label: '条码：', value: line.barcode },
        { label: '生产日期：', value: line.produceDate },
      ],
      [
        { label: '单号：', value: line.businessCode, as: 'link' },
        { label: '单据类型：', value: document?.name },
      ],
      [{ label: '创建时间：', value: line.createdTime }],
    ],
  };
}

function openDocument({ type, businessId: id }: CustomerLineHistoryRow): void {
  if (type === lineType.returned) openRoute('销售退货单详情', { id });
  else openRoute('销售出库单详情', { id });
}

/** What a customer paid for one goods so far. A tap on a line opens its document. */
export function CustomerLineHistoryTab({ history }: { history: LineHistory }) {
  const { text, list, choosing, setChoosing } = history;
  const [scanning, setScanning] = useState(false);
  const scanned = (barcode?: string) => {
    setScanning(false);
    if (barcode) history.scan(barcode);
  };
  const asked = list.answered || list.loading;
  return (
    <>
      <SearchBar
        value={text}
        onChange={history.type}
        onFocus={() => setChoosing(true)}
        placeholder="品牌，条码"
        right={<IconButton icon={ScanBarcode} label="扫码" text onPress={() => setScanning(true)} />}
      />
      <View style={styles.fill}>
        {asked ? (
          <GrowingListView
            list={list}
            empty={text ? undefined : '请先搜索商品'}
            keyOf={({ businessId }) => String(businessId)}
            row={(row, index) => <RecordCard row={row} index={index} facts={facts} onPress={openDocument} />}
          />
        ) : (
          <EmptyView title="请先搜索商品" />
        )}
        {choosing && <GoodsSuggestions history={history} />}
      </View>
      <Sheet visible={scanning} height={1} onClose={() => setScanning(false)}>
        <BarcodeScanModal noSearch close={scanned} />
      </Sheet>
    </>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
