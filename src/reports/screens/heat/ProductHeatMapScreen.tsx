import { useMemo } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { apiRequest } from '@/core/api';
import { useGrowingList } from '@/core/lists';
import { useRouteParams } from '@/core/nav';
import { Cell, colors, Facts, Group, LoadingView, Page, Refused, Txt } from '@/core/ui';
import { figureText, fillOf, mapNameOf, ranked } from '../../rules/heat/heatMap';
import { regionsOf } from '../../rules/heat/outline';
import { sources } from './heatSpotFacts';
import { OutlineMap } from './OutlineMap';
import { useOutline } from './useOutline';

/** Where a goods sells: a map coloured by quantities, and under it the regions from the best down. */
export default function ProductHeatMapScreen() {
  const spot = useRouteParams<'产品热点地图'>();
  const { spotId, supplierId, districtCode } = spot;
  const window = useWindowDimensions();
  const width = window.width;
  const height = Math.round(window.height / 2);

  const { outline, fault, load } = useOutline(mapNameOf(districtCode));
  const drawing = !outline && !fault;
  const regions = useMemo(() => outline && regionsOf(outline, { width, height }), [outline, width, height]);
  const { rows, answered, loading, refusedText } = useGrowingList({
    load: () =>
      supplierId
        ? apiRequest('/product/hot/spot/item/circle/list', { supplierOnlineId: supplierId, spotId })
        : apiRequest('/product/hot/spot/item/list', spotId),
    read: ({ item = [] }) => ({ rows: ranked(item), total: item.length }),
    growOn: 'never',
  });
  const asPlace = !!supplierId;
  const drawn = useMemo(() => {
    const placeOf = (name: string) => rows.findIndex(({ districtName }) => districtName === name);
    return {
      fill: (name: string) => {
        const row = rows[placeOf(name)];
        return row ? fillOf(row.totalNumber) : colors.group;
      },
      label: (name: string) => {
        const place = placeOf(name);
        const row = rows[place];
        return row ? `${name}：${figureText(row, place, asPlace)}` : name;
      },
      rank: (name: string) => (placeOf(name) < 0 ? rows.length : placeOf(name)),
    };
  }, [rows, asPlace]);

  const { startTime = '', endTime = '' } = spot;
  return (
    <Page
      scroll={false}
      banner={
        <View style={styles.head}>
          <Facts
            lines={[
              [['产品名称：', spot.goodsName]],
              [['数据来源：', spot.sourceFrom === 0 ? sources[0] : sources[1]]],
              [['时间范围：', `${startTime}~${endTime}`]],
              [['所属行政区：', spot.districtName]],
            ]}
          />
        </View>
      }
    >
      <View style={[styles.map, { height }]}>
        {fault ? <Refused text={fault} onRetry={load} /> : null}
        {/* A map without its figures would say that nothing was sold. */}
        {regions && answered && !refusedText ? (
          <OutlineMap size={{ width, height }} regions={regions} {...drawn} />
        ) : null}
      </View>
      <ScrollView contentContainerStyle={styles.list}>
        <Group title={asPlace ? '销售排名' : '销售量'} divided>
          {rows.map((row, place) => (
            <Cell
              key={place}
              label={`${row.districtName ?? ''}： `}
              value={figureText(row, place, asPlace)}
            />
          ))}
          {answered && rows.length === 0 ? (
            <Txt color="ink2" align="center" style={styles.none}>
              {asPlace ? '暂无排名数据' : '暂无销售数据'}
            </Txt>
          ) : null}
        </Group>
      </ScrollView>
      <LoadingView loading={loading || drawing} title={drawing ? '地图加载中' : undefined} />
    </Page>
  );
}

const styles = StyleSheet.create({
  head: { paddingHorizontal: 16, paddingVertical: 8, backgroundColor: colors.group },
  map: { backgroundColor: colors.group },
  list: { padding: 8 },
  none: { padding: 20 },
});
