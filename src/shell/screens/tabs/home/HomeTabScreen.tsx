import Megaphone from 'lucide-react-native/icons/megaphone';
import Newspaper from 'lucide-react-native/icons/newspaper';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { imageUrl } from '@/core/api';
import { openRoute } from '@/core/nav';
import { Carousel, colors, Page, Refused, space, useInsets } from '@/core/ui';
import { WelcomePicture } from '../../frame/WelcomePicture';
import { HeadlineGroup } from './HeadlineGroup';
import { PortalSearch } from './PortalSearch';
import { usePortal } from './usePortal';

/** The shape that the operator's pictures are drawn in. */
const pictureShape = 136 / 390;
const highest = 240;

/** The portal that the client opens on. It loads when it is created and when it is pulled down. */
export function HomeTabScreen() {
  const { banners, notices, announcements, news, refreshing, refresh } = usePortal();
  const noticeRows = notices.rows && [
    // They belong to the notices, and without any of those they stay away.
    ...(notices.rows.length > 0 ? (announcements.rows ?? []) : []).map((row) => ({
      ...row,
      open: () => openRoute('供货商公告详情', { id: row.id }),
    })),
    ...notices.rows.map((row) => ({ ...row, open: () => openRoute('公告详情', { id: row.id }) })),
  ];
  const insets = useInsets();
  const { width } = useWindowDimensions();
  const height = Math.min(Math.round(width * pictureShape), highest);
  return (
    <Page
      banner={
        <View style={[styles.search, { paddingTop: insets.top }]}>
          <PortalSearch />
        </View>
      }
      refreshing={refreshing}
      onRefresh={refresh}
    >
      <View style={[styles.carousel, { height }]}>
        {/* Until the operator's pictures cover it. It says something only when there are none. */}
        <View style={StyleSheet.absoluteFill}>
          <WelcomePicture bare={banners?.length !== 0} />
        </View>
        {banners && banners.length > 0 && (
          <Carousel
            height={height}
            items={banners.map(({ id, url }) => ({ key: String(id), image: imageUrl(url) }))}
          />
        )}
      </View>
      {notices.refused && news.refused && !notices.rows?.length && !news.rows?.length && (
        <Refused text="页面没有加载成功，请检查网络后重试。" onRetry={refresh} />
      )}
      <HeadlineGroup icon={Megaphone} title="公告" rows={noticeRows} onMore={() => openRoute('更多公告')} />
      <HeadlineGroup
        icon={Newspaper}
        title="资讯"
        rows={news.rows?.map((row) => ({ ...row, open: () => openRoute('资讯详情', { id: row.id }) }))}
        onMore={() => openRoute('更多资讯')}
      />
    </Page>
  );
}

const styles = StyleSheet.create({
  search: { backgroundColor: colors.group },
  carousel: { marginTop: -space.m, marginHorizontal: -space.m },
});
