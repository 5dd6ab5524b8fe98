import Printer from 'lucide-react-native/icons/printer';
import { StyleSheet, View } from 'react-native';
import { Button } from '../Button';
import { Group } from '../Group';

export function ButtonStates() {
  return (
    <Group inset={8}>
      <View style={styles.rows}>
        <View style={styles.row}>
          <Button small flex={1} title="完成" />
          <Button small flex={1} kind="quiet" title="上一步" />
          <Button small flex={1} kind="outline" title="打印" />
          <Button small flex={1} kind="danger" title="删除" />
        </View>
        <View style={styles.row}>
          <Button small flex={1} kind="chosen" title="销" />
          <Button small flex={1} busy title="完成" />
          <Button small flex={1} disabled title="完成" />
          <Button small flex={1} disabled title="57秒" />
        </View>
        <Button kind="outline" icon={Printer} title="打印小票" />
      </View>
    </Group>
  );
}

const styles = StyleSheet.create({ rows: { gap: 8 }, row: { flexDirection: 'row', gap: 8 } });
