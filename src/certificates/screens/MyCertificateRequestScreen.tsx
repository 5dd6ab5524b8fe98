/*
 * Lists the requests that the company has sent to suppliers, shows their answers and deletes them.
 * The rows carry the request, and the files that answer it are fetched when a row is opened, from
 * one endpoint for company certificates and another for goods.
 */
import { apiRequest } from '@/core/api';
import { useWhileShown } from '@/core/nav';
import { deleteDocument, RecordList } from '@/core/records';
import { toast } from '@/core/ui';
import { type CertificateRequest, isAnswered, ofCompany, withReports } from '../rules/requests';
import { requestFacts, showRequest } from './RequestDetail';

/**
 * Gives either a request to show or the message of a failed call. An unanswered request comes back
 * as it is, without a call.
 */
async function answered(
  request: CertificateRequest,
): Promise<{ request?: CertificateRequest; msg?: string }> {
  const { id, type } = request;
  if (!isAnswered(request)) return { request };
  if (type === ofCompany) {
    const { code, msg, item } = await apiRequest('/certificates/ask/cert/company/detail', { id });
    return code === 0 ? { request: { ...request, certList: item?.certList } } : { msg };
  }
  // Any type other than ofCompany lands here; withReports then hands the files to the lines by
  // goodsId.
  const { code, msg, item } = await apiRequest('/certificates/ask/cert/goods/detail', { id });
  return code === 0 ? { request: withReports(request, item?.goodsList) } : { msg };
}

/** The certificates that the company has asked its suppliers for. */
export default function MyCertificateRequestScreen() {
  const whileShown = useWhileShown();
  const open = async (row: CertificateRequest) => {
    // With no answer at all neither branch runs, so nothing opens and no error appears.
    const answer = await whileShown(answered(row));
    if (answer?.request) showRequest(answer.request, { partner: '供货商' });
    else if (answer) toast.fail(answer.msg ?? '');
  };
  return (
    <RecordList<CertificateRequest>
      placeholder="供货商名称"
      behaviour={{ pull: 'restart' }}
      load={({ text, size }) =>
        apiRequest('/certificates/ask/cert/my/list', { condition: text, currentPage: 1, pageSize: size })
      }
      facts={requestFacts}
      title={({ partnerName }) => partnerName}
      actions={(request, { reload }) => [
        { text: '详情', run: () => open(request) },
        {
          text: '删除',
          danger: true,
          run: async () => {
            const send = () => apiRequest('/certificates/ask/cert/del', [request.id]);
            const done = () => toast.success('索证记录删除成功！', 1000);
            // The list is reloaded only when deleteDocument reports success, so a row that was not
            // deleted stays in view.
            if (await deleteDocument(request.partnerName, send, { done })) reload();
          },
        },
      ]}
      event="我的索证"
      back={null}
    />
  );
}
