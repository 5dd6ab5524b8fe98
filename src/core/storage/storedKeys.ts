import {
  applicationMenuStorageName,
  businessConfigStorageName,
  cgrkStorageName,
  cgStorageName,
  ckStorageName,
  dbStorageName,
  defaultKqRuleStorageName,
  deviceTokenStorageName,
  firstNoticeGuideStorage,
  login_storageName,
  login_storageTokenName,
  lxkd_bfSearchStorgeName,
  lxkd_cgbjdStorageName,
  lxkd_cgdStorageName,
  lxkd_cgthbjdStorageName,
  lxkd_cgthdStorageName,
  lxkd_kqpzName,
  lxkd_loginStorgeName,
  lxkd_remindTimeStorageName,
  lxkd_skipStorgeName,
  lxkd_xsbjdStorageName,
  lxkd_xsdSearchStorageName,
  lxkd_xsdStorageName,
  lxkd_xsthbjdStorageName,
  lxkd_xsthdStorageName,
  printerStorageName,
  printerTypeStorageName,
  printSaleNumShowStorageName,
  printSaleOrderSetStorageName,
  printWidthStorageName,
  rkStorageName,
  sentMarksStorageName,
  visitStorageName,
  xsbjPStorageName,
  xsckStorageName,
  xsStorageName,
} from '../constants';

/*
 * Every key of the device's storage stands in one of these lists: `storage` takes no other. A new one belongs to its user
 * unless everybody who signs in on this device shall find it.
 */

const keysOfTheDevice = [
  deviceTokenStorageName,
  'private_brisvan_storage_argee',
  firstNoticeGuideStorage,
  printWidthStorageName,
  printSaleNumShowStorageName,
  printSaleOrderSetStorageName,
  printerStorageName,
  printerTypeStorageName,
  /** Holds the choices of each user by his phone number. */
  applicationMenuStorageName,
  /** The last user: tells at the next sign-in whether somebody else comes. */
  login_storageName,
  /** Whose offline data are still to be emptied. */
  'leftOfflineDataOf',
  /** The phone number of whoever used this device before anybody else did: see `placeOf`. */
  'firstUser',
] as const;

/** Gone with the sign-out. */
export const keysOfOneSignIn = [login_storageTokenName, lxkd_loginStorgeName, lxkd_skipStorgeName] as const;

/**
 * Documents under work, which of them may be stored already, and the note of a visit in progress: each user of the device
 * has his own, and finds them again after others.
 */
export const keysOfDocuments = [
  xsStorageName,
  xsbjPStorageName,
  /** The money that the order under change holds. */
  'xsDefaultZjAndFyStorageName',
  xsckStorageName,
  cgStorageName,
  cgrkStorageName,
  ckStorageName,
  rkStorageName,
  dbStorageName,
  lxkd_xsdStorageName,
  lxkd_cgdStorageName,
  sentMarksStorageName,
  'visitNote',
] as const;

/** What else is not saved yet, searches and settings: they outlive a sign-out and go when somebody else signs in. */
export const keysOfOneUser = [
  'xsckDefaultZjAndFyStorageName',
  'cgDefaultZjAndFyStorageName',
  'cgrkDefaultZjAndFyStorageName',
  'xslxStorageName',
  'xsdlb_searchStorage',
  'xsckdlb_searchStorage',
  'ddwProductSelStorageName',
  'gross_margin_threshold',
  businessConfigStorageName,
  defaultKqRuleStorageName,
  visitStorageName,
  'offlineVisitNote',
  lxkd_kqpzName,
  lxkd_remindTimeStorageName,
  lxkd_xsthdStorageName,
  lxkd_xsthbjdStorageName,
  lxkd_cgthdStorageName,
  lxkd_cgthbjdStorageName,
  lxkd_xsdSearchStorageName,
  lxkd_bfSearchStorgeName,
  'lxkdxsdStyleStorageName',
  /** Whoever signs in next is asked before they go. */
  'waitingPhotos',
] as const;

/** So begin the keys of a user's unsaved changes to single records; the record's id follows. */
export const changesToRecords = [`${lxkd_xsbjdStorageName}-`, `${lxkd_cgbjdStorageName}-`] as const;

export type StorageKey =
  | (typeof keysOfTheDevice)[number]
  | (typeof keysOfOneSignIn)[number]
  | (typeof keysOfDocuments)[number]
  | (typeof keysOfOneUser)[number]
  | `${(typeof changesToRecords)[number]}${number}`;
