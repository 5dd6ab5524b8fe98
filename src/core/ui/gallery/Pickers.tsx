import { useState } from 'react';
import { Cell } from '../Cell';
import { ColumnPicker } from '../choices/ColumnPicker';
import { DatePicker } from '../choices/DatePicker';
import type { DateMode } from '../choices/dateColumns';
import { Group } from '../Group';

const modes: { mode: DateMode; label: string }[] = [
  { mode: 'date', label: '日期' },
  { mode: 'time', label: '时间' },
  { mode: 'datetime', label: '日期和时间' },
  { mode: 'year', label: '年份' },
  { mode: 'month', label: '月份' },
];

const accounts = Array.from({ length: 20 }, (_, index) => ({ label: `账户${index + 1}`, value: index + 1 }));

export function Pickers() {
  const [texts, setTexts] = useState<Partial<Record<DateMode, string>>>({});
  const [mode, setMode] = useState<DateMode>();
  const [account, setAccount] = useState(12);
  const [choosing, setChoosing] = useState(false);
  return (
    <Group title="选择" divided>
      {modes.map((entry) => (
        <Cell
          key={entry.mode}
          label={entry.label}
          value={texts[entry.mode]}
          placeholder="请选择"
          onPress={() => setMode(entry.mode)}
        />
      ))}
      <Cell label="结算账户" value={`账户${account}`} onPress={() => setChoosing(true)} />
      <DatePicker
        visible={mode !== undefined}
        mode={mode}
        value={mode && texts[mode]}
        onPick={(text) => mode && setTexts({ ...texts, [mode]: text })}
        onClose={() => setMode(undefined)}
      />
      <ColumnPicker
        visible={choosing}
        title="结算账户"
        options={accounts}
        value={account}
        onPick={setAccount}
        onClose={() => setChoosing(false)}
      />
    </Group>
  );
}
