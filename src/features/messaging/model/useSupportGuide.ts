import { useReadConfig } from '@/api/config/config';
import { useSingleStore } from '@/api/useSingleStore';
import { useTranslation } from '@/core/format/translation';
import { purchaseProtections, supportDetails, supportValues } from '@/features/messaging/rules/supportGuide';

/** The shop's purchase protections, and the full text of each topic in the support guide. */
export function useSupportGuide() {
  const { t } = useTranslation();
  const singleStore = useSingleStore();
  const values = supportValues(useReadConfig().data);
  return { protections: purchaseProtections(t, values, singleStore), details: supportDetails(t, values) };
}
