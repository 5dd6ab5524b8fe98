export { createDatabase, type Database, openDriver, type Sql, type SqlValue, type Written } from './database';
export { download } from './download';
export { exitApp } from './exitApp';
export type { LocalFile } from './filePart';
export { HtmlBody } from './html/HtmlBody';
export { type Destination, dial, openLink, routeLinks } from './links';
export { type Fix, getFix, watchFixes } from './location';
export type { GeoPoint } from './map/gcj02';
export { MapView } from './map/MapView';
export type { MapCamera, MapMarker, MapViewProps } from './map/mapTypes';
export { type Address, addressOf, type Place, searchInCity, searchNearby } from './map/places';
export { getNetwork, watchNetwork } from './network';
export { askPermission, openAppSettings, type Permission } from './permissions';
export { type LocalPhoto, type PhotoOptions, photoCancelled, pickPhoto, takePhoto } from './photos';
export { type PrinterDevice, type PrinterPort, printerPort } from './printer';
export { saveImage } from './saveImage';
export { BarcodeScanner } from './scanner/BarcodeScanner';
export type { BarcodeScannerProps } from './scanner/scannerTypes';
export { secureStorage } from './secureStorage';
export {
  canShare,
  type MiniProgramCard,
  registerShare,
  type ShareAnswer,
  shareImage,
  shareMiniProgram,
} from './share';
export { type CaptureOptions, captureView } from './viewShot';
