import type { ApiResult } from '@/core/api';
import type { Sql } from '@/core/ports/database';
import { answering, refuse, refused, type Worker } from '../answering';
import { putRows } from '../schema/putRows';
import type { Row } from '../schema/rows';
import { store } from '../store';
import { now } from './visitRows';

type Picture = Row<'visit_img'>;

async function refuseForeignVisit(sql: Sql, { companyId }: Worker, visitingId: number): Promise<void> {
  const [own] = await sql.all('select 1 from visiting where id = ? and companyId = ?', [
    visitingId,
    companyId,
  ]);
  if (!own) refuse('拜访记录不存在！');
}

interface PictureQuery {
  visitingId: number;
  /** 1: after the shelf was tidied; without a type, or with 0, all pictures. */
  type?: number;
}

export function getVisitPic({
  visitingId,
  type,
}: PictureQuery): Promise<ApiResult<Pick<Picture, 'id' | 'type' | 'urlId'>[]>> {
  return answering(async (worker) => {
    await refuseForeignVisit(store, worker, visitingId);
    const rows = await store.all<Picture>(
      'select id, type, urlId from visit_img where visitingId = ? order by id',
      [visitingId],
    );
    return type ? rows.filter((row) => row.type === type) : rows;
  });
}

/** `url` is the picture itself, as text. */
export async function saveVisitPic(picture?: {
  visitingId: number;
  type: number;
  picture: { url: string };
}): Promise<ApiResult<Picture>> {
  if (!picture) return refused('参数不能为空！');
  return answering(({ workerId }) =>
    store.transaction(async (sql) => {
      const time = now();
      const made = { createdBy: workerId, createdTime: time, updatedBy: workerId, updatedTime: time };
      const { visitingId, type } = picture;
      await putRows(sql, 'visit_img', [{ visitingId, type, urlId: picture.picture.url, ...made }]);
      const [stored] = await sql.all<Picture>('select * from visit_img where id = last_insert_rowid()');
      return stored ?? refuse('照片保存出错！');
    }),
  );
}

export async function delVisitPic(query?: {
  visitingId: number;
  id: number;
}): Promise<ApiResult<Record<string, never>>> {
  if (!query) return refused('参数不能为空！');
  return answering((worker) =>
    store.transaction(async (sql) => {
      const { id, visitingId } = query;
      await refuseForeignVisit(sql, worker, visitingId);
      const { changes } = await sql.run('delete from visit_img where id = ? and visitingId = ?', [
        id,
        visitingId,
      ]);
      if (!changes) refuse('拍照记录不存在！');
      return {};
    }),
  );
}
