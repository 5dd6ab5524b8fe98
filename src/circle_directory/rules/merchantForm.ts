import { carrierTypes, gzTP } from '@/core/dictionaries';
import { trimSpace } from '@/core/numbers';
import { type Problem, problemsOf } from '@/core/problem';
import { type CarrierContent, type MerchantInfo, merchantKinds } from './merchant';

/** What is published, as a form holds it. Fields that it does not show go back as they came. */
export type MerchantRecord = Partial<MerchantInfo>;

export type TypedField =
  'businessScope' | 'brandStr' | 'demandGoods' | 'vehicles' | 'workerSize' | 'turnover' | 'businessArea';

interface MerchantFormKind {
  /** What the merchant is called. */
  title: string;
  nameMissing: string;
  industry?: true;
  /** Text rows after the telephone, after the address and after the picture. */
  business: readonly TypedField[];
  size: readonly TypedField[];
  premises: readonly TypedField[];
  refusedMs: number;
  notes: readonly [note: string, comment: string];
}

const named = '名字为必填项，请填写！';
const shortNotes = ['请输入', '请输入'] as const;
const longNotes = ['请输入描述', '请输入备注'] as const;

export const merchantForms: Record<number, MerchantFormKind> = {
  [merchantKinds.factory]: {
    title: '工厂名称',
    nameMissing: '工厂名字为必填项，请填写！',
    industry: true,
    business: ['businessScope', 'brandStr'],
    size: ['workerSize', 'turnover'],
    premises: [],
    refusedMs: 2000,
    notes: longNotes,
  },
  [merchantKinds.distributor]: {
    title: '经销商名称',
    nameMissing: named,
    industry: true,
    business: ['businessScope', 'brandStr'],
    size: ['demandGoods', 'vehicles', 'workerSize', 'turnover'],
    premises: [],
    refusedMs: 1000,
    notes: shortNotes,
  },
  [merchantKinds.store]: {
    title: '门店名称',
    nameMissing: named,
    business: [],
    size: [],
    premises: ['businessArea'],
    refusedMs: 1000,
    notes: shortNotes,
  },
  [merchantKinds.carrier]: {
    title: '物流名称',
    nameMissing: named,
    business: [],
    size: [],
    premises: [],
    refusedMs: 1000,
    notes: longNotes,
  },
};

/** Travels as null. */
const notFollowed = -1;

export const openedMerchant = (stored: MerchantRecord): MerchantRecord => ({
  ...stored,
  concernedGroup: stored.concernedGroup ?? notFollowed,
});

const placeOf = (record: MerchantRecord) => {
  const { province, city, county, provinceId, cityId, countyId, address, location } = record;
  return { province, city, county, provinceId, cityId, countyId, address, location };
};

/**
 * Another record on the same merchant is laid over the form, which keeps its name, its kind and what the other one does
 * not tell. The place is one or the other: an address with the position of another one leads astray.
 */
export function takeOver(form: MerchantRecord, chosen: MerchantRecord, kind: number): MerchantRecord {
  const told = Object.entries(chosen).filter(([, value]) => (value ?? '') !== '');
  const place = placeOf(chosen.address ? chosen : form);
  return openedMerchant({ ...form, ...Object.fromEntries(told), ...place, name: form.name, type: kind });
}

/** A region of what a carrier offers: 1 where a line starts, or an area; 2 where it ends. */
export function withRegion(
  contents: readonly CarrierContent[] = [],
  place: 1 | 2,
  names: string,
  code: string,
): CarrierContent[] {
  const [first, ...others] = contents;
  const region =
    place === 1 ? { content1: names, content1Bigint: code } : { content2: names, content2Bigint: code };
  return [{ ...first, ...region }, ...others];
}

/** A plate number takes the place of a region, whose code would else make a starting point of it. */
export const withPlate = (
  [first, ...others]: readonly CarrierContent[] = [],
  plate: string,
): CarrierContent[] => [{ ...first, content1: plate, content1Bigint: undefined }, ...others];

function contentProblems({ subType, contents: [first = {}] = [] }: MerchantRecord): Problem[] {
  const { content1, content1Bigint, content2Bigint } = first;
  const type = Number(subType);
  if (type === carrierTypes.line)
    return problemsOf(
      [!content1Bigint, 'start', '起点未选择，请选择！'],
      [!content2Bigint, 'end', '终点未选择，请选择！'],
    );
  if (type === carrierTypes.vehicle) return problemsOf([!content1, 'plate', '车牌号为必填项，请填写！']);
  return problemsOf([!content1Bigint, 'start', '业务区域为必填项，请填写！']);
}

interface Place {
  names: readonly string[];
  ids: readonly (string | null)[];
  text: string;
  location: string;
}

/** All that is missing, in the order in which the user hears of it. */
export function merchantProblems(
  form: MerchantRecord,
  { text, location }: Pick<Place, 'text' | 'location'>,
  kind: number,
): Problem[] {
  const { name, subType, contactor, phone, businessArea, concernedGroup } = form;
  const isCarrier = kind === merchantKinds.carrier;
  return [
    ...problemsOf(
      [!trimSpace(name), 'name', merchantForms[kind]?.nameMissing ?? named],
      [isCarrier && !subType, 'subType', '物流类型为必填项，请选择！'],
      [!trimSpace(contactor), 'contactor', '联系人为必填项，请填写！'],
      [!trimSpace(phone), 'phone', '联系电话为必填项，请填写！'],
      [!trimSpace(text), 'address', '详细地址为必填项，请填写！'],
      [kind === merchantKinds.store && !businessArea, 'businessArea', '经营面积为必填项，请填写！'],
      [!gzTP.some(({ id }) => id === concernedGroup), 'concernedGroup', '是否关注为必填项，请选择！'],
      [!location, 'address', '定位未选择，请选择定位！'],
    ),
    ...(isCarrier ? contentProblems(form) : []),
  ];
}

/** `id` is the record that the form was opened on, 0 for a new one. */
export function merchantBody(form: MerchantRecord, place: Place, kind: number, id: number) {
  const { latitude: _, longitude: __, ...record } = form;
  const { names, ids, text, location } = place;
  return {
    ...record,
    type: kind,
    ...(merchantForms[kind]?.industry && {
      industryType: (form.industryTypeList ?? []).map(({ name }) => name).join(','),
    }),
    concernedGroup: Number(form.concernedGroup) < 0 ? null : form.concernedGroup,
    province: names[0] ?? '',
    provinceId: ids[0] ?? '',
    city: names[1] ?? '',
    cityId: ids[1] ?? '',
    county: names[2] ?? '',
    countyId: ids[2] ?? '',
    address: text,
    location,
    publishId: id > 0 ? id : null,
  };
}
