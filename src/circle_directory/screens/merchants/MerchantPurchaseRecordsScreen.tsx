/*
 * Lists the merchants whose information was bought, searched as the user types. A row leads to the
 * company's page, to its ratings, or to the rating form, which gets the list's reload to call.
 */
import { apiRequest } from '@/core/api';
import { byTens, quiet, whileTyping } from '@/core/lists';
import { openRoute } from '@/core/nav';
import { type RecordFacts, RecordList } from '@/core/records';
import { type BoughtMerchantInfo, merchantKinds } from '../../rules/merchant';
import { rateMerchant, showRatings } from './rateMerchant';

/**
 * Number() makes 0, "0", an empty string and null falsy, and a missing score becomes NaN, so all
 * of these show an empty rating. A score of "4.5" is shown as it came.
 */
const facts = (row: BoughtMerchantInfo): RecordFacts => ({
  name: { label: '经销商：', value: row.name },
  lines: [
    [{ label: '地址：', value: row.address }],
    [
      { label: '联系人：', value: row.contactor },
      { label: '电话：', value: row.phone },
    ],
    [
      { label: '行业分类：', value: row.industry },
      { label: '经营品牌：', value: row.brandStr },
    ],
    [
      { label: '购买时间：', value: row.createdTime },
      { label: '评分：', value: Number(row.score) ? row.score : '' },
    ],
  ],
});

/** The merchants whose information the company has bought. */
export default function MerchantPurchaseRecordsScreen() {
  // The dates and the industry go out as null, leaving the typed text as the only condition. The
  // action 公司主页 is offered only for rows with an `onlineCompanyId`, yet the route is given the
  // row's `id`.
  return (
    <RecordList<BoughtMerchantInfo>
      placeholder="名称、联系人、电话"
      behaviour={{ ...byTens, ...quiet, start: 20, ...whileTyping }}
      load={({ text, size }) =>
        apiRequest('/business/circle/bought/companyinfo/list', {
          startDate: null,
          endDate: null,
          industryId: null,
          condition: text,
          currentPage: 1,
          pageSize: size,
        })
      }
      facts={facts}
      title={({ name }) => name}
      actions={({ id, onlineCompanyId }, { reload }) => [
        ...(onlineCompanyId
          ? [{ text: '公司主页', run: () => openRoute('我的关注详情', { id, title: '公司主页' }) }]
          : []),
        { text: '查看评分', run: () => showRatings(id) },
        // Whatever the merchant's kind: the rows don't tell it.
        { text: '评价', run: () => rateMerchant(id, merchantKinds.factory, reload) },
      ]}
      back={null}
    />
  );
}
