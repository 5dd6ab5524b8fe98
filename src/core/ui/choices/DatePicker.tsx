import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { BottomBar } from '../BottomBar';
import { Button } from '../Button';
import { Sheet } from '../sheets/Sheet';
import { DateColumn } from './DateColumn';
import {
  type DateLimits,
  type DateMode,
  dateColumns,
  partsOfDate,
  readParts,
  writeParts,
} from './dateColumns';

interface Props extends DateLimits {
  visible: boolean;
  mode?: DateMode;
  /** In the mode's format: 2026-03-18, 14:26, 2026-03-18 14:26, 2026 or 2026-03. Empty opens at the current time. */
  value?: string;
  title?: string;
  onPick: (text: string) => void;
  /** Called after a choice as well. */
  onClose: () => void;
}

export function DatePicker({ visible, ...props }: Props) {
  return visible ? <OpenDatePicker {...props} /> : null;
}

function OpenDatePicker({
  mode = 'date',
  value = '',
  min,
  max,
  title = mode === 'time' ? '选择时间' : '选择日期',
  onPick,
  onClose,
}: Omit<Props, 'visible'>) {
  const [now] = useState(() => partsOfDate(new Date()));
  const [wanted, setWanted] = useState(() => readParts(value, mode, now));
  const { parts, columns } = dateColumns(wanted, mode, { min, max }, now);
  return (
    <Sheet
      visible
      title={title}
      onClose={onClose}
      height={0.56}
      footer={
        <BottomBar>
          <Button kind="quiet" title="取消" onPress={onClose} />
          <Button
            title="确定"
            onPress={() => {
              onPick(writeParts(parts, mode));
              onClose();
            }}
          />
        </BottomBar>
      }
    >
      <View style={styles.columns}>
        {columns.map(({ part, options }) => (
          <DateColumn
            key={part}
            options={options}
            value={parts[part]}
            onPick={(picked) => setWanted({ ...parts, [part]: picked })}
          />
        ))}
      </View>
    </Sheet>
  );
}

const styles = StyleSheet.create({ columns: { flex: 1, flexDirection: 'row' } });
