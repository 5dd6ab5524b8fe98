import { apiRequest, listOf } from '@/core/api';
import type { Choices } from '@/core/choices';
import { shfsTP } from '@/core/dictionaries';
import type { CompanyGoods } from '../../rules/goodsTypes';

interface Named {
  id?: number | string;
  name?: string;
  title?: string;
  factoryName?: string;
}

/** A field of the form that is chosen from a list. */
interface GoodsChoice {
  title: string;
  format: { label: 'name' | 'title'; value: 'id' | 'name' };
  /** Asked once when the screen opens; the list stays as it is when the service refuses. */
  load: (keyword: string) => Promise<readonly Named[] | undefined>;
  /** The user searches the service's list instead of scrolling through it. */
  search?: true;
  /** What the choice is known by in the form. */
  field: 'unit' | 'categoryId' | 'brandName' | 'producer' | 'departId' | 'afterSale' | 'classiId';
  /** Nothing chosen empties the fields. The basic unit has rules of its own. */
  choose?: (record: Named | undefined) => Partial<CompanyGoods>;
}

const byId = { label: 'name', value: 'id' } as const;
const byName = { label: 'name', value: 'name' } as const;
const idText = (record: Named | undefined) => String(record?.id ?? '');

export const goodsChoices = {
  unit: {
    title: '单位',
    format: byName,
    load: () => listOf(apiRequest('/common/units/list', {})),
    field: 'unit',
  },
  category: {
    title: '类别',
    format: byId,
    load: () => listOf(apiRequest('/category/list', {})),
    field: 'categoryId',
    choose: (record) => ({ categoryName: record?.name ?? '', categoryId: idText(record) }),
  },
  brand: {
    title: '品牌',
    format: byName,
    load: () => listOf(apiRequest('/common/company/brand/list', { kw: null })),
    field: 'brandName',
    choose: (record) => ({ brandName: record?.name ?? '', brandId: idText(record) }),
  },
  producer: {
    title: '生产厂商',
    format: byName,
    load: async (keyword) => {
      const body = { pageSize: 15, kw: keyword || null, currentPage: 1 } as const;
      const { code, item } = await apiRequest('/my/factory/select/list', body);
      return code === 0 ? (item?.list ?? []) : undefined;
    },
    search: true,
    field: 'producer',
    choose: (record) => ({ producer: record?.name ?? '' }),
  },
  department: {
    title: '所属部门',
    format: byId,
    load: () => listOf(apiRequest('/common/sale/partment/list', { condition: null })),
    field: 'departId',
    choose: (record) => ({ departName: record?.name ?? '', departId: idText(record) }),
  },
  afterSale: {
    title: '售后方式',
    format: byId,
    load: async () => shfsTP,
    field: 'afterSale',
    choose: (record) => ({ afterSale: idText(record) }),
  },
  classification: {
    title: '品类',
    format: { label: 'title', value: 'id' },
    load: () => listOf(apiRequest('/common/classification/list', {})),
    field: 'classiId',
    choose: (record) => ({ classiTitle: record?.title ?? '', classiId: idText(record) }),
  },
} satisfies Record<string, GoodsChoice>;

export type ChoiceName = keyof typeof goodsChoices;
export type ChoiceLists = Partial<Record<ChoiceName, Choices<Named>>>;

/** One shape for all, whichever of them is open. */
export const choiceOf = (name: ChoiceName): GoodsChoice => goodsChoices[name];

/** A typed brand takes over what the company's list knows of it. */
export function typedBrand(
  text: string,
  goods: CompanyGoods,
  brands: readonly Named[],
): Partial<CompanyGoods> {
  const known = brands.find(({ name }) => name === text);
  return {
    brandName: text,
    brandId: known && String(known.id),
    producer: known?.factoryName || goods.producer || '',
  };
}
