import { zodResolver } from '@hookform/resolvers/zod';
import Mail from 'lucide-react-native/icons/mail';
import { useState } from 'react';
import { useForm } from 'react-hook-form';
import { View } from 'react-native';

import { createAdminCourierBody } from '@/api/admin-couriers/admin-couriers.zod';
import { useDayRange } from '@/core/listFilters';
import { ActionButton } from '@/design/buttons/ActionButton';
import { VStack } from '@/design/VStack';
import { ReasonChips } from '@/ui/choices/ReasonChips';
import { FormModal } from '@/ui/dialogs/FormModal';
import { CountField } from '@/ui/fields/CountField';
import { DateField } from '@/ui/fields/DateField';
import { FieldAction } from '@/ui/fields/FieldAction';
import { FormField } from '@/ui/fields/FormField';
import { LabelledField } from '@/ui/fields/LabelledField';
import { SearchField } from '@/ui/fields/SearchField';
import { SelectField } from '@/ui/fields/SelectField';
import { Stepper } from '@/ui/fields/Stepper';
import { TextField, type TextFieldProps } from '@/ui/fields/TextField';
import { DateRangeBar } from '@/ui/lists/DateRangeBar';

const nothing = () => undefined;
const aWhile = () => new Promise((settle) => setTimeout(settle, 1500));

const CITIES = [
  'Quito',
  'Guayaquil',
  'Cuenca',
  'Loja',
  'Manta',
  'Ambato',
  'Ibarra',
  'Machala',
  'Riobamba',
  'Santo Domingo',
];
const cities = (count: number) =>
  CITIES.slice(0, count).map((label, i) => ({ value: label, label, caption: i % 3 ? undefined : 'Entrega en el día' }));
const HINTS = ['audífonos', 'cargadores', 'fundas'].map((name) => ({ text: `Busca ${name}`, name }));
const REASONS = ['Ya no lo necesito', 'Me equivoqué de dirección', 'Tarda demasiado', 'Otro motivo'].map((label) => ({
  reason_id: label,
  label,
}));

export function FormsSection() {
  return (
    <VStack className="gap-xl">
      <TextFields />
      <Pickers />
      <Days />
      <Amounts />
      <CourierForm />
    </VStack>
  );
}

function TextFields() {
  const [coupon, setCoupon] = useState('');
  return (
    <View className="gap-lg md:flex-row md:flex-wrap">
      <Sample label="Vacío" placeholder="Escribe aquí" hint="Una ayuda bajo el campo" />
      <Sample label="Lleno" text="Av. Quito y calle 5" optional />
      <Sample label="Con error" text="luis@" kind="email" error="Correo inválido" />
      <Sample label="Desactivado" text="No se puede cambiar" disabled />
      <Sample label="Correo" leading={Mail} placeholder="nombre@correo.com" kind="email" />
      <Sample label="Precio" text="12.50" prefix="$" suffix="USD" kind="decimal" />
      <Sample label="Hora" placeholder="09:30" kind="clock" />
      <Sample label="Contraseña" text="secreta" secret />
      <Sample label="Nota" placeholder="Cuéntanos más" multiline />
      <View className="w-full">
        <FieldAction
          label="Cupón"
          hint="Lo encuentras en tu correo"
          field={<TextField value={coupon} onChange={setCoupon} returnKey="go" />}
          action={{ label: 'Aplicar', onPress: aWhile }}
          failure={coupon === 'NO' ? 'Ese cupón ya venció' : null}
        />
      </View>
    </View>
  );
}

type SampleProps = Partial<TextFieldProps> & {
  label: string;
  text?: string;
  hint?: string;
  optional?: boolean;
  error?: string;
};

function Sample({ label, text = '', hint, optional, error, ...field }: SampleProps) {
  const [value, setValue] = useState(text);
  return (
    <View className="md:grow md:basis-[40%]">
      <LabelledField label={label} hint={hint} optional={optional} invalid={Boolean(error)} error={error}>
        <TextField {...field} value={value} onChange={setValue} />
      </LabelledField>
    </View>
  );
}

function Pickers() {
  const [city, setCity] = useState('');
  const [search, setSearch] = useState('');
  return (
    <VStack className="gap-lg">
      {[
        { label: 'Tres ciudades', options: cities(3) },
        { label: 'Siete ciudades', options: cities(7) },
        { label: 'Muchas ciudades', options: cities(10), searchable: true },
      ].map(({ label, ...picker }) => (
        <LabelledField key={label} label={label}>
          <SelectField {...picker} value={city} onChange={setCity} />
        </LabelledField>
      ))}
      <LabelledField label="Sin elegir" invalid error="Requerido">
        <SelectField value="" options={[]} placeholder="Elige una ciudad" onChange={nothing} />
      </LabelledField>
      <SearchField value={search} onChange={setSearch} placeholder="Buscar ciudad" />
      <SearchField variant="hero" value={search} onChange={setSearch} placeholder="Buscar accesorios…" hints={HINTS} />
    </VStack>
  );
}

function Days() {
  const [day, setDay] = useState('');
  const days = useDayRange();
  return (
    <VStack className="gap-lg">
      <LabelledField label="Entrega" optional>
        <DateField value={day} onChange={setDay} clearable />
      </LabelledField>
      <DateRangeBar days={days} />
      <DateRangeBar
        days={{
          range: { from: '2026-03-09', to: '2026-03-01' },
          holds: false,
          moved: true,
          pick: nothing,
          clear: nothing,
        }}
        restLabel="Volver a ayer y hoy"
      />
    </VStack>
  );
}

function Amounts() {
  const [quantity, setQuantity] = useState(1);
  const [count, setCount] = useState<number | null>(null);
  const [reason, setReason] = useState('');
  return (
    <VStack className="gap-lg">
      <Stepper value={quantity} onChange={setQuantity} min={1} max={5} left={5 - quantity} />
      <LabelledField label="Usos máximos" hint="Déjalo vacío para no poner límite.">
        <CountField value={count} onChange={setCount} />
      </LabelledField>
      <ReasonChips
        label="Motivo"
        reasons={REASONS}
        selected={reason}
        onSelect={setReason}
        error={reason ? null : 'Requerido'}
      />
    </VStack>
  );
}

/** A form in a dialog, validated with a schema of the API. */
function CourierForm() {
  const [open, setOpen] = useState(false);
  const { control, handleSubmit, reset } = useForm({
    resolver: zodResolver(createAdminCourierBody),
    defaultValues: { full_name: '', email: '', phone: null },
  });
  const form = { control, schema: createAdminCourierBody };
  const close = () => setOpen(false);
  const save = handleSubmit(async () => {
    await aWhile();
    close();
  });
  const show = () => {
    reset();
    setOpen(true);
  };

  return (
    <>
      <ActionButton label="Nuevo motorizado" onPress={show} />
      <FormModal
        isOpen={open}
        onClose={close}
        title="Nuevo motorizado"
        primary={{ label: 'Crear', onPress: save }}
        secondary={{ label: 'Cancelar', onPress: close }}
      >
        <FormField
          {...form}
          name="full_name"
          label="Nombre"
          render={({ value, onChange, ref }) => <TextField value={value} onChange={onChange} ref={ref} />}
        />
        <FormField
          {...form}
          name="email"
          label="Correo"
          render={({ value, onChange, ref }) => <TextField kind="email" value={value} onChange={onChange} ref={ref} />}
        />
        <FormField
          {...form}
          name="phone"
          label="Teléfono"
          render={({ value, onChange, ref }) => (
            <TextField kind="phone" value={value ?? ''} onChange={(text) => onChange(text || null)} ref={ref} />
          )}
        />
      </FormModal>
    </>
  );
}
