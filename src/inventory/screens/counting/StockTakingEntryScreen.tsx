import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { GrowingListView } from '@/core/lists';
import { goBack, useRouteParams } from '@/core/nav';
import { BottomBar, Button, space } from '@/core/ui';
import { countKinds, DocumentEntry, isCounted, SendScanned } from '@/documents';
import { findLines, taskStates } from '../../rules/counting/countTask';
import { countText, stockText } from '../../rules/counting/taskLines';
import { CountBanner } from './CountBanner';
import { CountCard } from './CountCard';
import { CountSheet } from './CountSheet';
import { confirmEnd } from './countDialogs';
import { useTaskCount } from './useTaskCount';

/** Counts the goods of a task. */
export default function StockTakingEntryScreen() {
  const { item: task } = useRouteParams<'inventoringtask'>();
  const taskId = task?.id ?? 0;
  const open = task?.status === taskStates.counting;
  const count = useTaskCount(taskId);
  const { list, chosen, editing, complete } = count;
  const [text, setText] = useState('');
  const [scanning, setScanning] = useState(false);
  const chosenKeys = new Set(chosen.map(({ key }) => key));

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
      <Button title={chosen.length > 0 ? `确定 ${chosen.length}` : '确定'} onPress={count.start} />
    </BottomBar>
  ) : (
    <BottomBar>
      <Button title="返回" onPress={goBack} />
    </BottomBar>
  );
  const body = (
    <GrowingListView
      list={{ ...list, rows: [...findLines(list.rows, text)] }}
      keyOf={({ key = '' }) => key}
      extraData={chosen}
      row={(line) => (
        <View style={styles.row}>
          <CountCard
            line={line}
            facts={[
              [
                ['条码:', line.barcode],
                ['系统库存:', stockText(line)],
              ],
            ]}
            count={{ caption: '盘点:', text: countText(line), missing: !isCounted(line) }}
            chosen={open ? chosenKeys.has(line.key) : undefined}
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
        pages={[{ name: 'lines', body, footer, onScan: open ? () => setScanning(true) : undefined }]}
      />
      <CountSheet
        entries={editing?.entries}
        kind={countKinds.task}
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
          list.reload();
        }}
      />
    </>
  );
}

const styles = StyleSheet.create({
  row: { marginHorizontal: space.m },
});
