import { day } from '../clock';

export const companyId = 1;
export const companyName = '郑州溪禾商贸有限公司';

/** What a user may do; the handlers of the areas decide by it. */
export type SampleRole = 'manager' | 'salesman' | 'keeper' | 'finance' | 'none';

export interface SampleUser {
  id: number;
  loginPhone: string;
  password: string;
  realname: string;
  role: SampleRole;
  /** 0: belongs to no company yet. */
  companyId: number;
  workerId: number;
  roleId: number;
  photo: string;
  address: string;
  createdTime: string;
}

interface Role {
  id: number;
  name: string;
  /** The stock price types that the role may see. */
  priceTypeIds: number[];
}

export const roles: Role[] = [
  { id: 1, name: '管理员', priceTypeIds: [-1, 1, 2, 3] },
  { id: 2, name: '业务员', priceTypeIds: [1, 2] },
  { id: 3, name: '库管', priceTypeIds: [] },
  { id: 4, name: '财务', priceTypeIds: [-1, 1, 2, 3] },
];

/** A sister company with the same tables, whose documents carry a sales department. */
export const departmentCompanyId = 2;
export const departmentCompanyName = '郑州溪禾食品有限公司';

const people: [phone: string, name: string, role: SampleRole, roleId: number, company?: number][] = [
  ['13800000001', '陈立国', 'manager', 1],
  ['13800000002', '李晓峰', 'salesman', 2],
  ['13800000003', '王建军', 'keeper', 3],
  ['13800000004', '赵敏', 'finance', 4],
  ['13800000005', '周文静', 'none', 0],
  ['13800000006', '刘倩', 'manager', 1, departmentCompanyId],
];

export const users = (): SampleUser[] =>
  people.map(([loginPhone, realname, role, roleId, company = companyId], index) => ({
    id: index + 1,
    loginPhone,
    password: '123456',
    realname,
    role,
    companyId: roleId ? company : 0,
    workerId: roleId ? index + 1 : 0,
    roleId,
    photo: roleId ? `/people/${index + 1}.svg` : '',
    address: roleId ? '河南省郑州市金水区经三路66号' : '',
    createdTime: `${day(-400)} 09:00:00`,
  }));

interface Worker {
  id: number;
  companyId: number;
  userId: number;
  name: string;
  pinyin: string;
  pyjc: string;
  phone: string;
  jobTitleId: number;
  salePartmentId: number;
  gender: number;
  status: number;
  entryDate: string;
}

export const jobTitles = [
  { id: 1, companyId, name: '总经理', type: 1 },
  { id: 2, companyId, name: '业务员', type: 2 },
  { id: 3, companyId, name: '仓库管理员', type: 3 },
  { id: 4, companyId, name: '会计', type: 4 },
  { id: 5, companyId, name: '送货司机', type: 5 },
];

export const departments = [
  { id: 1, companyId, userId: 1, name: '饮品事业部', note: '溪禾商贸饮品事业部' },
  { id: 2, companyId, userId: 1, name: '食品事业部', note: '溪禾商贸食品事业部' },
];

const staff: [name: string, pinyin: string, initials: string, title: number][] = [
  ['陈立国', 'chenliguo', 'clg', 1],
  ['李晓峰', 'lixiaofeng', 'lxf', 2],
  ['王建军', 'wangjianjun', 'wjj', 3],
  ['赵敏', 'zhaomin', 'zm', 4],
  ['张海涛', 'zhanghaitao', 'zht', 2],
  ['刘倩', 'liuqian', 'lq', 2],
  ['孙磊', 'sunlei', 'sl', 5],
  ['马俊杰', 'majunjie', 'mjj', 5],
];

/** Who founded a company is its first worker. */
export const founderOf = ({ id, companyId, realname, loginPhone, createdTime }: SampleUser): Worker => ({
  id,
  companyId,
  userId: id,
  name: realname,
  pinyin: '',
  pyjc: '',
  phone: loginPhone,
  jobTitleId: 1,
  salePartmentId: 0,
  gender: 0,
  status: 1,
  entryDate: createdTime.slice(0, 10),
});

export const workers = (): Worker[] =>
  staff.map(([name, pinyin, pyjc, jobTitleId], index) => ({
    id: index + 1,
    companyId,
    userId: people[index]?.[3] ? index + 1 : 0,
    name,
    pinyin,
    pyjc,
    phone: `1380000000${index + 1}`,
    jobTitleId,
    salePartmentId: (index % 2) + 1,
    gender: index % 3 === 0 ? 0 : 1,
    status: 1,
    entryDate: day(-400 + index * 20),
  }));
