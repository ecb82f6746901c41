import { API_BASE_URL } from '@/core/config';
import { useTranslation } from '@/core/format/translation';
import { useFailure } from '@/core/server/useFailure';
import { ActionButton } from '@/design/buttons/ActionButton';
import { Alert } from '@/design/feedback/Alert';
import { Text } from '@/design/Text';
import { VStack } from '@/design/VStack';
import { CameraClosed } from '@/features/courier/parts/CameraClosed';
import { RetryAlert } from '@/ui/lists/RetryAlert';
import type { PickedFile } from '@/ui/model/pickedFiles';

/** Only the development backend serves the test photo. Releases for a real one set `EXPO_PUBLIC_API_URL`. */
const HAS_TEST_PHOTO = __DEV__ || !process.env.EXPO_PUBLIC_API_URL;

/** A browser can't check a face: it offers a test photo in development, and nothing in a release. */
export function FaceCamera({ onShot }: { onShot: (photo: PickedFile) => void }) {
  const { t } = useTranslation();
  const shot = useFailure(t('courier:face.shotFailed'));
  const shoot = () => shot.attempt(async () => onShot(await testPhoto()));

  return (
    <CameraClosed>
      <Alert text={t('courier:pool.onlyInTheApp')} />
      {shot.text ? <RetryAlert text={shot.text} onRetry={shoot} /> : null}
      {HAS_TEST_PHOTO && (
        <VStack className="items-center gap-sm">
          <ActionButton tone="secondary" label={t('courier:face.testPhoto')} onPress={shoot} />
          <Text size="caption" className="text-center text-app-text-muted">
            {t('courier:face.testPhotoHint')}
          </Text>
        </VStack>
      )}
    </CameraClosed>
  );
}

async function testPhoto() {
  const answer = await fetch(`${API_BASE_URL}/dev/test-face`);
  const photo = await answer.blob();
  if (!answer.ok || photo.type !== 'image/svg+xml') throw new Error('No test photo is served.');
  return new File([photo], 'face.svg', { type: photo.type });
}
