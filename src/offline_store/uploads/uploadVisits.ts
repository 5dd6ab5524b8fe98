import { type ApiResult, answerCodes } from '@/core/api';
import { getDate } from '@/core/dates';
import { answering, refuse } from '../answering';
import type { Row } from '../schema/rows';
import { store } from '../store';
import { ownVisits } from '../visits/visitRecords';
import { type UploadKind, uploadAll, uploadOne } from './upload';
import { logTypes } from './uploadLog';

const missing = '拜访记录未找到！';
const { signedOut, notReached } = answerCodes;

const time = (text: string | null) => getDate(text) ?? null;

const visitBody = (visit: Row<'visiting'>) => ({
  createdTime: time(visit.createdTime),
  createdBy: visit.createdBy,
  updatedTime: time(visit.updatedTime),
  updatedBy: visit.updatedBy,
  companyId: visit.companyId,
  customerId: visit.customerId,
  visitDate: visit.visitDate,
  note: visit.note,
  status: visit.status,
  workerId: visit.workerId,
  inTime: time(visit.inTime),
  outTime: time(visit.outTIme),
  minutes: visit.minutes,
  gateImg: null,
  lhPics: [],
});

const visits: UploadKind = {
  type: logTypes.visit,
  missing,
  async pack(id) {
    const [visit] = await store.all<Row<'visiting'>>('select * from visiting where id = ?', [id]);
    if (!visit) return undefined;
    return {
      path: '/visiting/daily/create/offline',
      body: [visitBody(visit)],
      async remove(sql) {
        await sql.run('delete from visit_img where visitingId = ?', [id]);
        await sql.run('delete from visiting where id = ?', [id]);
      },
    };
  },
};

/** Uploads one visit, or all that have ended. Code 11 asks as `ywdUpload` does. */
export async function bfUpload(id?: number, again = false): Promise<ApiResult<unknown>> {
  const { item, ...refused } = await answering(async ({ companyId }) => {
    const waiting = await store.all<{ id: number; status: number }>(
      `select id, status from visiting where ${ownVisits} order by id`,
      [companyId],
    );
    if (id) {
      return waiting.some((visit) => visit.id === id)
        ? uploadOne(visits, companyId, id, again)
        : refuse(missing);
    }
    const ended = waiting.filter(({ status }) => status === 1).map((visit) => visit.id);
    const open = waiting.length - ended.length;
    const notEnded = `还有${open}个拜访没有结束，请结束后再上传！`;
    if (ended.length === 0) return refuse(open > 0 ? notEnded : missing);
    const answer = await uploadAll(visits, companyId, ended);
    const { code, msg } = answer;
    const wentThrough = code !== signedOut && code !== notReached;
    return open > 0 && wentThrough ? { code: 1, msg: `${msg}${notEnded}` } : answer;
  });
  return item ?? refused;
}
