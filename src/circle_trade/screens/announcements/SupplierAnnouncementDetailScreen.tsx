import { apiRequest } from '@/core/api';
import { StoredRecord, useRecord } from '@/core/forms';
import { refresh } from '@/core/login';
import { useRouteParams } from '@/core/nav';
import { HtmlBody } from '@/core/ports';
import { Page, Txt } from '@/core/ui';
import { periodOf } from '../../rules/announcement';

/** One announcement; opening it tells the service that it was read. */
export default function SupplierAnnouncementDetailScreen() {
  const { id = 0 } = useRouteParams<'供货商公告详情'>();
  const load = async () => {
    const reply = await apiRequest('/business/circle/supplier/announcement/detail', { id });
    if (reply.code === 0) refresh('供货商公告');
    return reply;
  };
  const record = useRecord(load, id, id > 0);
  return (
    <StoredRecord record={record}>
      {(announcement) => (
        <Page plain>
          <Txt size={20} bold role="heading">
            {announcement.title}{' '}
          </Txt>
          <Txt size={14} color="ink2">
            {periodOf(announcement)}
          </Txt>
          {announcement.content ? <HtmlBody whole html={announcement.content} label="公告正文" /> : null}
        </Page>
      )}
    </StoredRecord>
  );
}
