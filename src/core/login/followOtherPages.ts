import { login_storageName } from '../constants';
import { fromJson } from '../json';
import { startAnew, watchOtherPages } from '../ports/otherPages';
import { leaveStorage } from '../storage';
import type { LoginRecord } from './types';

const phoneIn = (record: string) => fromJson<LoginRecord>(record)?.loginPhone;

/** When another page of the browser signs somebody else in, this one starts anew as him and keeps nothing of its user. */
export const followOtherPages = (): (() => void) =>
  watchOtherPages(login_storageName, (before, now) => {
    if (!before || !now || phoneIn(before) === phoneIn(now)) return;
    leaveStorage();
    startAnew();
  });
