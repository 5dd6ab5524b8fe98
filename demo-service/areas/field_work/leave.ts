import type { BodyOf, ReplyOf } from '../../../src/core/api/contract';
import { day, now } from '../../clock';
import { type Context, handlers, page, refuse, removeRow, reply } from '../../handlers';
import type { Company } from '../../installation';

type LeaveRequest = ReplyOf<'/attendance/leave/application/detail'>;

const reasons = ['孩子生病，去医院', '老家有事', '牙疼看医生', '办理居住证', '参加婚礼', '搬家'];
const states = { waiting: 0, passed: 1, refused: 2 };

/** The newest first; those of the coming days still wait. */
function sampleRequests(company: Company): LeaveRequest[] {
  return Array.from({ length: 40 }, (_, index): LeaveRequest => {
    const worker = company.workers[(index * 3 + 1) % company.workers.length];
    const start = 5 - index * 3;
    const status = start > 0 ? states.waiting : index % 7 === 3 ? states.refused : states.passed;
    return {
      id: 40 - index,
      type: index % 3 === 2 ? 1 : 0,
      startDate: day(start),
      endDate: day(start + (index % 4 === 0 ? 1 : 0)),
      note: reasons[index % reasons.length],
      status,
      workerId: worker?.id ?? 0,
      workerName: worker?.name ?? '',
      createdTime: `${day(start - 6)} 09:30:00`,
      ...(status !== states.waiting && { replierName: '陈立国', replierTime: `${day(start - 5)} 10:05:00` }),
    };
  });
}

const requestsOf = (company: Company) => company.table('leaveRequests', () => sampleRequests(company));

/** 2 for a requested rest day and 3 for leave, as the attendance counts them. */
export function absenceOn(company: Company, workerId: number, date: string): 2 | 3 | undefined {
  const found = requestsOf(company).find(
    (one) =>
      one.workerId === workerId &&
      one.status === states.passed &&
      one.startDate <= date &&
      date <= one.endDate,
  );
  return found && (found.type === 1 ? 2 : 3);
}

/** The requests whose days meet the wanted span. */
const within =
  ({ startDate, endDate }: BodyOf<'/attendance/leave/application/list'>) =>
  (one: LeaveRequest) =>
    (!startDate || one.endDate >= startDate) && (!endDate || one.startDate <= endDate);

const approves = ({ user }: Context) => user.role === 'manager';

export const leaveHandlers = handlers({
  '/attendance/leave/application': (request, { company, user }) => {
    const all = requestsOf(company);
    const taken = all.some(
      (one) =>
        one.workerId === user.workerId &&
        one.status !== states.refused &&
        one.startDate <= request.endDate &&
        request.startDate <= one.endDate,
    );
    if (taken) return refuse('所选时间内已有申请，请先撤销后再提交！');
    all.unshift({
      ...request,
      id: Math.max(0, ...all.map(({ id }) => id)) + 1,
      status: states.waiting,
      workerId: user.workerId,
      workerName: user.realname,
      createdTime: now(),
    });
    return reply(null);
  },
  '/attendance/leave/application/history/list': (asked, { company, user }) =>
    page(
      requestsOf(company).filter((one) => one.workerId === user.workerId && within(asked)(one)),
      asked,
    ),
  '/attendance/leave/application/list': (asked, context) =>
    page(approves(context) ? requestsOf(context.company).filter(within(asked)) : [], asked),
  '/attendance/leave/application/detail': ({ id }, { company }) => {
    const found = requestsOf(company).find((one) => one.id === id);
    return found ? reply(found) : refuse('申请不存在或已撤销！');
  },
  '/attendance/leave/application/repeal': ({ id }, { company, user }) => {
    const all = requestsOf(company);
    const found = all.find((one) => one.id === id && one.workerId === user.workerId);
    if (found?.status !== states.waiting) return refuse('申请已批复，不能撤销！');
    removeRow(all, id);
    return reply(null);
  },
  '/attendance/leave/application/reply': ({ id, status }, context) => {
    const found = requestsOf(context.company).find((one) => one.id === id);
    if (!approves(context)) return refuse('您没有审批权限！');
    if (found?.status !== states.waiting) return refuse('申请已撤销或已批复，请刷新后再操作！');
    Object.assign(found, { status, replierName: context.user.realname, replierTime: now() });
    return reply(null);
  },
});
