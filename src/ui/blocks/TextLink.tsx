import ArrowRight from 'lucide-react-native/icons/arrow-right';
import ChevronDown from 'lucide-react-native/icons/chevron-down';
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import ChevronUp from 'lucide-react-native/icons/chevron-up';
import type { AccessibilityRole } from 'react-native';

import { Pressable } from '@/design/buttons/Pressable';
import type { IconType } from '@/design/feedback/ToneIcon';
import { Text } from '@/design/Text';
import { classes } from '@/design/theme/classes';
import { useAppColors } from '@/design/theme/useAppColors';
import { FOCUS_RING, LINK } from '@/design/tokens/paints';
import { glyph, spacing } from '@/design/tokens/scales';
import { Nudge } from '@/ui/effects/Nudge';

type Props = {
  label: string;
  onPress: () => void;
  tone?: keyof typeof LINK;
  size?: 'label' | 'caption';
  icon?: IconType;
  /** Adds a moving arrow at the end. */
  arrow?: boolean;
  /** "toggle" is for a link that expands and collapses something: it points up while `expanded`. */
  chevron?: 'right' | 'toggle';
  expanded?: boolean;
  role?: AccessibilityRole;
  accessibilityLabel?: string;
};

export function TextLink({ label, onPress, tone = 'primary', size = 'label', icon: Icon, ...props }: Props) {
  const { ink, color: role } = LINK[tone];
  const color = useAppColors()[role];
  const mark = { size: size === 'label' ? glyph.sm : glyph.xs, color };
  const toggle = props.chevron === 'toggle';
  const Chevron = toggle ? (props.expanded ? ChevronUp : ChevronDown) : ChevronRight;
  return (
    <Pressable
      accessibilityRole={toggle ? 'button' : (props.role ?? 'link')}
      accessibilityLabel={props.accessibilityLabel}
      aria-expanded={toggle ? Boolean(props.expanded) : undefined}
      hitSlop={spacing.sm}
      onPress={onPress}
      // No gap in a small link with a chevron: the icon has a margin, and the link has to fit on a product card.
      className={classes(
        'flex-row items-center rounded-sm',
        !(size === 'caption' && props.chevron) && 'gap-xs',
        FOCUS_RING,
      )}
    >
      {Icon && <Icon {...mark} />}
      <Text size={size} className={`shrink ${ink}`}>
        {label}
      </Text>
      {props.arrow && (
        <Nudge>
          <ArrowRight {...mark} />
        </Nudge>
      )}
      {props.chevron && <Chevron {...mark} />}
    </Pressable>
  );
}
