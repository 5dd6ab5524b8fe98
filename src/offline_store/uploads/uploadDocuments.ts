import type { ApiResult } from '@/core/api';
import { lxkd_cgbjdStorageName, lxkd_xsbjdStorageName } from '@/core/constants';
import { readJson, storage } from '@/core/storage';
import { answering, refuse } from '../answering';
import { readDocuments, removeDocument } from '../documents/documentStore';
import { uploads } from '../rules/uploadBody';
import { firstOwnId } from '../schema/statements';
import { store } from '../store';
import { notTaken, type UploadKind, uploadAll, uploadOne } from './upload';
import { logTypes } from './uploadLog';

const documents: UploadKind = {
  type: logTypes.document,
  missing: '业务单未找到！',
  async pack(id) {
    const [document] = await readDocuments([id]);
    const upload = uploads[document?.header.type ?? 0];
    if (!document || !upload) return undefined;
    return { path: upload.path, body: upload.body(document), remove: (sql) => removeDocument(sql, id) };
  },
};

/** What this device entered and the service has not taken. */
const waiting = `select id from business where companyId = ? and id > ${firstOwnId}
  and ${notTaken(logTypes.document, 'business')} order by id`;

/** The draft of an edit goes with the document that it changes; the draft of another one stays. */
async function forgetDraft(id: number): Promise<void> {
  for (const key of [lxkd_xsbjdStorageName, lxkd_cgbjdStorageName] as const) {
    const draft = await readJson<{ B?: { id?: number } | null }>(key);
    if (draft?.B?.id === id) await storage.remove(key);
  }
}

/** Uploads one stored document, or all that wait. Code 11 asks whether to send again what may have arrived. */
export async function ywdUpload(id?: number, again = false): Promise<ApiResult<unknown>> {
  const { item, ...refused } = await answering(async ({ companyId }) => {
    const ids = (await store.all<{ id: number }>(waiting, [companyId])).map((row) => row.id);
    if (!id) return ids.length > 0 ? uploadAll(documents, companyId, ids) : refuse('业务单未找到！');
    if (!ids.includes(id)) {
      const taken =
        'select 1 from upload_log where businessId = ? and companyId = ? and type = 1 and result = 1';
      const [before] = await store.all(taken, [id, companyId]);
      return before ? { code: 0, msg: '业务单已上传！' } : refuse('业务单未找到！');
    }
    const answer = await uploadOne(documents, companyId, id, again);
    if (answer.code === 0) await forgetDraft(id);
    return answer;
  });
  return item ?? refused;
}
