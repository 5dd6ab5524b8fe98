/*
 * Lists the followed companies in three groups, each a RecordList that differs from the others by
 * the number it sends as `concernedType`. The same number decides which facts a card shows.
 * Turning to another group refreshes 我的关注, the name that each list also takes as its event.
 */
import { apiRequest } from '@/core/api';
import { getTypeName, shTP } from '@/core/dictionaries';
import { byTens, quiet } from '@/core/lists';
import { openRoute } from '@/core/nav';
import { PlaceCard, type PlaceFacts } from '@/core/places';
import { routeToPlace, showPlace } from '@/core/position';
import { type RecordAction, RecordList, RecordViews, type RowTools, removeDocument } from '@/core/records';
import { refresh } from '@/core/refresh';
import { alertBox, toast } from '@/core/ui';
import type { FollowedMerchant } from '../../rules/merchant';
import { editElsewhere } from '../own/postActions';

/** Why companies are followed, as the service numbers it. */
const follows = { customers: 1, suppliers: 2, others: 0 } as const;

/** Customers to be are not told apart by their industry. */
const factsIn =
  (concernedType: number) =>
  (row: FollowedMerchant): PlaceFacts => ({
    name: row.name,
    lines: [
      [
        ['联系人：', row.contactor],
        ['联系电话：', row.phone],
      ],
      [concernedType !== follows.customers && ['行业分类：', row.industryType, 1]],
      [['业务区域：', row.businessScope, 1]],
      [
        ['经营类型：', getTypeName(shTP, row.type)],
        ['评分：', row.score],
      ],
    ],
    addressCaption: '地址:',
  });

const showAddress = (row: FollowedMerchant) => showPlace(row, '当前关注没有设置经纬度，无法查看！');

function actions(row: FollowedMerchant, { reload }: RowTools): RecordAction[] {
  // The screens opened below and the cancelling request are given `companyInfoId`, not an id of
  // the row itself.
  const { companyInfoId: id, location } = row;
  // 详情 and 公司主页 open the same route with the same id; only the second brings a title of its own.
  return [
    { text: '修改', run: editElsewhere },
    { text: '详情', run: () => openRoute('我的关注详情', { id }) },
    { text: '评分', run: () => openRoute('我的关注评分', { id }) },
    { text: '公司主页', run: () => openRoute('我的关注详情', { id, title: '公司主页' }) },
    {
      text: '导航',
      run: () =>
        location ? routeToPlace(row, '') : alertBox({ title: '警告', text: '没有经纬度，无法导航' }),
    },
    {
      text: '取消关注',
      danger: true,
      // The list reloads only if removeDocument resolves to a truthy value. The service takes an
      // array of ids, here with a single one.
      run: async () => {
        const done = () => toast.success('取消成功', 1000);
        if (await removeDocument(() => apiRequest('/business/circle/follow/cancle', [id]), { done }))
          reload();
      },
    },
  ];
}

function group(concernedType: number) {
  const facts = factsIn(concernedType);
  // A load asks for page 1 with `size` rows, so a longer list is fetched as one larger first page,
  // not as a further page to append.
  return (
    <RecordList<FollowedMerchant>
      behaviour={{ ...byTens, ...quiet, start: 20 }}
      load={({ size }) =>
        apiRequest('/business/circle/follow/list', {
          concernedType,
          condition: '',
          currentPage: '1',
          industryTypeId: '',
          pageSize: size,
        })
      }
      card={(props) => <PlaceCard {...props} facts={facts} onAddress={showAddress} />}
      title={({ name }) => name}
      actions={actions}
      event="我的关注"
      back={null}
    />
  );
}

/**
 * The three elements are made once, when the module loads, so `group` runs outside any component
 * and must not call hooks itself.
 */
const groups = {
  潜在客户: group(follows.customers),
  潜在供货商: group(follows.suppliers),
  其他分组: group(follows.others),
};

/** The companies that this one keeps an eye on. */
export default function MyFollowsScreen() {
  return <RecordViews views={groups} onTurn={() => refresh('我的关注')} />;
}
