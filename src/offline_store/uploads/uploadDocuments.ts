import type { ApiResult } from '@/core/api';
import { answering, refuse } from '../answering';
import { forgetChanges, hasChanges, readDocuments, removeDocument } from '../documents/documentStore';
import { uploads } from '../rules/uploadBody';
import { firstOwnId } from '../schema/statements';
import { store } from '../store';
import { notTaken, type UploadKind, uploadAll, uploadOne } from './upload';
import { logTypes } from './uploadLog';

const documents: UploadKind = {
  type: logTypes.document,
  missing: '业务单未找到！',
  warning: async (id) =>
    (await hasChanges(id)) ? '这张单据还有未保存的修改，上传的是修改之前的内容，确定要上传吗？' : undefined,
  async pack(id) {
    const [document] = await readDocuments([id]);
    const upload = uploads[document?.header.type ?? 0];
    if (!document || !upload) return undefined;
    return {
      path: upload.path,
      body: upload.body(document),
      async remove(sql) {
        await removeDocument(sql, id);
        await forgetChanges(id);
      },
    };
  },
};

/** What this device entered and the service has not taken. */
const waiting = `select id from business where companyId = ? and id > ${firstOwnId}
  and ${notTaken(logTypes.document, 'business')} order by id`;

/** Uploads one stored document, or all that wait. Code 11 asks whether to send again what may have arrived. */
export async function ywdUpload(id?: number, again = false): Promise<ApiResult<unknown>> {
  const { item, ...refused } = await answering(async ({ companyId }) => {
    const ids = (await store.all<{ id: number }>(waiting, [companyId])).map((row) => row.id);
    if (!id) return ids.length > 0 ? uploadAll(documents, companyId, ids) : refuse('业务单未找到！');
    if (!ids.includes(id)) {
      const taken =
        'select 1 from upload_log where businessId = ? and companyId = ? and type = 1 and result = 1';
      const [before] = await store.all(taken, [id, companyId]);
      return { code: 0, msg: before ? '业务单已上传！' : '业务单未找到！' };
    }
    return uploadOne(documents, companyId, id, again);
  });
  return item ?? refused;
}
