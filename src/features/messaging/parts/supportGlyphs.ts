/*
 * Maps the names used by the support guide to icon components, so that the rules can name a glyph
 * without importing any icons. SupportGuide and RuleDetail look their icons up here.
 */
import Banknote from 'lucide-react-native/icons/banknote';
import Camera from 'lucide-react-native/icons/camera';
import Clock from 'lucide-react-native/icons/clock';
import KeyRound from 'lucide-react-native/icons/key-round';
import MessageCircle from 'lucide-react-native/icons/message-circle';
import Package from 'lucide-react-native/icons/package';
import PackageCheck from 'lucide-react-native/icons/package-check';
import ScanSearch from 'lucide-react-native/icons/scan-search';
import Truck from 'lucide-react-native/icons/truck';
import Undo2 from 'lucide-react-native/icons/undo-2';
import Wallet from 'lucide-react-native/icons/wallet';
import Wrench from 'lucide-react-native/icons/wrench';

import type { IconType } from '@/design/feedback/ToneIcon';
import type { SupportGlyph } from '@/features/messaging/rules/supportGuide';

/**
 * The Record type makes the compiler demand an icon for every SupportGlyph, so a new glyph can't
 * be forgotten here.
 */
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

/**
 * Looked up by the `kind` of a protection in SupportGuide, so a new kind needs an entry here.
 */
export const PROTECTION_ICONS = { regret: Undo2, defect: Wrench, pin: KeyRound, onePayment: Wallet };
