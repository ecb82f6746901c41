import { useTranslation } from '@/core/format/translation';
import { Caption } from '@/design/Caption';
import { RowGroup } from '@/design/rows/RowGroup';
import { Text } from '@/design/Text';
import { VStack } from '@/design/VStack';
import type { CataloguePick } from '@/features/vendor/catalogue/model/useCataloguePick';
import { VariantPriceHead, VariantPriceRow } from '@/features/vendor/catalogue/parts/VariantPriceRow';

/** The variants of the copied product. Those with a typed price are created. */
export function CatalogueVariants({ pick }: { pick: CataloguePick }) {
  const { t } = useTranslation();
  const { match, rows } = pick;
  if (!match?.variants.length) return null;
  return (
    <VStack className="gap-sm">
      <Text size="label" role="heading">
        {t('vendor:products.catalogue.variants')}
      </Text>
      <RowGroup>
        <VariantPriceHead />
        {match.variants.map(({ name, swatch, stores }) => (
          <VariantPriceRow
            key={name}
            draftKey={name}
            name={name}
            caption={t('vendor:products.catalogue.variantStores', { count: stores })}
            swatch={swatch}
            rows={rows}
          />
        ))}
      </RowGroup>
      <Caption shrink>{t('vendor:products.catalogue.variantsHint')}</Caption>
    </VStack>
  );
}
