import { RowThumb } from '@/design/rows/RowThumb';
import { PhotoPlaceholder } from '@/ui/pictures/PhotoPlaceholder';
import { Picture } from '@/ui/pictures/Picture';

/** Leads the row of a product. */
export function ProductCover({ url }: { url: string | null }) {
  return <RowThumb>{url ? <Picture uri={url} /> : <PhotoPlaceholder size="md" />}</RowThumb>;
}
