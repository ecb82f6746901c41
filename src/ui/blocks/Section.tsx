/*
 * Puts a heading row above its children, with a gap between them. `Section` keeps the children and
 * passes everything else to `Head`, which builds the title once and then wraps it in a link or in
 * a plain row. Without children only the heading is returned, so no stack is left around it.
 */
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import type { ReactNode } from 'react';

import { Pressable } from '@/design/buttons/Pressable';
import { type IconType, ToneIcon } from '@/design/feedback/ToneIcon';
import { HStack } from '@/design/HStack';
import { Text } from '@/design/Text';
import { useAppColors } from '@/design/theme/useAppColors';
import { glyph } from '@/design/tokens/scales';
import type { Tone } from '@/design/tokens/tones';
import { VStack } from '@/design/VStack';

type HeadProps = {
  title?: string;
  caption?: string;
  icon?: IconType;
  /** Shown on the right of the title. */
  action?: ReactNode;
  /** Makes the title a link. */
  onTitlePress?: () => void;
  /** Lets the title and caption wrap, and the action move below them. */
  wrap?: boolean;
  /** "inverse" is for coloured backgrounds. */
  tone?: 'default' | 'inverse';
  /** The colour of the icon. */
  accent?: Tone;
};

/** A part of a screen with a title. */
export function Section({ children, ...head }: HeadProps & { children?: ReactNode }) {
  // A caption or an icon alone gives no heading: it takes a title or an action. With only an
  // action, the empty title column still grows and keeps the action at the right.
  const heading = (head.title || head.action) && <Head {...head} />;
  if (!children) return heading;
  return (
    <VStack className="gap-lg">
      {heading}
      {children}
    </VStack>
  );
}

function Head({ title, caption, icon, action, onTitlePress, wrap, tone = 'default', accent = 'primary' }: HeadProps) {
  const colors = useAppColors();
  const inverse = tone === 'inverse';
  const row = 'flex-row items-center gap-sm';
  // Shared by the link and the plain row below, so both look the same apart from the chevron. The
  // heading role stays on the text, inside the link.
  const heading = (
    <>
      {icon && <ToneIcon soft icon={icon} tone={accent} size="md" />}
      <Text
        size="title"
        role="heading"
        aria-level={2}
        numberOfLines={wrap ? undefined : 1}
        className={`shrink ${inverse ? 'text-app-text-inverse' : ''}`}
      >
        {title}
      </Text>
      {onTitlePress && <ChevronRight size={glyph.xl} color={inverse ? colors.textInverse : colors.text} />}
    </>
  );
  // The row aligns to the bottom, so an action lines up with the caption if there is one. Without
  // a caption, a plain title beside an action gets the height of a compact control, which centres
  // it against a button of that height.
  return (
    <HStack className={`items-end gap-md ${wrap ? 'flex-wrap' : ''}`}>
      <VStack className={`min-w-0 gap-xs ${wrap ? 'max-w-full grow' : 'flex-1'}`}>
        {title && onTitlePress ? (
          <Pressable role="link" onPress={onTitlePress} className={`max-w-full self-start ${row}`}>
            {heading}
          </Pressable>
        ) : (
          title && <HStack className={`${row} ${action && !caption ? 'min-h-control-compact' : ''}`}>{heading}</HStack>
        )}
        {caption && (
          <Text
            size="label"
            numberOfLines={wrap ? undefined : 2}
            className={inverse ? 'text-app-text-inverse' : 'text-app-text-muted'}
          >
            {caption}
          </Text>
        )}
      </VStack>
      {action}
    </HStack>
  );
}
