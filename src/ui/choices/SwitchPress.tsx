import type { ReactNode } from 'react';
import { View } from 'react-native';

import { Pressable } from '@/design/buttons/Pressable';
import { useGuard } from '@/design/buttons/useGuard';
import { Spinner } from '@/design/feedback/Spinner';
import { useAppColors } from '@/design/theme/useAppColors';
import { glyph, input, stroke } from '@/design/tokens/scales';

export type SwitchProps = {
  value: boolean;
  /** May return a promise. The switch is busy until it settles. */
  onChange: (value: boolean) => unknown;
  /** For screen readers. They read the hint after it. */
  label?: string;
  hint?: string;
  disabled?: boolean;
  busy?: boolean;
};

type Props = SwitchProps & {
  className?: string;
  hitSlop?: number;
  /** Shown before the switch. A press on it toggles as well. */
  children?: ReactNode;
  /** The id of the element with the hint: browsers have no `accessibilityHint`. */
  hintId?: string;
};

export function SwitchPress({ value, onChange, label, hint, disabled, ...props }: Props) {
  const { busy: saving, guard } = useGuard();
  const busy = props.busy || saving;
  return (
    <Pressable
      accessibilityRole="switch"
      accessibilityLabel={label}
      accessibilityHint={hint}
      aria-describedby={props.hintId}
      aria-checked={value}
      aria-busy={busy}
      disabled={disabled}
      onPress={busy ? undefined : guard(() => onChange(!value))}
      hitSlop={props.hitSlop}
      className={props.className}
    >
      {props.children}
      <SwitchTrack on={value} busy={busy} />
    </Pressable>
  );
}

const { width, height, knob } = input.toggle;
const TRACK = { width, height, padding: (height - knob) / 2 - stroke.hair };
const KNOB = { width: knob, height: knob };

function SwitchTrack({ on, busy }: { on: boolean; busy: boolean }) {
  const { primary } = useAppColors();
  return (
    <View
      style={TRACK}
      className={`flex-none rounded-full border-hair ${on ? 'items-end border-app-primary bg-app-primary' : 'items-start border-app-border bg-app-surface-variant'}`}
    >
      <View style={KNOB} className="items-center justify-center rounded-full bg-app-surface shadow-sm">
        {busy && <Spinner size={glyph.sm} color={primary} />}
      </View>
    </View>
  );
}
