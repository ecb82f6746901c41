import { ActionButton } from '@/design/buttons/ActionButton';
import { Alert, ALERT_ICONS, type AlertTone } from '@/design/feedback/Alert';
import { VStack } from '@/design/VStack';

const TONES = Object.keys(ALERT_ICONS) as AlertTone[];

export function AlertsSection() {
  return (
    <VStack className="gap-xl">
      <VStack className="gap-md">
        {TONES.map((tone) => (
          <Alert key={tone} tone={tone} text="Tu pedido llega hoy entre las 16:00 y las 18:00." />
        ))}
      </VStack>
      <VStack className="gap-md">
        {TONES.map((tone) => (
          <Alert key={tone} tone={tone} fill="soft" title="Entrega de hoy" text="Llega entre las 16:00 y las 18:00." />
        ))}
      </VStack>
      <Alert
        title="Entrega de hoy"
        text="Tu pedido llega entre las 16:00 y las 18:00, si en la dirección hay alguien que lo pueda recibir."
      >
        <ActionButton size="sm" tone="secondary" label="Cambiar la hora" onPress={() => undefined} />
      </Alert>
    </VStack>
  );
}
