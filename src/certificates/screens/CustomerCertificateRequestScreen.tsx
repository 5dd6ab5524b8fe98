/*
 * Lists the requests that customers have sent and opens one to be read or processed. The list and
 * the check after processing share one endpoint through listed, which asks for the first page, so
 * pageSize sets how far it reaches. A processed request reloads the list.
 */
import { apiRequest } from '@/core/api';
import { pageSizefiftyNum } from '@/core/constants';
import { RecordList } from '@/core/records';
import { type CertificateRequest, isAnswered } from '../rules/requests';
import { requestFacts, showRequest } from './RequestDetail';

const listed = (condition: string, pageSize: number) =>
  apiRequest('/certificates/ask/cert/customer/list', { condition, currentPage: 1, pageSize });

/**
 * Searches by the customer's name and then picks the request by id, as one customer may have
 * several. Without a match on that page the answer is false.
 */
async function isProcessed({ id, partnerName = '' }: CertificateRequest): Promise<boolean> {
  const { item } = await listed(partnerName, pageSizefiftyNum);
  return item?.list?.some((request) => request.id === id && isAnswered(request)) ?? false;
}

/** What customers have asked the company for. */
export default function CustomerCertificateRequestScreen() {
  return (
    <RecordList<CertificateRequest>
      placeholder="客户名称"
      behaviour={{ pull: 'restart' }}
      load={({ text, size }) => listed(text, size)}
      facts={requestFacts}
      title={({ partnerName }) => partnerName}
      actions={(request, { reload }) => [
        {
          text: isAnswered(request) ? '详情' : '处理',
          run: () =>
            showRequest(request, {
              partner: '申请方',
              process: () => apiRequest('/certificates/ask/cert/process', { id: request.id }),
              isProcessed: () => isProcessed(request),
              onProcessed: reload,
            }),
        },
      ]}
      back={null}
    />
  );
}
