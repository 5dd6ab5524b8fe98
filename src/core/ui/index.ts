export { Badge, type BadgeProps } from './Badge';
export { BottomBar, type BottomBarProps } from './BottomBar';
export { BrandMark } from './BrandMark';
export { Button, type ButtonKind, type ButtonProps } from './Button';
export { Caption } from './Caption';
export { Carousel, type CarouselItem, type CarouselProps } from './Carousel';
export { Cell, type CellProps } from './Cell';
export { CellField, type CellFieldProps } from './CellField';
export { Checkbox, type CheckboxProps } from './Checkbox';
export { Chip, type ChipProps } from './Chip';
export type { ColumnOption } from './Column';
export { ColumnPicker, type ColumnPickerProps } from './ColumnPicker';
export { DatePicker, type DatePickerProps } from './DatePicker';
export { Dialog, type DialogProps } from './Dialog';
export type { DateMode } from './dateColumns';
export { EmptyView, type EmptyViewProps } from './EmptyView';
export { type Fact, Facts, type FactsProps } from './Facts';
export { Field, type FieldProps } from './Field';
export type { FieldKeyboard } from './FieldInput';
export { FieldRow, type FieldRowProps } from './FieldRow';
export { FooterView, type FooterViewProps } from './FooterView';
export { Group, type GroupProps } from './Group';
export { IconButton, type IconButtonProps } from './IconButton';
export { IconGrid, type IconGridItem, type IconGridProps } from './IconGrid';
export { LoadingRows, type LoadingRowsProps } from './LoadingRows';
export { LoadingView, type LoadingViewProps } from './LoadingView';
export { OfflineStrip, type OfflineStripProps } from './OfflineStrip';
export {
  type ActionChoice,
  type AlertQuestion,
  actionSheet,
  alertBox,
  type ConfirmQuestion,
  confirm,
  confirmDelete,
  type DialogButton,
  ScrollableAlert,
  scrollableAlert,
} from './overlay/dialogs';
export { openSheet } from './overlay/openSheet';
export { toast } from './overlay/toast';
export { UiHost } from './overlay/UiHost';
export { Page, type PageProps } from './Page';
export { PickerCell, type PickerCellProps } from './PickerCell';
export { Pointed, type PointedProps } from './Pointed';
export { RadioRow, type RadioRowProps } from './RadioRow';
export { Refused, type RefusedProps } from './Refused';
export { SearchBar, type SearchBarProps } from './SearchBar';
export { Sheet, type SheetProps } from './Sheet';
export { SheetScroll, type SheetScrollProps } from './SheetScroll';
export { Status, type StatusKind, type StatusProps } from './Status';
export { Switch, type SwitchProps } from './Switch';
export { useSheetGuard } from './sheetGuard';
export { type TabHeaderProps, TabHeaderView, TabHeaderView as Tabs } from './TabHeaderView';
export { Txt, type TxtProps } from './Txt';
export { type Color, colors, radius, space, type TextSize, text, touch } from './theme';
export { useInsets } from './useInsets';
export { useMeantTap } from './useMeantTap';
