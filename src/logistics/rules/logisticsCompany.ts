import { carrierTypes } from '@/core/dictionaries';
import { positionText, readPosition } from '@/core/position';
import { type Problem, problemsOf } from '@/core/problem';
import { regionCode } from '@/core/regions';
import { type StoredFile, sentFile } from '@/core/storedFile';

/** What a company offers. The meaning of the contents depends on its type: regions, or a plate number. */
interface LogisticsBusinessEntry {
  content1?: string;
  content1Bigint?: string | number;
  content2?: string;
  content2Bigint?: string | number;
}

interface CompanyFields {
  id?: number;
  name?: string;
  /** A value of `carrierTypes`. */
  type?: number;
  contactor?: string;
  phone?: string;
  province?: string;
  provinceId?: string | number;
  city?: string;
  cityId?: string | number;
  county?: string;
  countyId?: string | number;
  address?: string;
  location?: string;
  note?: string;
  /** 1: collects the payment for the goods. */
  collect?: number;
  /** 1: the line also runs back. */
  twoWay?: number;
}

/** A row of the list; its business area is put into words by the service. */
export interface ListedCompany extends CompanyFields {
  id: number;
  businessArea?: string | number;
}

export interface LogisticsCompany {
  logisticsCompany?: CompanyFields;
  logisticsCompanyBusiList?: LogisticsBusinessEntry[];
  drivingLicenceFile?: StoredFile;
  gatePhotoFile?: StoredFile;
}

/** A region with the names of its levels run together. */
export interface Area {
  names: string;
  code: string;
}

export const noArea: Area = { names: '', code: '' };

/** The form keeps what belongs to the other types; only the chosen type's content is sent. */
export interface CompanyForm {
  name: string;
  contactor: string;
  phone: string;
  note: string;
  type?: number;
  collect: boolean;
  twoWay: boolean;
  start: Area;
  end: Area;
  plate: string;
  licence: StoredFile[];
  area: Area;
  areas: Area[];
  photo: StoredFile[];
}

const areaOf = (names = '', code: string | number = ''): Area => ({ names, code: String(code || '') });

const filesOf = (file?: StoredFile) => (file?.url ? [file] : []);

export function openedCompany(stored: LogisticsCompany = {}): CompanyForm {
  const { logisticsCompany: company = {}, logisticsCompanyBusiList: entries = [] } = stored;
  // A plate number is no region: an entry fills only the fields of its company's type.
  const entriesOfType = (type: number) => (company.type === type ? entries : []);
  const [line = {}] = entriesOfType(carrierTypes.line);
  const [vehicle = {}] = entriesOfType(carrierTypes.vehicle);
  const [warehouse = {}] = entriesOfType(carrierTypes.warehouse);
  const areas = entriesOfType(carrierTypes.full).map(({ content1, content1Bigint }) =>
    areaOf(content1, content1Bigint && regionCode(content1Bigint)),
  );
  return {
    name: company.name ?? '',
    contactor: company.contactor ?? '',
    phone: company.phone ?? '',
    note: company.note ?? '',
    type: company.type,
    collect: company.collect === 1,
    twoWay: company.twoWay === 1,
    start: areaOf(line.content1, line.content1Bigint),
    end: areaOf(line.content2, line.content2Bigint),
    plate: vehicle.content1 ?? '',
    licence: filesOf(stored.drivingLicenceFile),
    area: areaOf(warehouse.content1, warehouse.content1Bigint),
    areas: areas.length > 0 ? areas : [noArea],
    photo: filesOf(stored.gatePhotoFile),
  };
}

/** The address block of the form; names and ids run from the province down. */
interface Address {
  names: readonly string[];
  ids: readonly (string | null)[];
  text: string;
  location: string;
}

/** All that is missing, in the order in which it is checked: the last one speaks. */
export const companyProblems = (
  { name, phone, contactor, type }: CompanyForm,
  { text, ids }: Pick<Address, 'text' | 'ids'>,
): Problem[] =>
  problemsOf(
    [!name, 'name', '请输入物流名称'],
    [!phone, 'phone', '请输入联系电话'],
    [!contactor, 'contactor', '请输入联系人'],
    [!text, 'address', '请输入地址'],
    [!ids[0], 'region', '请输入省市区'],
    [!type, 'type', '请选择物流类型'],
  );

const emptyEntry = {
  createdBy: null,
  createdTime: '',
  id: null,
  logisticsCompanyId: null,
  note: '',
  revision: null,
  tenantId: '',
  type: null,
  updatedBy: null,
  updatedTime: '',
  valid: null,
};

function entriesOf({ type, start, end, plate, area, areas }: CompanyForm) {
  if (type === carrierTypes.full)
    return areas.map(({ names, code }) => ({ content1: names, ...(code && { content1Bigint: code }) }));
  const none = { content1Bigint: null, content2: null, content2Bigint: null };
  const content =
    type === carrierTypes.line
      ? { content1: start.names, content1Bigint: start.code, content2: end.names, content2Bigint: end.code }
      : type === carrierTypes.vehicle
        ? { ...none, content1: plate }
        : { ...none, content1: area.names, content1Bigint: area.code };
  return [{ ...emptyEntry, ...content }];
}

function filesSent({ type, licence, photo }: CompanyForm) {
  if (type === carrierTypes.line) return {};
  if (type === carrierTypes.vehicle) return { drivingLicenceFile: licence[0] ? sentFile(licence[0]) : {} };
  return { gatePhotoFile: sentFile(photo[0] ?? { fileName: '', suffix: '', url: '' }) };
}

export function companyBody(form: CompanyForm, { names, ids, text, location }: Address, id: number) {
  const { name, contactor, phone, note, type, collect, twoWay } = form;
  const point = readPosition(location);
  return {
    logisticsCompany: {
      address: text,
      city: names[1] ?? '',
      cityId: ids[1] ?? '',
      collect: Number(collect),
      companyId: null,
      contactor,
      county: names[2] ?? '',
      countyId: ids[2] ?? '',
      createdBy: null,
      createdTime: '',
      gatePhoto: null,
      id: id || null,
      location: point ? positionText(point) : '',
      name,
      note,
      onlineId: null,
      phone,
      province: names[0] ?? '',
      provinceId: ids[0] ?? '',
      revision: null,
      ...(type === carrierTypes.line && { twoWay: Number(twoWay) }),
      type,
      updatedBy: null,
      updatedTime: '',
      valid: null,
    },
    logisticsCompanyBusiList: entriesOf(form),
    ...filesSent(form),
  };
}
