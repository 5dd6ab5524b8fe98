/*
 * Lists the company's own announcements, searched by the text typed, and leads to the entry form
 * and the detail page. Each load asks for page 1 with the size that the list hands over, so more
 * rows come from a larger page, not from a second one. Only a valid row can be changed; details
 * and deletion are there for every row.
 */
import { apiRequest } from '@/core/api';
import { openRoute } from '@/core/nav';
import { RecordList } from '@/core/records';
import { BottomBar, Button } from '@/core/ui';
import type { CircleAnnouncement } from '../../rules/announcement';
import { isValid, validity } from '../../rules/posts';
import { deletion } from './postActions';

/** What the company tells its customers or everybody. */
export default function MyAnnouncementListScreen() {
  // The event has the name that the entry form gives to useToList after saving, so change both
  // together.
  return (
    <RecordList<CircleAnnouncement>
      placeholder="标题"
      load={({ text, size }) =>
        apiRequest('/business/circle/anouncement/list', { condition: text, currentPage: 1, pageSize: size })
      }
      facts={(row) => ({
        name: { label: '标题：', value: row.title },
        lines: [
          [
            { label: '发布时间：', value: row.startDate },
            { label: '结束时间：', value: row.endDate },
          ],
          [{ label: '状态：', value: validity(row), as: isValid(row) ? 'done' : 'draft' }],
        ],
      })}
      title={() => undefined}
      actions={(row, tools) => [
        ...(isValid(row) ? [{ text: '修改', run: () => openRoute('新增公告', { id: row.id }) }] : []),
        { text: '详情', run: () => openRoute('公告详情(商圈)', { id: row.id }) },
        deletion(tools, () => apiRequest('/business/circle/anouncement/del', [row.id])),
      ]}
      event="我的公告"
      back={null}
      footer={
        <BottomBar>
          <Button title="新增" onPress={() => openRoute('新增公告', { id: 0 })} />
        </BottomBar>
      }
    />
  );
}
