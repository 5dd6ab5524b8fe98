import type { ReplyOf, RowOf } from '../../../src/core/api/contract';
import { documentsOf, total } from '../../books';
import { day, now } from '../../clock';
import type { Company } from '../../installation';
import { visitLines } from '../../sample/partners';
import { picturesBetween } from '../display/checks';

type VisitPhoto = RowOf<{ list: ReplyOf<'/visiting/picturing/detail'>; total: number }>;

interface StoredVisit {
  id: number;
  customerId: number;
  workerId: number;
  visitDate: string;
  inTime: string;
  /** Absent while the visit is in progress. */
  outTime?: string;
  status: 0 | 1;
  location?: string;
  address?: string;
  gateImgUrl?: string;
  note?: string;
  commentText?: string;
  photos?: VisitPhoto[];
}

const minutesAfter = (time: string, minutes: number) =>
  new Date(Date.parse(`${time.replace(' ', 'T')}Z`) + minutes * 60_000)
    .toISOString()
    .slice(0, 19)
    .replace('T', ' ');

const rounds = 12;

/** In the last days most customers were visited by their salesman, and whoever bought by whom he bought from. */
function sampleVisits(company: Company): StoredVisit[] {
  const planned = company.customers.map(({ id, workerId }) => {
    const round = Math.floor(id / 4);
    const neglected = id % 14 === 5 ? 25 : 0;
    const start = `${day(-1 - neglected - (round % rounds))} 08:30:00`;
    return {
      customerId: id,
      workerId,
      inTime: minutesAfter(start, (Math.floor(round / rounds) * 4 + (id % 4)) * 25),
    };
  });
  const sold = documentsOf(company, 'salesOrder').map(({ merchantId, companyWorkerId, createdTime }) => ({
    customerId: Number(merchantId),
    workerId: Number(companyWorkerId),
    inTime: minutesAfter(createdTime, -10),
  }));
  return [...sold, ...planned].map((visit, index): StoredVisit => {
    const { customerId, inTime } = visit;
    const customer = company.customers.find(({ id }) => id === customerId);
    const picture = { url: `/customers/${customerId}.svg`, suffix: 'svg', fileName: '货架.svg' };
    const photos: VisitPhoto[] = [
      { id: index * 3 + 1, type: 0, picture },
      { id: index * 3 + 2, type: 1, picture: { ...picture, url: `/customers/${customerId}b.svg` } },
    ];
    return {
      ...visit,
      id: index + 1,
      visitDate: inTime.slice(0, 10),
      outTime: minutesAfter(inTime, 20),
      status: 1,
      location: customer?.location,
      address: customer && `河南省郑州市${customer.county}${customer.address}`,
      gateImgUrl: customer?.img,
      note: index % 2 ? '货架上缺饮用水' : '下周补货',
      commentText: index % 3 ? undefined : '跟进促销陈列',
      photos: index % 4 ? photos : [],
    };
  });
}

export const visitsOf = (company: Company) =>
  company.table<StoredVisit>('visits', () => sampleVisits(company));

export const visitOf = (company: Company, wanted: number) =>
  visitsOf(company).find(({ id }) => id === wanted);

export function addVisit(company: Company, visit: Omit<StoredVisit, 'id'>): StoredVisit {
  const stored = { ...visit, id: Math.max(0, ...visitsOf(company).map(({ id }) => id)) + 1 };
  visitsOf(company).push(stored);
  return stored;
}

/** The latest visit that has ended. */
export const lastVisitOf = (company: Company, customerId: number) =>
  visitsOf(company)
    .filter((visit) => visit.customerId === customerId && visit.status === 1)
    .reduce<StoredVisit | undefined>(
      (last, visit) => (last && last.inTime > visit.inTime ? last : visit),
      undefined,
    );

/** The orders that the customer gave while the salesman was there. */
export const soldDuring = (company: Company, { customerId, inTime, outTime = now() }: StoredVisit) =>
  documentsOf(company, 'salesOrder').filter(
    ({ merchantId, createdTime }) =>
      Number(merchantId) === customerId && createdTime >= inTime && createdTime <= outTime,
  );

export function shownVisit(company: Company, visit: StoredVisit): ReplyOf<'/visiting/daily/doing'> {
  const { photos = [], outTime = '', ...stored } = visit;
  const customer = company.customers.find(({ id }) => id === visit.customerId);
  const line = visitLines.find(({ id }) => id === customer?.visitLineId);
  const orders = soldDuring(company, visit);
  const displays = picturesBetween(company, visit.customerId, visit.inTime, outTime || now());
  return {
    ...stored,
    outTime,
    customerName: customer?.name ?? '',
    visitlineId: line?.id,
    visitlineName: line?.name ?? '',
    totalAmount: total(orders, 'totalAmount'),
    businesses: orders.map(({ id, code }) => ({ id, code })),
    displayImgList: photos.map(({ type, picture }) => ({ type, url: picture?.url })),
    displayCapturings: displays.map(({ url, imgType }) => ({ img: url, imgType })),
  };
}
