import { useReadConfig } from '@/api/config/config';
import { BRAND_VALUES } from '@/design/tokens/brand';

/** What the legal texts name: the brand, and the company that answers for it; null until that is known. */
export function useLegalValues() {
  const issuer = useReadConfig().data?.issuer;
  if (!issuer) return null;
  return {
    ...BRAND_VALUES,
    holder: issuer.legal_name,
    ruc: issuer.ruc,
    address: issuer.address,
    erasurePage: `${BRAND_VALUES.site}/delete-account`,
  };
}
