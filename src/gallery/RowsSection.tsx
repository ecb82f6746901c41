/*
 * Lays out list rows, a hub menu, a segmented list and icon discs with counters. All content is
 * fixed and there is no state, so pressing a row has no effect beyond its own feedback. The
 * samples vary one thing at a time: with or without a handler, a caption, a count or a tone.
 */
import Bell from 'lucide-react-native/icons/bell';
import MapPin from 'lucide-react-native/icons/map-pin';
import Store from 'lucide-react-native/icons/store';
import Trash from 'lucide-react-native/icons/trash-2';
import { View } from 'react-native';

import { IconButton } from '@/design/buttons/IconButton';
import { CountBubble } from '@/design/feedback/CountBubble';
import { ToneIcon } from '@/design/feedback/ToneIcon';
import { HubMenu } from '@/design/rows/HubMenu';
import { ListRow } from '@/design/rows/ListRow';
import { RowGroup } from '@/design/rows/RowGroup';
import { RowSegment } from '@/design/rows/RowSegment';
import { badgeSize, type BadgeSize } from '@/design/tokens/scales';
import { VStack } from '@/design/VStack';
import { Samples } from '@/gallery/Samples';

/**
 * Gives rows and buttons a handler without an effect. "Solo un título" and "Dirección" get none,
 * so both kinds can be compared.
 */
const nothing = () => undefined;

/**
 * The three `RowSegment` pieces are wrapped one by one, as a long list would do, and have to be
 * told where they stand. `first` and `last` test for index 0 and 2, so a fourth title would also
 * need a new test for the last one.
 */
export function RowsSection() {
  // The bubbles count in sevens from the index, 0, 7, 14 and so on, so the first one shows how
  // zero is treated. Tones alternate: even indexes use "danger", odd ones "promo". The count of
  // 1500 in the menu tries out a large number.
  return (
    <VStack className="gap-xl">
      <RowGroup>
        <ListRow title="Solo un título" />
        <ListRow
          title="Pedido 1042"
          subtitle="Hoy, 10:35"
          amount="$ 24,50"
          amountCaption="3 productos"
          onPress={nothing}
        />
        <ListRow
          title="Casa"
          subtitle="Av. Quito y calle 5, junto a la panadería de la esquina, segundo piso"
          leading={<ToneIcon soft icon={MapPin} tone="primary" size="lg" />}
          trailing={<IconButton icon={Trash} size="dense" tone="quiet" label="Eliminar" onPress={nothing} />}
          onPress={nothing}
          selected
        />
        <ListRow dense title="Compacta" subtitle="Con menos aire" onPress={nothing} />
      </RowGroup>
      <HubMenu
        blocks={[
          {
            label: 'Tienda',
            rows: [
              { key: 'a', title: 'Pedidos', caption: 'Por preparar', icon: Store, count: 1500, onPress: nothing },
              { key: 'b', title: 'Avisos', icon: Bell, tone: 'warning', count: 3, onPress: nothing },
            ],
          },
          { rows: [{ key: 'c', title: 'Dirección', icon: MapPin, tone: 'success' }] },
        ]}
      />
      <View>
        {['Uno', 'Dos', 'Tres'].map((title, i) => (
          <RowSegment key={title} first={i === 0} last={i === 2}>
            <ListRow title={title} subtitle="Una pieza de una lista larga" last={i === 2} />
          </RowSegment>
        ))}
      </View>
      <Samples title="Iconos en disco" className="items-end">
        {(Object.keys(badgeSize) as BadgeSize[]).map((size, i) => (
          <View key={size}>
            <ToneIcon icon={Bell} tone={i % 2 ? 'promo' : 'danger'} size={size} />
            <CountBubble count={i * 7} ring />
          </View>
        ))}
      </Samples>
    </VStack>
  );
}
