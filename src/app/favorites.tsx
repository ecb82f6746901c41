import { Page } from '@/shell/Page';

export default function FavoritesRoute() {
  return <Page at="/favorites" />;
}
