import { StyleSheet, View } from 'react-native';
import { CellField, type CellFieldProps, flexFrom, space, useFontScale } from '@/core/ui';
import { SmsCodeButton } from './SmsCodeButton';
import type { SmsCode } from './useSmsCode';

/** Room for the caption and six digits. */
const narrowest = 212;

/** The row of a form where the code from the SMS is typed. With large letters the button stands below. */
export function SmsCodeRow({ code, ...field }: CellFieldProps & { code: SmsCode }) {
  const { scale } = useFontScale();
  return (
    <View style={styles.row}>
      <View style={flexFrom(narrowest * scale)}>
        <CellField keyboard="smsCode" placeholder="请输入验证码" {...field} />
      </View>
      <View style={styles.button}>
        <SmsCodeButton code={code} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'flex-start',
    justifyContent: 'flex-end',
    paddingVertical: space.xs,
  },
  button: { marginRight: space.l },
});
