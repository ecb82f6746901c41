import BadgePercent from 'lucide-react-native/icons/badge-percent';
import Banknote from 'lucide-react-native/icons/banknote';
import ChartColumn from 'lucide-react-native/icons/chart-column';
import CircleUserRound from 'lucide-react-native/icons/circle-user-round';
import Clock from 'lucide-react-native/icons/clock';
import Crown from 'lucide-react-native/icons/crown';
import Heart from 'lucide-react-native/icons/heart';
import House from 'lucide-react-native/icons/house';
import LayoutDashboard from 'lucide-react-native/icons/layout-dashboard';
import LayoutGrid from 'lucide-react-native/icons/layout-grid';
import MessageCircle from 'lucide-react-native/icons/message-circle';
import Package from 'lucide-react-native/icons/package';
import PackageCheck from 'lucide-react-native/icons/package-check';
import PackageSearch from 'lucide-react-native/icons/package-search';
import Route from 'lucide-react-native/icons/route';
import ShoppingBag from 'lucide-react-native/icons/shopping-bag';
import ShoppingCart from 'lucide-react-native/icons/shopping-cart';
import Store from 'lucide-react-native/icons/store';
import Tag from 'lucide-react-native/icons/tag';
import Undo2 from 'lucide-react-native/icons/undo-2';

export const CUSTOMER_ICONS = {
  home: House,
  categories: LayoutGrid,
  cart: ShoppingCart,
  favorites: Heart,
  orders: Package,
  messages: MessageCircle,
  profile: CircleUserRound,
};

/** For the tabs and the rows of the store hub. */
export const VENDOR_ICONS = {
  suborders: Package,
  products: Tag,
  messages: MessageCircle,
  settlements: Banknote,
  store: Store,
  insights: ChartColumn,
  offers: BadgePercent,
  returns: Undo2,
  hours: Clock,
  membership: Crown,
  profile: CircleUserRound,
};

export const PANEL_ICONS = { panel: LayoutDashboard, orders: Package, shop: ShoppingBag, profile: CircleUserRound };

export const COURIER_ICONS = {
  route: Route,
  available: PackageSearch,
  delivered: PackageCheck,
  profile: CircleUserRound,
};
