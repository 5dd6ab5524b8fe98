import { useEffect, useState } from 'react';
import { Text } from 'react-native';
import { createDatabase, openDriver } from '@/core/ports/database';
import { makeTables } from '../../../src/offline_store/testing';
import { importSample } from '../importSample';

/** Shows the milliseconds that the import takes in this browser. */
export default function Import() {
  const [text, setText] = useState('');
  useEffect(() => {
    const database = createDatabase(() => openDriver('bench.db'));
    database
      .exec(makeTables)
      .then(() => importSample(database))
      .then(
        (time) => setText(`${time}`),
        (failure: unknown) => setText(String(failure)),
      );
  }, []);
  return <Text testID="result">{text}</Text>;
}
