import Camera from 'lucide-react-native/icons/camera';
import PackageCheck from 'lucide-react-native/icons/package-check';
import { Linking, Platform } from 'react-native';

import type { PackagePhoto } from '@/api/types/packagePhoto';
import { formatTime } from '@/core/format/dates';
import { useTranslation } from '@/core/format/translation';
import { ActionButton } from '@/design/buttons/ActionButton';
import { Caption } from '@/design/Caption';
import { Alert } from '@/design/feedback/Alert';
import { ToneIcon } from '@/design/feedback/ToneIcon';
import { HStack } from '@/design/HStack';
import { Text } from '@/design/Text';
import { VStack } from '@/design/VStack';
import { type PackageCameraOptions, usePackageCamera } from '@/features/orders/model/usePackageCamera';
import { PrivatePhoto } from '@/features/orders/parts/PrivatePhoto';
import { Card } from '@/ui/blocks/Card';
import { EmptyState } from '@/ui/lists/EmptyState';

type Props = PackageCameraOptions & {
  photos: PackagePhoto[];
  photoPath: (photo: PackagePhoto) => string;
  canAdd?: boolean;
  /** Without a card around it. */
  bare?: boolean;
};

/** A store's photos of a packed order. */
export function PackagePhotos({ photos, photoPath, canAdd = false, bare, ...camera }: Props) {
  const { t } = useTranslation();
  const none = t('vendor:package.none');
  const content = (
    <VStack className="gap-md">
      <HStack className="items-center gap-md">
        <ToneIcon soft icon={PackageCheck} tone="success" size="md" />
        <VStack className="min-w-0 flex-1">
          <Text size="itemStrong">{t('vendor:package.title')}</Text>
          {(canAdd || photos.length > 0) && (
            <Caption>{t(canAdd ? 'vendor:package.hint' : 'vendor:package.evidence')}</Caption>
          )}
        </VStack>
      </HStack>
      {photos.length > 0 && (
        <HStack className="flex-wrap gap-sm">
          {photos.map((photo, i) => (
            <VStack key={photo.file_object_id} className="items-center gap-xs">
              <PrivatePhoto path={photoPath(photo)} label={t('vendor:package.photo', { place: i + 1 })} />
              <Text size="caption" className="text-app-text-muted tabular-nums">
                {formatTime(photo.taken_at)}
              </Text>
            </VStack>
          ))}
        </HStack>
      )}
      {!photos.length &&
        (canAdd ? <Alert tone="warning" text={none} /> : <EmptyState size="inline" icon={Camera} title={none} />)}
      {canAdd && <AddPhoto {...camera} photoCount={photos.length} />}
    </VStack>
  );
  return bare ? content : <Card>{content}</Card>;
}

function AddPhoto({ photoCount, ...options }: PackageCameraOptions & { photoCount: number }) {
  const { t } = useTranslation();
  const { take, busy, field, refused, failure } = usePackageCamera(options, photoCount);
  return (
    <>
      {failure && <Alert tone="danger" text={failure} />}
      {refused && (
        <Alert tone="warning" text={t('vendor:package.noCamera')}>
          {Platform.OS !== 'web' && (
            <ActionButton size="sm" tone="secondary" label={t('openSettings')} onPress={() => Linking.openSettings()} />
          )}
        </Alert>
      )}
      <ActionButton
        size="sm"
        tone="secondary"
        icon={Camera}
        label={t('vendor:package.add')}
        busy={busy}
        busyLabel={t('vendor:package.adding')}
        onPress={take}
        className="self-start"
      />
      {field}
    </>
  );
}
