import { Text } from '@/design/Text';
import { figure } from '@/design/tokens/scales';
import { VStack } from '@/design/VStack';
import { Card } from '@/ui/blocks/Card';
import { useApiImage } from '@/ui/model/useApiImage';
import { Avatar } from '@/ui/pictures/Avatar';

type Props = { name: string; photoPath: string | null; caption?: string };

/** The courier's name and photo. */
export function CourierCard({ name, photoPath, caption }: Props) {
  const photo = useApiImage(photoPath);
  return (
    <Card className="flex-row items-center gap-lg">
      <Avatar source={photo?.uri} headers={photo?.headers} seed={name} size={figure.xl} />
      <VStack className="min-w-0 flex-1 gap-xs">
        <Text size="heading" numberOfLines={1}>
          {name}
        </Text>
        {Boolean(caption) && (
          <Text size="caption" className="text-app-text-muted">
            {caption}
          </Text>
        )}
      </VStack>
    </Card>
  );
}
