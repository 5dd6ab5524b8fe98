import { StyleSheet, View } from 'react-native';
import { Button } from '@/core/ui';
import type { SmsCode } from './useSmsCode';

interface Props {
  code: SmsCode;
  /** The form is on its way. A frozen page disables its buttons by itself. */
  disabled?: boolean;
}

/** Asks for a code, then counts the seconds until the next one can be asked for. */
export function SmsCodeButton({ code: { left, busy, ask }, disabled }: Props) {
  return (
    <View style={styles.area}>
      <Button
        small
        flex={1}
        kind="outline"
        title={left > 0 ? `${left}秒` : '获取验证码'}
        busy={busy}
        disabled={disabled || left > 0}
        onPress={ask}
      />
    </View>
  );
}

// As wide for "9秒" as for the longest title, so that the field beside it keeps its place.
const styles = StyleSheet.create({ area: { minWidth: 106 } });
