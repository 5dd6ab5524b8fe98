import { type ReactNode, useCallback, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { type ApiResult, apiRequest } from '@/core/api';
import { GrowingListView, useGrowingList } from '@/core/lists';
import { openRoute, type RouteParams, useShown } from '@/core/nav';
import { toFixed } from '@/core/numbers';
import { type Distant, nearestFirst, PlaceCard, standsFarFrom, withDistance } from '@/core/places';
import { LinkToGd, showPlace } from '@/core/position';
import { type RecordAction, useRowActions } from '@/core/records';
import { type RefreshName, useRefresh } from '@/core/refresh';
import {
  alertBox,
  Button,
  colors,
  EmptyView,
  LoadingRows,
  LoadingView,
  Page,
  SearchBar,
  space,
} from '@/core/ui';
import { useLatest } from '@/core/useLatest';
import type { CustomerToVisit } from '../../../contract';
import { PlaceLine } from '../PlaceLine';
import { usePlace } from './usePlace';
import { useVisitedCustomer } from './useVisitedCustomer';

/** A customer in either list, however its call names him. */
export interface ListedCustomer extends CustomerToVisit {
  id: number;
  name: string;
}

export interface VisitCustomersKind<Row extends ListedCustomer> {
  load: (keyword: string) => Promise<ApiResult<Row[]>>;
  /** The refresh event of the list's own. */
  event: RefreshName;
  /** What loads customers while it isn't known where the salesman stands. */
  unlocated: 'pull' | 'search';
  refused: 'none' | 'fail';
  /** Covers the list while it loads. */
  covered?: boolean;
  empty: string;
  /** Beside the name. */
  figure?: (row: Row) => string;
  /** The order of customers who came nearest first. */
  arrange?: (rows: Distant<Row>[]) => Distant<Row>[];
  /** The line under which the visit begins. */
  line: Pick<NonNullable<RouteParams['进店拜访']>, 'visitlineId' | 'visitlineName'>;
  titled?: boolean;
  /** Besides the visit and the way there. */
  more?: readonly RecordAction[];
  noRoute: string;
}

interface Props<Row extends ListedCustomer> {
  kind: VisitCustomersKind<Row>;
  /** Left of the search bar. */
  left?: ReactNode;
}

/** Customers to visit, each with his distance; the list does not follow the salesman as he walks. */
export function VisitCustomerList<Row extends ListedCustomer>({ kind, left }: Props<Row>) {
  const { line, arrange, unlocated } = kind;
  const place = usePlace(() => void list.reload());
  const { position } = place;
  const { visited, look } = useVisitedCustomer(
    () => apiRequest('/visiting/daily/doing', {}),
    [kind.event, '正在拜访'],
  );
  /** Set once the salesman wants to see customers although nobody knows where he stands. */
  const [wanted, setWanted] = useState(false);
  const here = useLatest(position);
  const list = useGrowingList<Distant<Row>, unknown, Distant<Row>[]>({
    load: async ({ text }) => {
      const { item = [], ...answer } = await kind.load(text);
      return { ...answer, item: nearestFirst(withDistance(item, here.current)) };
    },
    ready: Boolean(position) || wanted,
    growOn: 'never',
    search: { on: 'key', trim: true },
    refused: { show: kind.refused },
  });
  const reload = () => {
    setWanted(true);
    list.reload();
  };
  useRefresh(kind.event, reload);
  const pull = () => {
    look();
    reload();
  };
  const type = (text: string) => {
    if (unlocated === 'search') setWanted(text.trim() !== '');
    list.setText(text);
  };

  const rows = useMemo(() => (arrange ? arrange(list.rows) : list.rows), [list.rows, arrange]);

  const shown = useShown();
  const enter = async ({ id: customerId, name: customerName, location }: Row) => {
    const isFar = await standsFarFrom(location, farthestMetres, position);
    if (!shown()) return;
    if (isFar) alertBox({ title: '提示', text: tooFar });
    else openRoute('进店拜访', { customerId, customerName, ...line });
  };
  const { selected, open } = useRowActions<Distant<Row>>(
    ({ name }) => (kind.titled ? name : undefined),
    (row) => [
      { text: '进店拜访', run: () => enter(row) },
      ...(kind.more ?? []),
      {
        text: '导航',
        run: () =>
          row.location
            ? LinkToGd(row.location, row.address || row.name)
            : alertBox({ title: '警告', text: kind.noRoute }),
      },
    ],
  );
  const { figure } = kind;
  const facts = useCallback(
    (row: Distant<Row>) => ({
      caption: '客户: ',
      name: row.name,
      figure: figure?.(row),
      tag: row.id === visited ? ({ text: '正在拜访', kind: 'audit' } as const) : undefined,
      lines: [
        [
          ['联系人：', row.contactor || '无'],
          ['电话：', row.phone || '无'],
        ],
        [
          ['上次拜访：', row.visitDate],
          ['拜访间隔(天)：', row.days],
        ],
        [['距离(km)：', toFixed(row.distance, 3)]],
      ] as const,
      addressCaption: '地址：',
    }),
    [visited, figure],
  );
  return (
    <Page
      scroll={false}
      banner={
        <View style={styles.banner}>
          <SearchBar
            value={list.text}
            onChange={type}
            onSearch={() => list.submit()}
            placeholder="客户名称、联系人"
            left={left}
          />
          <PlaceLine {...place} />
        </View>
      }
    >
      <GrowingListView
        list={{ ...list, rows, pull: unlocated === 'pull' ? pull : undefined }}
        extraData={selected}
        row={(row) => (
          <PlaceCard
            row={row}
            facts={facts}
            selected={row === selected}
            onPress={open}
            onAddress={showOnMap}
          />
        )}
        empty={kind.empty}
        header={
          position || list.answered ? undefined : <Unlocated locating={place.locating} onShow={reload} />
        }
        footer="全部加载了"
      />
      <LoadingView loading={Boolean(kind.covered) && list.loading} />
    </Page>
  );
}

/** In the place of customers who could not load yet. */
function Unlocated({ locating, onShow }: { locating: boolean; onShow: () => void }) {
  if (locating) return <LoadingRows title="定位中" />;
  return (
    <View style={styles.unlocated}>
      <EmptyView title="没有找到您的位置。请打开手机定位后点击刷新图标，也可以直接查看客户。" />
      <Button small kind="outline" title="查看客户" onPress={onShow} />
    </View>
  );
}

const farthestMetres = 500;
const tooFar = '当前位置距离客户大于500m，不能进店拜访，如果客户定位不正确请修改客户信息矫正定位！';
const showOnMap = (row: ListedCustomer) => showPlace(row, '客户没有设置经纬度，无法查看！');

const styles = StyleSheet.create({
  unlocated: { alignItems: 'center', gap: space.l },
  banner: { borderBottomWidth: 1, borderBottomColor: colors.line, backgroundColor: colors.group },
});
