import CircleCheck from 'lucide-react-native/icons/circle-check';
import FileText from 'lucide-react-native/icons/file-text';
import LayoutGrid from 'lucide-react-native/icons/layout-grid';
import Palette from 'lucide-react-native/icons/palette';
import Store from 'lucide-react-native/icons/store';

import { useTranslation } from '@/core/format/translation';
import { HStack } from '@/design/HStack';
import { Text } from '@/design/Text';
import { useAppColors } from '@/design/theme/useAppColors';
import { glyph } from '@/design/tokens/scales';
import { INK_COLOR } from '@/design/tokens/tones';
import { VStack } from '@/design/VStack';
import type { ProductFact } from '@/features/product/rules/productFacts';
import { highlightsOf } from '@/features/productTags/rules/highlights';
import { Card } from '@/ui/blocks/Card';
import { Divider } from '@/ui/blocks/Divider';
import { Section } from '@/ui/blocks/Section';
import { StatusBadge } from '@/ui/blocks/StatusBadge';
import { offerTone } from '@/ui/model/badges';

const ICONS = { store: Store, category: LayoutGrid, options: Palette };

type Props = { description: string; facts: ProductFact[]; onOffer: boolean };

/** The product's description, as a list if it has several sentences. */
export function ProductAbout({ description, facts, onOffer }: Props) {
  const { t } = useTranslation();
  const accent = offerTone(onOffer);
  const color = useAppColors()[INK_COLOR[accent]];
  const highlights = highlightsOf(description);
  return (
    <Card>
      <Section icon={FileText} title={t('description')} accent={accent}>
        <VStack className="gap-md">
          {highlights.length > 1 ? (
            highlights.map((highlight, index) => (
              <HStack key={index} className="gap-sm">
                <CircleCheck size={glyph.xl} color={color} />
                <Text className="flex-1">{highlight}</Text>
              </HStack>
            ))
          ) : (
            <Text>{description}</Text>
          )}
          {facts.length > 0 && (
            <>
              <Divider />
              <HStack className="flex-wrap gap-sm">
                {facts.map(({ kind, text }) => (
                  <StatusBadge key={kind} variant="soft" icon={ICONS[kind]} label={text} />
                ))}
              </HStack>
            </>
          )}
        </VStack>
      </Section>
    </Card>
  );
}
