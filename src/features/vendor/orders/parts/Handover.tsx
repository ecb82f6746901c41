import Lock from 'lucide-react-native/icons/lock';

import type { SuborderDetail } from '@/api/types/suborderDetail';
import { useTranslation } from '@/core/format/translation';
import { Caption } from '@/design/Caption';
import { Alert } from '@/design/feedback/Alert';
import { Text } from '@/design/Text';
import { VStack } from '@/design/VStack';
import { storeCourierFacePath } from '@/features/delivery/rules/facePaths';
import { CodeCard } from '@/features/orders/parts/CodeCard';
import { CourierCard } from '@/features/orders/parts/CourierCard';
import { PackagePhotos } from '@/features/orders/parts/PackagePhotos';
import { Waiting } from '@/features/orders/parts/Waiting';
import { storePackagePhotoPath } from '@/features/orders/rules/photoPaths';
import { courierAtTheStore, stillAtTheStore } from '@/features/vendor/orders/rules/desk';
import { Card } from '@/ui/blocks/Card';

type Props = { found: SuborderDetail; onAdding: (adding: boolean) => void };

/** The parcel's photos, the courier and the pickup code. */
export function Handover({ found, onAdding }: Props) {
  const { t } = useTranslation();
  const { suborder_id: id, status, courier_on_the_way, courier_name, courier_face_id, package_photos } = found;
  const courier = courierAtTheStore(found);
  return (
    <>
      {courier_on_the_way && stillAtTheStore(status) && <PickupCode code={found.pickup_code} />}
      {(found.takes_package_photos || package_photos.length > 0) && (
        <PackagePhotos
          suborderId={id}
          photos={package_photos}
          photoPath={({ file_object_id }) => storePackagePhotoPath(id, file_object_id)}
          canAdd={found.takes_package_photos}
          onAdding={onAdding}
        />
      )}
      {status === 'ready' && found.delivery_mode !== 'pickup' && <WaitingCard coming={courier_on_the_way} />}
      {courier && courier_name && (
        <CourierCard
          name={courier_name}
          photoPath={courier_face_id && storeCourierFacePath(id, courier_face_id)}
          caption={t(`vendor:courier.${courier}`)}
        />
      )}
    </>
  );
}

function PickupCode({ code }: { code: string | null }) {
  const { t } = useTranslation();
  if (!code) return <Alert fill="soft" icon={Lock} text={t('vendor:handover.locked')} />;
  return <CodeCard label={t('vendor:handover.title')} code={code} hint={t('vendor:handover.message')} />;
}

function WaitingCard({ coming }: { coming: boolean }) {
  const { t } = useTranslation();
  return (
    <Card className="flex-row items-center gap-md">
      <Waiting tone={coming ? 'primary' : 'muted'} />
      <VStack className="min-w-0 flex-1 gap-xs">
        <Text size="itemStrong">{t(coming ? 'vendor:waiting.coming' : 'vendor:waiting.title')}</Text>
        <Caption>{t(coming ? 'vendor:waiting.hint' : 'vendor:waiting.nobody')}</Caption>
      </VStack>
    </Card>
  );
}
