import { useEffect, useState } from 'react';
import { Text } from 'react-native';
import { database } from '@/core/ports/database';
import { importSample } from '../importSample';

/** Shows the milliseconds that the import takes in this browser. */
export default function Import() {
  const [text, setText] = useState('');
  useEffect(() => {
    importSample(database).then(
      (time) => setText(`${time}`),
      (failure: unknown) => setText(String(failure)),
    );
  }, []);
  return <Text testID="result">{text}</Text>;
}
