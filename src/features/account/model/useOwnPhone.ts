import { changeOwnPhone } from '@/api/auth/auth';
import { useReadConfig } from '@/api/config/config';
import { usePhoneEntry } from '@/api/usePhoneEntry';

/** The number that the courier calls, as its owner types and saves it. */
export function useOwnPhone() {
  const country = useReadConfig().data?.default_country;
  return usePhoneEntry({ country, send });
}

const send = (phone: string) => changeOwnPhone({ phone });
