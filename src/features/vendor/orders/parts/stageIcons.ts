import Bike from 'lucide-react-native/icons/bike';
import Camera from 'lucide-react-native/icons/camera';
import CircleCheck from 'lucide-react-native/icons/circle-check';
import CircleX from 'lucide-react-native/icons/circle-x';
import Hourglass from 'lucide-react-native/icons/hourglass';
import List from 'lucide-react-native/icons/list';
import Package from 'lucide-react-native/icons/package';
import PackageCheck from 'lucide-react-native/icons/package-check';
import Truck from 'lucide-react-native/icons/truck';

import type { VendorStep } from '@/core/format/stepLabels';
import type { IconType } from '@/design/feedback/ToneIcon';

export const STAGE_ICONS = {
  all: List,
  pending: Package,
  ready: Hourglass,
  picked_up: Truck,
  delivered: CircleCheck,
  cancelled: CircleX,
};

export const STEP_ICONS: Record<VendorStep, IconType> = {
  photo: Camera,
  markReady: PackageCheck,
  noCourier: STAGE_ICONS.ready,
  courierComing: Bike,
  onTheWay: STAGE_ICONS.picked_up,
  delivered: STAGE_ICONS.delivered,
  cancelled: STAGE_ICONS.cancelled,
};
