import { Text } from '@/design/Text';
import { VStack } from '@/design/VStack';

/** The code that customer or store tells the courier at a hand-over. */
export function CodeCard({ label, code, hint }: { label: string; code: string; hint: string }) {
  return (
    <VStack className="items-center gap-xs rounded-lg border-line border-dashed border-app-primary bg-app-surface p-lg">
      <Text size="label" className="text-center text-app-text-muted">
        {label}
      </Text>
      <Text selectable size="hero" className="tracking-widest text-app-primary-ink tabular-nums">
        {code}
      </Text>
      <Text size="caption" className="text-center text-app-text-muted">
        {hint}
      </Text>
    </VStack>
  );
}
