import type { ReplyOf, RowOf } from '../../../src/core/api/contract';
import { day, past } from '../../clock';
import { handlers, matches, page, refuse, reply } from '../../handlers';
import type { Company } from '../../installation';

type Target = RowOf<ReplyOf<'/business/circle/sale/target/list'>>;
type Expense = RowOf<ReplyOf<'/business/circle/expenditure/cost/list'>>;

/** Suppliers with a company on the platform; the last one that has it does not know the signed-in company yet. */
const online = (company: Company) => company.suppliers.filter(({ onlineId }) => onlineId > 0);

/** By the ids under which the company keeps them itself. */
export const approvedSuppliers = (company: Company) => online(company).slice(0, -1);

export const circleSuppliers = (company: Company) =>
  approvedSuppliers(company).map(({ onlineId, name, contactor, phone, address, location }, index) => ({
    id: onlineId,
    name,
    contactor,
    phone,
    money: [3200, 0, 1580.5, 260, 0][index],
    cost: [180, 96.4, 0, 0, 45][index],
    sumMoney: [1200, 0, 0, 500, 0][index],
    address,
    location: index === 3 ? '' : location,
  }));

const requests = (company: Company) => company.table<{ id: number }>('supplierRequests', () => []);

const thisYear = () => Number(day(0).slice(0, 4));

const targets = (company: Company) =>
  company.table<Target>('supplierTargets', () =>
    Array.from({ length: 14 }, (_, index) => {
      const type = index % 7 === 0 ? 3 : index % 3 === 0 ? 2 : 1;
      const year = thisYear() - Math.floor(index / 7);
      return {
        id: index + 1,
        targetTime:
          type === 3
            ? `${year}`
            : type === 2
              ? `${year}年${(index % 4) + 1}季度`
              : `${year}-0${(index % 7) + 1}`,
        type,
        targetMoney: 4 + index,
        achievement: 26500 + index * 9100,
        growth: `${3 + index}%`,
        worker: '周海燕',
        partment: '华中大区',
        status: index < 2 ? 0 : 1,
      };
    }),
  );

const activities = ['端头陈列', '夏季促销', '新品进场', '季度返利', '冰柜电费'];
const expenses: readonly Expense[] = Array.from({ length: 23 }, (_, index) => ({
  id: index + 1,
  activityName: `${activities[index % 5]}${Math.floor(index / 5) + 1}期`,
  code: `FY${String(23 - index).padStart(5, '0')}`,
  type: (index % 5) + 1,
  departName: '华中大区',
  createdTime: past(index * 6, '10:12:00'),
  status: index < 2 ? 1 : index < 5 ? 2 : 3,
}));

export const circleSupplierHandlers = handlers({
  '/business/circle/supplier/list': ({ condition, ...paging }, { company }) =>
    page(
      circleSuppliers(company).filter(({ name, contactor }) => matches(condition, name, contactor)),
      paging,
    ),
  '/business/circle/supplier/one': ({ supplierCompanyId }, { company }) => {
    const found = circleSuppliers(company).find(({ id }) => id === supplierCompanyId);
    if (!found) return refuse('供货商不存在');
    return reply({ supplierName: found.name, contactor: found.contactor, phone: found.phone });
  },
  '/business/circle/supplier/query/company/for/supplier': ({ keyword }, { company }) => {
    const found = online(company).filter(({ name, phone }) => phone === keyword || name === keyword);
    return found.length > 0
      ? reply(found.map((one) => ({ ...one, id: one.onlineId })))
      : refuse('没有找到入驻平台的商户');
  },
  '/business/circle/supplier/add': ({ id }, { company }) => {
    if (circleSuppliers(company).some((one) => one.id === id)) return refuse('该商户已经是您的供货商！');
    if (requests(company).some((one) => one.id === id)) return refuse('您已经发送过请求，请等待对方同意！');
    requests(company).push({ id });
    return reply(null);
  },
  '/business/circle/sale/target/list': ({ yearValue, ...paging }, { company }) =>
    page(
      targets(company).filter(
        ({ targetTime = '' }) => !yearValue || targetTime.startsWith(String(yearValue)),
      ),
      paging,
    ),
  '/business/circle/sale/target/confirm': ({ id }, { company }) => {
    const found = targets(company).find((one) => one.id === id);
    if (!found) return refuse('销售目标不存在');
    found.status = 1;
    return reply([id]);
  },
  '/business/circle/expenditure/cost/list': ({ type, activityName, ...paging }) =>
    page(
      expenses.filter((one) => (!type || one.type === type) && matches(activityName, one.activityName)),
      paging,
    ),
});
