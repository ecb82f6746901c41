import type { ReactNode } from 'react';
import { View } from 'react-native';

import { HStack } from '@/design/HStack';
import { Title } from '@/design/Title';
import { BackButton } from '@/shell/frame/BackButton';

type Props = {
  title?: ReactNode;
  /** Shows a back button, which leads here if there is no page to go back to. */
  back?: string;
  right?: ReactNode;
  /** On a dark hero. */
  inverse?: boolean;
  /** Its padding on the left and right. */
  side: number;
};

export function AppBar({ title, back, right, inverse, side }: Props) {
  if (!title && back === undefined && !right) return null;
  return (
    <HStack className="items-center gap-md pt-xs pb-md" style={{ paddingHorizontal: side }}>
      {back !== undefined && <BackButton to={back} />}
      <View className="min-h-control-compact min-w-0 flex-1 justify-center">
        {typeof title === 'string' ? (
          <Title numberOfLines={1} className={inverse ? 'text-app-text-inverse' : 'text-app-text'}>
            {title}
          </Title>
        ) : (
          title
        )}
      </View>
      {right && <HStack className="shrink-0 items-center gap-xs">{right}</HStack>}
    </HStack>
  );
}
