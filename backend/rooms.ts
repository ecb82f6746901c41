import * as account from './accounts/account';
import * as closure from './accounts/closure';
import * as notices from './accounts/notices';
import * as phoneProof from './accounts/phoneProof';
import * as signIn from './accounts/signIn';
import * as counter from './books/counter';
import * as issuer from './books/issuer';
import * as memberships from './books/memberships';
import * as routes from './books/routes';
import * as settlements from './books/settlements';
import * as stock from './books/stock';
import * as terms from './books/terms';
import * as vouchers from './books/vouchers';
import * as addresses from './cart/addresses';
import * as cardPayments from './cart/cardPayments';
import * as cart from './cart/cart';
import * as coupons from './cart/coupons';
import * as payLinks from './cart/payLinks';
import * as payPage from './cart/payPage';
import * as perks from './cart/perks';
import * as streets from './cart/streets';
import * as assistant from './catalogue/assistant';
import * as categories from './catalogue/categories';
import * as favourites from './catalogue/favourites';
import * as home from './catalogue/home';
import * as listing from './catalogue/listing';
import * as pictures from './catalogue/pictures';
import * as products from './catalogue/products';
import * as stockAlerts from './catalogue/stockAlerts';
import * as stores from './catalogue/stores';
import * as cats from './cats';
import * as areas from './config/areas';
import * as settings from './config/settings';
import * as courierFace from './couriers/face';
import * as courierWork from './couriers/work';
import * as productPhotos from './editing/photos';
import * as mapViewer from './files/mapViewer';
import * as files from './files/store';
import * as health from './health';
import * as applicants from './history/applicants';
import * as bakery from './history/bakery';
import * as pastBusiness from './history/business';
import * as pastChats from './history/chats';
import * as pastInvoicing from './history/invoicing';
import * as lucia from './history/lucia';
import * as pastOrders from './history/orders';
import * as pool from './history/pool';
import * as pastRewards from './history/rewards';
import * as town from './history/town';
import * as warehouse from './history/warehouse';
import * as desks from './messaging/desks';
import * as inbox from './messaging/inbox';
import * as threads from './messaging/threads';
import * as orderActions from './orders/actions';
import * as orderDocuments from './orders/documents';
import * as orders from './orders/orders';
import * as orderPhotos from './orders/photos';
import * as returns from './orders/returns';
import * as tracking from './orders/tracking';
import * as photos from './photos';
import * as reviews from './reviews';
import * as challenges from './rewards/challenges';
import * as promos from './rewards/promos';
import * as referrals from './rewards/referrals';
import * as wheel from './rewards/wheel';
import * as staffAreas from './staff/areas';
import * as staffBoards from './staff/boards';
import * as staffCatalogue from './staff/catalogue';
import * as staffCategories from './staff/categories';
import * as staffCounter from './staff/counter';
import * as staffCouriers from './staff/couriers';
import * as staffInvoices from './staff/invoices';
import * as staffIssuer from './staff/issuer';
import * as staffOrders from './staff/orders';
import * as promotions from './staff/promotions';
import * as staffReports from './staff/reports';
import * as staffReturns from './staff/returns';
import * as staffRoutes from './staff/routes';
import * as staffSettings from './staff/settings';
import * as staffSettlements from './staff/settlements';
import * as staffStock from './staff/stock';
import * as storefront from './staff/storefront';
import * as team from './staff/team';
import * as staffVendors from './staff/vendors';
import * as applications from './vendor/applications';
import * as vendorMembership from './vendor/membership';
import * as vendorMoney from './vendor/money';
import * as vendorOptions from './vendor/options';
import * as owners from './vendor/owners';
import * as vendorProducts from './vendor/products';
import * as vendorReturns from './vendor/returns';
import * as seedProducts from './vendor/seedProducts';
import * as vendorStore from './vendor/store';
import * as vendorSuborders from './vendor/suborders';
import * as vendorVariants from './vendor/variants';

/** The parts of the backend. They are seeded in this order. */
export const rooms = {
  health,
  signIn,
  account,
  closure,
  phoneProof,
  notices,
  team,
  staffAreas,
  staffCouriers,
  staffCounter,
  staffCategories,
  staffCatalogue,
  staffStock,
  staffInvoices,
  staffIssuer,
  staffSettings,
  staffSettlements,
  staffVendors,
  staffReports,
  storefront,
  promotions,
  threads,
  inbox,
  desks,
  reviews,
  settings,
  areas,
  files,
  mapViewer,
  terms,
  stock,
  routes,
  settlements,
  memberships,
  issuer,
  vouchers,
  counter,
  categories,
  stores,
  products,
  seedProducts,
  productPhotos,
  listing,
  home,
  pictures,
  favourites,
  stockAlerts,
  assistant,
  cart,
  coupons,
  addresses,
  streets,
  perks,
  wheel,
  promos,
  challenges,
  referrals,
  payLinks,
  payPage,
  cardPayments,
  photos,
  cats,
  courierFace,
  orders,
  returns,
  tracking,
  orderPhotos,
  orderDocuments,
  orderActions,
  vendorProducts,
  vendorVariants,
  vendorOptions,
  vendorReturns,
  staffBoards,
  staffRoutes,
  staffReturns,
  staffOrders,
  courierWork,
  owners,
  vendorSuborders,
  vendorStore,
  vendorMoney,
  vendorMembership,
  applications,
  applicants,
  town,
  warehouse,
  pastBusiness,
  pastOrders,
  pastInvoicing,
  lucia,
  bakery,
  pool,
  pastChats,
  pastRewards,
};
