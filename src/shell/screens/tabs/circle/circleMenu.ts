import FileSearch from 'lucide-react-native/icons/file-search';
import Gavel from 'lucide-react-native/icons/gavel';
import Handshake from 'lucide-react-native/icons/handshake';
import Heart from 'lucide-react-native/icons/heart';
import ListPlus from 'lucide-react-native/icons/list-plus';
import MapPin from 'lucide-react-native/icons/map-pin';
import Megaphone from 'lucide-react-native/icons/megaphone';
import PackageOpen from 'lucide-react-native/icons/package-open';
import PackageSearch from 'lucide-react-native/icons/package-search';
import Store from 'lucide-react-native/icons/store';
import ThumbsUp from 'lucide-react-native/icons/thumbs-up';
import TicketPercent from 'lucide-react-native/icons/ticket-percent';
import UserCheck from 'lucide-react-native/icons/user-check';
import UserSearch from 'lucide-react-native/icons/user-search';
import Users from 'lucide-react-native/icons/users';
import type { AreaEntry } from '../../menu/areaEntry';

export const publishing: AreaEntry = {
  key: '发布商户',
  name: '商圈模块',
  screen: '商户信息列表',
  menuType: 2,
  icon: Store,
  group: 'sales',
  starts: true,
};

export const circleMenu: readonly AreaEntry[] = [
  { key: '我的供货商', icon: Handshake, group: 'purchase' },
  { key: '优惠券', menuType: 1, icon: TicketPercent, group: 'money' },
  { key: '供货商推荐', icon: ThumbsUp, group: 'purchase' },
  { key: '商圈我的收货', text: '我的收货', icon: PackageOpen, group: 'logistics' },
  { key: '商圈产品证件', text: '证件查询', icon: FileSearch, group: 'papers' },
  { key: '找经销商', menuType: 2, icon: UserSearch, group: 'sales' },
  { key: '找产品', menuType: 2, icon: PackageSearch, group: 'sales' },
  publishing,
  { key: '批量报货', icon: ListPlus, group: 'purchase', starts: true },
  { key: '本地经销商', icon: MapPin, group: 'sales' },
  { key: '我的关注', menuType: 2, icon: Heart, group: 'shared' },
  { key: '我的公告', icon: Megaphone, group: 'shared' },
  { key: '客户数据', icon: Users, group: 'shared' },
  { key: '产品经销申诉', icon: Gavel, group: 'shared' },
  { key: '账户关系请求', text: '审核账户关系', menuType: 2, icon: UserCheck, group: 'shared' },
];
