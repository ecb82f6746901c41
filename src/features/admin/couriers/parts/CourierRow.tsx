import CameraOff from 'lucide-react-native/icons/camera-off';
import KeyRound from 'lucide-react-native/icons/key-round';
import UserRoundX from 'lucide-react-native/icons/user-round-x';
import { useState } from 'react';

import type { CourierAccount } from '@/api/types/courierAccount';
import { useTranslation } from '@/core/format/translation';
import { joined } from '@/core/format/wording';
import { IconButton } from '@/design/buttons/IconButton';
import { Pressable } from '@/design/buttons/Pressable';
import { Caption } from '@/design/Caption';
import { ListRow } from '@/design/rows/ListRow';
import { Text } from '@/design/Text';
import { badgeSize } from '@/design/tokens/scales';
import { VStack } from '@/design/VStack';
import { panelCourierFacePath } from '@/features/delivery/rules/facePaths';
import { StatusBadge } from '@/ui/blocks/StatusBadge';
import { RowActions } from '@/ui/lists/RowActions';
import { courierFaceBadge } from '@/ui/model/badges';
import { useApiImage } from '@/ui/model/useApiImage';
import { Avatar } from '@/ui/pictures/Avatar';
import { ImagePeek } from '@/ui/pictures/ImagePeek';

type Props = {
  courier: CourierAccount;
  onRefuse: () => void;
  onReset: () => void;
  onStandDown: () => void;
  last: boolean;
};

export function CourierRow({ courier, onRefuse, onReset, onStandDown, last }: Props) {
  const { t } = useTranslation();
  return (
    <ListRow
      last={last}
      crowded
      leading={<Face courier={courier} />}
      title={courier.full_name}
      subtitle={
        <VStack className="gap-xs">
          <Caption>{joined(courier.email, courier.phone)}</Caption>
          <StatusBadge dot {...courierFaceBadge(t, courier.face)} />
          {!!courier.face_refusal && (
            <Text size="caption" numberOfLines={2} className="text-app-text-muted">
              {t('admin:couriers.refusedFor', { note: courier.face_refusal })}
            </Text>
          )}
        </VStack>
      }
      trailing={
        <RowActions>
          {courier.face_id && (
            <IconButton icon={CameraOff} tone="danger" label={t('admin:couriers.refuse')} onPress={onRefuse} />
          )}
          <IconButton icon={KeyRound} label={t('admin:couriers.reset')} onPress={onReset} />
          <IconButton icon={UserRoundX} tone="danger" label={t('admin:couriers.standDown')} onPress={onStandDown} />
        </RowActions>
      }
    />
  );
}

function Face({ courier: { id, face_id, full_name } }: Pick<Props, 'courier'>) {
  const { t } = useTranslation();
  const [open, setOpen] = useState(false);
  const photo = useApiImage(face_id && panelCourierFacePath(id, face_id));
  return (
    <>
      <Pressable
        role="button"
        aria-label={t('admin:couriers.photo')}
        disabled={!photo}
        onPress={() => setOpen(true)}
        className="rounded-full"
      >
        <Avatar source={photo?.uri} headers={photo?.headers} seed={full_name} size={badgeSize.lg} />
      </Pressable>
      {photo && <ImagePeek isOpen={open} url={photo.uri} headers={photo.headers} onClose={() => setOpen(false)} />}
    </>
  );
}
