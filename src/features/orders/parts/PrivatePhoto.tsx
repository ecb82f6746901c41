import { View } from 'react-native';

import { FIGURE_SQUARE } from '@/design/tokens/boxes';
import { useApiImage } from '@/ui/model/useApiImage';
import { usePictureFailure } from '@/ui/model/usePictureFailure';
import { PhotoPlaceholder } from '@/ui/pictures/PhotoPlaceholder';
import { Picture } from '@/ui/pictures/Picture';

/** The thumbnail of a photo that needs the access token. */
export function PrivatePhoto({ path, label }: { path: string; label: string }) {
  const photo = useApiImage(path);
  const { failed, onError } = usePictureFailure(photo?.uri, photo?.headers);
  return (
    <View className={`overflow-hidden rounded-md bg-app-surface-variant ${FIGURE_SQUARE.xxl}`}>
      {photo && !failed ? <Picture {...photo} label={label} onError={onError} /> : <PhotoPlaceholder size="xl" />}
    </View>
  );
}
