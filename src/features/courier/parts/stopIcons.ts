import House from 'lucide-react-native/icons/house';
import Store from 'lucide-react-native/icons/store';

export const STOP_ICONS = { pickup: Store, delivery: House };
