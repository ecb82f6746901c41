import { setAdminMembershipPlan, useReadAdminMembershipPlan } from '@/api/admin-vendors/admin-vendors';
import { setAdminMembershipPlanBody } from '@/api/admin-vendors/admin-vendors.zod';
import type { MembershipPlan } from '@/api/types/membershipPlan';
import { useTranslation } from '@/core/format/translation';
import { queriesUnder } from '@/core/server/queriesUnder';
import { applicationQueries } from '@/features/vendor/application/rules/application';
import { useEditor } from '@/ui/model/useEditor';

const thePlan = queriesUnder('/api/admin/memberships');

/** The membership's plan, and the form that changes its price. */
export function usePlanPrice() {
  const { t } = useTranslation();
  return {
    plan: useReadAdminMembershipPlan(),
    form: useEditor({
      schema: setAdminMembershipPlanBody,
      draftOf: (plan: MembershipPlan | null) => ({ price: plan?.price ?? '' }),
      update: (_, __, terms) => setAdminMembershipPlan(terms),
      invalidates: (read) => thePlan(read) || applicationQueries(read),
      failure: [t('membership:admin.plan.failed')],
      toast: t('membership:admin.plan.saveDone'),
    }),
  };
}
