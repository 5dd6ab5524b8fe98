/*
 * Lists the merchants that the company has published, with a text search, actions on each row and
 * a button for publishing another. Each load asks for page 1 in the size that RecordList hands
 * over, so a longer list comes from a larger page and not from a second one. Publishing and
 * editing open the same route, told apart by the id, which is 0 for a new merchant. A deletion
 * calls drop for its row, while rating is given reload.
 */
import { type NavigationProp, useNavigation } from '@react-navigation/native';
import { apiRequest } from '@/core/api';
import { pageSizeNum } from '@/core/constants';
import { getTypeName, shTP } from '@/core/dictionaries';
import { quiet, whileTyping } from '@/core/lists';
import { openRoute, type RouteParams } from '@/core/nav';
import { toFixed } from '@/core/numbers';
import { PlaceCard, type PlaceFacts } from '@/core/places';
import { LinkToGd, showPlace } from '@/core/position';
import { deleteDocument, offerActions, RecordList } from '@/core/records';
import { BottomBar, Button, toast } from '@/core/ui';
import type { PublishedMerchant } from '../../rules/merchant';
import { merchantForms } from '../../rules/merchantForm';
import { businessOf } from '../merchants/profileViews';
import { rateMerchant } from '../merchants/rateMerchant';

/**
 * These rows call the field industry, so it is passed on under the name industryType. A purchase
 * count of 0 is shown as blank.
 */
const facts = (row: PublishedMerchant): PlaceFacts => ({
  name: row.name,
  lines: [
    [['经营类型：', getTypeName(shTP, row.type)], businessOf({ ...row, industryType: row.industry })],
    [
      ['联系人：', row.contactor],
      ['联系电话: ', row.phone],
    ],
    [
      ['评分：', toFixed(row.score)],
      ['购买次数: ', row.boughtTimes || ''],
    ],
  ],
  addressCaption: '地址：',
});

const showAddress = (row: PublishedMerchant) => showPlace(row, '商户没有设置经纬度，无法查看！');

/**
 * Offers one action for each type of merchant. The type is converted to a number because the
 * form's rules compare the kind strictly with numeric constants.
 */
const publish = () =>
  offerActions(
    undefined,
    shTP.map(({ id, name }) => ({
      text: `发布${name}信息`,
      run: () => openRoute('发布商户信息', { id: 0, type: Number(id) }),
    })),
  );

/** What the company has published. */
export function MerchantInfoListScreen() {
  const navigation = useNavigation<NavigationProp<RouteParams>>();
  return (
    <RecordList<PublishedMerchant>
      placeholder="公司、联系人、电话、区域"
      behaviour={{
        start: pageSizeNum,
        search: { ...whileTyping.search, submitSize: 'grow' },
        ...quiet,
      }}
      load={({ text, size }) =>
        apiRequest('/business/circle/merchant/publish/list', {
          condition: text,
          currentPage: 1,
          industryType: '',
          pageSize: size,
        })
      }
      card={(props) => <PlaceCard {...props} facts={facts} onAddress={showAddress} />}
      title={({ name }) => name}
      actions={(row, { reload, drop }) => {
        // A row without a type gets 0, which has no entry in merchantForms, so its edit action
        // does nothing.
        const { id, name, type = 0 } = row;
        return [
          { text: '详情', run: () => openRoute('商户信息详情', { key: id }) },
          { text: '编辑', run: () => merchantForms[type] && openRoute('发布商户信息', { id, type }) },
          { text: '评价', run: () => rateMerchant(id, type, reload) },
          // Its parameter stands on top, as those who open it from outside hand it over.
          { text: '查看评价', run: () => navigation.navigate('商户评价信息', { key: id }) },
          {
            text: '删除',
            danger: true,
            run: async () => {
              // The endpoint takes a list of ids, here with a single one. The request is wrapped
              // in a function so that deleteDocument decides when it is sent.
              const send = () => apiRequest('/business/circle/merchant/publish/del', [id]);
              const refused = (msg: string) => toast.fail(msg || '删除出错！', 2000);
              // The row is dropped only when deleteDocument reports success; otherwise the list
              // stays as it is.
              if (await deleteDocument(name, send, { refused })) drop();
            },
          },
          { text: '导航', run: () => LinkToGd(row.location, row.address || name) },
        ];
      }}
      event="商户信息列表"
      back={null}
      footer={
        <BottomBar>
          <Button title="新增发布" onPress={publish} />
        </BottomBar>
      }
    />
  );
}
