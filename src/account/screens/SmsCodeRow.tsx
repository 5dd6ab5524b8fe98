/*
 * Sets the code field and its button side by side: `code` goes to the button, all other props to
 * the field. Keyboard and placeholder stand before the spread, so a caller's own values win.
 */
import { StyleSheet, View } from 'react-native';
import { CellField, type CellFieldProps, space } from '@/core/ui';
import { SmsCodeButton } from './SmsCodeButton';
import type { SmsCode } from './useSmsCode';

/** The row of a form where the code from the SMS is typed. */
export function SmsCodeRow({ code, ...field }: CellFieldProps & { code: SmsCode }) {
  return (
    <View style={styles.row}>
      <View style={styles.field}>
        <CellField keyboard="smsCode" placeholder="请输入验证码" {...field} />
      </View>
      <SmsCodeButton code={code} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start', paddingRight: space.l, paddingVertical: space.xs },
  field: { flex: 1 },
});
