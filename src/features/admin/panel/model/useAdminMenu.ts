import BadgePercent from 'lucide-react-native/icons/badge-percent';
import Banknote from 'lucide-react-native/icons/banknote';
import Bike from 'lucide-react-native/icons/bike';
import Boxes from 'lucide-react-native/icons/boxes';
import Calculator from 'lucide-react-native/icons/calculator';
import ChartColumn from 'lucide-react-native/icons/chart-column';
import Gift from 'lucide-react-native/icons/gift';
import LayoutGrid from 'lucide-react-native/icons/layout-grid';
import LifeBuoy from 'lucide-react-native/icons/life-buoy';
import MapPinned from 'lucide-react-native/icons/map-pinned';
import MessagesSquare from 'lucide-react-native/icons/messages-square';
import Package from 'lucide-react-native/icons/package';
import PanelsTopLeft from 'lucide-react-native/icons/panels-top-left';
import ReceiptText from 'lucide-react-native/icons/receipt-text';
import Route from 'lucide-react-native/icons/route';
import Star from 'lucide-react-native/icons/star';
import Store from 'lucide-react-native/icons/store';
import Sun from 'lucide-react-native/icons/sun';
import Tag from 'lucide-react-native/icons/tag';
import TrendingUp from 'lucide-react-native/icons/trending-up';
import Trophy from 'lucide-react-native/icons/trophy';
import Undo2 from 'lucide-react-native/icons/undo-2';
import Users from 'lucide-react-native/icons/users';
import Wallet from 'lucide-react-native/icons/wallet';

import { useTranslation } from '@/core/format/translation';
import { useSession } from '@/core/session/SessionProvider';
import type { IconType } from '@/design/feedback/ToneIcon';
import { type AdminSectionKey, type MenuCounts, sectionEntries } from '@/shell/tabs/adminSections';

const SECTION_ICONS: Record<AdminSectionKey, IconType> = {
  today: Sun,
  sales: TrendingUp,
  orders: Package,
  routes: Route,
  couriers: Bike,
  cash: Wallet,
  counter: Calculator,
  areas: MapPinned,
  returns: Undo2,
  categories: LayoutGrid,
  products: Tag,
  offers: BadgePercent,
  stock: Boxes,
  storefront: PanelsTopLeft,
  promos: Gift,
  vendors: Store,
  settlements: Banknote,
  reports: ChartColumn,
  invoices: ReceiptText,
  'best-sellers': Trophy,
  support: LifeBuoy,
  'store-chats': MessagesSquare,
  reviews: Star,
  team: Users,
};

/** The sections of the back office that this account may open. */
export function useAdminMenu(counts: MenuCounts = {}) {
  const { t } = useTranslation();
  const { can } = useSession();
  return sectionEntries(t, can, counts).map((entry) => ({ ...entry, icon: SECTION_ICONS[entry.key] }));
}
