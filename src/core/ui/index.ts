export { Badge } from './Badge';
export { BottomBar } from './BottomBar';
export { BrandMark } from './BrandMark';
export { Button } from './Button';
export { Caption } from './Caption';
export { Carousel } from './Carousel';
export { Cell } from './Cell';
export { CellField, type CellFieldProps } from './CellField';
export { Checkbox } from './Checkbox';
export { Chip } from './Chip';
export type { ColumnOption } from './Column';
export { ColumnPicker } from './ColumnPicker';
export { DatePicker } from './DatePicker';
export { Dialog } from './Dialog';
export type { DateMode } from './dateColumns';
export { EmptyView } from './EmptyView';
export { type Fact, Facts, type FactsProps } from './Facts';
export { Field, type FieldProps } from './Field';
export { FieldRow } from './FieldRow';
export { FooterView } from './FooterView';
export { Group } from './Group';
export { IconButton } from './IconButton';
export { IconGrid, type IconGridItem } from './IconGrid';
export { LoadingRows } from './LoadingRows';
export { LoadingView } from './LoadingView';
export { OfflineStrip } from './OfflineStrip';
export {
  type ActionChoice,
  type AlertQuestion,
  actionSheet,
  alertBox,
  confirm,
  confirmDelete,
  type DialogButton,
  ScrollableAlert,
  scrollableAlert,
} from './overlay/dialogs';
export { openSheet } from './overlay/openSheet';
export { toast } from './overlay/toast';
export { UiHost } from './overlay/UiHost';
export { Page } from './Page';
export { PickerCell } from './PickerCell';
export { Pointed } from './Pointed';
export { RadioRow } from './RadioRow';
export { Refused } from './Refused';
export { SearchBar, type SearchBarProps } from './SearchBar';
export { Sheet } from './Sheet';
export { SheetScroll } from './SheetScroll';
export { Status, type StatusKind } from './Status';
export { Switch } from './Switch';
export { useSheetGuard } from './sheetGuard';
export { TabHeaderView, TabHeaderView as Tabs } from './TabHeaderView';
export { Txt, type TxtProps } from './Txt';
export { type Color, colors, radius, space, type TextSize, text, touch } from './theme';
export { useInsets } from './useInsets';
export { useMeantTap } from './useMeantTap';
