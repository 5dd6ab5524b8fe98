import { StyleSheet, View } from 'react-native';
import { buildVersion } from '@/core/constants';
import { alertBox, BrandMark, Button, Group, Page, space, Txt } from '@/core/ui';
import { useRelease } from './useRelease';

export default function AboutScreen() {
  const { release, newer } = useRelease();
  return (
    <Page>
      <View style={styles.brand}>
        <BrandMark size={76} />
        <Txt size={20} bold>
          Brisvane
        </Txt>
        <Txt size={14} color="ink2">
          当前版本：{buildVersion}
        </Txt>
      </View>
      <Group inset>
        <View style={styles.release}>
          <Txt align="center">最新版本：{release.versionNumber}</Txt>
          {newer && (
            <Button
              title="获取更新信息"
              onPress={() => alertBox({ title: '提示', text: '请去各大应用平台下载最新版本!' })}
            />
          )}
        </View>
      </Group>
    </Page>
  );
}

const styles = StyleSheet.create({
  brand: { alignItems: 'center', gap: space.m, paddingVertical: 40 },
  release: { gap: space.l },
});
