import type { BodyOf, ReplyOf, RowOf } from '../../../src/core/api/contract';
import { day, now } from '../../clock';
import { handlers, matches, named, page, refuse, reply } from '../../handlers';
import type { Company } from '../../installation';
import { regionNames } from '../../regionNames';
import { addCustomer } from '../partners/customers';

type Request = RowOf<ReplyOf<'/business/circle/supplier/supplier/relate/list'>>;
type Approval = BodyOf<'/business/circle/supplier/supplier/relate/approve'>;

const requests = (company: Company) =>
  company.table<Request>('relationRequests', () =>
    ['春和百货商行', '城南小站便利店', '丰乐酒店用品', '大河生鲜超市'].map((name, index) => ({
      id: index + 1,
      name,
      contactor: ['孙丽', '郭伟', '胡建国', '朱敏'][index],
      phone: `1380371${2200 + index}`,
      address: `农业路${20 + index * 7}号`,
      location: index === 1 ? '' : `34.78${index},113.68${index}`,
      status: index === 3 ? 2 : 1,
      checkTime: index === 3 ? `${day(-4)} 15:20:00` : '',
      provinceId: 410000,
      cityId: 410100,
      countyId: 410105,
    })),
  );

/** The customer records number 账期 and 销结 the other way round. */
const settlements = [0, 1, 2, 4, 3];

function takeAsCustomer(company: Company, approval: Approval, request: Request): void {
  const onlineId = 3000 + request.id;
  const linked = company.customers.find(({ id }) => id === approval.customerId);
  if (linked) {
    linked.onlineId = onlineId;
    return;
  }
  const { provinceId = '', cityId = '', countyId = '' } = approval;
  addCustomer(company, {
    onlineId,
    name: approval.customerName,
    contactor: request.contactor ?? '',
    phone: request.phone ?? '',
    type: 3,
    customerTypeId: approval.customerTypeId || 0,
    customerLevelId: approval.customerLevelId || 0,
    settlement: settlements[approval.settlement || 0] ?? 0,
    workerId: approval.workerId || 0,
    departId: 1,
    visitLineId: 0,
    provinceId: Number(provinceId),
    province: regionNames[provinceId] ?? '',
    cityId: Number(cityId),
    city: regionNames[cityId] ?? '',
    countyId: Number(countyId),
    county: regionNames[countyId] ?? '',
    address: approval.address,
    location: request.location ?? '',
    note: '',
    img: '',
  });
}

export const relationRequestHandlers = handlers({
  '/business/circle/supplier/supplier/relate/list': ({ condition, status, ...paging }, { company }) =>
    page(
      requests(company).filter(
        (one) => String(one.status) === status && matches(condition, one.name, one.contactor),
      ),
      paging,
    ),
  '/business/circle/supplier/supplier/relate/refuse': ({ id }, { company }) => {
    const found = requests(company).find((one) => one.id === id && one.status === 1);
    if (!found) return refuse('该请求已经处理！');
    Object.assign(found, { status: 3, checkTime: now() });
    return reply(null);
  },
  '/business/circle/supplier/supplier/relate/approve': (approval, { company }) => {
    const found = requests(company).find(({ id, status }) => id === approval.supplierApplyId && status === 1);
    if (!found) return refuse('该请求已经处理！');
    if (approval.customerCreateType === 2 && !approval.customerId) return refuse('请选择要关联的客户！');
    if (!approval.customerName) return refuse('客户名称不能为空！');
    takeAsCustomer(company, approval, found);
    Object.assign(found, { status: 2, checkTime: now() });
    return reply(null);
  },
  '/business/circle/supplier/customers': ({ keyword }, { company }) =>
    reply(named(company.customers, keyword).slice(0, 50)),
  '/common/quotation/list': ({ condition }) =>
    reply(
      [
        { id: 1, name: '零售价' },
        { id: 2, name: '批发价' },
      ].filter(({ name }) => matches(condition, name)),
    ),
});
