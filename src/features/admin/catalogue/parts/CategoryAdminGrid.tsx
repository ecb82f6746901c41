import LayoutGrid from 'lucide-react-native/icons/layout-grid';
import Pencil from 'lucide-react-native/icons/pencil';
import Trash from 'lucide-react-native/icons/trash-2';
import type { ReactNode } from 'react';
import { useWindowDimensions, View } from 'react-native';

import { useListCategories } from '@/api/catalogue/catalogue';
import type { PanelCategory } from '@/api/types/panelCategory';
import { formatNumber, formatPercent } from '@/core/format/numbers';
import { useTranslation } from '@/core/format/translation';
import { ActionButton } from '@/design/buttons/ActionButton';
import { IconButton } from '@/design/buttons/IconButton';
import { Pressable } from '@/design/buttons/Pressable';
import { Caption } from '@/design/Caption';
import { HStack } from '@/design/HStack';
import { useAppColors } from '@/design/theme/useAppColors';
import { useWashes } from '@/design/theme/useWashes';
import { glyph, measure, ratio } from '@/design/tokens/scales';
import { VStack } from '@/design/VStack';
import { categoryPicture } from '@/features/admin/catalogue/rules/categories';
import { Card } from '@/ui/blocks/Card';
import { CardTitle } from '@/ui/blocks/CardTitle';
import { Fact } from '@/ui/blocks/Fact';
import { StatusBadge } from '@/ui/blocks/StatusBadge';
import { Shimmer } from '@/ui/effects/Shimmer';
import { Wash } from '@/ui/effects/Wash';
import { activeBadge } from '@/ui/model/badges';
import { Picture } from '@/ui/pictures/Picture';

const BAND = { aspectRatio: ratio.band };

type Act = (category: PanelCategory) => void;
type Actions = { onOpen: Act; onEdit?: Act; onRemove?: Act };

export function CategoryAdminGrid({ rows, ...actions }: Actions & { rows: readonly PanelCategory[] }) {
  const shown = useListCategories().data ?? [];
  return (
    <View className="-m-sm flex-row flex-wrap">
      {rows.map((category, index) => (
        <Cell key={category.id}>
          <CategoryCard category={category} picture={categoryPicture(category, shown)} index={index} {...actions} />
        </Cell>
      ))}
    </View>
  );
}

export function CategoryAdminGridSkeleton() {
  return (
    <View aria-hidden className="-m-sm flex-row flex-wrap">
      {[0, 1, 2].map((index) => (
        <Cell key={index}>
          <Card pad="none" className="overflow-hidden">
            <View style={BAND}>
              <Shimmer className="flex-1" />
            </View>
            <VStack className="gap-sm p-lg">
              <Shimmer className="h-badge-xs w-3/4 rounded-sm" />
              <Shimmer className="h-badge-xs w-1/2 rounded-sm" />
            </VStack>
          </Card>
        </Cell>
      ))}
    </View>
  );
}

/** In a wide window two categories share a line. */
function Cell({ children }: { children: ReactNode }) {
  const wide = useWindowDimensions().width >= measure.reading;
  return <View className={`p-sm ${wide ? 'w-1/2' : 'w-full'}`}>{children}</View>;
}

type BandProps = { category: PanelCategory; picture: string | null; index: number };

function CategoryCard({ onOpen, onEdit, onRemove, ...band }: BandProps & Actions) {
  const { t } = useTranslation();
  const { category } = band;
  const open = () => onOpen(category);
  return (
    <Card pad="none" className={`grow overflow-hidden ${category.active ? '' : 'opacity-unavailable'}`}>
      <Pressable role="link" aria-label={t('admin:categories.seeProducts')} onPress={open} className="grow">
        <Band {...band} />
        <VStack className="px-lg py-md">
          <CardTitle>{category.name}</CardTitle>
          <Caption line>{category.slug}</Caption>
        </VStack>
      </Pressable>
      <VStack className="gap-md px-lg pb-lg">
        <HStack className="gap-md">
          <View className="flex-1">
            <Fact label={t('admin:nav.products')} value={formatNumber(category.product_count)} />
          </View>
          <View className="flex-1">
            <Fact label={t('admin:categories.commission')} value={formatPercent(category.commission_pct)} />
          </View>
        </HStack>
        <ActionButton size="sm" label={t('admin:categories.seeProducts')} onPress={open} />
        {(onEdit || onRemove) && (
          <HStack className="items-center justify-end gap-sm">
            {onEdit && (
              <View className="flex-1">
                <ActionButton
                  size="sm"
                  tone="secondary"
                  icon={Pencil}
                  label={t('edit')}
                  onPress={() => onEdit(category)}
                />
              </View>
            )}
            {onRemove && (
              <IconButton icon={Trash} tone="danger" label={t('delete')} onPress={() => onRemove(category)} />
            )}
          </HStack>
        )}
      </VStack>
    </Card>
  );
}

function Band({ category: { position, active }, picture, index }: BandProps) {
  const { t } = useTranslation();
  const { textInverse } = useAppColors();
  const washAt = useWashes();
  return (
    <View style={BAND}>
      <Wash pair={washAt(index)} />
      <View className="absolute inset-0 items-center justify-center p-sm">
        {picture ? <Picture uri={picture} fit="contain" /> : <LayoutGrid size={glyph.display} color={textInverse} />}
      </View>
      <HStack className="justify-between p-sm">
        <StatusBadge variant="inverse" label={t('place', { position: formatNumber(position) })} />
        <StatusBadge {...activeBadge(t, 'visibility', active)} />
      </HStack>
    </View>
  );
}
