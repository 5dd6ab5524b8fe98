import { type Choices, mapChoices } from '@/core/choices';
import { mdTP, type TypeDictionary, wlTP } from '@/core/dictionaries';
import type { IndustryCategory } from '@/core/useIndustries';

type Id = number | string;

/** What kind of business a company is; each merchant type has one field of its own. */
export interface Merchant {
  /** 1 factory, 2 distributor, 3 store, 4 logistics. */
  type?: number;
  /** The industry's name. */
  industryType?: string;
  /** The first one counts. */
  industryTypeIdList?: Id[];
  storeType?: Id;
  subType?: Id;
}

export const merchantOf = (record: Merchant): Merchant => {
  const { type, industryType, industryTypeIdList, storeType, subType } = record;
  return { type, industryType, industryTypeIdList: industryTypeIdList ?? [], storeType, subType };
};

const choicesOf = (types: TypeDictionary) =>
  types.map(({ id, name }) => ({ value: String(id), label: name }));

/** The field that a merchant type adds to a company's forms; none without a type. */
export function merchantField({ type, ...merchant }: Merchant, industries: Choices<IndustryCategory>) {
  if (type === 1 || type === 2) {
    return {
      label: '所属行业',
      value: merchant.industryTypeIdList?.[0],
      name: merchant.industryType,
      options: mapChoices(industries, ({ id, name }) => ({ value: String(id), label: name })),
      pick: (id: string): Merchant => ({
        industryTypeIdList: [id],
        industryType: industries.find((industry) => String(industry.id) === id)?.name ?? '',
      }),
    };
  }
  if (type === 3) {
    const pick = (storeType: string): Merchant => ({ storeType });
    return { label: '门店类型', value: merchant.storeType, options: choicesOf(mdTP), pick };
  }
  if (type === 4) {
    const pick = (subType: string): Merchant => ({ subType });
    return { label: '物流类型', value: merchant.subType, options: choicesOf(wlTP), pick };
  }
  return undefined;
}

/** Only the field of the company's own type is sent. */
export function merchantBody({
  type,
  industryType,
  industryTypeIdList,
  storeType,
  subType,
}: Merchant): Merchant {
  if (type === 1 || type === 2) return { industryType, industryTypeIdList };
  if (type === 3) return { storeType };
  return type === 4 ? { subType } : {};
}
