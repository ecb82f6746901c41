import { useState } from 'react';

import { setAdminMembershipPlan, useReadAdminMembershipPlan } from '@/api/admin-vendors/admin-vendors';
import { setAdminMembershipPlanBody } from '@/api/admin-vendors/admin-vendors.zod';
import type { MembershipPlan } from '@/api/types/membershipPlan';
import { keysUnder } from '@/core/keysUnder';
import { useTranslation } from '@/core/translation';
import { movedByAnApplication } from '@/features/vendor/application/rules/application';
import { useChange } from '@/ui/model/useChange';
import { useDialog } from '@/ui/model/useDialog';

const thePlan = keysUnder('/api/admin/memberships');

/** The membership's plan, and the form that changes its price. */
export function usePlanPrice() {
  const { t } = useTranslation();
  const change = useChange(thePlan, movedByAnApplication);
  const plan = useReadAdminMembershipPlan();
  const form = useDialog<MembershipPlan>(t('membership:admin.plan.failed'));
  const [{ draft, tried }, setField] = useState({ draft: '', tried: false });
  const price = draft.trim();
  const valid = setAdminMembershipPlanBody.safeParse({ price }).success;

  return {
    plan,
    form,
    draft,
    invalid: tried && !valid,
    open: (current: MembershipPlan) => {
      setField({ draft: current.price, tried: false });
      form.open(current);
    },
    type: (typed: string) => setField({ draft: typed, tried }),
    save: async () => {
      setField({ draft, tried: true });
      if (!valid) return;
      await form.send(() =>
        change({
          what: 'price',
          send: () => setAdminMembershipPlan({ price }),
          arrived: 'again',
          done: t('membership:admin.plan.saveDone'),
        }),
      );
    },
  };
}
