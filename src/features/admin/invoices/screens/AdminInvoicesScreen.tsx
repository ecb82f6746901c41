import { useState } from 'react';

import { useTranslation } from '@/core/format/translation';
import { VStack } from '@/design/VStack';
import { Documents } from '@/features/admin/invoices/parts/Documents';
import { InvoicingIssuer } from '@/features/admin/invoices/parts/InvoicingIssuer';
import { InvoicingPlaces } from '@/features/admin/invoices/parts/InvoicingPlaces';
import { InvoicingStanding } from '@/features/admin/invoices/parts/InvoicingStanding';
import { Screen } from '@/shell/frame/Screen';
import type { ScreenPlace } from '@/shell/tabs/tabs';
import { SegmentedControl } from '@/ui/choices/SegmentedControl';

const TABS = ['documents', 'issuer', 'places'] as const;

/** Electronic invoicing in three tabs: vouchers, the issuer, and establishments. */
export function AdminInvoicesScreen({ onOpen, ...place }: ScreenPlace & { onOpen: (id: string) => void }) {
  const { t } = useTranslation();
  const [tab, setTab] = useState<(typeof TABS)[number]>('documents');
  const segments = TABS.map((key) => ({ key, label: t(`invoicing:tabs.${key}`) }));

  return (
    <Screen
      {...place}
      title={t('invoicing:title')}
      measure="reading"
      topOn={tab}
      subHeader={<SegmentedControl segments={segments} active={tab} onSelect={setTab} />}
    >
      {tab === 'documents' && (
        <VStack className="gap-xl">
          <InvoicingStanding />
          <Documents onOpen={onOpen} />
        </VStack>
      )}
      {tab === 'issuer' && <InvoicingIssuer />}
      {tab === 'places' && <InvoicingPlaces />}
    </Screen>
  );
}
