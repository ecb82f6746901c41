import type { CoverageArea } from '@/api/types/coverageArea';
import { formatNumber } from '@/core/format/numbers';
import { useTranslation } from '@/core/format/translation';
import { joined } from '@/core/format/wording';
import { Caption } from '@/design/Caption';
import { HStack } from '@/design/HStack';
import { ListRow } from '@/design/rows/ListRow';
import { StatusBadge } from '@/ui/blocks/StatusBadge';
import { Toggle } from '@/ui/choices/Toggle';
import { activeBadge } from '@/ui/model/badges';

type Props = { area: CoverageArea; onEdit: () => void; onFlip: () => unknown; last?: boolean };

export function AreaRow({ area: { name, active, position, orders, vendors }, onEdit, onFlip, last }: Props) {
  const { t } = useTranslation();
  return (
    <ListRow
      last={last}
      title={name}
      subtitle={
        <>
          <HStack className="my-xs flex-wrap items-center gap-sm">
            <StatusBadge {...activeBadge(t, 'area', active)} />
            <Caption>{t('admin:areas.priorityOf', { position: formatNumber(position) })}</Caption>
          </HStack>
          <Caption>
            {joined(t('admin:areas.orders', { count: orders }), t('admin:areas.vendors', { count: vendors }))}
          </Caption>
        </>
      }
      onPress={onEdit}
      trailing={
        <Toggle value={active} onChange={onFlip} label={t(active ? 'admin:areas.switchOff' : 'admin:areas.switchOn')} />
      }
    />
  );
}
