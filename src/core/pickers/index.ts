export { HtmlBody } from '../ports/html/HtmlBody';
export { AddressRows } from './address/AddressRows';
export {
  type AddressRecord,
  type AddressSpelling,
  type AddressValue,
  addressBody,
  addressOfRecord,
} from './address/addressValue';
export { type Address, useAddress } from './address/useAddress';
export { CascadePicker, type CascadePickerProps } from './cascade/CascadePicker';
export type { CascadeFormat, Preselection } from './cascade/cascadePath';
export { type RegionChoice, RegionPicker, type RegionPickerProps } from './cascade/RegionPicker';
export { FilterModal, type FilterModalProps } from './filter/FilterModal';
export type { DataFormat, FilterTab, FilterValue } from './filter/filterTabs';
export { type FilterTabDef, type FilterTabs, useFilterTabs } from './filter/useFilterTabs';
export { MapLocationPicker, type MapLocationPickerProps } from './map/MapLocationPicker';
export type { PickedPlace } from './map/pickedPlace';
export { chooseOfflinePhoto, type OfflinePicture, uploadPhoto } from './photos/choosePhoto';
export type { ImageEntry } from './photos/galleryStep';
export { ImageGalleryView, type ImageGalleryViewProps } from './photos/ImageGalleryView';
export { ImageThumbView, type ImageThumbViewProps } from './photos/ImageThumbView';
export { PhotoField, type PhotoFieldProps } from './photos/PhotoField';
export { PhotoUploadSheet, type PhotoUploadSheetProps } from './photos/PhotoUploadSheet';
export { RecordPicker, type RecordPickerProps } from './RecordPicker';
export type { Choice } from './records';
export type { SortOption } from './sort/nextSort';
export { SortPicker } from './sort/SortPicker';
