import type { LucideIcon } from 'lucide-react-native';
import ArrowRightLeft from 'lucide-react-native/icons/arrow-right-left';
import BadgePercent from 'lucide-react-native/icons/badge-percent';
import Banknote from 'lucide-react-native/icons/banknote';
import Boxes from 'lucide-react-native/icons/boxes';
import Building2 from 'lucide-react-native/icons/building-2';
import CalendarCheck from 'lucide-react-native/icons/calendar-check';
import Camera from 'lucide-react-native/icons/camera';
import ChartColumn from 'lucide-react-native/icons/chart-column';
import ChartLine from 'lucide-react-native/icons/chart-line';
import ChartPie from 'lucide-react-native/icons/chart-pie';
import ClipboardCheck from 'lucide-react-native/icons/clipboard-check';
import ClipboardList from 'lucide-react-native/icons/clipboard-list';
import Factory from 'lucide-react-native/icons/factory';
import FileBadge from 'lucide-react-native/icons/file-badge';
import FileInput from 'lucide-react-native/icons/file-input';
import FileOutput from 'lucide-react-native/icons/file-output';
import FilePenLine from 'lucide-react-native/icons/file-pen-line';
import FilePlus from 'lucide-react-native/icons/file-plus';
import Footprints from 'lucide-react-native/icons/footprints';
import HandCoins from 'lucide-react-native/icons/hand-coins';
import HousePlus from 'lucide-react-native/icons/house-plus';
import Inbox from 'lucide-react-native/icons/inbox';
import MapPinned from 'lucide-react-native/icons/map-pinned';
import NotebookTabs from 'lucide-react-native/icons/notebook-tabs';
import PackageOpen from 'lucide-react-native/icons/package-open';
import PackagePlus from 'lucide-react-native/icons/package-plus';
import PackageSearch from 'lucide-react-native/icons/package-search';
import PackageX from 'lucide-react-native/icons/package-x';
import PiggyBank from 'lucide-react-native/icons/piggy-bank';
import Presentation from 'lucide-react-native/icons/presentation';
import ReceiptText from 'lucide-react-native/icons/receipt-text';
import Send from 'lucide-react-native/icons/send';
import ShieldCheck from 'lucide-react-native/icons/shield-check';
import ShoppingCart from 'lucide-react-native/icons/shopping-cart';
import Stamp from 'lucide-react-native/icons/stamp';
import Store from 'lucide-react-native/icons/store';
import TableProperties from 'lucide-react-native/icons/table-properties';
import Target from 'lucide-react-native/icons/target';
import TrendingUp from 'lucide-react-native/icons/trending-up';
import Trophy from 'lucide-react-native/icons/trophy';
import Truck from 'lucide-react-native/icons/truck';
import Undo2 from 'lucide-react-native/icons/undo-2';
import WalletCards from 'lucide-react-native/icons/wallet-cards';
import Warehouse from 'lucide-react-native/icons/warehouse';

export type MenuGroup = 'sales' | 'purchase' | 'stock' | 'money' | 'papers' | 'logistics' | 'shared';

interface MenuPicture {
  codes: readonly string[];
  icon: LucideIcon;
  group: MenuGroup;
  /** The entry starts something; the others look something up. */
  starts?: true;
}

export const groupColors: Record<MenuGroup, { solid: string; pale: string }> = {
  sales: { solid: '#0A5577', pale: '#E0EDF3' },
  purchase: { solid: '#414E9A', pale: '#E8EAF6' },
  stock: { solid: '#7C4A12', pale: '#F6ECDD' },
  money: { solid: '#0A5F36', pale: '#E1F1E8' },
  papers: { solid: '#7A3A66', pale: '#F5E8F1' },
  logistics: { solid: '#505A14', pale: '#EEF0DA' },
  shared: { solid: '#44535F', pale: '#E7ECEF' },
};

export const menuPictures: readonly [MenuPicture, ...MenuPicture[]] = [
  { codes: ['xs1'], icon: FilePlus, group: 'sales', starts: true },
  { codes: ['xs2'], icon: ReceiptText, group: 'shared' },
  { codes: ['xs3', 'xs14'], icon: HousePlus, group: 'sales', starts: true },
  { codes: ['xs4'], icon: TableProperties, group: 'shared' },
  { codes: ['xs5'], icon: CalendarCheck, group: 'sales' },
  { codes: ['xs6'], icon: BadgePercent, group: 'sales' },
  { codes: ['xs7'], icon: Presentation, group: 'sales' },
  { codes: ['xs8'], icon: Store, group: 'sales' },
  { codes: ['xs9'], icon: Target, group: 'sales' },
  { codes: ['xs10'], icon: Footprints, group: 'sales', starts: true },
  { codes: ['xs11'], icon: WalletCards, group: 'sales' },
  { codes: ['xs12'], icon: Undo2, group: 'sales', starts: true },
  { codes: ['xs13'], icon: Camera, group: 'sales' },
  { codes: ['xs15'], icon: FilePenLine, group: 'sales', starts: true },
  { codes: ['cg1', 'cg6'], icon: ShoppingCart, group: 'purchase', starts: true },
  { codes: ['cg2', 'cg7'], icon: ClipboardList, group: 'shared' },
  { codes: ['cg3'], icon: PackageX, group: 'purchase' },
  { codes: ['cg4'], icon: Factory, group: 'purchase', starts: true },
  { codes: ['cg5'], icon: Building2, group: 'purchase' },
  { codes: ['zj1'], icon: ShieldCheck, group: 'papers' },
  { codes: ['zj2'], icon: FileBadge, group: 'papers' },
  { codes: ['zj3', 'cy1'], icon: Stamp, group: 'papers' },
  { codes: ['zj4'], icon: Inbox, group: 'papers' },
  { codes: ['ck1', 'ck10'], icon: PackagePlus, group: 'stock', starts: true },
  { codes: ['ck2', 'ck11'], icon: NotebookTabs, group: 'stock' },
  { codes: ['ck3', 'ck12'], icon: Boxes, group: 'stock' },
  { codes: ['ck4', 'ck13'], icon: FileOutput, group: 'stock', starts: true },
  { codes: ['ck5'], icon: FileInput, group: 'stock', starts: true },
  { codes: ['ck6'], icon: ArrowRightLeft, group: 'stock', starts: true },
  { codes: ['ck7'], icon: ClipboardCheck, group: 'stock' },
  { codes: ['ck8'], icon: Warehouse, group: 'stock' },
  { codes: ['ck9'], icon: PackageSearch, group: 'stock' },
  { codes: ['ck14'], icon: TrendingUp, group: 'stock' },
  { codes: ['cw1', 'cw5', 'cw9'], icon: HandCoins, group: 'money', starts: true },
  { codes: ['cw2', 'cw6'], icon: Banknote, group: 'money', starts: true },
  { codes: ['cw3', 'cw7'], icon: PiggyBank, group: 'money' },
  { codes: ['cw4', 'cw8'], icon: Trophy, group: 'money' },
  { codes: ['wl1'], icon: Truck, group: 'logistics' },
  { codes: ['wl2'], icon: Send, group: 'logistics' },
  { codes: ['wl3'], icon: PackageOpen, group: 'logistics' },
  { codes: ['wl4'], icon: MapPinned, group: 'logistics' },
  { codes: ['bb1'], icon: ChartLine, group: 'shared' },
  { codes: ['bb2'], icon: ChartPie, group: 'shared' },
  { codes: ['bb3'], icon: ChartColumn, group: 'shared' },
];

const byCode = new Map(
  menuPictures.flatMap((picture) => picture.codes.map((code) => [code, picture] as const)),
);

/** A code without a picture of its own shows the first one. */
export function pictureOf(code = ''): MenuPicture {
  return byCode.get(code) ?? menuPictures[0];
}
