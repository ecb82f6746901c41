import type { ComponentProps } from 'react';
import { View } from 'react-native';

import { useLazyComponentOnMount } from '@/ui/model/useLazyComponent';
import { Picture } from '@/ui/pictures/Picture';
import type { ZoomPicture } from '@/ui/pictures/ZoomPicture';

const fetchZoom = async () => (await import('@/ui/pictures/ZoomPicture')).ZoomPicture;

/** Shows the picture at once, and lets it zoom when the code for gestures is loaded. */
export function ViewerPicture(props: ComponentProps<typeof ZoomPicture>) {
  const { Component: Zooming } = useLazyComponentOnMount(fetchZoom);
  if (Zooming) return <Zooming {...props} />;
  return (
    <View aria-busy className="flex-1">
      <Picture uri={props.uri} headers={props.headers} label={props.label} fit="contain" />
    </View>
  );
}
