import { type ApiResult, postOnce } from '@/core/api';
import { lxkd_cgbjdStorageName, lxkd_xsbjdStorageName } from '@/core/constants';
import { storage } from '@/core/storage';
import { answering, refuse } from '../answering';
import { documentKinds, readDocuments, removeDocument } from '../documents/documentStore';
import { saleUpload } from '../rules/saleUpload';
import { firstOwnId } from '../schema/statements';
import { store } from '../store';
import { type UploadKind, uploadAll, uploadOne } from './upload';
import { logTypes } from './uploadLog';

const documents: UploadKind = {
  type: logTypes.document,
  async send(id) {
    const [document] = await readDocuments([id]);
    // The other three kinds join here, each with its path and body.
    if (document?.header.type === documentKinds.sale) return postOnce('/app/sale/save', saleUpload(document));
    return undefined;
  },
  remove: removeDocument,
};

/** What this device entered and the service has not taken. */
const waiting = `select id from business where companyId = ? and id > ${firstOwnId}
  and id not in (select businessId from upload_log where type = 1 and companyId = business.companyId and result = 1)
  order by id`;

/** Uploads one stored document, or all that wait. Code 11 asks whether to send again what may have arrived. */
export async function ywdUpload(id?: number, again = false): Promise<ApiResult<unknown>> {
  const { item, ...refused } = await answering(async ({ companyId }) => {
    const ids = (await store.all<{ id: number }>(waiting, [companyId])).map((row) => row.id);
    if (!id) return ids.length > 0 ? uploadAll(documents, companyId, ids) : refuse('业务单未找到！');
    if (!ids.includes(id)) {
      const taken = 'select 1 from upload_log where businessId = ? and type = 1 and result = 1';
      const [before] = await store.all(taken, [id]);
      return before ? { code: 0, msg: '业务单已上传！' } : refuse('业务单未找到！');
    }
    const answer = await uploadOne(documents, companyId, id, again);
    if (answer.code === 0) await storage.remove(lxkd_xsbjdStorageName, lxkd_cgbjdStorageName);
    return answer;
  });
  return item ?? refused;
}
