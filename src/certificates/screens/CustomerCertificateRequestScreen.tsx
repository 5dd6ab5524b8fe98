import { apiRequest } from '@/core/api';
import { RecordList } from '@/core/records';
import { type CertificateRequest, isAnswered } from '../rules/requests';
import { requestGrowth } from './MyCertificateRequestScreen';
import { requestFacts, showRequest } from './RequestDetail';

/** What customers have asked the company for. */
export default function CustomerCertificateRequestScreen() {
  return (
    <RecordList<CertificateRequest>
      placeholder="客户名称"
      growth={requestGrowth}
      load={({ text, size }) =>
        apiRequest('/certificates/ask/cert/customer/list', {
          condition: text,
          currentPage: 1,
          pageSize: size,
        })
      }
      facts={requestFacts}
      title={({ partnerName }) => partnerName}
      actions={(request, { reload }) => [
        {
          text: isAnswered(request) ? '详情' : '处理',
          run: () =>
            showRequest(request, {
              partner: '申请方',
              process: () => apiRequest('/certificates/ask/cert/process', { id: request.id }),
              onProcessed: reload,
            }),
        },
      ]}
      back={null}
    />
  );
}
