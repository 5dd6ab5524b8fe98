import { type NumberLike, numberOf, randomString } from '@/core/numbers';
import { type Problem, problemsOf } from '@/core/problem';
import {
  type DisplayActivity,
  type DisplayPriceBand,
  type DisplaySalesroom,
  type Person,
  salesmanNow,
} from '../programme';
import type { DisplayStore, DistributorDisplayApplication, DistributorForm } from './application';

/** Stores and forms have a key on the screen: new ones have no id yet. */
export interface EntryForm extends DistributorForm {
  key: string;
}
export interface EntryStore extends Omit<DisplayStore, 'displayApplyStyleVoList'> {
  key: string;
  forms: readonly EntryForm[];
}

export interface DistributorEntry {
  activity?: DisplayActivity;
  customer?: Person;
  salesman?: Person;
  /** The department of a stored application; a new one belongs to that of its salesman. */
  departId?: number;
  /** yyyy-MM */
  month: string;
  name: string;
  stores: readonly EntryStore[];
}

export const newDistributorEntry: DistributorEntry = { month: '', name: '', stores: [] };

const newKey = () => randomString(15);

export function openedEntry(
  stored: DistributorDisplayApplication,
  activity?: DisplayActivity,
): DistributorEntry {
  const { customerId, customerName, salesmanId, salesman, departId, startTime, name = '' } = stored;
  return {
    activity,
    customer: { id: customerId, name: customerName },
    salesman: { id: salesmanId, name: salesman },
    departId,
    month: (startTime ?? '').slice(0, 7),
    name,
    stores: (stored.displaySalesmanVoList ?? []).map(({ displayApplyStyleVoList = [], ...store }) => ({
      ...store,
      key: newKey(),
      forms: displayApplyStyleVoList.map((form) => ({ ...form, key: newKey() })),
    })),
  };
}

/** The name that an application gets when its customer or month is chosen. */
export function composedName({ activity, customer, month, name }: DistributorEntry): string {
  return customer && month ? `${activity?.name ?? ''}${customer.name ?? ''}${month}` : name;
}

/** What a customer brings along. Whatever the user has entered since he was asked for stays. */
export function withCustomer(now: DistributorEntry, asked: DistributorEntry, customer: Person, own?: Person) {
  const isTyped = now.name !== asked.name && now.name !== composedName({ ...now, name: '' });
  return {
    customer,
    salesman: salesmanNow(own, now.salesman, asked.salesman),
    name: isTyped ? now.name : composedName({ ...now, customer }),
  };
}

/** Those that the application has already stay as they are. */
export function withStores(
  stores: readonly EntryStore[],
  chosen: readonly DisplaySalesroom[],
): readonly EntryStore[] {
  const added = chosen.filter(
    ({ id }) => !stores.some(({ salesroomCompanyId }) => salesroomCompanyId === id),
  );
  return [
    ...stores,
    ...added.map(({ id, name, address, area }) => ({
      key: newKey(),
      salesroom: name,
      address,
      area,
      salesroomCompanyId: id,
      forms: [],
    })),
  ];
}

export const newForm = (): EntryForm => ({ key: newKey() });

/** The price for a store of this size; the first one for stores that no band holds. */
export function bandPrice(bands: readonly DisplayPriceBand[], area: number | undefined): NumberLike {
  const holds = ({ areaMin, areaMax }: DisplayPriceBand) =>
    area !== undefined && numberOf(areaMin) < area && numberOf(areaMax) > area;
  return (bands.find(holds) ?? bands[0])?.money;
}

/** The form with another type of display, priced for its store. */
export function typedForm(
  form: EntryForm,
  displayTypeId: number | undefined,
  activity: DisplayActivity | undefined,
  area: number | undefined,
): EntryForm {
  const style = activity?.displayStyles?.find((one) => one.displayTypeId === displayTypeId);
  if (!style) return form;
  const { displayTypeName, price = [] } = style;
  return { ...form, displayTypeId, displayTypeName, price: bandPrice(price, area) };
}

/** Whether the programme still pays what the form costs. One that was chosen under another can be chosen anew. */
export const isPricedBy = (activity: DisplayActivity | undefined, form: EntryForm, area?: number): boolean =>
  numberOf(typedForm(form, form.displayTypeId, activity, area).price) === numberOf(form.price);

export const isIncomplete = ({ displayTypeId, price, displayNumber }: EntryForm) =>
  !displayTypeId || numberOf(price) === 0 || (displayNumber ?? '') === '';

const incomplete = '陈列形式必须填写价格和数量并不能为空!';

export function distributorProblems({
  activity,
  customer,
  name,
  month,
  stores,
}: DistributorEntry): Problem[] {
  const forms = stores.flatMap((store) => store.forms);
  return [
    ...problemsOf(
      [!activity?.id, 'activity', '请选择陈列活动'],
      [!customer?.id, 'customer', '请选择客户'],
      [!name, 'name', '请输入陈列名称'],
      [!month, 'month', '请输入陈列时间'],
      [stores.length === 0, 'stores', '请输入陈列门店'],
    ),
    ...forms.filter(isIncomplete).map(({ key }) => ({ field: key, text: incomplete })),
  ];
}

/** The last day of a month that is given as yyyy-MM. */
export function monthEnd(month: string): string {
  const [year, number] = month.split('-').map(Number);
  return `${month}-${new Date(year ?? 0, number ?? 1, 0).getDate()}`;
}

export function distributorBody(
  entry: DistributorEntry,
  status: 0 | 2,
  workers: readonly { id: number; salePartmentId?: number }[],
  id?: number,
) {
  const { activity, customer, salesman, month, name, stores } = entry;
  const departId = entry.departId ?? workers.find((worker) => worker.id === salesman?.id)?.salePartmentId;
  const styleOf = (form: EntryForm) =>
    activity?.displayStyles?.find(({ displayTypeId }) => displayTypeId === form.displayTypeId);
  return {
    id,
    displayId: activity?.id,
    customerId: customer?.id,
    salesmanId: salesman?.id,
    salesman: salesman?.name,
    departId,
    status,
    name,
    startTime: `${month}-01`,
    endTime: monthEnd(month),
    displaySalesmanVoList: stores.map(({ key: _, forms, ...store }) => ({
      ...store,
      displayApplyStyleVoList: forms.map((form) => ({
        id: form.id,
        displayTypeId: form.displayTypeId,
        price: form.price,
        displayTypeName: form.displayTypeName ?? styleOf(form)?.displayTypeName,
        displayNumber: form.displayNumber,
      })),
    })),
  };
}
