import type { ComponentProps } from 'react';
import { View } from 'react-native';

import { useLazyComponentOnMount } from '@/ui/model/useLazyComponent';
import { Picture } from '@/ui/pictures/Picture';
import type { ZoomPicture } from '@/ui/pictures/ZoomPicture';

const fetchZoom = async () => (await import('@/ui/pictures/ZoomPicture')).ZoomPicture;

/** Gestures are too heavy for a first page: the picture shows at once, and zooms when they have come. */
export function ViewerPicture(props: ComponentProps<typeof ZoomPicture>) {
  const { Component: Zooming } = useLazyComponentOnMount(fetchZoom);
  if (Zooming) return <Zooming {...props} />;
  return (
    <View aria-busy className="flex-1">
      <Picture uri={props.uri} headers={props.headers} label={props.label} fit="contain" />
    </View>
  );
}
