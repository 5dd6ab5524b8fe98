/*
 * Opens, finds and ends the visit that a worker is making. At most one visit is meant to be open
 * per worker, so `startVisit` looks for an open one in the same transaction that would insert the
 * new one. A visit is open while its `status` is 0; `endVisit` sets it to 1 and fills in the end,
 * the note and the minutes. The answers carry `outTime` through `asVisit`.
 */
import type { ApiResult } from '@/core/api';
import { getDate } from '@/core/dates';
import { answering, refuse, refused } from '../answering';
import { rowOf } from '../people/staff';
import { putRows } from '../schema/putRows';
import type { Row } from '../schema/rows';
import { store } from '../store';
import { logTypes, refuseWhileSending } from '../uploads/uploadLog';
import { asVisit, dayBefore, now, type OfflineVisit, openVisit, today } from './visitRows';

/** The signed-in worker's open visit. */
export function getKhbfVisiting(): Promise<ApiResult<OfflineVisit>> {
  return answering(async (worker) => {
    const open = (await openVisit(store, worker)) ?? refuse('没有找到正在进行的拜访!');
    // 'first' goes by the order of storing, while `startVisit` asks for the latest day. With
    // stored visits of 2026-01-05 and 2026-01-06, this answers the 5th and `startVisit` the 6th.
    return { ...open, lastVisit: await dayBefore(store, worker, open.customerId, 'first') };
  });
}

interface VisitRequest {
  customerId?: number;
  /** No place on this device holds a picture of the gate. */
  gateImg?: unknown;
}

/** Opens a visit, or answers the one that is open: code 1 when it is of another customer. */
export async function startVisit(request?: VisitRequest): Promise<ApiResult<OfflineVisit>> {
  // The callback gives a whole result, because an open visit of another customer needs code 1
  // together with an item. `answering` wraps that result as its own `item`, which is unwrapped at
  // the end; after a refusal there is no item, and the failure itself is returned.
  const { item, ...failure } = await answering(async (worker): Promise<ApiResult<OfflineVisit>> => {
    const customer =
      (await rowOf('customer', request?.customerId, '没有找到客户！')) ?? refuse('没有找到客户！');
    // Two presses at once open one visit.
    return store.transaction(async (sql) => {
      const open = await openVisit(sql, worker);
      // An open visit decides whose earlier day is looked up, since it is the one that will be
      // answered.
      const lastVisit = await dayBefore(sql, worker, open?.customerId ?? customer.id, 'latest');
      if (open?.customerId === customer.id) return { code: 0, item: { ...open, lastVisit } };
      if (open) return { code: 1, msg: '正在拜访其他客户', item: { ...open, lastVisit } };
      // Reached when a new visit is due; a press on a visit that is already open is answered
      // above, with or without a picture.
      if (request?.gateImg) refuse('门头照保存出错！');
      const { companyId, workerId } = worker;
      const time = now();
      const made = { createdBy: workerId, createdTime: time, updatedBy: workerId, updatedTime: time };
      const visit = {
        companyId,
        workerId,
        customerId: customer.id,
        visitDate: today(),
        inTime: time,
        status: 0,
      };
      await putRows(sql, 'visiting', [{ ...visit, lastVisit, ...made }]);
      // Must directly follow the insert on the same connection: another insert in between would
      // make this read a different row.
      const [stored] = await sql.all<Row<'visiting'>>(
        'select * from visiting where id = last_insert_rowid()',
      );
      return stored
        ? { code: 0, item: { ...asVisit(stored), customerName: customer.name } }
        : refused('拜访记录保存出错！');
    });
  });
  return item ?? failure;
}

/** Ends a visit, or ends it once more with a new time and note. */
export function endVisit(request?: { id?: number; note?: string | null }): Promise<ApiResult<OfflineVisit>> {
  return answering(({ workerId }) =>
    store.transaction(async (sql) => {
      const id = request?.id ?? 0;
      refuseWhileSending(logTypes.visit, id);
      const [stored] = await sql.all<Row<'visiting'>>('select * from visiting where id = ?', [id]);
      if (!stored) return refuse('拜访记录不存在，可能已经上传！');
      const time = now();
      // Milliseconds between start and end. 570,000 ms are 9.5 minutes, which are stored as 9.
      const spent = (getDate(time)?.getTime() ?? 0) - (getDate(stored.inTime)?.getTime() ?? 0);
      // The stored row is spread first, so that columns not named here keep their values. A
      // missing note is written as null and replaces an earlier one.
      const ended = {
        ...stored,
        outTIme: time,
        status: 1,
        note: request?.note ?? null,
        minutes: stored.inTime ? Math.trunc(spent / 60_000) : stored.minutes,
        updatedBy: workerId,
        updatedTime: time,
      };
      await putRows(sql, 'visiting', [ended]);
      return asVisit(ended);
    }),
  );
}
