import { Page } from '@/shell/Page';

export default function CategoriesRoute() {
  return <Page at="/categories" />;
}
