/*
 * Shows the merchants a search found, with ways on to their ratings, their position and a route to
 * them. `useResults` asks the service, the loader passes the rows through `nearestMerchants` with
 * the asked location, and `GrowingListView` draws each row as a `PlaceCard` filled by `facts`.
 * Pressing a card leads to ratings, pressing its address to the row's actions.
 */
import { apiRequest, type PageResult } from '@/core/api';
import { getTypeName, shTP } from '@/core/dictionaries';
import { GrowingListView } from '@/core/lists';
import { toFixed } from '@/core/numbers';
import { PlaceCard, type PlaceFacts } from '@/core/places';
import { routeToPlace, showPlace } from '@/core/position';
import { useRowActions } from '@/core/records';
import { Txt, toast } from '@/core/ui';
import { nearestMerchants, type SearchMerchantRow, scoreText } from '../../rules/homeSearch';
import { showRatings } from '../merchants/rateMerchant';
import { type ResultsProps, useResults } from './useResults';

type Row = SearchMerchantRow & { distance?: string };

/**
 * A missing or non-numeric score becomes NaN, which fails the comparison, so such a row counts as
 * unrated.
 */
const hasRatings = ({ id, score }: Row) => id > 0 && Number(score) > 0;
const noPage = () => toast.fail('商户首页未实现不能跳转！');

function facts(row: Row): PlaceFacts {
  const { id, name, gatePhoto = '', skip, type, businessArea, score, contactor, phone, distance } = row;
  // An area of 120 gives "120㎡"; zero or a missing one gives false, which `filter(Boolean)` drops
  // from the tag.
  const area = Number(businessArea) > 0 && `${businessArea}㎡`;
  const rating = (
    <Txt key="rating" size={14} color={hasRatings(row) ? 'accent' : 'ink'}>
      {scoreText(score)}
    </Txt>
  );
  const page = (
    <Txt size={16} bold color="accent" role="link" onPress={noPage}>
      {name}
    </Txt>
  );
  return {
    name: Number(skip) === 1 || id > 0 ? page : name,
    picture: gatePhoto,
    figure: distance === undefined ? '' : `${toFixed(distance)} km`,
    tag: { text: [getTypeName(shTP, type), area].filter(Boolean).join(' ') },
    lines: [[['评分：', rating]], [['联系人：', [contactor, phone].filter(Boolean).join(' ')]]],
  };
}

const missing = '商户没有设置经纬度，不能查看位置和导航！';

/** All merchants that were found, the nearest first. */
export function MerchantResults(props: ResultsProps) {
  const list = useResults<Row, PageResult<Row>>(
    props,
    async (asked) => {
      const { item = [], ...answer } = await apiRequest('/app/portal/index/search/company/list', asked);
      const rows = nearestMerchants(item, asked.location);
      // `total` is the number of rows just received, so the list counts as complete after one
      // answer, in line with `growOn: 'never'`.
      return { ...answer, item: { list: rows, total: rows.length } };
    },
    { growOn: 'never', pull: 'none' },
  );
  const { selected, open } = useRowActions<Row>(
    ({ name }) => name,
    (row) => [
      { text: '查看位置', run: () => showPlace(row, missing) },
      // Its name is what the driver looks for.
      { text: '导航', run: () => routeToPlace({ ...row, address: '' }, missing) },
    ],
  );
  // Both actions need a position, so a row without one gets the message at once instead of a menu.
  const offer = (row: Row) => (row.location ? void open(row) : toast.fail(missing, 1000));
  const openRatings = (row: Row) => {
    if (hasRatings(row)) showRatings(row.id);
    else toast.info('还没有评价', 1000);
  };
  return (
    <GrowingListView
      list={list}
      extraData={selected}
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
