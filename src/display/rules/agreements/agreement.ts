import { formatDateyyyyMMdd } from '@/core/dates';
import { clsxTP, getTypeName } from '@/core/dictionaries';
import type { NumberLike } from '@/core/numbers';
import { getuuid, toFixed } from '@/core/numbers';

type Id = string | number;

/** 维护陈列: the store gets nothing for it. */
const unpaid = '1';

export interface AgreementStore {
  storeId?: Id;
  storeName: string;
  contactor?: string;
  phone?: string;
  /** Square metres. */
  businessArea?: number;
  address?: string;
  location?: string;
  workerId?: number;
  workerName: string;
}

/** What the list shows as one: the displays of a store that were agreed together. */
export interface TerminalDisplayGroup extends AgreementStore {
  id: number;
  /** The ids of its displays, joined by commas. */
  ids?: string;
  displayType?: Id;
  displayStyle?: string;
  brandName: string;
  costMoney?: number;
  number?: number;
  /** 1 waits for its confirmation, 2 valid, 3 invalid. */
  status?: number;
  startDate: string;
  endDate: string;
}

export interface DisplayPhoto {
  id?: number;
  url: string;
  fileName: string;
  suffix?: string;
  /** 1 are pictures that the client neither shows nor counts. */
  imgType?: Id;
}

/** Where the first photo of a display that is being agreed was taken. */
interface PhotoPlace {
  address?: string;
  location?: string;
}

interface TerminalDisplayPhotoSet extends PhotoPlace {
  uploadImg?: DisplayPhoto[];
}

export interface StoredDisplay {
  id: number;
  displayType?: Id;
  displayStyle?: string;
  position?: string;
  /** Yuan a month. */
  cost?: number;
  startDate: string;
  endDate: string;
  brandId?: number;
  brandName: string;
  waterMark?: string;
  pictures?: DisplayPhoto[];
  contactor?: string;
  phone?: string;
  replierName: string;
  replyTime: string;
}

/** One display of an agreement while it is written. */
export interface DisplayRow {
  key: string;
  /** Only stored displays have one. */
  id?: number;
  displayType?: Id;
  displayStyle?: string;
  position?: string;
  cost?: NumberLike;
  startDate?: string;
  endDate?: string;
  brandId?: number;
  brandName?: string;
  waterMark?: string;
  pictureCheck?: PhotoPlace;
}

export interface Agreement {
  store: Partial<AgreementStore>;
  /** The kind that was chosen last in any of the displays. */
  displayType?: Id;
  rows: DisplayRow[];
}

export const idsOf = ({ ids }: { ids?: string }): string[] => (ids ?? '').split(',').filter(Boolean);

export const typeName = (displayType: Id | undefined) => getTypeName(clsxTP, displayType);

export const isUnpaid = ({ displayType }: { displayType?: Id }) => String(displayType) === unpaid;

export const shownPhotos = (photos: readonly DisplayPhoto[] | undefined) =>
  (photos ?? []).filter(({ url, imgType }) => url && String(imgType) !== '1');

/** As the forms show a store: its area counts in whole square metres. */
export const storeOf = (chosen: AgreementStore): AgreementStore => {
  const { storeId, storeName, contactor, phone, address, location, workerId, workerName } = chosen;
  const businessArea = toFixed(chosen.businessArea, 0);
  return { storeId, storeName, contactor, phone, businessArea, address, location, workerId, workerName };
};

export function openedAgreement(group: TerminalDisplayGroup, displays: readonly StoredDisplay[]): Agreement {
  const rows = displays.map(
    ({ id, displayType, displayStyle, position, cost, startDate, endDate, brandId, brandName }) => ({
      ...{ key: getuuid(), id, displayType, displayStyle, position, cost },
      ...{ startDate, endDate, brandId, brandName },
    }),
  );
  return { store: storeOf(group), displayType: group.displayType, rows };
}

const monthEnd = (today: Date, years = 0) =>
  formatDateyyyyMMdd(new Date(today.getFullYear() + years, today.getMonth() + 1, 0));

export const newRow = (today: Date): DisplayRow => ({
  key: getuuid(),
  startDate: formatDateyyyyMMdd(today),
  endDate: monthEnd(today),
});

/** 维护陈列 costs nothing and runs for a year, whatever was typed before. */
export const ofType = (displayType: Id, today: Date): Partial<DisplayRow> =>
  isUnpaid({ displayType })
    ? { displayType, cost: '0', startDate: formatDateyyyyMMdd(today), endDate: monthEnd(today, 1) }
    : { displayType };

/** What is wrong, and in which display, where it is in one of them. */
export interface AgreementProblem {
  row?: string;
  field: string;
  text: string;
}

const isFee = (cost: NumberLike) => Number(cost) > 0;
/** Digits that stop before they make a day. */
const isHalfTyped = (date: string) => date !== '' && !/^\d{4}-\d{2}-\d{2}/.test(date);

export function agreementProblems({ store, rows }: Agreement): AgreementProblem[] {
  const header: [boolean, string, string][] = [
    [!store.storeName, 'store', '门店名字为必填项，请填写或者选择！'],
    [
      store.businessArea === undefined || store.businessArea < 0,
      'businessArea',
      '经营面积为必填项，请填写！',
    ],
    [!store.workerId, 'worker', '业务员为必填项，请选择！'],
  ];
  const displays = rows.flatMap((row, index) => {
    const { displayType, displayStyle, position, cost, startDate = '', endDate = '', brandId } = row;
    const costs = displayType !== undefined && !isUnpaid(row);
    const tests: [boolean, string, string][] = [
      [displayType === undefined, 'displayType', '陈列属性为空，请选择！'],
      [!displayStyle, 'displayStyle', '陈列类型为空，请选择！'],
      [!position?.trim(), 'position', '陈列位置为空，请填写！'],
      [costs && !isFee(cost), 'cost', '陈列费用必须大于0，请填写！'],
      [costs && !startDate, 'startDate', '陈列开始时间为空，请选择！'],
      [costs && !endDate, 'endDate', '陈列结束时间为空，请选择！'],
      [isHalfTyped(startDate), 'startDate', '陈列开始时间不完整，请重新填写！'],
      [isHalfTyped(endDate), 'endDate', '陈列结束时间不完整，请重新填写！'],
      [endDate < startDate, 'endDate', '陈列结束时间不能小于陈列开始时间，请重新选择！'],
      [!brandId, 'brandId', '陈列品牌为空，请选择！'],
    ];
    return tests
      .filter(([wrong]) => wrong)
      .map(([, field, text]) => ({ row: row.key, field, text: `第${index + 1}行数据，${text}` }));
  });
  return [...header.filter(([wrong]) => wrong).map(([, field, text]) => ({ field, text })), ...displays];
}

/** What the image server has of a photo. */
export interface PhotoFile {
  url: string;
  name: string;
  suffix?: string;
  /** Bytes. */
  size?: number;
}

/** Without a place there is no photo: none was taken, or a new watermark dropped them all. */
const photoSet = (
  place: PhotoPlace | undefined,
  files: readonly PhotoFile[],
): TerminalDisplayPhotoSet | undefined =>
  place?.location
    ? {
        ...place,
        uploadImg: files.map(({ url, name, suffix }) => ({ url, fileName: name, suffix, imgType: 0 })),
      }
    : place;

/**
 * `filesOf` tells the photos of a row. They and their watermark are taken with a new agreement only: later ones belong to
 * the monthly checks.
 */
export function agreementBody(
  { store, displayType, rows }: Agreement,
  isNew: boolean,
  filesOf: (key: string) => readonly PhotoFile[],
) {
  return {
    ...store,
    displayType,
    displayList: rows.map(({ key, waterMark, pictureCheck, ...row }) => ({
      ...row,
      cost: isUnpaid(row) ? 0 : row.cost,
      ...(isNew && { waterMark, pictureCheck: photoSet(pictureCheck, filesOf(key)) }),
    })),
  };
}
