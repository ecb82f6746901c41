import X from 'lucide-react-native/icons/x';
import Animated from 'react-native-reanimated';

import { useTranslation } from '@/core/format/translation';
import { IconButton } from '@/design/buttons/IconButton';
import { Pressable } from '@/design/buttons/Pressable';
import { ALERT_ICONS } from '@/design/feedback/Alert';
import { ToneIcon } from '@/design/feedback/ToneIcon';
import { HStack } from '@/design/HStack';
import { useNoticeMotion } from '@/design/motion/useOverlayMotion';
import { Text } from '@/design/Text';
import { classes } from '@/design/theme/classes';
import { FLOATING } from '@/design/tokens/boxes';
import { VStack } from '@/design/VStack';
import type { ToastNote } from '@/ui/model/ToastHost';

type Props = Omit<ToastNote, 'notice'> & { onClose: () => void };

/** A tap anywhere on the card closes it, since it may cover a button that somebody wants to press. */
export function Toast({ text, title, tone = 'info', icon = ALERT_ICONS[tone], onPress, onClose }: Props) {
  const { t } = useTranslation();
  const close = () => {
    onClose();
    onPress?.();
  };
  return (
    <Animated.View {...useNoticeMotion()} pointerEvents="box-none" className="w-full items-center">
      <HStack className={classes('w-full max-w-dialog-xs items-center gap-sm pr-md', FLOATING)}>
        <Pressable
          {...(onPress ? { accessibilityRole: 'button' } : { accessible: false, tabIndex: -1 })}
          onPress={close}
          className="min-w-0 flex-1 flex-row items-center gap-md self-stretch rounded-xl py-md pl-md"
        >
          <ToneIcon icon={icon} tone={tone} size="md" />
          <VStack className="min-w-0 flex-1">
            {title && <Text size="itemStrong">{title}</Text>}
            <Text>{text}</Text>
          </VStack>
        </Pressable>
        <IconButton icon={X} size="dense" tone="quiet" label={t('close')} onPress={onClose} />
      </HStack>
    </Animated.View>
  );
}
