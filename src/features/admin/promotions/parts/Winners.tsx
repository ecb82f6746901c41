import Trophy from 'lucide-react-native/icons/trophy';
import type { ReactNode } from 'react';

import { useTranslation } from '@/core/format/translation';
import { Caption } from '@/design/Caption';
import { RowFailure } from '@/features/admin/parts/RowFailure';
import { Section } from '@/ui/blocks/Section';
import { EmptyState } from '@/ui/lists/EmptyState';

type Props = { hint: string; failure: string | null; none: boolean; children: ReactNode };

export function Winners({ hint, failure, none, children }: Props) {
  const { t } = useTranslation();
  return (
    <Section title={t('admin:promos.winners.title')}>
      <Caption>{hint}</Caption>
      {failure && <RowFailure text={failure} />}
      {children}
      {none && <EmptyState size="inline" icon={Trophy} title={t('admin:promos.winners.empty')} />}
    </Section>
  );
}
