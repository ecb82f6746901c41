import ArrowUp from 'lucide-react-native/icons/arrow-up';
import Package from 'lucide-react-native/icons/package';
import Send from 'lucide-react-native/icons/send';
import { useState } from 'react';
import { View } from 'react-native';

import { ActionButton } from '@/design/buttons/ActionButton';
import { IconButton } from '@/design/buttons/IconButton';
import { ToneIcon } from '@/design/feedback/ToneIcon';
import { HStack } from '@/design/HStack';
import { ListRow } from '@/design/rows/ListRow';
import { RowGroup } from '@/design/rows/RowGroup';
import { VStack } from '@/design/VStack';
import { HeaderShortcuts } from '@/shell/frame/HeaderShortcuts';
import { Screen, type ScreenProps } from '@/shell/frame/Screen';
import { useRoleTabs } from '@/shell/tabs/useRoleTabs';
import { SegmentedControl } from '@/ui/choices/SegmentedControl';
import { LabelledField } from '@/ui/fields/LabelledField';
import { TextField } from '@/ui/fields/TextField';

type Kind = 'form' | 'hero' | 'tint' | 'list' | 'chat';

const KINDS = [
  { key: 'form', label: 'Formulario' },
  { key: 'hero', label: 'Portada' },
  { key: 'tint', label: 'Con color' },
  { key: 'list', label: 'Lista' },
  { key: 'chat', label: 'Chat' },
] as const;

const ROWS = Array.from({ length: 60 }, (_, i) => `Pedido ${i + 1}`);

/** The frame around pages, in the variants that they use. */
export function FrameSection() {
  const [kind, setKind] = useState<Kind>('form');
  const [text, setText] = useState('');
  const [turn, setTurn] = useState(0);
  const again = () => setTurn(turn + 1);
  const { tabs, select } = useRoleTabs('customer');
  const place = { tabs, onTabSelect: select, activeTab: 'orders' };
  const cards = (
    <VStack className="gap-lg">
      {ROWS.slice(0, 8).map((row) => (
        <RowGroup key={row}>
          <ListRow title={row} subtitle="Llega hoy entre las 18:00 y las 19:00" />
        </RowGroup>
      ))}
    </VStack>
  );

  const frames: Record<Kind, ScreenProps<string>> = {
    form: {
      title: 'Un título tan largo que en un teléfono no cabe en una sola línea',
      back: '/',
      headerRight: <HeaderShortcuts />,
      subtitle: 'Lo que hay que saber antes de empezar, en una o dos frases que se leen de una vez.',
      measure: 'form',
      failure: 'No pudimos guardar los cambios. Inténtalo de nuevo.',
      actions: [
        <ActionButton key="cancel" block tone="secondary" label="Cancelar" onPress={() => undefined} />,
        <ActionButton key="save" block label="Ver la calle" onPress={again} />,
      ],
      reveal: { at: turn ? 100 : undefined, turn },
      children: (
        <VStack className="gap-lg">
          {['Nombre', 'Calle', 'Referencia', 'Ciudad', 'Teléfono', 'Correo', 'RUC', 'Notas'].map((label) => (
            <LabelledField key={label} label={label}>
              <TextField label={label} value={text} onChange={setText} />
            </LabelledField>
          ))}
        </VStack>
      ),
    },
    hero: { ...place, hero: true, title: 'Varelo', headerRight: <HeaderShortcuts />, children: cards },
    tint: { ...place, hero: true, tint: '#B45309', title: 'Varelo', headerRight: <HeaderShortcuts />, children: cards },
    list: {
      ...place,
      title: 'Pedidos',
      subtitle: 'Los más nuevos primero.',
      headerRight: <IconButton icon={ArrowUp} label="Arriba" onPress={again} />,
      topOn: turn,
      rows: {
        data: ROWS,
        keyOf: (row) => row,
        render: (row) => <ListRow title={row} leading={<ToneIcon soft icon={Package} tone="primary" size="lg" />} />,
      },
    },
    chat: {
      title: 'Soporte',
      back: '/messages',
      scroll: false,
      children: cards,
      footer: (
        <HStack className="items-center gap-sm px-lg py-sm">
          <View className="flex-1">
            <TextField label="Mensaje" value={text} onChange={setText} />
          </View>
          <IconButton size="field" tone="primary" icon={Send} label="Enviar" />
        </HStack>
      ),
    },
  };
  return (
    <Screen
      key={kind}
      {...frames[kind]}
      subHeader={<SegmentedControl segments={KINDS} active={kind} onSelect={setKind} />}
    />
  );
}
