import { apiRequest } from '@/core/api';
import { pageSizefiftyNum } from '@/core/constants';
import { carrierTypes, getTypeName, wlTP } from '@/core/dictionaries';
import { GrowingListView, ListSearch, useGrowingList } from '@/core/lists';
import { openRoute } from '@/core/nav';
import { PlaceCard, type PlaceFacts } from '@/core/places';
import { routeToPlace, showPlace } from '@/core/position';
import { deleteDocument, useRowActions } from '@/core/records';
import { BottomBar, Button, Page } from '@/core/ui';
import type { ListedCompany } from '../../rules/logisticsCompany';

const facts = ({ name = '', type, contactor, phone, businessArea }: ListedCompany): PlaceFacts => ({
  caption: '物流名称：',
  name,
  tag: { text: getTypeName(wlTP, type) },
  lines: [
    [
      ['联系人：', contactor],
      ['电话：', phone],
    ],
    [['业务区域：', type === carrierTypes.vehicle ? '' : businessArea]],
  ],
  addressCaption: '地址：',
});

const showAddress = (company: ListedCompany) =>
  showPlace({ ...company, name: company.name ?? '' }, '物流没有设置经纬度，无法查看！');

/** The carriers that the company works with. */
export default function LogisticsCompanyListScreen() {
  const list = useGrowingList<ListedCompany>({
    load: ({ text, size }) =>
      apiRequest('/logistics/company/list', { condition: text, currentPage: 1, pageSize: size }),
    start: pageSizefiftyNum,
    step: 'total',
    events: '物流公司',
  });
  const { selected, open } = useRowActions<ListedCompany>(
    ({ name }) => name,
    (company) => {
      const { id, name = '' } = company;
      return [
        { text: '修改', run: () => openRoute('新增物流', { id }) },
        { text: '详情', run: () => openRoute('物流公司详情', { id }) },
        {
          text: '导航',
          run: () => routeToPlace({ ...company, name }, `物流公司：${name}没有设置经纬度，无法导航！`),
        },
        {
          text: '删除',
          danger: true,
          run: async () => {
            if (await deleteDocument(name, () => apiRequest('/logistics/company/del', [id]))) list.reload();
          },
        },
      ];
    },
  );
  return (
    <Page
      scroll={false}
      banner={<ListSearch list={list} placeholder="物流名称、联系人、电话" />}
      footer={
        <BottomBar>
          <Button title="新增" onPress={() => openRoute('新增物流')} />
        </BottomBar>
      }
    >
      <GrowingListView
        list={list}
        extraData={selected}
        row={(company) => (
          <PlaceCard
            row={company}
            facts={facts}
            selected={company === selected}
            onPress={open}
            onAddress={showAddress}
          />
        )}
      />
    </Page>
  );
}
