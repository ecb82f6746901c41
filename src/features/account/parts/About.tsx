import Bike from 'lucide-react-native/icons/bike';
import CreditCard from 'lucide-react-native/icons/credit-card';
import ShieldCheck from 'lucide-react-native/icons/shield-check';
import ShoppingCart from 'lucide-react-native/icons/shopping-cart';
import Store from 'lucide-react-native/icons/store';
import type { ReactNode } from 'react';

import { useReadConfig } from '@/api/config/config';
import { useSingleStore } from '@/api/useSingleStore';
import { useTranslation } from '@/core/format/translation';
import { CompanyMark } from '@/design/brand/CompanyMark';
import { ActionButton } from '@/design/buttons/ActionButton';
import { Caption } from '@/design/Caption';
import { ToneIcon } from '@/design/feedback/ToneIcon';
import { HStack } from '@/design/HStack';
import { Text } from '@/design/Text';
import { BRAND_VALUES } from '@/design/tokens/brand';
import { glyph } from '@/design/tokens/scales';
import { VStack } from '@/design/VStack';
import { useLegalValues } from '@/features/account/model/useLegalValues';
import { Prose } from '@/features/account/parts/Prose';
import { LEGAL_DOCUMENTS, type LegalDocument } from '@/features/account/rules/legalDocuments';
import { Card } from '@/ui/blocks/Card';
import { Section } from '@/ui/blocks/Section';
import { TextLink } from '@/ui/blocks/TextLink';

type Props = {
  onApply: () => void;
  onLegal: (document: LegalDocument) => void;
  /** Shown above everything else. */
  notice?: ReactNode;
};

/** Explains the shop to new customers. */
export function About({ onApply, onLegal, notice }: Props) {
  const { t } = useTranslation();
  const single = useSingleStore();
  const cards = useReadConfig().data?.card_payments === true;

  return (
    <VStack className="w-full max-w-measure-reading gap-xl">
      {notice}
      <Prose>{t(single ? 'about:leadShop' : 'about:lead')}</Prose>
      <Section title={t('about:howTitle')}>
        <HowItWorks single={single} />
      </Section>
      <Section icon={ShieldCheck} title={t('about:sellerTitle')}>
        <Prose className="text-app-text-muted">{t('about:sellerBody', BRAND_VALUES)}</Prose>
      </Section>
      <Section icon={Store} title={t('about:storesTitle')}>
        <Card className="gap-sm">
          <Prose className="text-app-text-muted">
            {t(single ? 'about:storesBodyShop' : 'about:storesBody', BRAND_VALUES)}
          </Prose>
          <Text className="text-app-text-muted">{t('about:storesContact', BRAND_VALUES)}</Text>
          <ActionButton size="sm" label={t('about:storesApply')} onPress={onApply} className="mt-sm self-start" />
        </Card>
      </Section>
      <Section title={t('about:paymentTitle')}>
        <Prose className="text-app-text-muted">{t(cards ? 'about:paymentBody' : 'about:paymentBodyOnDelivery')}</Prose>
      </Section>
      <Section title={t('about:companyTitle')}>
        <Card>
          <HStack className="items-center gap-md">
            <CompanyMark size={glyph.hero} />
            <Text className="flex-1">{t('about:companyBody', { ...BRAND_VALUES, company: t('about:company') })}</Text>
          </HStack>
        </Card>
      </Section>
      <Section title={t('about:contactTitle')}>
        <Contact onLegal={onLegal} />
      </Section>
    </VStack>
  );
}

function HowItWorks({ single }: { single: boolean }) {
  const { t } = useTranslation();
  const steps = [
    { icon: ShoppingCart, text: t(single ? 'about:how.chooseShop' : 'about:how.choose') },
    { icon: CreditCard, text: t('about:how.pay', BRAND_VALUES) },
    { icon: Bike, text: t(single ? 'about:how.deliverShop' : 'about:how.deliver') },
  ];
  return (
    <Card className="gap-md">
      {steps.map(({ icon, text }) => (
        <HStack key={text} className="items-center gap-md">
          <ToneIcon soft icon={icon} tone="primary" size="lg" />
          <Prose className="flex-1">{text}</Prose>
        </HStack>
      ))}
    </Card>
  );
}

function Contact({ onLegal }: Pick<Props, 'onLegal'>) {
  const { t } = useTranslation();
  const values = useLegalValues();
  return (
    <VStack className="gap-sm">
      <Text className="text-app-text-muted">{t('about:support', BRAND_VALUES)}</Text>
      {values && (
        <>
          <Prose className="text-app-text-muted">{t('about:address', values)}</Prose>
          <Caption>{t('about:holderLine', values)}</Caption>
        </>
      )}
      <HStack className="mt-xs flex-wrap gap-lg">
        {LEGAL_DOCUMENTS.map((document) => (
          <TextLink key={document} label={t(`legal:${document}.title`)} onPress={() => onLegal(document)} />
        ))}
      </HStack>
    </VStack>
  );
}
