import ClipboardList from 'lucide-react-native/icons/clipboard-list';
import Flame from 'lucide-react-native/icons/flame';
import Megaphone from 'lucide-react-native/icons/megaphone';
import Scale from 'lucide-react-native/icons/scale';
import ShoppingCart from 'lucide-react-native/icons/shopping-cart';
import Target from 'lucide-react-native/icons/target';
import Ticket from 'lucide-react-native/icons/ticket';
import WalletCards from 'lucide-react-native/icons/wallet-cards';
import { openRoute } from '@/core/nav';

/** What a buyer does with one supplier, and the way there. */
export const supplierEntries = (supplier: { supplierId: number; supplierName?: string }) => ({
  orders: { text: '我的订单', icon: ClipboardList, run: () => openRoute('mysupplierorders', supplier) },
  order: { text: '报货', icon: ShoppingCart, run: () => openRoute('报货', supplier) },
  announcements: { text: '公告', icon: Megaphone, run: () => openRoute('供货商公告列表', supplier) },
  hotSpots: { text: '销售热点', icon: Flame, run: () => openRoute('供货商销售热点', supplier) },
  targets: { text: '销售目标', icon: Target, run: () => openRoute('销售目标', supplier) },
  expenses: { text: '费用列表', icon: WalletCards, run: () => openRoute('费用列表', supplier) },
  reconciliations: { text: '对账列表', icon: Scale, run: () => openRoute('对账列表', supplier) },
  coupons: { text: '优惠券', icon: Ticket, run: () => openRoute('供货商优惠券', supplier) },
});
