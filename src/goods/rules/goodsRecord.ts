/*
 * Moves a goods record between the loaded form, a library product and the body to save. Each
 * function returns a new value and leaves its arguments alone. preparedGoods and
 * fillFromPlatformGoods put the basic unit at the head of the unit list, and withBarcode and the
 * check for empty units count on finding it there. goodsProblems judges the form as it stands,
 * unnamed units included, while goodsSaveBody first drops those units and then rebuilds the price
 * list and the images.
 */
import { problemsOf } from '@/core/problem';
import type { PlatformGoods } from '@/documents/rules';
import type { CompanyGoods, GoodsImage, PriceType } from './goodsTypes';
import {
  dropUnnamedUnits,
  hasEmptyUnit,
  priceListForSave,
  repeatsUnits,
  withBasicUnitFirst,
} from './unitsAndPrices';

/**
 * A copy starts from a loaded record but is stored as a new one: preparedGoods sets its id to 0
 * and goodsSaveBody sends null.
 */
export type GoodsMode = 'new' | 'edit' | 'copy';

interface Photo {
  name?: string;
  suffix?: string;
  url: string;
}

/** The three photos in the order of their types: 1 front, 2 side, 3 top. */
export type PhotoSlots = readonly (Photo | null)[];

/**
 * The three places must stay even when empty, because goodsSaveBody reads the type of a photo from
 * its place.
 */
export const noPhotos: PhotoSlots = [null, null, null];

export const emptyGoods: CompanyGoods = {
  producerId: null,
  price: 0,
  indx: 0,
  companyGoodsUnitsList: [],
  goodsPriceVoList: [],
};

/**
 * An id wins over spId: { id: 7, spId: 3 } is 'edit', { spId: 3 } is 'copy', and with neither
 * above 0 the goods are 'new'.
 */
export function goodsMode({ id = 0, spId = 0 }: { id?: number; spId?: number }): GoodsMode {
  if (id > 0) return 'edit';
  return spId > 0 ? 'copy' : 'new';
}

/**
 * An image without a url is passed over, so a later one of the same type can still fill the place.
 * An empty imgName gives way to the file's own name.
 */
function photoOf(images: readonly GoodsImage[], type: number): Photo | null {
  const image = images.find((entry) => entry.companyGoodsImg?.type === type && entry.miniioFile?.url);
  const { url, suffix, fileName } = image?.miniioFile ?? {};
  return url ? { name: image?.companyGoodsImg?.imgName || fileName, suffix, url } : null;
}

/** A loaded goods record as the form holds it. */
export function preparedGoods(
  record: CompanyGoods,
  mode: GoodsMode,
): { goods: CompanyGoods; photos: PhotoSlots } {
  const images = record.companyGoodsImgVoList ?? [];
  return {
    goods: {
      ...record,
      id: mode === 'copy' ? 0 : record.id,
      supplierId: record.goodsSupplier?.supplierId,
      supplierName: record.goodsSupplier?.supplierName,
      companyGoodsUnitsList: withBasicUnitFirst(record.unit, record.companyGoodsUnitsList),
    },
    photos: [1, 2, 3].map((type) => photoOf(images, type)),
  };
}

/** A record of just these keys; one that the source lacks is there and empty. */
function copy<Source extends object, Key extends keyof Source>(
  source: Source,
  keys: readonly Key[],
): Pick<Source, Key> {
  // A lacking key is written as undefined, not left out, so spreading the result over the form
  // clears the old value instead of letting it show through.
  return Object.fromEntries(keys.map((key) => [key, source[key]])) as Pick<Source, Key>;
}

const libraryFields = [
  ...(['barcode', 'classiId', 'classiTitle', 'days', 'norms', 'note', 'packNorms'] as const),
  ...(['producer', 'producerId', 'productionPlace', 'unit'] as const),
];

/** What the platform's product library says of the goods; a field that it does not know is emptied. */
export function fillFromPlatformGoods(form: CompanyGoods, found: PlatformGoods): CompanyGoods {
  // The prices of the form stay as they are. Those whose unit is not in the new list fall away in
  // goodsSaveBody, which looks prices up by the listed units.
  const { unit, goodsUnitsList = [], goodsParamList = [] } = found;
  // An id that a library entry may carry is left behind, so it cannot pass for the id of one of
  // this record's units.
  const units = goodsUnitsList.map((entry) => copy(entry, ['barcode', 'unitName', 'value']));
  return {
    ...form,
    ...copy(found, libraryFields),
    name: found.goodsName,
    brandName: found.brand,
    platGoodsId: found.id,
    goodsCustomParamVoList: goodsParamList.map((parameter) => copy(parameter, ['name', 'value'])),
    companyGoodsUnitsList: withBasicUnitFirst(unit, units),
  };
}

/** Where the basic unit has the barcode of the goods, both change. */
export function withBarcode(goods: CompanyGoods, barcode: string): Partial<CompanyGoods> {
  // The string test keeps two missing barcodes from counting as the same one. Two empty texts do
  // count, so typing into a blank form fills both, and they stay in step until they differ; from
  // then on the unit keeps its own.
  const [basic, ...extra] = goods.companyGoodsUnitsList ?? [];
  const shared = typeof basic?.barcode === 'string' && basic.barcode === goods.barcode;
  return shared ? { barcode, companyGoodsUnitsList: [{ ...basic, barcode }, ...extra] } : { barcode };
}

/**
 * A 0 counts as filled in, so a cost price of 0 passes the required check.
 */
const isEmpty = (value: unknown) => value === undefined || value === null || value === '';

const required = [
  ['name', '产品名字'],
  ['unit', '单位'],
  ['days', '保质期'],
  ['categoryId', '类别'],
  ['packNorms', '箱规'],
  ['arrivePrice', '成本价'],
] as const satisfies readonly (readonly [keyof CompanyGoods, string])[];

interface GoodsSaveContext {
  mode: GoodsMode;
  /** The record as loaded; empty for new goods. */
  stored: CompanyGoods;
  needsDepartment: boolean;
}

/** What keeps the goods from being saved. A stored record that lacked a field may go on lacking it. */
export function goodsProblems(form: CompanyGoods, { mode, stored, needsDepartment }: GoodsSaveContext) {
  const missing = (name: string) => `必填项:${name} 没有填写！`;
  const units = form.companyGoodsUnitsList;
  // Each entry holds whether there is a problem, the field and the message. When editing, stored
  // days of 30 and an empty field is a problem, while days that were already empty may stay so;
  // new and copied goods need all the required fields.
  return problemsOf<keyof CompanyGoods>(
    ...required.map(
      ([field, name]) =>
        [isEmpty(form[field]) && (mode !== 'edit' || !isEmpty(stored[field])), field, missing(name)] as const,
    ),
    [Boolean(form.brandName && stored.producer && !form.producer), 'producer', missing('生产厂商')],
    [needsDepartment && isEmpty(form.departId), 'departId', missing('所属部门')],
    [repeatsUnits(units), 'companyGoodsUnitsList', '多单位名字或者换算值不能重复，请修改！'],
    [hasEmptyUnit(units), 'companyGoodsUnitsList', '多单位的换算值必须大于0，请修改！'],
  );
}

export function goodsSaveBody(
  form: CompanyGoods,
  photos: PhotoSlots,
  context: { mode: GoodsMode; goodsId: number; priceTypes: readonly PriceType[] },
): CompanyGoods {
  // This comes before the price list is built, so that no price goes out for a unit that is not
  // sent.
  const named = dropUnnamedUnits(form);
  // The order of the spreads matters: the reduced lists must follow the form to replace its own.
  // An empty photo place yields no image but does not shift the others, so [null, photo, null]
  // gives one image of type 2.
  return {
    ...form,
    ...named,
    companyGoodsImgVoList: photos.flatMap((photo, index) =>
      photo
        ? [
            {
              companyGoodsImg: { id: null, imgName: photo.name, indx: index + 1, type: index + 1 },
              miniioFile: { fileName: photo.name, id: null, suffix: photo.suffix, url: photo.url },
            },
          ]
        : [],
    ),
    goodsPriceVoList: priceListForSave(named, context.priceTypes),
    id: context.mode === 'edit' ? context.goodsId : null,
    goodsSupplier: { supplierId: form.supplierId, supplierName: form.supplierName },
  };
}
