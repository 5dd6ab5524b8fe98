import { without } from '@/core/keys';
import { phoneReg } from '@/core/numbers';
import { readPosition } from '@/core/position';
import { type Problem, problemsOf } from '@/core/problem';
import type { SentAddress } from '@/core/regions';
import type { StoredFile } from '@/core/storedFile';
import { isDayOfMonth, isEmpty, isNumber } from './figures';
import { isOn, type PhotoName, type Photos, photosOf, type Supplier, settledMonthly } from './partner';

export const newSupplier: Supplier = { settlement: 2, type: 3 };

/** Of these, the user hears the first. */
export function supplierProblems(supplier: Supplier): Problem[] {
  const { name, phone, contactor, initialMoney, reconciliationStartDate, reconciliationDays } = supplier;
  const monthly = settledMonthly(supplier);
  return problemsOf<keyof Supplier>(
    [!name, 'name', '供货商名字不能为空！'],
    [!phoneReg.test(phone ?? ''), 'phone', '请输入正确的手机号！'],
    [!contactor, 'contactor', '联系人不能为空！'],
    [isEmpty(initialMoney) || !isNumber(`${initialMoney}`), 'initialMoney', '期初金额不能为空！'],
    [
      monthly && !isDayOfMonth(reconciliationStartDate),
      'reconciliationStartDate',
      '对账日不能为空并且是1-28的数字！',
    ],
    [monthly && !reconciliationDays, 'reconciliationDays', '账期天数不能为空！'],
  );
}

interface Filled {
  /** 0 for a new supplier. */
  id: number;
  address: SentAddress;
  photos: Photos;
  /** The record as it came. */
  stored: Supplier;
}

function photoChanges(stored: Photos, held: Photos) {
  const isChanged = (name: PhotoName) => held[name]?.url !== stored[name]?.url;
  const added = (name: PhotoName) => (isChanged(name) ? held[name] : undefined);
  const gone = (name: PhotoName) => (isChanged(name) ? stored[name]?.id : undefined);
  const listed = (photo: StoredFile | undefined) => (photo ? [photo] : []);
  const goneList = (name: PhotoName) => {
    const id = gone(name);
    return id === undefined ? undefined : [id];
  };
  return {
    addLegalList: listed(added('legalCard')),
    delLegalIdList: goneList('legalCard'),
    addLicenseList: listed(added('license')),
    delLicenseIdList: goneList('license'),
    addPermitsList: listed(added('permit')),
    delPermitsIdList: goneList('permit'),
    addLogo: added('logo'),
    delLogoId: gone('logo'),
    addImg: added('enterprise'),
    delImgId: gone('enterprise'),
  };
}

/** The service takes the whole record back, with what the form changed. */
export function supplierBody(supplier: Supplier, { id, address, photos, stored }: Filled) {
  return {
    ...(without(supplier, ['latitude', 'longitude']) as Supplier),
    ...address,
    ...photoChanges(photosOf(stored), photos),
    id: id || null,
    location: readPosition(address.location) ? address.location : '',
    publish: isOn(supplier.publish) ? 1 : 0,
  };
}
