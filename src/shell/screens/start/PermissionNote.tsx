import { useEffect, useState } from 'react';
import { DeviceEventEmitter, StyleSheet, View } from 'react-native';
import { en_closePermissionNote, en_showPermissionNote } from '@/core/constants';
import { colors, radius, space, Txt, useInsets } from '@/core/ui';

/** Explains a permission while the system's own question about it is on screen. */
export function PermissionNote() {
  const [text, setText] = useState('');
  const insets = useInsets();
  useEffect(() => {
    const shown = DeviceEventEmitter.addListener(en_showPermissionNote, (note: string) =>
      setText((current) => current || note),
    );
    const closed = DeviceEventEmitter.addListener(en_closePermissionNote, () => setText(''));
    return () => {
      shown.remove();
      closed.remove();
    };
  }, []);
  if (!text) return null;
  return (
    <View role="status" style={[styles.note, { top: Math.max(highest, insets.top) }]}>
      <Txt size={16} bold>
        权限使用说明：
      </Txt>
      <Txt size={14} color="ink2" style={styles.text}>
        {text}
      </Txt>
    </View>
  );
}

/** Lower on phones whose camera reaches further down. */
const highest = 30;

const styles = StyleSheet.create({
  note: {
    position: 'absolute',
    left: 20,
    right: 20,
    zIndex: 1,
    gap: space.xs,
    padding: space.l,
    borderWidth: 1,
    borderColor: colors.line,
    borderRadius: radius.group,
    backgroundColor: colors.group,
  },
  text: { paddingLeft: space.xl },
});
