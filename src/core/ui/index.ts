export { AddedInView } from './AddedInView';
export { Badge } from './Badge';
export { BottomBar } from './BottomBar';
export { BrandMark } from './BrandMark';
export { Button } from './Button';
export { Caption } from './Caption';
export { Carousel } from './Carousel';
export { Cell } from './Cell';
export { card } from './card';
export { Checkbox } from './choices/Checkbox';
export { Chip } from './choices/Chip';
export { ColumnPicker } from './choices/ColumnPicker';
export { DateCell } from './choices/DateCell';
export { DatePicker } from './choices/DatePicker';
export type { DateMode } from './choices/dateColumns';
export { PickerCell } from './choices/PickerCell';
export { RadioRow } from './choices/RadioRow';
export { Switch } from './choices/Switch';
export { type Fact, Facts, type FactsProps } from './Facts';
export { FieldCard } from './FieldCard';
export { Figure } from './Figure';
export { FreezingView } from './FreezingView';
export { CellField, type CellFieldProps } from './fields/CellField';
export { Field } from './fields/Field';
export { FieldRow } from './fields/FieldRow';
export { FieldScroll } from './fields/FieldScroll';
export { FilterButton, type FilterButtonProps } from './fields/FilterButton';
export { FocusInView } from './fields/FocusInView';
export { NoteField } from './fields/NoteField';
export { Pointed } from './fields/Pointed';
export { ScopeButton } from './fields/ScopeButton';
export { SearchBar, type SearchBarProps } from './fields/SearchBar';
export { flexFrom } from './flexFrom';
export { Group } from './Group';
export { IconButton } from './IconButton';
export { IconGrid, type IconGridItem } from './IconGrid';
export { LongList } from './LongList';
export { type LeaveQuestion, Leaving, useHold, useHolds, useStay } from './leaving';
export { NameFirst } from './NameFirst';
export { NameLine } from './NameLine';
export {
  actionSheet,
  alertBox,
  type ConfirmQuestion,
  confirm,
  confirmDelete,
  ScrollableAlert,
  scrollableAlert,
} from './overlay/dialogs';
export { openSheet } from './overlay/openSheet';
export { PageOver } from './overlay/PageOver';
export { endStay, presentStay, toast } from './overlay/toast';
export { UiHost } from './overlay/UiHost';
export { useMenu } from './overlay/useMenu';
export { Page } from './Page';
export { PlusRow } from './PlusRow';
export { takeLead, useAddedInView, useContentInView } from './pageScroll';
export { PullRefresh } from './pull/PullRefresh';
export { Status, type StatusKind } from './Status';
export { Steps } from './Steps';
export { Dialog } from './sheets/Dialog';
export { LeaveButton, Sheet } from './sheets/Sheet';
export { spaced } from './spaced';
export { EmptyView } from './states/EmptyView';
export { FaultBoundary } from './states/FaultBoundary';
export { FooterView } from './states/FooterView';
export { LoadingBar, LoadingRows } from './states/LoadingRows';
export { LoadingView } from './states/LoadingView';
export { NoChoices } from './states/NoChoices';
export { OfflineStrip } from './states/OfflineStrip';
export { Refused } from './states/Refused';
export { useLate, Waiting } from './states/Waiting';
export { createStore, type Store } from './store';
export { TabHeaderView } from './TabHeaderView';
export { Txt, type TxtProps } from './Txt';
export { colors, radius, space, type TextSize, text, touch } from './theme';
export { useFontScale, useRoomForThree } from './useFontScale';
export { useInsets } from './useInsets';
export { doubleTapMs, useMeantTap } from './useMeantTap';
export { useUntouchable } from './useUntouchable';
