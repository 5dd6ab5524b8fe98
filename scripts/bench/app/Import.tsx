import { useEffect, useState } from 'react';
import { Text } from 'react-native';
import { database } from '@/core/ports/database';
import { columns, goodsRows, table } from '../goodsRows';

/** Writes the rows as the synchronisation does, and shows the milliseconds. */
export default function Import() {
  const [text, setText] = useState('');
  useEffect(() => {
    async function measure() {
      const rows = goodsRows();
      await database.run('drop table if exists goods');
      await database.run(table);
      const started = performance.now();
      await database.transaction((sql) => sql.insertRows('goods', columns, rows, 'insert or replace'));
      return `${performance.now() - started}`;
    }
    measure().then(setText, (failure: unknown) => setText(String(failure)));
  }, []);
  return <Text testID="result">{text}</Text>;
}
