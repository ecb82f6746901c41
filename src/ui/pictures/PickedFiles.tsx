import FileIcon from 'lucide-react-native/icons/file';
import X from 'lucide-react-native/icons/x';

import { useTranslation } from '@/core/format/translation';
import { IconButton } from '@/design/buttons/IconButton';
import { HStack } from '@/design/HStack';
import { Text } from '@/design/Text';
import { classes } from '@/design/theme/classes';
import { useAppColors } from '@/design/theme/useAppColors';
import { WELL } from '@/design/tokens/boxes';
import { glyph } from '@/design/tokens/scales';
import { VStack } from '@/design/VStack';

type Props = { files: { name: string }[]; onRemove: (index: number) => void };

/** The files that were chosen but not sent yet. */
export function PickedFiles({ files, onRemove }: Props) {
  const { t } = useTranslation();
  const { textMuted } = useAppColors();
  if (!files.length) return null;
  return (
    <VStack className="gap-xs">
      {files.map(({ name }, index) => (
        <HStack key={`${name}-${index}`} className={classes('items-center gap-sm py-xs pr-xs pl-md', WELL)}>
          <FileIcon size={glyph.sm} color={textMuted} />
          <Text size="caption" numberOfLines={1} className="flex-1">
            {name}
          </Text>
          <IconButton
            icon={X}
            size="dense"
            tone="quiet"
            label={t('removeNamed', { name })}
            onPress={() => onRemove(index)}
          />
        </HStack>
      ))}
    </VStack>
  );
}
