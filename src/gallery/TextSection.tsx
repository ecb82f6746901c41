import { Text } from '@/design/Text';
import { TYPE, type TypeStyle } from '@/design/tokens/type';
import { VStack } from '@/design/VStack';

export function TextSection() {
  return (
    <VStack className="gap-sm">
      {(Object.keys(TYPE) as TypeStyle[]).map((style) => (
        <Text key={style} size={style}>
          {style}: niño, 1.234,50 $
        </Text>
      ))}
    </VStack>
  );
}
