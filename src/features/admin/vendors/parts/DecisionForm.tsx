import type { Ref } from 'react';
import { View } from 'react-native';

import { decideAdminVendorBodyNoteMax } from '@/api/admin-vendors/admin-vendors.zod';
import { useTranslation } from '@/core/format/translation';
import type { Decision } from '@/features/admin/vendors/model/useDecision';
import { ConfirmModal } from '@/ui/dialogs/ConfirmModal';
import { LabelledField } from '@/ui/fields/LabelledField';
import { TextField } from '@/ui/fields/TextField';

type Props = { store: string; decision: Decision; marginRef: Ref<View> };

/** The fields for the possible decisions, and the question before a rejection or suspension. */
export function DecisionForm({ store, decision, marginRef }: Props) {
  const { t } = useTranslation();
  const { moves, grounds, type, asking, confirm } = decision;
  const asked = asking.subject ?? 'reject';
  return (
    <>
      {moves.includes('approve') && (
        <View ref={marginRef}>
          <LabelledField
            label={t('vendorApproval:admin.commission')}
            hint={t('vendorApproval:admin.commissionHint')}
            invalid={decision.marginUnfit}
            error={t('validation.percentage')}
          >
            <TextField
              kind="decimal"
              suffix="%"
              value={grounds.commission}
              onChange={(commission) => type({ commission })}
            />
          </LabelledField>
        </View>
      )}
      {(moves.includes('reject') || moves.includes('suspend')) && (
        <LabelledField label={t('vendorApproval:admin.note')} hint={t('vendorApproval:admin.noteHint')}>
          <TextField
            maxLength={decideAdminVendorBodyNoteMax}
            value={grounds.note}
            onChange={(note) => type({ note })}
          />
        </LabelledField>
      )}
      <ConfirmModal
        {...asking.modal}
        destructive
        showUndoWarning={asked === 'reject'}
        title={t(`vendorApproval:admin.${asked}Title`, { store })}
        message={t(`vendorApproval:admin.${asked}Message`)}
        confirmLabel={t(`vendorApproval:admin.${asked}`)}
        onConfirm={confirm}
      />
    </>
  );
}
