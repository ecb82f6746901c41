/*
 * Shows two timelines that share one position. The button moves it forward and both lists redraw,
 * one with order milestones and one with delivery stops, some of them failed.
 */
import Bike from 'lucide-react-native/icons/bike';
import House from 'lucide-react-native/icons/house';
import Package from 'lucide-react-native/icons/package';
import ReceiptText from 'lucide-react-native/icons/receipt-text';
import { useState } from 'react';

import { ActionButton } from '@/design/buttons/ActionButton';
import { HStack } from '@/design/HStack';
import { VStack } from '@/design/VStack';
import { Steps, type TimelineStep } from '@/ui/blocks/Steps';

const MILESTONES: TimelineStep[] = [
  { key: 'placed', title: 'Recibimos tu pedido', caption: '10:35', icon: ReceiptText },
  { key: 'ready', title: 'Las tiendas preparan tus productos', caption: '10:52', icon: Package },
  { key: 'route', title: 'Va en camino', icon: Bike },
  { key: 'home', title: 'Entregado', icon: House },
];

/**
 * The reasons say what to look for: one sits on a step that has not failed, another on a failed
 * step that still lies ahead when the position is 2.
 */
const STOPS: TimelineStep[] = [
  { key: '1', title: 'Panadería Sol', caption: '11:02' },
  { key: '2', title: 'Lucía Andrade', caption: '11:20', failed: true, reason: 'Nadie abrió la puerta' },
  { key: '3', title: 'Mateo Vera', reason: 'No se muestra' },
  { key: '4', title: 'Elena Ponce', failed: true, reason: 'Tampoco' },
];

export function TimelineSection() {
  // Five positions for four steps: 0 to 3 point at a step and 4 lies past the last. From 2 it goes
  // to 3, 4 and back to 0.
  const [at, setAt] = useState(2);
  // The key of each list is that of its first step, "placed" or "1", so neither array may be
  // empty.
  return (
    <VStack className="gap-lg">
      <ActionButton size="sm" tone="secondary" label="Siguiente paso" onPress={() => setAt((at + 1) % 5)} />
      <HStack className="flex-wrap gap-xl">
        {[MILESTONES, STOPS].map((steps) => (
          <VStack key={steps[0]!.key} className="min-w-column-xxl flex-1">
            <Steps steps={steps} currentIndex={at} />
          </VStack>
        ))}
      </HStack>
    </VStack>
  );
}
