import { Redirect, router, useLocalSearchParams } from 'expo-router';
import { lazy } from 'react';

// Builds for customers have no such page.
const Gallery =
  process.env.EXPO_PUBLIC_GALLERY === 'on'
    ? lazy(async () => ({ default: (await import('@/gallery/GalleryScreen')).GalleryScreen }))
    : null;

export default function GalleryRoute() {
  const { section } = useLocalSearchParams<{ section?: string }>();
  return Gallery ? (
    <Gallery section={section} onOpen={(opened) => router.setParams({ section: opened })} />
  ) : (
    <Redirect href="/" />
  );
}
