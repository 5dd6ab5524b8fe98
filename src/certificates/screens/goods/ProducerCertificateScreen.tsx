/*
 * Asks for the licences of the producer named by the route and shows a card for each, with its end
 * date and its back files.
 */
import { apiRequest } from '@/core/api';
import { StoredRecord, useRecord } from '@/core/forms';
import { useRouteParams } from '@/core/nav';
import { FileStrip } from '@/core/pickers';
import { FieldCard, Page } from '@/core/ui';

/** The licences of one manufacturer. */
export default function ProducerCertificateScreen() {
  const { producerId } = useRouteParams<'生产厂家证件'>();
  const record = useRecord(async () => {
    // Without an id no request goes out, and this answer has the shape of a refused one.
    if (!producerId) return { code: 1, msg: '未查询到数据！' };
    // The default turns an answer without `item` into one with an empty array.
    const { item = [], ...answer } = await apiRequest('/portal/index/search/company/certificate/list', {
      producerId,
    });
    return { ...answer, item };
  });
  return (
    <StoredRecord record={record}>
      {(certificates) => (
        <Page>
          {certificates.map(({ id, name = '', endDate, backFiles = [] }) => (
            <FieldCard key={id} title={name} lines={[[['有效时间：', endDate]]]}>
              <FileStrip files={backFiles} height={70} />
            </FieldCard>
          ))}
        </Page>
      )}
    </StoredRecord>
  );
}
