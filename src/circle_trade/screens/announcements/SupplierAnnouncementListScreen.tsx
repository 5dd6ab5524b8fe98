/*
 * Lists the announcements of the supplier named in the route, with a mark on those still unread.
 * Pressing a card first updates its row in the list and then opens the detail screen with that
 * same updated record.
 */
import { apiRequest } from '@/core/api';
import { pageSizeNum } from '@/core/constants';
import { GrowingListView, useGrowingList } from '@/core/lists';
import { openRoute, useHeader, useRouteParams } from '@/core/nav';
import { RecordCard } from '@/core/records';
import { Page, Txt } from '@/core/ui';
import { isUnread, periodOf, type SupplierAnnouncement } from '../../rules/announcement';

const facts = (announcement: SupplierAnnouncement) => (
  <>
    <Txt size={16} bold>
      {announcement.title}
      {isUnread(announcement) && <Txt color="out"> [待阅读]</Txt>}
    </Txt>
    <Txt size={12} color="ink2">
      {periodOf(announcement)}
    </Txt>
  </>
);

/** What one supplier announces to its customers. */
export default function SupplierAnnouncementListScreen() {
  const { supplierId = null, supplierName = '' } = useRouteParams<'供货商公告列表'>();
  useHeader({ title: `${supplierName}的公告` });
  const list = useGrowingList<SupplierAnnouncement>({
    start: pageSizeNum,
    pull: 'restart',
    refused: { rows: 'clear', show: 'none' },
    // Always asks for page 1 with the size that the list passes, so an answer holds the rows from
    // the top, not just the next slice.
    load: ({ size }) =>
      apiRequest('/business/circle/supplier/announcement/list', {
        supplierId,
        currentPage: 1,
        pageSize: size,
        title: '',
        readStatus: null,
      }),
  });
  const open = (announcement: SupplierAnnouncement) => {
    const read = { ...announcement, readStatus: 1 };
    // Swaps in a copy with `readStatus` 1, matched by id, so the row changes without another
    // request.
    list.change((rows) => rows.map((row) => (row.id === read.id ? read : row)));
    openRoute('供货商公告详情', read);
  };
  return (
    <Page scroll={false}>
      <GrowingListView list={list} row={(row) => <RecordCard row={row} facts={facts} onPress={open} />} />
    </Page>
  );
}
