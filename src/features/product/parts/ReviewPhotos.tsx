import { useState } from 'react';

import type { ReviewPhoto } from '@/api/types/reviewPhoto';
import { useTranslation } from '@/core/format/translation';
import { Press } from '@/design/buttons/Press';
import { HStack } from '@/design/HStack';
import { FIGURE_SQUARE } from '@/design/tokens/boxes';
import { ImagePeek } from '@/ui/pictures/ImagePeek';
import { Picture } from '@/ui/pictures/Picture';

/** The photos of one review. A press opens them in the image viewer. */
export function ReviewPhotos({ photos }: { photos: ReviewPhoto[] }) {
  const { t } = useTranslation();
  const [viewer, setViewer] = useState<{ url: string; isOpen: boolean }>();
  if (!photos.length) return null;
  return (
    <HStack className="flex-wrap gap-sm">
      {photos.map(({ file_object_id, url, card_url }, index) => (
        <Press
          key={file_object_id}
          role="button"
          aria-label={t('product:reviewPhoto', { number: index + 1 })}
          onPress={() => setViewer({ url, isOpen: true })}
          className={`overflow-hidden rounded-md bg-app-surface-variant ${FIGURE_SQUARE.xl}`}
        >
          <Picture uri={card_url} />
        </Press>
      ))}
      {viewer && (
        <ImagePeek
          {...viewer}
          gallery={photos.map(({ url }) => url)}
          onClose={() => setViewer({ ...viewer, isOpen: false })}
        />
      )}
    </HStack>
  );
}
