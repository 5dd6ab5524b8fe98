import type { BodyOf, ReplyOf } from '../../../src/core/api/contract';
import { handlers, matches, page, refuse, removeRow, reply } from '../../handlers';
import type { Company } from '../../installation';

type Saved = BodyOf<'/logistics/company/save'>;
/** What was sent comes back; empty texts and nulls mean the same to its reader. */
type Shown = ReplyOf<'/logistics/company/detail'>;

/** A carrier as it was sent, with its number. */
interface Stored extends Omit<Saved, 'logisticsCompany'> {
  id: number;
  logisticsCompany: Omit<Saved['logisticsCompany'], 'id'>;
}

const sample = (id: number, name: string, type: number, own: object, entries: object[]): Stored =>
  ({
    id,
    logisticsCompany: {
      name,
      type,
      contactor: ['贺永明', '段小军', '侯敏', '齐建军'][id - 1],
      phone: `0371-6377${1000 + id}`,
      province: '河南省',
      provinceId: '410000',
      city: '郑州市',
      cityId: '410100',
      county: '管城回族区',
      countyId: '410104',
      address: `货站街${id * 17}号`,
      location: id === 3 ? '' : `34.72${id}1,113.70${id}5`,
      collect: id % 2,
      note: '',
      ...own,
    },
    logisticsCompanyBusiList: entries,
  }) as unknown as Stored;

export const carriers = (company: Company) =>
  company.table<Stored>('logisticsCompanies', () => [
    sample(1, '中原快线物流', 1, { twoWay: 1 }, [
      {
        content1: '河南省郑州市',
        content1Bigint: '410100',
        content2: '山东省济南市',
        content2Bigint: '370100',
      },
    ]),
    sample(2, '小军专车', 2, {}, [{ content1: '豫A7K302' }]),
    sample(3, '豫联仓配', 3, {}, [{ content1: '河南省郑州市', content1Bigint: '410100' }]),
    sample(4, '四方综合物流', 4, {}, [
      { content1: '河南省', content1Bigint: '410000' },
      { content1: '河北省邯郸市', content1Bigint: '130400' },
    ]),
  ]);

const words = ({ logisticsCompanyBusiList: entries }: Stored) =>
  entries
    .flatMap((entry) => [entry.content1, 'content2' in entry ? entry.content2 : ''])
    .filter(Boolean)
    .join('、');

const named = (carrier: Stored) => {
  const { name, phone, contactor } = carrier.logisticsCompany;
  return { id: carrier.id, name, phone, contactor };
};

export const carrierHandlers = handlers({
  '/logistics/company/list': ({ condition, ...paging }, { company }) =>
    page(
      carriers(company)
        .filter(({ logisticsCompany: { name, contactor, phone } }) =>
          matches(condition, name, contactor, phone),
        )
        .map((carrier) => ({
          ...(carrier.logisticsCompany as unknown as Shown['logisticsCompany']),
          id: carrier.id,
          businessArea: words(carrier),
        })),
      paging,
    ),
  '/logistics/company/detail': ({ id }, { company }) => {
    const found = carriers(company).find((one) => one.id === id);
    if (!found) return refuse('物流公司不存在或已删除');
    return reply({ ...found, logisticsCompany: { ...found.logisticsCompany, id } } as unknown as Shown);
  },
  '/logistics/company/save': (sent, { company }) => {
    const all = carriers(company);
    const { id, ...fields } = sent.logisticsCompany;
    if (all.some((one) => one.logisticsCompany.name === fields.name && one.id !== id))
      return refuse('物流公司名称已存在');
    const place = all.findIndex((one) => one.id === id);
    if (id && place < 0) return refuse('物流公司不存在或已删除');
    const stored = {
      ...sent,
      id: id ?? Math.max(0, ...all.map((one) => one.id)) + 1,
      logisticsCompany: fields,
    };
    if (place < 0) all.unshift(stored);
    else all[place] = stored;
    return reply(null);
  },
  '/logistics/company/del': ([id], { company }) =>
    removeRow(carriers(company), id) ? reply(null) : refuse('物流公司不存在或已删除'),
  '/common/logistics/company/list': (_, { company }) => reply(carriers(company).map(named)),
});
