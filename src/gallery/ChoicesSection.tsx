import Store from 'lucide-react-native/icons/store';
import { useState } from 'react';
import { View } from 'react-native';

import { useTranslation } from '@/core/format/translation';
import { pageSteps } from '@/core/listFilters';
import { ToneIcon } from '@/design/feedback/ToneIcon';
import { HStack } from '@/design/HStack';
import { Text } from '@/design/Text';
import { BRAND_GRADIENT } from '@/design/tokens/brand';
import type { LINK } from '@/design/tokens/paints';
import { VStack } from '@/design/VStack';
import { TextLink } from '@/ui/blocks/TextLink';
import { CheckRow } from '@/ui/choices/CheckRow';
import { Chip } from '@/ui/choices/Chip';
import { ChipRow } from '@/ui/choices/ChipRow';
import { ChoiceRow } from '@/ui/choices/ChoiceRow';
import { SegmentedControl } from '@/ui/choices/SegmentedControl';
import { Toggle } from '@/ui/choices/Toggle';
import { ToggleRow } from '@/ui/choices/ToggleRow';
import { SelectField } from '@/ui/fields/SelectField';
import { Pager } from '@/ui/lists/Pager';

const nothing = () => undefined;

const SEGMENTS = [
  { key: 'day', label: 'Hoy' },
  { key: 'week', label: 'Semana' },
  { key: 'month', label: 'Mes' },
];
const MANY = ['Todos', 'Por preparar', 'Listos', 'En camino', 'Entregados', 'Cancelados', 'Devueltos'].map((label) => ({
  key: label,
  label,
}));
const STATUSES = [
  { value: '', label: 'Todos' },
  { value: 'ready', label: 'Listos', count: 4 },
];
const LINKS: (keyof typeof LINK)[] = ['primary', 'danger', 'muted'];

export function ChoicesSection() {
  return (
    <VStack className="gap-xl">
      <Chips />
      <Rows />
      <Tabs />
      <Links />
    </VStack>
  );
}

function Chips() {
  const [picked, setPicked] = useState(['Negro']);
  const [status, setStatus] = useState('');
  const toggle = (label: string) =>
    setPicked(picked.includes(label) ? picked.filter((one) => one !== label) : [...picked, label]);
  return (
    <VStack className="gap-md">
      <ChipRow>
        {Object.entries({ Negro: '#0f1111', Azul: '#2563eb', Rojo: '#b80a33' }).map(([label, swatch]) => (
          <Chip
            key={label}
            role="checkbox"
            label={label}
            swatch={swatch}
            selected={picked.includes(label)}
            onPress={() => toggle(label)}
          />
        ))}
        <SelectField trigger="chip" label="Estado" value={status} options={STATUSES} onChange={setStatus} />
        <Chip label="Avisos" count={12} loud onPress={nothing} />
        <Chip label="Ofertas" deal onPress={nothing} />
        <Chip label="Ofertas" deal selected onPress={nothing} />
      </ChipRow>
      <HStack className="flex-wrap gap-sm">
        <Chip label="Hasta $20" onRemove={nothing} />
        <Chip label="Abierta" tone="success" tinted icon={Store} onPress={nothing} />
        <Chip label="Abierta" tone="success" tinted selected icon={Store} count={3} onPress={nothing} />
        <Chip label="Más filtros" dashed onPress={nothing} />
      </HStack>
    </VStack>
  );
}

function Rows() {
  const [home, setHome] = useState(true);
  const [on, setOn] = useState(true);
  const leading = <ToneIcon soft icon={Store} tone="primary" size="lg" />;
  const toggle = { value: on, onChange: setOn };
  return (
    <VStack className="gap-sm">
      <ChoiceRow label="Casa" caption="Av. Quito y calle 5" selected={home} onPress={() => setHome(true)} />
      <ChoiceRow label="Tienda" leading={leading} compact selected={!home} onPress={() => setHome(false)} />
      <ChoiceRow label="Trabajo" caption="Fuera de la zona de entrega" />
      <CheckRow {...toggle} label="Acepto que me escriban por las ofertas de las tiendas donde he comprado este año" />
      <CheckRow {...toggle} disabled label={<Text size="caption">Desactivada</Text>} />
      <ToggleRow {...toggle} label="Visible" hint="Los clientes la ven en la tienda" />
      <ToggleRow {...toggle} busy label="Guardando" />
      <ToggleRow {...toggle} disabled label="Desactivado" hint="Pide permiso a la tienda" />
      <HStack className="gap-md">
        <Toggle {...toggle} label="Encendido" />
        <Toggle value={!on} onChange={(value) => setOn(!value)} label="Apagado" />
      </HStack>
    </VStack>
  );
}

function Tabs() {
  const { t } = useTranslation();
  const [period, setPeriod] = useState('day');
  const [status, setStatus] = useState('Todos');
  const [page, setPage] = useState(1);
  return (
    <VStack className="gap-md">
      <SegmentedControl segments={SEGMENTS} active={period} onSelect={setPeriod} />
      <SegmentedControl tone="brand" segments={SEGMENTS} active={period} onSelect={setPeriod} />
      <SegmentedControl segments={MANY} active={status} onSelect={setStatus} />
      <Pager {...pageSteps(t, page, 3, setPage)} />
    </VStack>
  );
}

function Links() {
  const [open, setOpen] = useState(false);
  return (
    <HStack className="flex-wrap items-center gap-lg">
      {LINKS.map((tone) => (
        <TextLink key={tone} tone={tone} label={tone} onPress={nothing} />
      ))}
      <View className="rounded-full px-md py-sm" style={{ backgroundColor: BRAND_GRADIENT.light[0] }}>
        <TextLink tone="inverse" label="inverse" onPress={nothing} />
      </View>
      <TextLink label="Ver todas" arrow onPress={() => setOpen(true)} />
      <TextLink label="Política de privacidad" size="caption" chevron="right" onPress={nothing} />
      <TextLink label="Detalles" icon={Store} chevron="toggle" expanded={open} onPress={() => setOpen(!open)} />
    </HStack>
  );
}
