import { useWatch } from 'react-hook-form';

import { ChallengeKind } from '@/api/types/challengeKind';
import { useMoneyPrefix } from '@/api/useMoneyPrefix';
import { useTranslation } from '@/core/format/translation';
import { ToneIcon } from '@/design/feedback/ToneIcon';
import { PromoDates } from '@/features/admin/promotions/parts/PromoDates';
import { type ChallengeDraft, challengeKindDraft } from '@/features/admin/promotions/rules/promoDrafts';
import { CHALLENGE_ICONS } from '@/features/rewards/parts/challengeIcons';
import { ChoiceRow } from '@/ui/choices/ChoiceRow';
import { FormModal } from '@/ui/dialogs/FormModal';
import { CountEntry, SwitchEntry, TextEntry } from '@/ui/fields/Entries';
import { LabelledField } from '@/ui/fields/LabelledField';
import type { Editor } from '@/ui/model/useEditor';

type Props = { editor: Pick<Editor<never, ChallengeDraft>, 'fields' | 'fill' | 'modal'> };

export function ChallengeForm({ editor: { fields, fill, modal } }: Props) {
  const { t } = useTranslation();
  const prefix = useMoneyPrefix();
  const [kind, goal] = useWatch({ control: fields.control, name: ['kind', 'goal'] });
  return (
    <FormModal {...modal} title={t('admin:promos.challenges.new')}>
      <LabelledField label={t('admin:promos.challenges.form.kind')} hint={t(`admin:promos.challenges.explain.${kind}`)}>
        {Object.values(ChallengeKind).map((one) => (
          <ChoiceRow
            key={one}
            compact
            leading={<ToneIcon icon={CHALLENGE_ICONS[one]} tone="promo" size="sm" />}
            label={t(`admin:promos.challenges.kind.${one}`)}
            selected={one === kind}
            onPress={() => fill(challengeKindDraft(t, one))}
          />
        ))}
      </LabelledField>
      <TextEntry {...fields} name="title" label={t('admin:promos.challenges.form.title')} />
      <CountEntry
        {...fields}
        name="goal"
        label={t('admin:promos.challenges.form.goal')}
        hint={t(`admin:promos.challenges.goal.${kind}`, { count: goal })}
        emptied={0}
      />
      <TextEntry
        {...fields}
        name="min_order"
        kind="decimal"
        prefix={prefix}
        label={t('admin:promos.challenges.form.minOrder')}
        hint={t(`admin:promos.challenges.minimum.${kind}`)}
      />
      <TextEntry
        {...fields}
        name="prize"
        label={t('admin:promos.challenges.form.prize')}
        placeholder={t('admin:promos.challenges.form.prizePlaceholder')}
        hint={t('admin:promos.challenges.form.prizeHint')}
      />
      <CountEntry
        {...fields}
        name="prizes"
        label={t('admin:promos.challenges.form.prizes')}
        hint={t('admin:promos.challenges.form.prizesHint')}
        emptied={null}
      />
      <SwitchEntry
        {...fields}
        name="repeatable"
        label={t('admin:promos.challenges.form.repeatable')}
        hint={t('admin:promos.challenges.form.repeatableHint')}
      />
      <PromoDates {...fields} endHint={t('admin:promos.challenges.form.endsAtHint')} />
    </FormModal>
  );
}
