import { Alert, type AlertTone } from '@/design/Alert';
import { VStack } from '@/design/VStack';

const TONES: AlertTone[] = ['info', 'success', 'warning', 'danger'];

export function AlertsSection() {
  return (
    <VStack className="gap-md">
      {TONES.map((tone) => (
        <Alert key={tone} tone={tone} text="Tu pedido llega hoy entre las 16:00 y las 18:00." />
      ))}
      {TONES.map((tone) => (
        <Alert key={tone} tone={tone} fill="soft" title="Entrega de hoy" text="Llega entre las 16:00 y las 18:00." />
      ))}
      <Alert title="Entrega de hoy" text="Tu pedido llega entre las 16:00 y las 18:00, si alguien lo puede recibir." />
    </VStack>
  );
}
