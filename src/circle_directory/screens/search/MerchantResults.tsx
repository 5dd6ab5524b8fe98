import { apiRequest, type PageResult } from '@/core/api';
import { pageSizeNum } from '@/core/constants';
import { getTypeName, shTP } from '@/core/dictionaries';
import { GrowingListView, useGrowingList } from '@/core/lists';
import { toFixed } from '@/core/numbers';
import { type Distant, PlaceCard, type PlaceFacts } from '@/core/places';
import { routeToPlace, showPlace } from '@/core/position';
import { useRowActions } from '@/core/records';
import { toast } from '@/core/ui';
import { type NearMerchant, nearestMerchants, scoreText } from '../../rules/homeSearch';
import { showRatings } from '../merchants/rateMerchant';
import type { Wanted } from './HomeSearchScreen';

type Row = Distant<NearMerchant>;

function facts({
  name,
  gatePhoto = '',
  type,
  businessArea = 0,
  score,
  contactor,
  phone,
  distance,
}: Row): PlaceFacts {
  return {
    name,
    picture: gatePhoto,
    figure: distance && `${toFixed(distance)} km`,
    tag: { text: getTypeName(shTP, type) },
    lines: [
      [Number(businessArea) > 0 && ['面积：', `${businessArea}㎡`], ['评分：', scoreText(score)]],
      [
        ['联系人：', contactor],
        ['电话：', phone],
      ],
    ],
  };
}

const missing = '商户没有设置经纬度，不能查看位置和导航！';

/** All merchants that were found, the nearest first. */
export function MerchantResults({ wanted }: { wanted: Wanted }) {
  const list = useGrowingList<Row, Wanted, PageResult<Row>>({
    load: async ({ size, filters }) => {
      const { item = [], ...answer } = await apiRequest('/app/portal/index/search/company/list', {
        currentPage: 1,
        pageSize: size,
        ...filters,
      });
      const rows = nearestMerchants(item, filters.location);
      return { ...answer, item: { list: rows, total: rows.length } };
    },
    start: pageSizeNum,
    growOn: 'never',
    pull: 'none',
    filters: wanted,
    refused: { show: 'none' },
  });
  const { selected, open } = useRowActions<Row>(
    ({ name }) => name,
    (row) => [
      { text: '查看位置', run: () => showPlace(row, missing) },
      // Its name is what the driver looks for.
      { text: '导航', run: () => routeToPlace({ ...row, address: '' }, missing) },
    ],
  );
  const offer = (row: Row) => (row.location ? void open(row) : toast.fail(missing, 1000));
  const openRatings = ({ id, score }: Row) => {
    if (id > 0 && Number(score) > 0) showRatings(id);
    else toast.info('还没有评价', 1000);
  };
  return (
    <GrowingListView
      list={list}
      extraData={selected}
      keyOf={({ id, name }) => `${id} ${name}`}
      row={(row) => (
        <PlaceCard
          row={row}
          facts={facts}
          selected={row === selected}
          onPress={openRatings}
          onAddress={offer}
        />
      )}
    />
  );
}
