/*
 * Holds a retail display application while it is being entered: a blank or stored one becomes an
 * entry, forms are added from the programme's styles, and a change of customer prices them anew.
 * The entry is checked for gaps and then turned into the body that is sent. Functions return new
 * values and leave the entry they were given as it was.
 */
import { exact, type NumberLike, numberOf, randomString, toFixed } from '@/core/numbers';
import { type Problem, problemsOf } from '@/core/problem';
import {
  type DisplayActivity,
  type DisplayPriceBand,
  type DisplayStyle,
  type Person,
  salesmanNow,
} from '../programme';
import type { RetailDisplayApplication, RetailForm } from './application';

/** New forms have no id yet: the screen tells them apart by their key. */
export interface EntryForm extends RetailForm {
  /**
   * Problems of a form are filed under this key too, so it has to be unique within the entry.
   */
  key: string;
}

export interface RetailEntry {
  activity?: DisplayActivity;
  /**
   * The area only picks price bands; it isn't sent with the application.
   */
  customer?: Person & { area?: NumberLike };
  worker?: Person;
  payType?: number;
  startDate: string;
  endDate: string;
  description: string;
  forms: readonly EntryForm[];
}

export const newRetailEntry = (today: string): RetailEntry => ({
  startDate: today,
  endDate: today,
  description: '',
  forms: [],
});

export function openedEntry(stored: RetailDisplayApplication, activity?: DisplayActivity): RetailEntry {
  const { customerId, salesman, workerId, worker, payType, startDate, endDate } = stored;
  // The dates are kept as a pair: if either is missing, both open empty. Otherwise the first ten
  // characters are kept, which cuts off a time of day.
  const dated = startDate && endDate;
  return {
    activity,
    customer: { id: customerId, name: salesman },
    worker: { id: workerId, name: worker },
    payType,
    startDate: dated ? startDate.slice(0, 10) : '',
    endDate: dated ? endDate.slice(0, 10) : '',
    description: stored.descprition ?? '',
    forms: (stored.retailDisplayStyleVoList ?? []).map((form) => ({
      ...form,
      key: String(form.id ?? randomString(10)),
    })),
  };
}

/** The price of the first band that begins below the store's size, else of the first one. */
export function bandPrice(bands: readonly DisplayPriceBand[], area: NumberLike): NumberLike {
  const size = Number(area ?? 0);
  // The order of the bands decides and `areaMax` is not looked at. With bands from 200 and from 0,
  // a store of 300 gets the first, one of exactly 200 the second; size 0 lies above neither and
  // falls back to the first band. Without bands the price is undefined.
  return (bands.find(({ areaMin }) => Number(areaMin ?? 0) < size) ?? bands[0])?.money;
}

/** The style's own id is not that of the form. */
export function formOfStyle({ id: _, price = [], ...style }: DisplayStyle, area: NumberLike): EntryForm {
  return { ...style, key: randomString(10), displayTypeNumber: 1, displayTypePrice: bandPrice(price, area) };
}

/**
 * What a customer brings along: the size of his store sets the prices, except those that were typed. A salesman whom the
 * user has chosen since he asked for the customer stays.
 */
export function withCustomer(
  now: RetailEntry,
  asked: RetailEntry,
  customer: NonNullable<RetailEntry['customer']>,
  own?: Person,
) {
  const reprice = (form: EntryForm): EntryForm => {
    const style = now.activity?.displayStyles?.find(
      ({ displayTypeId }) => displayTypeId === form.displayTypeId,
    );
    const bands = style?.price ?? [];
    // A price counts as typed once it differs from what the band of the former customer gives. The
    // comparison is strict, so the text '5' differs from the number 5.
    const isTyped = form.displayTypePrice !== bandPrice(bands, now.customer?.area);
    return isTyped ? form : { ...form, displayTypePrice: bandPrice(bands, customer.area) };
  };
  // Only the three changed fields come back, to be laid over the entry.
  return { customer, worker: salesmanNow(own, now.worker, asked.worker), forms: now.forms.map(reprice) };
}

export const formCost = ({ displayTypePrice, displayTypeNumber }: RetailForm) =>
  toFixed(exact(numberOf(displayTypePrice) * numberOf(displayTypeNumber)));

const formProblems = ({ key, displayTypeId, displayTypeNumber, displayTypePosition }: EntryForm) =>
  problemsOf(
    [!displayTypeId, key, '请选择陈列形式'],
    [!displayTypeNumber, key, '请输入陈列数量'],
    [!displayTypePosition, key, '请输入陈列位置'],
  );

/** What its head lacks, else what its forms lack. */
export function retailProblems(entry: RetailEntry): Problem[] {
  const { activity, customer, startDate, endDate, payType, forms } = entry;
  return [
    ...problemsOf(
      [!activity?.id, 'activity', '请先选择陈列活动'],
      [!customer?.id, 'customer', '请选择陈列客户'],
      [!startDate, 'startDate', '请选择陈列开始时间'],
      [!endDate, 'endDate', '请选择陈列开始时间', '请选择陈列截止时间'],
      [!payType, 'payType', '请选择结算'],
      [forms.length === 0, 'forms', '请选择陈列形式'],
    ),
    ...forms.flatMap(formProblems),
  ];
}

export const isIncomplete = (form: EntryForm) => formProblems(form).length > 0;

/**
 * Empty dates and a missing worker go out as null, and the screen's keys are taken off the forms.
 */
export function retailBody(entry: RetailEntry, status: 0 | 2, id?: number) {
  const { activity, customer, worker, payType, startDate, endDate, description, forms } = entry;
  return {
    id,
    customerId: customer?.id,
    departId: null,
    departName: null,
    description,
    displayId: activity?.id,
    displayName: activity?.name,
    startDate: startDate || null,
    endDate: endDate || null,
    payType,
    retailDisplayStyleVoList: forms.map(({ key: _, ...form }) => form),
    salesman: customer?.name,
    worker: worker?.name ?? null,
    workerId: worker?.id ?? null,
    status,
  };
}
