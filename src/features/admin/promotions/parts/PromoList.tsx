import Calendar from 'lucide-react-native/icons/calendar';
import CircleStop from 'lucide-react-native/icons/circle-stop';
import type { ComponentProps } from 'react';

import { useTranslation } from '@/core/format/translation';
import { accessibilitySelected } from '@/design/buttons/accessibilityState';
import { ActionButton } from '@/design/buttons/ActionButton';
import { Pressable } from '@/design/buttons/Pressable';
import { Caption } from '@/design/Caption';
import { type IconType, ToneIcon } from '@/design/feedback/ToneIcon';
import { HStack } from '@/design/HStack';
import { Text } from '@/design/Text';
import { VStack } from '@/design/VStack';
import type { Ending } from '@/features/admin/promotions/model/useEnding';
import { MutedLine } from '@/features/admin/promotions/parts/MutedLine';
import { type Promo, promoDates, promoEndable } from '@/features/admin/promotions/rules/promos';
import { ListSection } from '@/features/admin/storefront/parts/ListSection';
import { Card } from '@/ui/blocks/Card';
import { CardTitle } from '@/ui/blocks/CardTitle';
import { StatusBadge } from '@/ui/blocks/StatusBadge';
import { ConfirmModal } from '@/ui/dialogs/ConfirmModal';
import { promoBadge, type ToneBadge } from '@/ui/model/badges';

type Face = { id: string; icon: IconType; title: string; detail: string; tally: string };

type Props<Row extends Promo> = Omit<ComponentProps<typeof ListSection<Row>>, 'children'> & {
  faceOf: (row: Row) => Face;
  /** Shown if it has no end date. */
  openEnd: string;
  ending: Ending<Row>;
  endTitle: string;
  endMessage: (row: Row) => string;
  onSelect?: (id: string) => void;
  selected?: string | null;
};

/** Cards for one kind of promotion, and the question before one is ended. */
export function PromoList<Row extends Promo>({
  faceOf,
  openEnd,
  ending,
  endTitle,
  endMessage,
  selected,
  onSelect,
  ...section
}: Props<Row>) {
  const { t } = useTranslation();
  return (
    <>
      <ListSection {...section}>
        {(rows) => (
          <VStack className="gap-md">
            {rows.map((row) => {
              const face = faceOf(row);
              return (
                <PromoCard
                  key={face.id}
                  {...face}
                  dates={promoDates(t, row, openEnd)}
                  badge={promoBadge(t, row.state)}
                  selected={face.id === selected}
                  onSelect={onSelect && (() => onSelect(face.id))}
                  onEnd={promoEndable(row) ? () => ending.ask(row) : undefined}
                />
              );
            })}
          </VStack>
        )}
      </ListSection>
      <ConfirmModal {...ending.modal} title={endTitle} message={ending.subject ? endMessage(ending.subject) : ''} />
    </>
  );
}

type CardProps = Face & {
  dates: string;
  badge: ToneBadge;
  selected: boolean;
  onSelect?: () => void;
  onEnd?: () => void;
};

function PromoCard({ icon, title, detail, dates, badge, tally, selected, onSelect, onEnd }: CardProps) {
  const { t } = useTranslation();
  const head = (
    <HStack className="items-start gap-md">
      <ToneIcon icon={icon} tone="promo" size="lg" />
      <VStack className="min-w-0 flex-1 gap-xs">
        <CardTitle>{title}</CardTitle>
        <Caption>{detail}</Caption>
        <MutedLine icon={Calendar}>{dates}</MutedLine>
      </VStack>
    </HStack>
  );
  return (
    <Card selected={selected} className="gap-md">
      {onSelect ? (
        <Pressable role="button" {...accessibilitySelected(selected)} onPress={onSelect} className="rounded-md">
          {head}
        </Pressable>
      ) : (
        head
      )}
      <HStack className="items-center gap-sm">
        <HStack className="min-w-0 flex-1 flex-wrap items-center gap-x-sm gap-y-xs">
          <StatusBadge {...badge} />
          <Text size="caption" className="text-app-text-muted tabular-nums">
            {tally}
          </Text>
        </HStack>
        {onEnd && (
          <ActionButton size="sm" tone="danger" icon={CircleStop} label={t('admin:promos.list.end')} onPress={onEnd} />
        )}
      </HStack>
    </Card>
  );
}
