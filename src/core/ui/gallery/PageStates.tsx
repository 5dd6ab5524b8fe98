import { StyleSheet, View } from 'react-native';
import { Carousel } from '../Carousel';
import { Group } from '../Group';
import { toast } from '../overlay/toast';
import { EmptyView } from '../states/EmptyView';
import { FooterView } from '../states/FooterView';
import { LoadingRows } from '../states/LoadingRows';
import { LoadingView } from '../states/LoadingView';
import { Refused } from '../states/Refused';
import { Txt } from '../Txt';
import { colors } from '../theme';

const slides = ['春季订货会', '新品上市', '月度满减'].map((title) => ({
  key: title,
  label: title,
  content: (
    <View style={{ flex: 1, justifyContent: 'center', paddingLeft: 16, backgroundColor: colors.accent }}>
      <Txt size={24} bold color="white">
        {title}
      </Txt>
    </View>
  ),
  onPress: () => toast.info(title),
}));

export function PageStates() {
  return (
    <>
      <Group>
        <Carousel items={slides} height={136} />
      </Group>
      <Group>
        <Refused text="产品列表获取出错！" onRetry={() => toast.info('重新加载')} />
      </Group>
      <LoadingRows rows={1} />
      <Group>
        <View style={styles.state}>
          <LoadingView loading />
        </View>
      </Group>
      <Group>
        <EmptyView />
        <FooterView total={120} pageSize={50} />
        <FooterView total={120} pageSize={150} />
      </Group>
    </>
  );
}

const styles = StyleSheet.create({ state: { height: 78 } });
