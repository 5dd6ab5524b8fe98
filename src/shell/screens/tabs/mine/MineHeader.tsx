import UserRound from 'lucide-react-native/icons/user-round';
import { Image, Pressable, StyleSheet, View } from 'react-native';
import { imageUrl } from '@/core/api';
import { getLoginState, type LoginRecord } from '@/core/login';
import { openRoute } from '@/core/nav';
import { colors, space, Txt, toast, useInsets } from '@/core/ui';

/** Who is signed in; a press signs in. */
export function MineHeader({ record }: { record: Partial<LoginRecord> }) {
  const insets = useInsets();
  const { loginPhone, realname, photo, companyName } = record;
  const press = () => {
    if (getLoginState().offlineStatus !== 1) toast.fail('当前是离线状态，不能登录!', 1000);
    else if (!loginPhone) openRoute('登录');
  };
  return (
    <Pressable role="button" onPress={press} style={[styles.header, { paddingTop: insets.top + space.xl }]}>
      <View style={styles.portrait}>
        <UserRound size={32} strokeWidth={1.6} color={colors.accent} />
        {photo ? (
          <Image source={{ uri: imageUrl(photo) }} resizeMethod="resize" style={styles.photo} />
        ) : null}
      </View>
      {loginPhone ? (
        <View style={styles.names}>
          <Txt size={20} bold color="white">
            {realname}
          </Txt>
          <Txt size={14} color="white">
            {loginPhone}
          </Txt>
        </View>
      ) : (
        <Txt size={20} bold color="white">
          去登录
        </Txt>
      )}
      <View style={styles.band}>
        <Txt size={14} color="white" align="center" lines={2}>
          {companyName || '欢迎使用Brisvane'}
        </Txt>
      </View>
    </Pressable>
  );
}

const portraitSize = 60;

const styles = StyleSheet.create({
  header: { alignItems: 'center', gap: space.m, backgroundColor: colors.accent },
  portrait: {
    width: portraitSize,
    height: portraitSize,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: portraitSize / 2,
    overflow: 'hidden',
    backgroundColor: colors.accentTint,
  },
  photo: { position: 'absolute', width: portraitSize, height: portraitSize },
  names: { alignItems: 'center' },
  band: {
    alignSelf: 'stretch',
    marginTop: space.xs,
    paddingVertical: space.m,
    paddingHorizontal: space.xl,
    backgroundColor: colors.accentPressed,
  },
});
