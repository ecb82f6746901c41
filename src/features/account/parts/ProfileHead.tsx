import Camera from 'lucide-react-native/icons/camera';
import ImageUp from 'lucide-react-native/icons/image-up';
import { View } from 'react-native';

import { useTranslation } from '@/core/format/translation';
import type { SessionUser } from '@/core/session/createSession';
import { ActionButton } from '@/design/buttons/ActionButton';
import { Pressable } from '@/design/buttons/Pressable';
import { Alert } from '@/design/feedback/Alert';
import { ToneIcon } from '@/design/feedback/ToneIcon';
import { Text } from '@/design/Text';
import { figure } from '@/design/tokens/scales';
import { VStack } from '@/design/VStack';
import { useProfilePhoto } from '@/features/account/model/useProfilePhoto';
import { Avatar } from '@/ui/pictures/Avatar';

type Props = {
  user: SessionUser;
  /** Opens the face camera: couriers can't choose a photo. */
  onTakeFace: () => void;
};

/** The user's photo, name and e-mail. */
export function ProfileHead({ user, onTakeFace }: Props) {
  const { t } = useTranslation();
  const { source, headers, choose, busy, failure, field } = useProfilePhoto(user);
  const courier = user.courier_id !== null;
  const label = t(courier ? 'courier:pool.takeFace' : 'auth:profile.changePhoto');
  const change = courier ? onTakeFace : choose;

  return (
    <VStack className="items-center gap-md pt-xs">
      <Pressable accessibilityRole="button" accessibilityLabel={label} onPress={change} className="rounded-full">
        <Avatar source={source} headers={headers} seed={user.id} size={figure.xxl} />
        <View className="absolute right-0 bottom-0 rounded-full border-line border-app-background">
          <ToneIcon icon={Camera} tone="primary" size="sm" />
        </View>
      </Pressable>
      <VStack className="max-w-full items-center gap-xs">
        <Text size="title" role="heading" className="text-center">
          {user.full_name}
        </Text>
        <Text className="text-center text-app-text-muted">{user.email}</Text>
      </VStack>
      <ActionButton
        size="sm"
        tone="secondary"
        icon={courier ? Camera : ImageUp}
        label={label}
        onPress={change}
        busy={busy}
      />
      {failure && <Alert tone="danger" text={failure} />}
      {field}
    </VStack>
  );
}
