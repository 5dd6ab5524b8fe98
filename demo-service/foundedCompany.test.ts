import { areas } from './areas';
import { day } from './clock';
import type { Context } from './handlers';
import { installationOf } from './installation';

const installation = installationOf('founder');
const signedIn = (phone: string) => {
  const user = installation.company.users.find(({ loginPhone }) => loginPhone === phone);
  if (!user) throw new Error(`Nobody signs in with ${phone}`);
  return (path: string, body: unknown) =>
    areas[path]?.answer(body, {
      company: installation.companyOf(user),
      user,
      signIn: () => undefined,
    } as Context);
};

const list = { currentPage: 1, pageSize: 10 };
const orders = { path: '/business/sale/list', all: { ...list, status: [] } };

test('who founds a company sells in his own name, in books that nobody else sees', () => {
  const manager = signedIn('13800000001');
  const founder = signedIn('13800000005');
  const others = manager(orders.path, orders.all);
  expect(founder(orders.path, orders.all)).toMatchObject({ item: { total: 0 } });
  expect(founder('/app/general/not/audit/get', {})).toMatchObject({ item: { saleOutNum: 0 } });

  founder('/portal/user/regist/enterprise', { name: '文静商行', type: 2 });
  expect(founder('/common/company/worker/list/by/jobtitle/type', {})).toMatchObject({
    item: [{ name: '周文静' }],
  });
  founder('/app/sale/save', { merchantId: 1, saleBusinessItemVoList: [] });
  expect(founder(orders.path, orders.all)).toMatchObject({ item: { total: 1 } });
  expect(manager(orders.path, orders.all)).toEqual(others);

  // The sample company sells every day.
  const today = '/excitation/statistic/today/estimate/data/permission/1';
  expect(manager(today, null)?.item).toMatchObject({ tradeNumber: 4 });
  expect(founder(today, null)?.item).toMatchObject({ salesVolume: 0, proceeds: 0, tradeNumber: 0 });
});

test('the figure of the month is what the reports say was sold before today', () => {
  const manager = signedIn('13800000001');
  const before = { startDate: `${day(0).slice(0, 8)}01`, endDate: day(-1) };
  const reported = manager('/data/io/customer/sale/order/summarizing', before)?.item as { saleMoney: number };
  const month = manager('/excitation/statistic/month/data/permission', null)?.item;
  expect(month).toMatchObject({ salesVolume: reported.saleMoney });
});
