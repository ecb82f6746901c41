import Banknote from 'lucide-react-native/icons/banknote';
import { View } from 'react-native';

import { useListVendorSettlements } from '@/api/vendor-money/vendor-money';
import { formatMoney } from '@/core/format/money';
import { useTranslation } from '@/core/format/translation';
import { ListRow } from '@/design/rows/ListRow';
import { RowGroup } from '@/design/rows/RowGroup';
import { VStack } from '@/design/VStack';
import { Earnings } from '@/features/vendor/money/parts/Earnings';
import { settlementPeriod } from '@/features/vendor/money/rules/settlements';
import { Screen } from '@/shell/frame/Screen';
import type { ScreenPlace } from '@/shell/tabs/tabs';
import { Section } from '@/ui/blocks/Section';
import { StatusBadge } from '@/ui/blocks/StatusBadge';
import { ListBody } from '@/ui/lists/ListBody';
import { settlementBadge } from '@/ui/model/badges';

export function VendorSettlementsScreen({ onOpen, ...place }: ScreenPlace & { onOpen: (id: string) => void }) {
  const { t } = useTranslation();
  const list = useListVendorSettlements();
  const empty = { icon: Banknote, title: t('settlements:empty'), description: t('settlements:emptyHint') };
  return (
    <Screen {...place} title={t('settlements:title')} measure="reading">
      <VStack className="gap-xl">
        <Earnings />
        <Section title={t('settlements:history')}>
          <ListBody list={list} items={list.data} failed={t('settlements:failed')} empty={empty}>
            {(settlements) => (
              <RowGroup>
                {settlements.map((settlement) => (
                  <ListRow
                    key={settlement.settlement_id}
                    title={settlementPeriod(t, settlement)}
                    subtitle={
                      <View className="mt-xs">
                        <StatusBadge {...settlementBadge(t, settlement.status)} />
                      </View>
                    }
                    amount={formatMoney(settlement.net_payable, settlement.currency)}
                    amountCaption={t('settlements:card.items', { count: settlement.item_count })}
                    onPress={() => onOpen(settlement.settlement_id)}
                  />
                ))}
              </RowGroup>
            )}
          </ListBody>
        </Section>
      </VStack>
    </Screen>
  );
}
