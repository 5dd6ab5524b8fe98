import type { LucideIcon } from 'lucide-react-native';
import BadgePercent from 'lucide-react-native/icons/badge-percent';
import Boxes from 'lucide-react-native/icons/boxes';
import Factory from 'lucide-react-native/icons/factory';
import FilePlus from 'lucide-react-native/icons/file-plus';
import Footprints from 'lucide-react-native/icons/footprints';
import Handshake from 'lucide-react-native/icons/handshake';
import HousePlus from 'lucide-react-native/icons/house-plus';
import NotebookTabs from 'lucide-react-native/icons/notebook-tabs';
import PackagePlus from 'lucide-react-native/icons/package-plus';
import PackageSearch from 'lucide-react-native/icons/package-search';
import ShoppingCart from 'lucide-react-native/icons/shopping-cart';
import Trophy from 'lucide-react-native/icons/trophy';
import Undo2 from 'lucide-react-native/icons/undo-2';
import UserSearch from 'lucide-react-native/icons/user-search';
import Users from 'lucide-react-native/icons/users';
import type { AreaEntry } from '../menu/areaEntry';
import { publishing } from '../tabs/circle/circleMenu';

interface GuideCard {
  title: string;
  icon: LucideIcon;
  text: string;
  tiles: readonly AreaEntry[];
  /** Tiles of one row, where they are not four. */
  columns?: 3;
}

export const guideCards: readonly GuideCard[] = [
  {
    title: '商圈互联',
    icon: Handshake,
    text: '向供货商报货、与供货商对账；发布商户信息，让线上线下的信息保持一致；在全国范围内找经销商、找产品。',
    tiles: [
      { key: '我的供货商', icon: Handshake, group: 'purchase' },
      publishing,
      { key: '找经销商', menuType: 2, icon: UserSearch, group: 'sales' },
      { key: '找产品', menuType: 2, icon: PackageSearch, group: 'sales' },
    ],
  },
  {
    title: '商品管理',
    icon: Boxes,
    text: '录入、修改和删除商品。录入后的商品可以用来开单销售，客户也可以直接订货。',
    tiles: [
      { key: '新增商品', menuType: 1, icon: PackagePlus, group: 'stock', starts: true },
      { key: '商品管理', menuType: 1, icon: NotebookTabs, group: 'stock' },
    ],
  },
  {
    title: '客户和供货商',
    icon: Users,
    text: '销售单据从客户中选择，采购单据从供货商中选择，请先把往来单位录入系统。',
    tiles: [
      { key: '新增客户', icon: HousePlus, group: 'sales', starts: true },
      { key: '新增供货商', icon: Factory, group: 'purchase', starts: true },
    ],
  },
  {
    title: '开单',
    icon: FilePlus,
    text: '在手机上录入销售单、销售出库单、销售退货单，以及采购单、采购入库单和采购退货单。',
    columns: 3,
    tiles: [
      { key: '新增销售单', icon: FilePlus, group: 'sales', starts: true },
      {
        key: '修改销售退货单',
        text: '新增销售退货单',
        icon: Undo2,
        group: 'sales',
        starts: true,
      },
      { key: '新增采购单', icon: ShoppingCart, group: 'purchase', starts: true },
      {
        key: '新增采购退货单',
        text: '新增采购退货',
        name: '修改采购退货单',
        icon: Undo2,
        group: 'purchase',
        starts: true,
      },
    ],
  },
  {
    title: '业务推广',
    icon: BadgePercent,
    text: '设置多种类型的促销活动；按拜访线路拜访客户并查看历史记录；随时查看业务奖励明细。',
    columns: 3,
    tiles: [
      { key: '促销活动', icon: BadgePercent, group: 'sales' },
      {
        key: '拜访',
        text: '选择拜访线路',
        name: '拜访线路',
        icon: Footprints,
        group: 'sales',
        starts: true,
      },
      { key: '业务奖励', icon: Trophy, group: 'money' },
    ],
  },
];
