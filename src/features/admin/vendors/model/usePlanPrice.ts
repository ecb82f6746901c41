import { setAdminMembershipPlan, useReadAdminMembershipPlan } from '@/api/admin-vendors/admin-vendors';
import { setAdminMembershipPlanBody } from '@/api/admin-vendors/admin-vendors.zod';
import type { MembershipPlan } from '@/api/types/membershipPlan';
import { keysUnder } from '@/core/keysUnder';
import { useTranslation } from '@/core/translation';
import { movedByAnApplication } from '@/features/vendor/application/rules/application';
import { useEditor } from '@/ui/model/useEditor';

const thePlan = keysUnder('/api/admin/memberships');

/** The membership's plan, and the form that changes its price. */
export function usePlanPrice() {
  const { t } = useTranslation();
  return {
    plan: useReadAdminMembershipPlan(),
    form: useEditor({
      schema: setAdminMembershipPlanBody,
      draftOf: (plan: MembershipPlan | null) => ({ price: plan?.price ?? '' }),
      update: (_, __, terms) => setAdminMembershipPlan(terms),
      moves: (read) => thePlan(read) || movedByAnApplication(read),
      failure: [t('membership:admin.plan.failed')],
      done: t('membership:admin.plan.saveDone'),
    }),
  };
}
