import { View } from 'react-native';

import { useTranslation } from '@/core/format/translation';
import { HStack } from '@/design/HStack';
import { VStack } from '@/design/VStack';
import { slotHolds, type WindowSlot } from '@/features/admin/areas/rules/windowSlots';
import { windowSpan } from '@/features/delivery/rules/deliveryTimes';
import { ToggleRow } from '@/ui/choices/ToggleRow';
import { FieldError } from '@/ui/fields/FieldError';
import { LabelledField } from '@/ui/fields/LabelledField';
import { TextField } from '@/ui/fields/TextField';

const CLOCKS = [
  ['cutoff', 'admin:areas.cutoff'],
  ['starts', 'admin:areas.from'],
  ['ends', 'admin:areas.to'],
] as const;

type Props = { slot: WindowSlot; tried: boolean; onChange: (slot: WindowSlot) => void };

/** Switches one delivery window of an area on or off, and sets its three times. */
export function WindowRow({ slot, tried, onChange }: Props) {
  const { t } = useTranslation();
  const invalid = tried && !slotHolds(slot);
  return (
    <VStack className="gap-sm border-t border-app-border py-sm">
      <ToggleRow label={windowSpan(t, slot.kind)} value={slot.on} onChange={(on) => onChange({ ...slot, on })} />
      {slot.on && (
        <HStack className="items-end gap-sm pb-xs">
          {CLOCKS.map(([clock, label]) => (
            <View key={clock} className="min-w-0 flex-1">
              <LabelledField label={t(label)} invalid={invalid}>
                <TextField kind="clock" value={slot[clock]} onChange={(text) => onChange({ ...slot, [clock]: text })} />
              </LabelledField>
            </View>
          ))}
        </HStack>
      )}
      {invalid && <FieldError text={t('admin:areas.badWindow')} />}
    </VStack>
  );
}
