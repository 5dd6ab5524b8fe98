/*
 * Lists and deletes the visits that were entered on this device. The list builds one condition
 * from the company, the upload log and an optional customer name; the count and the page share it,
 * and the rows found then get their upload state and `outTime`. Deletion first checks the right to
 * the visit and whether it is being sent, then removes the visit with its pictures and logs this,
 * all in one transaction.
 */
import type { ApiResult } from '@/core/api';
import { answering, refuse, refused } from '../answering';
import { every, holds, where } from '../conditions';
import { ownRow } from '../people/staff';
import type { Row } from '../schema/rows';
import { firstOwnId } from '../schema/statements';
import { store } from '../store';
import { notTaken } from '../uploads/upload';
import { logTypes, refuseWhileSending, writeLog } from '../uploads/uploadLog';
import { withUploadState } from '../uploads/uploadState';
import { type Counted, counted, limits, type PageQuery } from './visitCustomers';
import { asVisit, type OfflineVisit } from './visitRows';

/** Visits that were entered here and that the service has not got. Takes the company. */
export const ownVisits = `visiting.companyId = ? and visiting.id > ${firstOwnId}
  and ${notTaken(logTypes.visit, 'visiting')}`;

type VisitRecord = OfflineVisit & { uploadStatus: 0 | 1 | 2; uploadMsg: string };

export async function getVisitList(
  query?: PageQuery & { criteria?: string | null },
): Promise<Counted<VisitRecord>> {
  if (!query) return refused('参数不能为空！');
  const criteria = query.criteria?.trim();
  return counted(
    answering(async ({ companyId }) => {
      // Criteria of blanks trim to an empty string, so no condition on the name is built from
      // them.
      const wanted = every(where(ownVisits, companyId), criteria && holds(criteria, 'c.name'));
      const from = `from visiting left join customer c on c.id = visiting.customerId where ${wanted.sql}`;
      // Both statements take the same `from` and the same values, so the total counts exactly what
      // the pages run through. `limits` must give the page size before the offset.
      const [[count], rows] = await Promise.all([
        store.all<{ total: number }>(`select count(*) as total ${from}`, wanted.values),
        store.all<Row<'visiting'> & { customerName: string | null }>(
          `select visiting.*, c.name as customerName ${from} order by visiting.id limit ? offset ?`,
          [...wanted.values, ...limits(query)],
        ),
      ]);
      const visits = await withUploadState(rows, logTypes.visit, companyId);
      return { rows: visits.map(asVisit), total: count?.total ?? 0 };
    }),
  );
}

/** Any worker of the company may delete any of its visits. */
export async function delVisit(id?: number): Promise<ApiResult<void>> {
  if (!id) return refused('参数不能为空！');
  return answering(async (worker) => {
    await ownRow(worker, '操作');
    const { companyId } = worker;
    await store.transaction(async (sql) => {
      const [own] = await sql.all('select 1 from visiting where id = ? and companyId = ?', [id, companyId]);
      if (!own) refuse('对不起，该账号无权操作相关数据！');
      // This has to come before the first delete: a visit must not vanish while its upload is
      // under way.
      refuseWhileSending(logTypes.visit, id);
      await sql.run('delete from visiting where id = ?', [id]);
      await sql.run('delete from visit_img where visitingId = ?', [id]);
      const entry = { type: logTypes.deletedVisit, businessId: id, companyId, result: 1 } as const;
      await writeLog(sql, { ...entry, msg: '拜访记录删除成功！' });
    });
  });
}
