import PackageCheck from 'lucide-react-native/icons/package-check';
import Stamp from 'lucide-react-native/icons/stamp';
import Star from 'lucide-react-native/icons/star';
import Store from 'lucide-react-native/icons/store';

export const CHALLENGE_ICONS = { stamps: Stamp, orders: PackageCheck, stores: Store, reviews: Star };
