/*
 * Lists promotions, searched by typed text, and opens the detail of the one pressed. Type and
 * period are worded by the same rules as on the detail screen, so both tell the same. Rows cannot
 * be added or changed from here.
 */
import { apiRequest } from '@/core/api';
import { byTens, quiet, whileTyping } from '@/core/lists';
import { openRoute } from '@/core/nav';
import { type RecordFacts, RecordList, type RecordsQuery } from '@/core/records';
import { type PromotionSummary, promotionDays, promotionTypeName } from '../../rules/promotion';

/**
 * The one status that counts as valid; all others, a missing one included, show as invalid. A
 * status of '1' is valid too, because it is turned into a number first.
 */
const valid = 1;

const facts = (row: PromotionSummary): RecordFacts => ({
  name: { label: '活动名称：', value: row.name },
  lines: [
    [
      { label: '促销类型：', value: promotionTypeName(row), as: 'word' },
      { label: '营销部门：', value: row.departName },
    ],
    [
      { label: '品牌：', value: row.brandNames },
      Number(row.status) === valid
        ? { label: '活动状态：', value: '有效', as: 'done' }
        : { label: '活动状态：', value: '无效', as: 'draft' },
    ],
    [{ label: '客户类型：', value: row.customerTypes }],
    [{ label: '客户等级：', value: row.customerLevels }],
    [{ label: '活动时间：', value: promotionDays(row), as: 'word' }],
  ],
});

/**
 * The filters other than the text are sent as null. The page stays at 1 and `size` sets how much
 * is fetched.
 */
const load = ({ text, size }: RecordsQuery) =>
  apiRequest('/promotion/list', {
    condition: text,
    currentPage: 1,
    endDate: null,
    startDate: null,
    pageSize: size,
    status: null,
    type: null,
  });

/**
 * Starts with 100 rows, overriding any start in the behaviours spread before it, so the order of
 * the spreads matters.
 */
export default function PromotionListScreen() {
  return (
    <RecordList
      placeholder="活动名称、品牌"
      behaviour={{ ...byTens, ...whileTyping, ...quiet, start: 100, growOn: 'pull' }}
      load={load}
      facts={facts}
      onOpen={({ id }) => openRoute('促销活动详情', { id })}
      back={null}
    />
  );
}
