import { documentsOf, total } from '../../books';
import { day, now } from '../../clock';
import { handlers, matches, page, refuse, removeRow, reply } from '../../handlers';
import type { Company } from '../../installation';
import { visitLines } from '../../sample/partners';
import type { SampleUser } from '../../sample/people';
import { displaysOf } from '../display/agreements';
import { addVisit, lastVisitOf, shownVisit, soldDuring, visitOf, visitsOf } from './visitRecords';

const visitInterval = 7;

/** A salesman is with one customer at a time. */
const doing = (company: Company, { workerId }: SampleUser) =>
  visitsOf(company).find((visit) => visit.workerId === workerId && visit.status === 0);

/** What both lists of customers tell of one. */
function toVisit(
  company: Company,
  { id, contactor, phone, address, location }: Company['customers'][number],
) {
  const visitDate = lastVisitOf(company, id)?.visitDate ?? '';
  return { contactor, phone, address, location, visitDate, days: visitInterval };
}

const onLine = (company: Company, line: number, keyword: string) =>
  company.customers.filter(
    ({ visitLineId, name, contactor }) => visitLineId === line && matches(keyword, name, contactor),
  );

function lineOf(company: Company, { id, name }: (typeof visitLines)[number]) {
  const customers = onLine(company, id, '');
  const ids = new Set(customers.map((customer) => customer.id));
  const salesmen = new Set(customers.map(({ workerId }) => workerId));
  const dates = visitsOf(company).flatMap((visit) => (ids.has(visit.customerId) ? visit.visitDate : []));
  return {
    id,
    name,
    customerNumber: customers.length,
    workerName: company.workers.flatMap((one) => (salesmen.has(one.id) ? one.name : [])).join('、'),
    visitDate: dates.sort().at(-1) ?? '',
    visitInterval,
  };
}

function daysOf(company: Company, workerId: number) {
  const own = visitsOf(company).filter((visit) => visit.workerId === workerId);
  const dates = [...new Set(own.map(({ visitDate }) => visitDate))].sort().reverse();
  return dates.map((visitDate) => {
    const visits = own.filter((visit) => visit.visitDate === visitDate);
    const deals = visits.map((visit) => soldDuring(company, visit)).filter(({ length }) => length > 0);
    return {
      workerId,
      workerName: company.workers.find(({ id }) => id === workerId)?.name ?? '',
      visitDate,
      allNumber: visits.length,
      dealNumber: deals.length,
      dealMoney: total(deals.flat(), 'totalAmount'),
    };
  });
}

export const visitHandlers = handlers({
  '/visit/line/list': ({ condition, ...paging }, { company }) =>
    page(
      visitLines
        .map((line) => lineOf(company, line))
        .filter(({ name, workerName }) => matches(condition, name, workerName)),
      paging,
    ),
  '/visit/line/customer/list': ({ id, keyword }, { company }) =>
    reply(
      onLine(company, Number(id), keyword).map((customer) => ({
        ...toVisit(company, customer),
        customerId: customer.id,
        customerName: customer.name,
      })),
    ),
  '/customer/visit/no/line/customers': ({ keyword }, { company }) =>
    reply(
      onLine(company, 0, keyword).map((customer) => {
        const bought = documentsOf(company, 'salesOrder').filter(
          ({ merchantId }) => Number(merchantId) === customer.id,
        );
        const { id, name } = customer;
        const lastBillingTime = bought.at(-1)?.createdTime ?? '';
        return { ...toVisit(company, customer), id, name, lastBillingTime };
      }),
    ),

  '/visiting/daily/doing': (_, { company, user }) => {
    const visit = doing(company, user);
    return reply(visit && shownVisit(company, visit));
  },
  '/visiting/comment/note': ({ customerId }, { company }) => {
    const { note, commentText } = lastVisitOf(company, customerId) ?? {};
    return reply({ note, commentText });
  },
  '/customer/location/update': ({ customerId, location }, { company }) => {
    const customer = company.customers.find(({ id }) => id === customerId);
    if (!customer) return refuse('客户不存在');
    customer.location = location;
    return reply(null);
  },
  '/visiting/daily/create': ({ customerId, location, address, gateImg }, { company, user }) => {
    if (doing(company, user)) return refuse('您还有没有结束的拜访');
    const visit = addVisit(company, {
      customerId,
      workerId: user.workerId,
      visitDate: day(0),
      inTime: now(),
      status: 0,
      location,
      address,
      gateImgUrl: gateImg?.url,
    });
    return reply(shownVisit(company, visit));
  },
  '/visiting/daily/end': ({ visitingId, note }, { company }) => {
    const visit = visitOf(company, visitingId);
    if (!visit || visit.status === 1) return refuse('拜访已经结束');
    Object.assign(visit, { note, outTime: now(), status: 1 });
    return reply(null);
  },

  '/visiting/picturing/detail': ({ visitingId }, { company }) =>
    reply(visitOf(company, visitingId)?.photos ?? []),
  '/visiting/picturing': ({ visitingId, type, picture }, { company }) => {
    const visit = visitOf(company, visitingId);
    if (!visit) return refuse('拜访不存在');
    const photos = visitsOf(company).flatMap((one) => one.photos ?? []);
    const photo = { id: Math.max(0, ...photos.map(({ id }) => id)) + 1, type, picture };
    visit.photos = [...(visit.photos ?? []), photo];
    return reply(photo);
  },
  '/visiting/picturing/del': ({ visitingId, id }, { company }) =>
    removeRow(visitOf(company, visitingId)?.photos ?? [], id) ? reply(null) : refuse('照片不存在'),
  '/display/terminal/check/visit/entrance': (customerId, { company }) =>
    reply(
      displaysOf(company)
        .filter(
          ({ storeId, status, startDate, endDate }) =>
            storeId === customerId && status === 2 && startDate <= day(0) && endDate >= day(0),
        )
        .map(({ id }) => id)
        .join(','),
    ),

  '/visiting/daily/list': ({ workerId, ...paging }, { company }) =>
    page(daysOf(company, Number(workerId)), paging),
  '/visiting/daily/detail/list': ({ visitDate, workerId }, { company }) =>
    reply(
      visitsOf(company)
        .filter((visit) => visit.workerId === workerId && visit.visitDate === visitDate)
        .sort((one, other) => one.inTime.localeCompare(other.inTime))
        .map((visit) => shownVisit(company, visit)),
    ),
  '/visiting/visit/comment': ({ visitingId, commentText }, { company }) => {
    const visit = visitOf(company, visitingId);
    if (!visit) return refuse('拜访不存在');
    visit.commentText = commentText;
    return reply(null);
  },
});
