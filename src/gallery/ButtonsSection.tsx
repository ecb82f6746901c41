import ArrowRight from 'lucide-react-native/icons/arrow-right';
import Bike from 'lucide-react-native/icons/bike';
import Eye from 'lucide-react-native/icons/eye';
import Trash from 'lucide-react-native/icons/trash-2';
import { useState } from 'react';

import { ActionBar } from '@/design/ActionBar';
import { ActionButton } from '@/design/ActionButton';
import { FavoriteButton } from '@/design/FavoriteButton';
import { HStack } from '@/design/HStack';
import { IconButton } from '@/design/IconButton';
import type { ActionTone, IconButtonTone } from '@/design/tokens/paints';
import { control, type ControlSize } from '@/design/tokens/scales';
import { VStack } from '@/design/VStack';

const TONES: ActionTone[] = ['primary', 'secondary', 'danger', 'promo'];
const ICON_TONES: IconButtonTone[] = ['default', 'primary', 'danger', 'quiet', 'floating'];
const nothing = () => undefined;
const aWhile = () => new Promise((settle) => setTimeout(settle, 1500));

export function ButtonsSection() {
  const [favorite, setFavorite] = useState(false);
  const heart = <FavoriteButton favorite={favorite} onToggle={() => setFavorite(!favorite)} size="touch" />;
  return (
    <VStack className="gap-lg">
      {(['md', 'sm'] as const).map((size) => (
        <HStack key={size} className="flex-wrap items-center gap-sm">
          {TONES.map((tone) => (
            <ActionButton key={tone} size={size} tone={tone} label={tone} onPress={nothing} />
          ))}
          <ActionButton size={size} tone="danger" solid icon={Trash} label="Eliminar" onPress={nothing} />
        </HStack>
      ))}
      <HStack className="flex-wrap items-center gap-sm">
        <ActionButton label="Guardar" busyLabel="Guardando…" trailingIcon={ArrowRight} onPress={aWhile} />
        <ActionButton tone="secondary" icon={Bike} drive label="Tomar pedido" onPress={aWhile} />
        <ActionButton tone="secondary" icon={Eye} blink label="Ver" onPress={nothing} />
        <ActionButton disabled label="No disponible" onPress={nothing} />
        <ActionButton busy label="Enviando" onPress={nothing} />
      </HStack>
      <HStack className="flex-wrap items-center gap-sm">
        {ICON_TONES.map((tone) => (
          <IconButton key={tone} icon={Trash} tone={tone} label={tone} onPress={nothing} />
        ))}
        {(Object.keys(control) as ControlSize[]).map((size) => (
          <IconButton key={size} icon={Trash} size={size} label={size} onPress={nothing} />
        ))}
        <IconButton icon={Trash} busy label="Ocupado" onPress={nothing} />
        <IconButton icon={Trash} disabled label="No disponible" onPress={nothing} />
      </HStack>
      <ActionBar failure="No se pudo guardar. Inténtalo de nuevo.">
        <ActionButton tone="secondary" label="Cancelar" onPress={nothing} />
        <ActionButton label="Comprar de nuevo" onPress={nothing} />
        {heart}
      </ActionBar>
    </VStack>
  );
}
