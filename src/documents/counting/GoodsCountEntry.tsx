import { useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { GrowingListView } from '@/core/lists';
import { stepBack } from '@/core/nav';
import { BottomBar, Button, space } from '@/core/ui';
import { DocumentEntry } from '../entry';
import { findLines, type StockTakingTask, taskStates } from '../rules/counting/countTask';
import { isMarked, stockText, taskCountText } from '../rules/counting/goodsLines';
import { isCounted } from '../rules/datedRows/counting';
import { SendScanned } from '../scanning/SendScanned';
import { CountBanner } from './CountBanner';
import { CountCard } from './CountCard';
import { CountSheet } from './CountSheet';
import { confirmEnd } from './countDialogs';
import { type GoodsCountKeeper, useGoodsCount } from './useGoodsCount';

interface Props {
  task?: StockTakingTask;
  keeper: GoodsCountKeeper;
}

/** Counts the goods that a task names, with or without a network. */
export function GoodsCountEntry({ task, keeper }: Props) {
  const { kind } = keeper;
  const taskId = task?.id ?? 0;
  const open = task?.status === taskStates.counting;
  const count = useGoodsCount(taskId, keeper);
  const { list, chosen, complete } = count;
  const [text, setText] = useState('');
  const [scanning, setScanning] = useState(false);
  const found = useMemo(() => [...findLines(list.rows, text)], [list.rows, text]);

  const banner = (
    <CountBanner
      text={text}
      onType={setText}
      lines={[
        [
          ['盘点编号:', task?.code],
          ['盘点次数:', task?.times],
        ],
      ]}
    />
  );
  const footer = open ? (
    <BottomBar>
      <Button
        kind="quiet"
        title="完成盘点"
        busy={complete.busy}
        onPress={async () => {
          if (await confirmEnd()) await complete.submit();
        }}
      />
      <Button
        title={chosen.length > 0 ? `确定 ${chosen.length}` : '确定'}
        busy={count.opening}
        onPress={count.start}
      />
    </BottomBar>
  ) : (
    <BottomBar>
      <Button title="返回" onPress={stepBack} />
    </BottomBar>
  );
  const body = (
    <GrowingListView
      list={{ ...list, rows: found }}
      keyOf={({ key = '' }) => key}
      extraData={chosen}
      row={(line) => (
        <View style={styles.row}>
          <CountCard
            line={line}
            facts={[
              [
                ['条码:', line.barcode],
                ['系统库存:', stockText(line, kind)],
              ],
            ]}
            count={{ caption: '盘点:', text: taskCountText(line, kind), missing: !isCounted(line) }}
            chosen={open ? isMarked(chosen, line, kind) : undefined}
            onPress={open ? () => count.toggle(line) : undefined}
          />
        </View>
      )}
    />
  );
  return (
    <>
      <DocumentEntry
        banner={banner}
        saving={complete.busy}
        back={keeper.tasks.back}
        pages={[
          {
            name: 'lines',
            body,
            footer,
            onScan: open && !keeper.onDevice ? () => setScanning(true) : undefined,
          },
        ]}
      />
      <CountSheet
        entries={count.entries}
        kind={kind}
        label="盘点"
        showStock
        busy={count.saving}
        onChange={count.edit}
        onSave={count.save}
        onCancel={count.skip}
        onClose={count.close}
      />
      <SendScanned
        type={12}
        params={{ id: taskId }}
        visible={scanning}
        send={count.sendScanned}
        onClose={() => {
          setScanning(false);
          void count.reload();
        }}
      />
    </>
  );
}

const styles = StyleSheet.create({ row: { marginHorizontal: space.m } });
