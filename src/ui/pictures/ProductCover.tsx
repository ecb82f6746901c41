import { RowThumb } from '@/design/rows/RowThumb';
import { PhotoPlaceholder } from '@/ui/pictures/PhotoPlaceholder';
import { Picture } from '@/ui/pictures/Picture';

/** The picture at the start of a product's row. */
export function ProductCover({ url }: { url: string | null }) {
  return <RowThumb>{url ? <Picture uri={url} /> : <PhotoPlaceholder size="md" />}</RowThumb>;
}
