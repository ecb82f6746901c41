import ArrowRight from 'lucide-react-native/icons/arrow-right';
import Bike from 'lucide-react-native/icons/bike';
import Eye from 'lucide-react-native/icons/eye';
import Trash from 'lucide-react-native/icons/trash-2';
import { useState } from 'react';
import { View } from 'react-native';

import { ActionBar } from '@/design/buttons/ActionBar';
import { ActionButton } from '@/design/buttons/ActionButton';
import { FavoriteButton } from '@/design/buttons/FavoriteButton';
import { IconButton } from '@/design/buttons/IconButton';
import { GROUP } from '@/design/tokens/boxes';
import { type ActionTone, ICON_BUTTON, type IconButtonTone } from '@/design/tokens/paints';
import { control, type ControlSize } from '@/design/tokens/scales';
import { VStack } from '@/design/VStack';
import { Samples } from '@/gallery/Samples';

const TONES: Record<ActionTone, string> = {
  primary: 'Comprar',
  secondary: 'Cancelar',
  danger: 'Rechazar',
  promo: 'Ver ofertas',
};
const ICON_TONES = Object.keys(ICON_BUTTON) as IconButtonTone[];
const nothing = () => undefined;
const aWhile = () => new Promise((settle) => setTimeout(settle, 1500));

export function ButtonsSection() {
  return (
    <VStack className="gap-xl">
      {(['md', 'sm'] as const).map((size) => (
        <Samples key={size} title={size === 'md' ? 'Acciones' : 'Acciones compactas'}>
          {Object.entries(TONES).map(([tone, label]) => (
            <ActionButton key={tone} size={size} tone={tone as ActionTone} label={label} onPress={nothing} />
          ))}
          <ActionButton size={size} tone="danger" solid icon={Trash} label="Eliminar" onPress={nothing} />
        </Samples>
      ))}
      <Samples title="En movimiento">
        <ActionButton label="Guardar" busyLabel="Guardando…" trailingIcon={ArrowRight} onPress={aWhile} />
        <ActionButton tone="secondary" icon={Bike} label="Tomar pedido" onPress={aWhile} />
        <ActionButton tone="secondary" icon={Eye} blink label="Ver" onPress={nothing} />
      </Samples>
      <Samples title="Ocupadas y apagadas">
        {Object.keys(TONES).map((tone) => (
          <ActionButton key={tone} size="sm" tone={tone as ActionTone} busy label="Enviando" onPress={nothing} />
        ))}
        {Object.entries(TONES).map(([tone, label]) => (
          <ActionButton key={tone} size="sm" tone={tone as ActionTone} disabled label={label} onPress={nothing} />
        ))}
      </Samples>
      <IconButtons />
      <Bars />
    </VStack>
  );
}

function IconButtons() {
  return (
    <Samples title="Solo un icono">
      {ICON_TONES.map((tone) => (
        <IconButton key={tone} icon={Trash} tone={tone} label={tone} onPress={nothing} />
      ))}
      {(Object.keys(control) as ControlSize[]).map((size) => (
        <IconButton key={size} icon={Trash} size={size} label={size} onPress={nothing} />
      ))}
      <IconButton icon={Trash} busy label="Ocupado" onPress={nothing} />
      <IconButton icon={Trash} disabled label="No disponible" onPress={nothing} />
    </Samples>
  );
}

/** The bar at the bottom of a screen, whose actions share its width. */
function Bars() {
  const [favorite, setFavorite] = useState(false);
  return (
    <>
      <View className={GROUP}>
        <ActionBar failure="No se pudo guardar. Inténtalo de nuevo.">
          <ActionButton tone="secondary" label="Cancelar" onPress={nothing} />
          <ActionButton label="Guardar" onPress={nothing} />
        </ActionBar>
      </View>
      <View className={GROUP}>
        <ActionBar>
          <ActionButton label="Comprar de nuevo" block onPress={nothing} />
          <FavoriteButton favorite={favorite} onToggle={() => setFavorite(!favorite)} size="touch" />
        </ActionBar>
      </View>
    </>
  );
}
