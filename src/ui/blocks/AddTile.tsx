/*
 * Draws a dashed button in one of two layouts, chosen by whether `description` holds text. Without
 * it the tile is a row with a small icon and the label, at least as high as a touch control. With
 * it the icon, label and description are stacked and centred, with more vertical padding. An empty
 * description counts as none.
 */
import Plus from 'lucide-react-native/icons/plus';

import { Press } from '@/design/buttons/Press';
import { type IconType, ToneIcon } from '@/design/feedback/ToneIcon';
import { Text } from '@/design/Text';
import { classes } from '@/design/theme/classes';
import { useAppColors } from '@/design/theme/useAppColors';
import { FOCUS_RING } from '@/design/tokens/paints';
import { CONTROL_GLYPH, glyph } from '@/design/tokens/scales';

type Props = {
  label: string;
  icon?: IconType;
  /** Shown below the label. It makes the tile large, for an empty list. */
  description?: string;
  onPress: () => void;
  className?: string;
};

/** A dashed button that adds something. */
export function AddTile({ label, icon: Icon = Plus, description, onPress, className }: Props) {
  // Only the compact row needs this: a plain icon takes a colour value and not a class, while
  // `ToneIcon` gets its colour from `tone`.
  const { primary } = useAppColors();
  return (
    <Press
      role="button"
      onPress={onPress}
      className={classes(
        'items-center justify-center gap-sm rounded-lg border border-dashed border-app-primary px-lg',
        description ? 'py-xl' : 'min-h-control-touch flex-row',
        FOCUS_RING,
        className,
      )}
    >
      {description ? (
        <>
          <ToneIcon soft icon={Icon} tone="primary" size="xl" />
          <Text size="itemStrong" className="text-center">
            {label}
          </Text>
          <Text size="caption" className="text-center text-app-text-muted">
            {description}
          </Text>
        </>
      ) : (
        <>
          <Icon size={glyph[CONTROL_GLYPH.compact]} color={primary} />
          <Text size="label" className="shrink text-app-primary">
            {label}
          </Text>
        </>
      )}
    </Press>
  );
}
