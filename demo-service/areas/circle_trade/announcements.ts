import type { ReplyOf } from '../../../src/core/api/contract';
import { day } from '../../clock';
import { handlers, page, refuse, reply } from '../../handlers';
import type { Company } from '../../installation';

type Announcement = ReplyOf<'/business/circle/supplier/announcement/detail'> & { supplierId: number };

const announcements = (company: Company) =>
  company.table<Announcement>('announcements', () => [
    {
      id: 101,
      supplierId: 2001,
      title: '禾牧里乳业：纯牛奶箱规调整为每箱12盒，请核对库存后下单',
      startDate: day(0),
      endDate: day(30),
      readStatus: 0,
      content:
        '<p>各位客户：</p><p>自本月起，<b>纯牛奶 250ml</b> 由每箱 24 盒调整为每箱 12 盒，单盒价格不变。</p><table border="1" cellpadding="6"><tr><th>规格</th><th>原箱规</th><th>新箱规</th></tr><tr><td>纯牛奶 250ml</td><td>24</td><td>12</td></tr></table><p>已经下单的按原箱规发货。</p>',
    },
    {
      id: 102,
      supplierId: 2000,
      title: '溪澄饮用水满减政策说明',
      startDate: day(-1),
      readStatus: 0,
      content: '<p>饮用水系列单笔满 500 元减 30 元，满 1000 元减 80 元，可与费用账户同时使用。</p>',
    },
    {
      id: 103,
      supplierId: 2000,
      title: '溪澄饮品新品铺货支持',
      startDate: day(-9),
      endDate: day(20),
      readStatus: 1,
      content: '<p>首次进货满 10 箱，赠送陈列架一个。</p>',
    },
  ]);

export const announcementHandlers = handlers({
  '/business/circle/supplier/announcement/list': ({ supplierId, readStatus, ...paging }, { company }) =>
    page(
      announcements(company).filter(
        (one) =>
          (!supplierId || one.supplierId === supplierId) && one.readStatus === (readStatus ?? one.readStatus),
      ),
      paging,
    ),
  '/business/circle/supplier/announcement/detail': ({ id }, { company }) => {
    const found = announcements(company).find((one) => one.id === id);
    if (!found) return refuse('公告不存在或已删除');
    found.readStatus = 1;
    return reply(found);
  },
  '/business/circle/supplier/announcement/unread/list': (_, { company }) => {
    const unread = announcements(company).filter(({ readStatus }) => readStatus === 0);
    return { code: 0, list: unread.map(({ supplierId }) => ({ supplierId, num: 1 })) };
  },
});
