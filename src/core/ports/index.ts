export { HtmlContentView } from './html/HtmlContentView';
export type { GeoPoint } from './map/gcj02';
export { MapView } from './map/MapView';
export { askPermission, openAppSettings } from './permissions';
export { type PrinterDevice, printerPort } from './printer';
export { saveImage } from './saveImage';
export { BarcodeScanner } from './scanner/BarcodeScanner';
export {
  canShare,
  type ShareAnswer,
  shareImage,
  shareMiniProgram,
} from './share';
export { captureView } from './viewShot';
