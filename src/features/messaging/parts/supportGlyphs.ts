import Banknote from 'lucide-react-native/icons/banknote';
import Camera from 'lucide-react-native/icons/camera';
import Clock from 'lucide-react-native/icons/clock';
import MessageCircle from 'lucide-react-native/icons/message-circle';
import Package from 'lucide-react-native/icons/package';
import PackageCheck from 'lucide-react-native/icons/package-check';
import ScanSearch from 'lucide-react-native/icons/scan-search';
import Truck from 'lucide-react-native/icons/truck';

import type { IconType } from '@/design/feedback/ToneIcon';
import type { SupportGlyph } from '@/features/messaging/rules/supportGuide';

export const SUPPORT_GLYPHS: Record<SupportGlyph, IconType> = {
  clock: Clock,
  packageCheck: PackageCheck,
  truck: Truck,
  camera: Camera,
  scanSearch: ScanSearch,
  message: MessageCircle,
  package: Package,
  money: Banknote,
};
