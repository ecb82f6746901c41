import CircleAlert from 'lucide-react-native/icons/circle-alert';
import CircleCheck from 'lucide-react-native/icons/circle-check';
import Info from 'lucide-react-native/icons/info';
import TriangleAlert from 'lucide-react-native/icons/triangle-alert';
import type { ReactNode } from 'react';
import { View } from 'react-native';

import { useLayoutShift } from '@/design/buttons/aim';
import { type IconType, ToneIcon } from '@/design/feedback/ToneIcon';
import { Text } from '@/design/Text';
import { useAppColors } from '@/design/theme/useAppColors';
import { glyph } from '@/design/tokens/scales';
import { INK, INK_COLOR, SOFT, STRIPE } from '@/design/tokens/tones';
import { VStack } from '@/design/VStack';

export type AlertTone = 'info' | 'success' | 'warning' | 'danger';

export const ALERT_ICONS: Record<AlertTone, IconType> = {
  info: Info,
  success: CircleCheck,
  warning: TriangleAlert,
  danger: CircleAlert,
};

type Props = {
  text: string;
  tone?: AlertTone;
  icon?: IconType;
  title?: string;
  fill?: 'surface' | 'soft';
  /** Links and buttons under the text. */
  children?: ReactNode;
};

export function Alert({
  text,
  tone = 'info',
  icon: Icon = ALERT_ICONS[tone],
  title,
  fill = 'surface',
  children,
}: Props) {
  const colors = useAppColors();
  const soft = fill === 'soft';
  // An error appears late, and moves the buttons that people are about to press.
  useLayoutShift(tone === 'danger' && !soft);
  const box = soft ? `pl-md ${SOFT[tone]}` : 'border border-app-border bg-app-surface';
  const ink = soft ? INK[tone] : 'text-app-text';
  return (
    <View
      aria-live={tone === 'danger' ? 'polite' : undefined}
      className={`shrink-0 grow-0 flex-row items-start gap-md overflow-hidden rounded-md py-md pr-md ${box}`}
    >
      {soft ? (
        <Icon size={glyph.lg} color={colors[INK_COLOR[tone]]} />
      ) : (
        <>
          <View className={`-my-md w-stroke-stripe self-stretch ${STRIPE[tone]}`} />
          <ToneIcon icon={Icon} tone={tone} size={title ? 'md' : 'sm'} />
        </>
      )}
      <VStack className="min-w-0 flex-1 gap-xs self-center">
        {title && (
          <Text size="item" className={ink}>
            {title}
          </Text>
        )}
        <Text size="caption" className={title && !soft ? 'text-app-text-muted' : ink}>
          {text}
        </Text>
        {children && <View className="mt-xs items-start">{children}</View>}
      </VStack>
    </View>
  );
}
