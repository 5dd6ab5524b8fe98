import { Platform, StatusBar } from 'react-native';
import { settings } from './settings';

export const host = settings.apiBase;
export const imgserver = settings.imageServer;
export const buildVersion = '1.2.74';
export const buildName = '正式版';
/** The client version that every request names; not the one shown to the user. */
export const numberRequestedVersion = '1.1.5';
export const appId = settings.wechatAppId;
export const miniAppId = settings.wechatMiniAppId;
export const kfPhone = settings.hotline;

export const pageSizeNum = 30;
export const pageSizefiftyNum = 50;

/** Metres. */
export const locationRange = 50;
export const dklocationRange = 300;
/** Hours before the start and after the end of the working day. */
export const kq_sNum = 2;
export const kq_eNum = 6;
/** Megabytes. */
export const uploadMaxSize = 5;

export const DB_name = 'bsvSqlite';
export const barHeight = Platform.OS === 'android' ? (StatusBar.currentHeight ?? 0) : 0;

export const classicBluetoothConnectionOptions = {
  CONNECTOR_TYPE: 'rfcomm',
  DELIMITER: '\n',
  DEVICE_CHARSET: Platform.OS === 'ios' ? 1536 : 'gb2312',
} as const;

// Documents not yet saved.
export const xsStorageName = 'xsbusinessStorage';
export const xsckStorageName = 'xsckbusinessStorage';
export const cgStorageName = 'cgbusinessStorage';
export const cgrkStorageName = 'cgrkbusinessStorage';
export const ckStorageName = 'ckbusinessStorage';
export const rkStorageName = 'rkbusinessStorage';
export const dbStorageName = 'dbbusinessStorage';
export const xsbjPStorageName = 'xsbj_p_storageName';
/** What was sent and not answered. */
export const sentMarksStorageName = 'sentMarksStorage';

// Login and offline work.
export const login_storageTokenName = 'bsv_rn_login_token';
export const login_storageName = 'bsv_app_login';
export const lxkd_loginStorgeName = 'lxkdOfflineLoginStorageName';
export const lxkd_skipStorgeName = 'lxkdOfflineskipStorageName';
export const lxkd_kqpzName = 'lxpzStorage';
export const lxkd_remindTimeStorageName = 'lxpzRemindTime';
export const lxkd_xsdStorageName = 'lxkdxsdSaveStorageName';
export const lxkd_xsbjdStorageName = 'lxkdxsEditdSaveStorageName';
export const lxkd_xsthdStorageName = 'lxkdxsthdSaveStorageName';
export const lxkd_xsthbjdStorageName = 'lxkdxsthbjdSaveStorageName';
export const lxkd_cgdStorageName = 'lxkdcgdSaveStorageName';
export const lxkd_cgbjdStorageName = 'lxkdcgbjdSaveStorageName';
export const lxkd_cgthdStorageName = 'lxkdcgthdSaveStorageName';
export const lxkd_cgthbjdStorageName = 'lxkdcgthbjdSaveStorageName';
export const lxkd_xsdSearchStorageName = 'lxkdxsdSearchStorageName';
export const lxkd_bfSearchStorgeName = 'lxdfbfSearchStorageName';

// Settings and caches.
export const deviceTokenStorageName = 'brisvane-token';
export const businessConfigStorageName = 'businessConfigStorage';
export const printWidthStorageName = 'brisvane-prindwidth';
export const printSaleNumShowStorageName = 'printSaleNumShowStorage';
export const printSaleOrderSetStorageName = 'printSaleOrderSetStorage';
export const printerStorageName = 'bsv_rn_printer_name';
export const printerTypeStorageName = 'bsv_rn_printer_bluethooth_type';
export const firstNoticeGuideStorage = 'firstGuideStorage';
export const defaultKqRuleStorageName = 'defaultKqRuleStorage';
export const visitStorageName = 'visitData';
export const applicationMenuStorageName = 'application_menu_storate_bsv';

// Device events that explain a permission while the system asks for it.
export const en_showPermissionNote = 'showPermissionNote';
export const en_closePermissionNote = 'closePermissionNote';
