import { StyleSheet, View } from 'react-native';
import { Carousel, Page, Txt } from '@/core/ui';
import { WelcomePicture } from '../frame/WelcomePicture';

const nothing = () => undefined;
const pictures = [{ key: 'welcome', content: <WelcomePicture /> }];

/** Stands behind the consent dialog; it has no data to show. */
export function ConsentHomeScreen() {
  return (
    <Page onRefresh={nothing} banner={<Carousel height={150} items={pictures} />}>
      <View style={styles.text}>
        <Txt color="ink2">无法加载数据，请先去设置读写权限。</Txt>
      </View>
    </Page>
  );
}

const styles = StyleSheet.create({ text: { padding: 8 } });
