import { useReadConfig } from '@/api/config/config';
import { BRAND_VALUES } from '@/design/tokens/brand';

/** Values for the placeholders in legal texts: the brand and its company. Null until the configuration has loaded. */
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
