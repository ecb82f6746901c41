import ChevronLeft from 'lucide-react-native/icons/chevron-left';
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import X from 'lucide-react-native/icons/x';
import { useState } from 'react';
import { useWindowDimensions, View } from 'react-native';

import { useTranslation } from '@/core/format/translation';
import { IconButton } from '@/design/buttons/IconButton';
import { useScreenReaderTitle } from '@/design/buttons/screenReaderFocus';
import { HStack } from '@/design/HStack';
import { spacing } from '@/design/tokens/scales';
import { Modal } from '@/ui/dialogs/Modal';
import { ModalContent } from '@/ui/dialogs/ModalContent';
import { ViewerPicture } from '@/ui/pictures/ViewerPicture';

type ViewerProps = {
  /** The picture that is shown first. */
  url: string;
  /** All pictures to browse; without it only `url`. */
  gallery?: readonly string[];
  /** For protected pictures, from `useApiImage`. */
  headers?: Record<string, string>;
  onClose: () => void;
};

/** A picture viewer with zoom. */
export function ImagePeek({ isOpen, ...viewer }: ViewerProps & { isOpen: boolean }) {
  const { t } = useTranslation();
  return (
    <Modal isOpen={isOpen} onClose={viewer.onClose}>
      <View pointerEvents="box-none" className="absolute inset-0 items-center justify-center">
        <ModalContent size="lg" label={t('photo')}>
          <Viewer {...viewer} />
        </ModalContent>
      </View>
    </Modal>
  );
}

/** Mounted anew at each opening, so it always starts with `url` and without zoom. */
function Viewer({ url, gallery, headers, onClose }: ViewerProps) {
  const { t } = useTranslation();
  const { height } = useWindowDimensions();
  const pictures = gallery?.length ? gallery : [url];
  const [index, setIndex] = useState(Math.max(0, pictures.indexOf(url)));
  const turns = pictures.length > 1;
  const turn = (step: number) => setIndex((shown) => (shown + step + pictures.length) % pictures.length);

  return (
    <View className="aspect-square w-full bg-app-surface-variant" style={{ maxHeight: height - 2 * spacing.xxl }}>
      <View {...useScreenReaderTitle<View>(t('photo'))} className="flex-1">
        <ViewerPicture
          key={index}
          uri={pictures[index] ?? url}
          headers={headers}
          label={turns ? `${t('photo')} ${index + 1}` : t('photo')}
          turns={turns}
          onTurn={turn}
        />
      </View>
      {turns && (
        <>
          <HStack pointerEvents="box-none" className="absolute inset-0 items-center justify-between px-sm">
            <IconButton tone="floating" icon={ChevronLeft} label={t('previous')} onPress={() => turn(-1)} />
            <IconButton tone="floating" icon={ChevronRight} label={t('next')} onPress={() => turn(1)} />
          </HStack>
          <HStack className="pointer-events-none absolute inset-x-0 bottom-md justify-center gap-xs">
            {pictures.map((_, dot) => (
              <View
                key={dot}
                className={`h-dot-sm rounded-full ${dot === index ? 'w-lg bg-app-primary' : 'w-dot-sm bg-app-text-muted/50'}`}
              />
            ))}
          </HStack>
        </>
      )}
      <IconButton tone="floating" icon={X} label={t('close')} onPress={onClose} className="absolute top-md right-md" />
    </View>
  );
}
