import { blocksOf } from '@/core/arrays';
import { useTranslation } from '@/core/format/translation';
import { HubMenu } from '@/design/rows/HubMenu';
import { useAdminMenu } from '@/features/admin/panel/model/useAdminMenu';
import { useMenuCounts } from '@/features/admin/panel/model/useMenuCounts';
import { Screen } from '@/shell/frame/Screen';
import type { ScreenPlace } from '@/shell/tabs/tabs';

/** The staff's home, from which every section of the back office opens. */
export function AdminPanelScreen({ onOpen, ...place }: ScreenPlace & { onOpen: (section: string) => void }) {
  const { t } = useTranslation();
  const blocks = blocksOf(useAdminMenu(useMenuCounts())).map(({ group, entries }) => ({
    label: group,
    rows: entries.map(({ key, label, icon, count }) => ({
      key,
      title: label,
      icon,
      count,
      onPress: () => onOpen(key),
    })),
  }));

  return (
    <Screen {...place} title={t('auth:panel.adminTitle')} measure="form">
      <HubMenu blocks={blocks} />
    </Screen>
  );
}
