import type { LucideIcon } from 'lucide-react-native';
import BookOpen from 'lucide-react-native/icons/book-open';
import BriefcaseBusiness from 'lucide-react-native/icons/briefcase-business';
import Building2 from 'lucide-react-native/icons/building-2';
import CalendarClock from 'lucide-react-native/icons/calendar-clock';
import CircleUserRound from 'lucide-react-native/icons/circle-user-round';
import CloudDownload from 'lucide-react-native/icons/cloud-download';
import CloudOff from 'lucide-react-native/icons/cloud-off';
import Info from 'lucide-react-native/icons/info';
import MessageSquareText from 'lucide-react-native/icons/message-square-text';
import Phone from 'lucide-react-native/icons/phone';
import Printer from 'lucide-react-native/icons/printer';
import ScrollText from 'lucide-react-native/icons/scroll-text';
import SlidersHorizontal from 'lucide-react-native/icons/sliders-horizontal';
import { buildName, buildVersion, kfPhone } from '@/core/constants';
import { openRoute } from '@/core/nav';
import { dial } from '@/core/ports/dial';
import type { MenuType } from '../../../rules/mayOpen';
import { enterOfflineMode, openOfflineSettings } from './offlineEntries';

interface MineMenuEntry {
  title: string;
  icon: LucideIcon;
  press: () => void;
  menuType?: MenuType;
  /** Only with a network. */
  online?: true;
  /** It opens no screen of its own, or one that says little more. */
  plain?: true;
  /** What may stand at its right. */
  shows?: 'unread' | 'release';
}

const callHotline = () => dial(kfPhone.split(',')[0] ?? '');

/** The rows of the mine tab in their order, each group on a ground of its own. */
export const mineGroups: readonly (readonly MineMenuEntry[])[] = [
  [
    {
      title: '我的消息',
      icon: MessageSquareText,
      press: () => openRoute('我的消息'),
      menuType: 2,
      shows: 'unread',
    },
    { title: '个人中心', icon: CircleUserRound, press: () => openRoute('个人中心'), menuType: 2 },
    { title: '企业中心', icon: Building2, press: () => openRoute('企业信息'), menuType: 1 },
    { title: '开通企业', icon: BriefcaseBusiness, press: () => openRoute('开通企业'), menuType: 0 },
  ],
  [
    { title: '打印设置', icon: Printer, press: () => openRoute('打印设置'), menuType: 2 },
    { title: '开单设置', icon: SlidersHorizontal, press: () => openRoute('开单设置'), menuType: 1 },
    { title: '考勤', icon: CalendarClock, press: () => openRoute('考勤'), menuType: 1 },
  ],
  [
    { title: '离线配置', icon: CloudDownload, press: openOfflineSettings, menuType: 1, online: true },
    { title: '进入离线模式', icon: CloudOff, press: enterOfflineMode, menuType: 1 },
  ],
  [
    { title: '新手指南', icon: BookOpen, press: () => openRoute('新手指南'), menuType: 1 },
    { title: '协议与隐私', icon: ScrollText, press: () => openRoute('协议与隐私') },
    { title: `客服热线：${kfPhone}`, icon: Phone, press: callHotline, plain: true },
    {
      title: `${buildName}：${buildVersion}`,
      icon: Info,
      press: () => openRoute('关于Brisvane'),
      plain: true,
      shows: 'release',
    },
  ],
];
