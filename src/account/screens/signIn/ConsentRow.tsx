import { StyleSheet, View } from 'react-native';
import { openRoute } from '@/core/nav';
import { Checkbox, space, Txt } from '@/core/ui';

interface Props {
  agreed: boolean;
  onChange: (agreed: boolean) => void;
}

const words = '我已阅读并同意';

function Document({ name }: { name: '用户协议' | '服务介绍' | '隐私政策' }) {
  return (
    <Txt size={14} color="accent" role="link" onPress={() => openRoute(name)} style={styles.words}>
      {`《${name}》`}
    </Txt>
  );
}

export function ConsentRow({ agreed, onChange }: Props) {
  return (
    <View style={styles.row}>
      <Checkbox name={words} checked={agreed} onChange={onChange} />
      <View style={styles.text}>
        <Txt size={14} color="ink2" onPress={() => onChange(!agreed)} style={styles.words}>
          {words}
        </Txt>
        <Document name="用户协议" />
        <Txt size={14} color="ink2" style={styles.words}>
          和
        </Txt>
        <Document name="服务介绍" />
        <Document name="隐私政策" />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start', marginTop: 6, marginLeft: -space.l },
  text: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', paddingTop: 4, paddingBottom: 10 },
  // Each link can be tapped a little above and below its line, as far as the next line lets it.
  words: { paddingVertical: 8, marginBottom: -10 },
});
