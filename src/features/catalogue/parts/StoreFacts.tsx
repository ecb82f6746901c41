import BadgeCheck from 'lucide-react-native/icons/badge-check';
import MapPin from 'lucide-react-native/icons/map-pin';
import Package from 'lucide-react-native/icons/package';
import Store from 'lucide-react-native/icons/store';

import { HStack } from '@/design/HStack';
import type { StoreFact } from '@/features/catalogue/rules/storeFacts';
import { StatusBadge } from '@/ui/blocks/StatusBadge';

const ICONS = { official: BadgeCheck, products: Package, pickup: MapPin, stores: Store };

export function StoreFacts({ facts, variant }: { facts: StoreFact[]; variant: 'soft' | 'inverse' }) {
  return (
    <HStack className="flex-wrap gap-sm">
      {facts.map(({ kind, label, tone }) => (
        <StatusBadge key={kind} label={label} tone={tone} variant={variant} icon={ICONS[kind]} />
      ))}
    </HStack>
  );
}
