import { Redirect, useLocalSearchParams } from 'expo-router';

import { categoryHref } from '@/shell/navigation/paths';

export default function CategoryRoute() {
  const { slug } = useLocalSearchParams<{ slug: string }>();
  return <Redirect href={categoryHref(slug)} />;
}
