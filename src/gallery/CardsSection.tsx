import Banknote from 'lucide-react-native/icons/banknote';
import MapPin from 'lucide-react-native/icons/map-pin';
import ShoppingBag from 'lucide-react-native/icons/shopping-bag';
import Truck from 'lucide-react-native/icons/truck';
import { useState } from 'react';

import { ActionButton } from '@/design/buttons/ActionButton';
import { Text } from '@/design/Text';
import { useWashes } from '@/design/theme/useWashes';
import { VStack } from '@/design/VStack';
import { Card } from '@/ui/blocks/Card';
import { CardTitle } from '@/ui/blocks/CardTitle';
import { Divider } from '@/ui/blocks/Divider';
import { Fact } from '@/ui/blocks/Fact';
import { PanelHeading } from '@/ui/blocks/PanelHeading';
import { ProgressBar } from '@/ui/blocks/ProgressBar';
import { Section } from '@/ui/blocks/Section';
import { StatGrid } from '@/ui/blocks/StatGrid';
import { StatTile } from '@/ui/blocks/StatTile';
import { StatusBadge } from '@/ui/blocks/StatusBadge';
import { Gleam } from '@/ui/effects/Gleam';
import { Wash } from '@/ui/effects/Wash';
import { DayHeading } from '@/ui/lists/DayHeading';
import { RowActions } from '@/ui/lists/RowActions';

const nothing = () => undefined;

export function CardsSection() {
  return (
    <VStack className="gap-xl">
      <Sections />
      <Cards />
      <Figures />
    </VStack>
  );
}

function Sections() {
  const wash = useWashes();
  return (
    <VStack className="gap-lg">
      <Section
        title="Cerca de ti"
        caption="Tiendas que entregan hoy en tu barrio, de la más cercana a la más lejana."
        icon={MapPin}
        accent="success"
        onTitlePress={nothing}
        action={<ActionButton size="sm" tone="secondary" label="Ver todas" onPress={nothing} />}
      >
        <DayHeading label="Hoy, 14 de marzo" caption="3 pedidos" />
      </Section>
      <Section title="Un título tan largo que no cabe en una sola línea del teléfono" />
      <Section wrap title="Un título tan largo que no cabe en una sola línea del teléfono, y que se muestra entero" />
      <Wash pair={wash(2)} className="rounded-xl p-lg">
        <Gleam />
        <Section tone="inverse" title="Sobre un color" caption="Con un brillo que pasa" onTitlePress={nothing} />
      </Wash>
    </VStack>
  );
}

function Cards() {
  const [selected, setSelected] = useState(false);
  return (
    <VStack className="gap-md">
      <Card>
        <CardTitle icon={Truck}>Entrega</CardTitle>
        <Divider spacing="md" />
        <VStack className="gap-md">
          <Fact icon={MapPin} label="Dirección" value="Av. Quito y calle 5, junto a la panadería de la esquina" />
          <Fact label="Estado" value={<StatusBadge tone="info" variant="soft" dot label="Listo para salir" />} />
        </VStack>
      </Card>
      <Card stripe="warning" onPress={nothing} label="Pedido 1042">
        <Text size="item">Pedido 1042, con una franja</Text>
      </Card>
      <Card pad="none" stripe="neutral">
        <Text size="item">Sin aire</Text>
      </Card>
      <Card selected={selected} onPress={() => setSelected(!selected)} label="Elegir">
        <Text size="item">Se elige al tocarla</Text>
      </Card>
      <Card tone="well" pad="md">
        <PanelHeading icon={Banknote}>Hundida</PanelHeading>
      </Card>
      <Card merch>
        <RowActions onEdit={nothing} onDelete={nothing}>
          <Text size="item" className="flex-1">
            A la venta
          </Text>
        </RowActions>
      </Card>
      {[-5, 0, 30, 150].map((value) => (
        <ProgressBar
          key={value}
          value={value}
          size={value > 30 ? 'md' : 'sm'}
          tone={value > 30 ? 'success' : 'primary'}
        />
      ))}
    </VStack>
  );
}

function Figures() {
  const wash = useWashes();
  return (
    <VStack className="gap-lg">
      <StatGrid>
        <StatTile icon={ShoppingBag} label="Pedidos" value="128" caption="12 más que ayer" />
        <StatTile icon={Banknote} label="Por recibir" value="$1.234.567,89" pair={wash(0)} caption="Hasta el viernes" />
        <StatTile label="Ticket promedio" value="$18,40" />
      </StatGrid>
      <StatGrid>
        {['$12,50', '$1.234.567,89', '7'].map((value) => (
          <StatTile key={value} size="sm" label="Compacta" value={value} />
        ))}
      </StatGrid>
    </VStack>
  );
}
