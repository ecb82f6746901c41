import ListOrdered from 'lucide-react-native/icons/list-ordered';
import Plus from 'lucide-react-native/icons/plus';

import type { EmissionPoint } from '@/api/types/emissionPoint';
import type { Establishment } from '@/api/types/establishment';
import { useTranslation } from '@/core/format/translation';
import { joined } from '@/core/format/wording';
import { ActionButton } from '@/design/buttons/ActionButton';
import { Caption } from '@/design/Caption';
import { HStack } from '@/design/HStack';
import { ListRow } from '@/design/rows/ListRow';
import { RowGroup } from '@/design/rows/RowGroup';
import { Text } from '@/design/Text';
import { VStack } from '@/design/VStack';
import type { Places } from '@/features/admin/invoices/model/usePlaces';
import { establishmentTitle, pointTitle, seriesCaptions } from '@/features/invoicing/rules/issuer';
import { Card } from '@/ui/blocks/Card';
import { StatusBadge } from '@/ui/blocks/StatusBadge';
import { Toggle } from '@/ui/choices/Toggle';
import { RowActions } from '@/ui/lists/RowActions';
import { activeBadge } from '@/ui/model/badges';

type Props = { establishment: Establishment; places: Places };

export function EstablishmentCard({ establishment, places }: Props) {
  const { t } = useTranslation();
  const { name, address, active, points } = establishment;
  return (
    <Card className="gap-md">
      <HStack className="items-start gap-md">
        <VStack className="min-w-0 flex-1 gap-xs">
          <Text size="itemStrong">{joined(establishmentTitle(t, establishment), name)}</Text>
          <Caption>{address}</Caption>
          <StatusBadge {...activeBadge(t, 'emission', active)} />
        </VStack>
        {places.edits && <RowActions onEdit={() => places.editing.edit(establishment)} />}
      </HStack>
      {points.length > 0 ? (
        <RowGroup>
          {points.map((point) => (
            <PointRow key={point.emission_point_id} establishment={establishment} point={point} places={places} />
          ))}
        </RowGroup>
      ) : (
        <Caption>{t('invoicing:places.noPoints')}</Caption>
      )}
      {places.edits && (
        <ActionButton
          size="sm"
          tone="secondary"
          icon={Plus}
          label={t('invoicing:places.addPoint')}
          onPress={() => places.addingPoint.edit(establishment)}
          className="self-start"
        />
      )}
    </Card>
  );
}

function PointRow({ establishment, point, places, last }: Props & { point: EmissionPoint; last?: boolean }) {
  const { t } = useTranslation();
  const title = pointTitle(t, point);
  const use = joined(t(`invoicing:places.channels.${point.channel}`), activeBadge(t, 'emission', point.active).label);
  return (
    <ListRow
      last={last}
      title={title}
      subtitle={
        <>
          {[use, ...seriesCaptions(t, point)].map((caption) => (
            <Text key={caption} size="caption" className="text-app-text-muted tabular-nums">
              {caption}
            </Text>
          ))}
          {places.edits && (
            <HStack className="mt-sm items-center justify-between gap-md">
              <ActionButton
                size="sm"
                tone="secondary"
                icon={ListOrdered}
                label={t('invoicing:places.continueSeries')}
                onPress={() => places.continuing.edit({ establishment, point, kind: 'invoice' })}
                className="shrink"
              />
              <Toggle label={title} value={point.active} onChange={(active) => places.switchPoint(point, active)} />
            </HStack>
          )}
        </>
      }
    />
  );
}
