/*
 * Shows a product's picture in a row's thumbnail frame, or a placeholder when it has none.
 */
import { RowThumb } from '@/design/RowThumb';
import { PhotoPlaceholder } from '@/ui/PhotoPlaceholder';
import { Picture } from '@/ui/Picture';

/** Leads the row of a product. */
export function ProductCover({ url }: { url: string | null }) {
  // An empty string counts as no picture, just like null. Both cases share the frame, so rows stay
  // aligned.
  return <RowThumb>{url ? <Picture uri={url} /> : <PhotoPlaceholder size="md" />}</RowThumb>;
}
