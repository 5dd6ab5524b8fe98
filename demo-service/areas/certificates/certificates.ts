import type { BodyOf, ReplyOf, RowOf } from '../../../src/core/api/contract';
import { day, now } from '../../clock';
import { handlers, matches, page, pageOf, refuse, removeRow, reply } from '../../handlers';
import type { Company } from '../../installation';

type Own = NonNullable<ReplyOf<'/certificates/company/cert/my/list'>>[number];
type File = NonNullable<Own['backFiles']>[number];
type Shown = RowOf<ReplyOf<'/certificates/company/cert/partner/list'>>;
type Request = RowOf<ReplyOf<'/certificates/ask/cert/my/list'>>;
type Asked = BodyOf<'/certificates/ask/cert/my/list'>;

interface PartnerSet extends Shown {
  partnerType: number;
}

const sections = ['yyzzcert', 'scxkzcert', 'jyxkzcert', 'otherCert'] as const;
const picture = (id: number, name: string): File => ({
  id,
  fileName: `${name}.svg`,
  suffix: 'svg',
  url: `/certificates/${id}.svg`,
});

const own = (company: Company) =>
  company.table<Own>('ownCertificates', () => [
    { id: 1, type: 1, name: '营业执照', endDate: day(900), note: '', backFiles: [picture(1, '营业执照')] },
    {
      id: 2,
      type: 3,
      name: '经营许可证',
      endDate: day(200),
      note: '',
      backFiles: [picture(2, '经营许可证')],
    },
  ]);

/** The last of them does not use the platform. */
const withLicences = ({ suppliers }: Company) => suppliers.filter(({ id }) => [1, 2, 8].includes(id));

const sets = (company: Company) =>
  company.table<PartnerSet>('partnerCertificates', () => [
    ...withLicences(company).map((supplier, index) => ({
      id: index + 1,
      partnerId: supplier.id,
      partnerName: supplier.name,
      partnerType: 1,
      onlineId: supplier.onlineId || undefined,
      brandStr: ['溪澄', '禾牧里', '净朗'][index],
      yyzzcert: { id: index + 11, endDate: day(500), certFiles: [picture(index + 11, '营业执照')] },
    })),
    {
      id: 9,
      partnerId: company.customers[0]?.id,
      partnerName: company.customers[0]?.name,
      partnerType: 2,
      yyzzcert: { id: 19, endDate: day(300), certFiles: [picture(19, '营业执照')] },
    },
  ]);

/** Requests that the company sent, and those of its customers. */
const requests = (company: Company, side: 'sent' | 'received') =>
  company.table<Request>(`${side}CertificateRequests`, () => [
    {
      id: 1,
      type: 1,
      partnerName: side === 'sent' ? company.suppliers[0]?.name : company.customers[0]?.name,
      createdTime: `${day(-3)} 09:12:00`,
      status: side === 'sent' ? 1 : 0,
      processTime: side === 'sent' ? `${day(-2)} 10:00:00` : undefined,
      companyCertAskList: [{ certiTypeId: 1 }, { certiTypeId: 3 }],
    },
    {
      id: 2,
      type: 2,
      partnerName: side === 'sent' ? company.suppliers[1]?.name : company.customers[1]?.name,
      createdTime: `${day(-1)} 15:40:00`,
      status: 0,
      goodsCertAskList: [{ goodsId: 1, goodsName: '溪澄天然饮用水', batch: 'P00011', type: 3 }],
    },
  ]);

/** Enters what the company asks of a supplier. */
function ask(company: Company, onlineId: number | undefined, asked: Partial<Request>) {
  const all = requests(company, 'sent');
  const partner = company.suppliers.find((supplier) => supplier.onlineId === onlineId);
  // Licences outlive the relation to their supplier.
  const partnerName = partner?.name ?? sets(company).find((set) => set.onlineId === onlineId)?.partnerName;
  const request = { partnerName, createdTime: now(), status: 0 };
  all.unshift({ id: nextId(all), ...request, ...asked });
  return reply(null);
}

const nextId = (rows: readonly { id?: number }[]) => Math.max(0, ...rows.map(({ id = 0 }) => id)) + 1;

/** The files that stay, and the new ones with their numbers. */
function savedFiles(old: readonly File[], removed: readonly number[], added: readonly File[]): File[] {
  const kept = old.filter(({ id = 0 }) => !removed.includes(id));
  const first = Date.now() % 1_000_000_000;
  return [...kept, ...added.map((file, index) => ({ ...file, id: first + index }))];
}

function listed(rows: readonly Request[], { condition, ...paging }: Asked) {
  return page(
    rows.filter(({ partnerName }) => matches(condition, partnerName)),
    paging,
  );
}

function removeSet(company: Company, partnerId: number | undefined, ofType: (type: number) => boolean) {
  const all = sets(company);
  const found = all.find((set) => set.partnerId === partnerId && ofType(set.partnerType));
  return found && removeRow(all, found.id) ? reply(null) : refuse<null>('证件不存在或已删除');
}

export const certificateHandlers = handlers({
  '/certificates/company/cert/my/list': (_, { company }) => reply(own(company)),
  '/certificates/company/cert/my/save': (
    { addFiles, delFileIds, id, type, name, endDate, note },
    { company },
  ) => {
    const all = own(company);
    const old = all.find((one) => one.id === id);
    if (id && !old) return refuse('证件不存在或已删除');
    const fields = {
      type,
      name,
      endDate,
      note,
      backFiles: savedFiles(old?.backFiles ?? [], delFileIds, addFiles),
    };
    if (old) Object.assign(old, fields);
    else all.unshift({ id: nextId(all), ...fields });
    return reply(null);
  },
  '/certificates/company/cert/my/del': ({ id }, { company }) =>
    removeRow(own(company), id) ? reply(null) : refuse('证件不存在或已删除'),
  '/certificates/company/cert/partner/list': ({ condition, partnerType, ...paging }, { company }) =>
    page(
      sets(company).filter((set) => set.partnerType === partnerType && matches(condition, set.partnerName)),
      paging,
    ),
  '/certificates/company/cert/partner/save': (sent, { company }) => {
    if (!sent.partnerId) return refuse('请选择公司');
    const all = sets(company);
    const partnerId = Number(sent.partnerId);
    let set = all.find((one) => one.partnerId === partnerId && one.partnerType === sent.partnerType);
    if (!set) {
      const { partnerName, partnerType } = sent;
      set = { id: nextId(all), partnerId, partnerName, partnerType };
      all.unshift(set);
    }
    const given = sent as unknown as Partial<
      Record<(typeof sections)[number], { endDate: string; filesAdd: File[]; filesDel: number[] }>
    >;
    for (const section of sections) {
      const certificate = given[section];
      if (!certificate) continue;
      const { endDate, filesAdd, filesDel } = certificate;
      const certFiles = savedFiles(set[section]?.certFiles ?? [], filesDel, filesAdd);
      set[section] = { id: set[section]?.id ?? Date.now() % 1_000_000_000, endDate, certFiles };
    }
    return reply(null, '保存成功！');
  },
  '/certificates/company/cert/partner/del': ([id], { company }) =>
    removeSet(company, id, (type) => type === 2),
  '/certificates/company/cert/partner/other/del': ([id], { company }) =>
    removeSet(company, id, (type) => type === 3),
  // Companies that are neither customer nor supplier.
  '/certificates/company/cert/other/company/list': () =>
    reply([
      { id: 801, name: '中原检测技术有限公司' },
      { id: 802, supplierName: '豫检食品检验所' },
    ]),
  '/certificates/ask/cert/deal/company/commit': ([asked], { company }) =>
    ask(company, asked?.onlineId, {
      type: 1,
      companyCertAskList: asked?.typeList.map((certiTypeId) => ({ certiTypeId })),
    }),
  '/certificates/ask/cert/deal/goods/commit': ([asked], { company }) =>
    ask(company, asked?.onlineId, {
      type: 2,
      goodsCertAskList: asked?.goodsList.map(({ askType, ...line }) => ({
        ...line,
        type: askType,
        goodsName: company.goods.find(({ id }) => id === line.goodsId)?.name,
      })),
    }),
  // Only members of the business circle can be asked.
  '/certificates/ask/cert/supplier/list': ({ kw, ...paging }, { company }) =>
    pageOf(
      company.suppliers.filter(({ onlineId, name }) => onlineId && matches(kw, name)),
      paging,
      ({ onlineId, name, address }) => ({ onlineId, supplierName: name, address }),
    ),
  '/certificates/ask/cert/my/list': (asked, { company }) => listed(requests(company, 'sent'), asked),
  '/certificates/ask/cert/customer/list': (asked, { company }) =>
    listed(requests(company, 'received'), asked),
  '/certificates/ask/cert/company/detail': ({ id }, { company }) => {
    const asked = requests(company, 'sent').find((request) => request.id === id)?.companyCertAskList ?? [];
    const answers = own(company).filter(({ type }) => asked.some(({ certiTypeId }) => certiTypeId === type));
    return reply({ certList: answers.map(({ type, backFiles }) => ({ type, files: backFiles })) });
  },
  '/certificates/ask/cert/goods/detail': ({ id }, { company }) =>
    reply({
      goodsList: requests(company, 'sent')
        .find((request) => request.id === id)
        ?.goodsCertAskList?.map(({ goodsId }) => ({
          goodsId,
          goodsCertList: [
            { type: 7, files: [{ id: 31, fileName: '批次报告.pdf', url: '/certificates/report.pdf' }] },
          ],
        })),
    }),
  '/certificates/ask/cert/del': ([id = 0], { company }) =>
    removeRow(requests(company, 'sent'), id) ? reply(null) : refuse('索证记录不存在或已删除'),
  '/certificates/ask/cert/process': ({ id }, { company }) => {
    const request = requests(company, 'received').find((one) => one.id === id);
    if (!request) return refuse('索证记录不存在或已删除');
    if (request.status === 1) return refuse('该索证已处理');
    Object.assign(request, { status: 1, processTime: now() });
    return reply(null);
  },
});
