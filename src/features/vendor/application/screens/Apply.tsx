import Send from 'lucide-react-native/icons/send';
import { useRef } from 'react';
import { View } from 'react-native';

import { useTranslation } from '@/core/format/translation';
import { ActionButton } from '@/design/buttons/ActionButton';
import { Alert } from '@/design/feedback/Alert';
import { PolicyConsent } from '@/features/account/parts/PolicyConsent';
import { useVendorApplyForm } from '@/features/vendor/application/model/useVendorApplyForm';
import { type ApplicantField, VENDOR_APPLY_INPUTS } from '@/features/vendor/application/rules/applicant';
import { Screen } from '@/shell/frame/Screen';
import type { ScreenPlace } from '@/shell/tabs/tabs';
import type { TextKey } from '@/texts/es';
import { Card } from '@/ui/blocks/Card';
import { CardTitle } from '@/ui/blocks/CardTitle';
import { LabelledField } from '@/ui/fields/LabelledField';
import { TextField, type TextFieldProps } from '@/ui/fields/TextField';
import { useSectionReveal } from '@/ui/model/useSectionReveal';

type Typed = Exclude<ApplicantField, 'accepts_policies'>;
type Texts = { label: TextKey; hint?: TextKey; refused: TextKey; taken?: TextKey };

const BUSINESS: Typed[] = ['business_name', 'ruc', 'phone'];

const TEXTS: Record<Typed, Texts> = {
  business_name: { label: 'vendorApproval:apply.businessName', refused: 'vendorApproval:apply.refused.businessName' },
  ruc: {
    label: 'vendorApproval:apply.ruc',
    hint: 'vendorApproval:apply.rucHint',
    refused: 'vendorApproval:apply.rucRefused',
    taken: 'vendorApproval:apply.rucTaken',
  },
  phone: { label: 'vendorApproval:apply.phone', refused: 'vendorApproval:apply.refused.phone' },
  full_name: { label: 'vendorApproval:apply.fullName', refused: 'vendorApproval:apply.refused.fullName' },
  email: {
    label: 'vendorApproval:apply.email',
    refused: 'vendorApproval:apply.refused.email',
    taken: 'vendorApproval:apply.emailTaken',
  },
  password: {
    label: 'vendorApproval:apply.password',
    hint: 'vendorApproval:apply.passwordHint',
    refused: 'vendorApproval:apply.refused.password',
  },
};

export function Apply(place: ScreenPlace) {
  const { t } = useTranslation();
  const { reveal, stack, scrollToSection } = useSectionReveal();
  const account = useRef<View>(null);
  const consent = useRef<View>(null);
  const business = useRef<View>(null);
  const heed = (name: ApplicantField) =>
    scrollToSection(name === 'accepts_policies' ? consent : BUSINESS.includes(name) ? business : account);
  const { values, set, refused, taken, failureKey, awaitsSignIn, submit } = useVendorApplyForm(heed);

  const field = (name: Typed, input?: Partial<TextFieldProps>) => {
    const texts = TEXTS[name];
    const error = (taken(name) && texts.taken) || (refused(name) && texts.refused) || null;
    return (
      <LabelledField
        label={t(texts.label)}
        hint={texts.hint && t(texts.hint)}
        invalid={!!error}
        error={error && t(error)}
      >
        <TextField {...input} value={values[name]} onChange={(typed) => set(name, typed)} />
      </LabelledField>
    );
  };

  return (
    <Screen
      {...place}
      title={t('vendorApproval:apply.title')}
      measure="form"
      topOn={awaitsSignIn}
      reveal={reveal}
      failure={failureKey && t(failureKey)}
      actions={
        <ActionButton icon={Send} label={t('vendorApproval:apply.submit')} disabled={awaitsSignIn} onPress={submit} />
      }
    >
      <View ref={stack} collapsable={false} className="gap-lg">
        {awaitsSignIn && <Alert text={t('vendorApproval:apply.awaitsSignIn')} />}
        <View ref={business} collapsable={false}>
          <Card className="gap-lg">
            <CardTitle>{t('vendorApproval:apply.business')}</CardTitle>
            {field('business_name')}
            {field('ruc', { kind: VENDOR_APPLY_INPUTS.ruc })}
            {field('phone', { kind: VENDOR_APPLY_INPUTS.phone })}
          </Card>
        </View>
        <View ref={account} collapsable={false}>
          <Card className="gap-lg">
            <CardTitle>{t('vendorApproval:apply.account')}</CardTitle>
            {field('full_name')}
            {field('email', { kind: VENDOR_APPLY_INPUTS.email })}
            {field('password', { secret: true, autoComplete: 'new-password' })}
          </Card>
        </View>
        <View ref={consent} collapsable={false}>
          <PolicyConsent
            value={values.accepts_policies}
            onChange={(accepts) => set('accepts_policies', accepts)}
            error={refused('accepts_policies') ? t('legal:acceptRequired') : null}
          />
        </View>
      </View>
    </Screen>
  );
}
