export { AddressRows } from './address/AddressRows';
export { type Address, useAddress } from './address/useAddress';
export { AreaCell } from './cascade/AreaCell';
export { CascadePicker } from './cascade/CascadePicker';
export { type RegionChoice, RegionPicker } from './cascade/RegionPicker';
export { FilterModal, type FilterModalProps } from './filter/FilterModal';
export type { FilterTab, FilterValue } from './filter/filterTabs';
export {
  type Chosen,
  type FilterTabDef,
  type FilterTabs,
  type NamedTabs,
  type TitleOf,
  useFilterTabs,
} from './filter/useFilterTabs';
export { daysOf, daysTab, searchedTab, stateOrAllTab, statesTab, stateTab } from './filter/usualTabs';
export { MapLocationPicker } from './map/MapLocationPicker';
export type { PickedPlace } from './map/pickedPlace';
export { FileStrip } from './photos/FileStrip';
export { ImageGalleryView } from './photos/ImageGalleryView';
export { ImageThumbView } from './photos/ImageThumbView';
export { PhotoField } from './photos/PhotoField';
export { PhotoUploadSheet } from './photos/PhotoUploadSheet';
export { type PhotoKind, sendPhotos, startSending } from './photos/sendPhotos';
export { showPictures } from './photos/showPictures';
export { toFile } from './photos/toFile';
export { UnsentPhotos } from './photos/UnsentPhotos';
export { photographFor, photosOf, useWaitingPhotos } from './photos/useWaitingPhotos';
export { WaitingMark } from './photos/WaitingThumb';
export { dropPhotos, pictureOf, type WaitingPhoto } from './photos/waitingPhotos';
export { RecordPicker } from './RecordPicker';
export type { Choice } from './records';
export { SearchedCell } from './SearchedCell';
export { SearchedPicker } from './SearchedPicker';
export type { SortOption } from './sort/nextSort';
export { SortPicker } from './sort/SortPicker';
