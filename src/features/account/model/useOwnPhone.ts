import { changeOwnPhone } from '@/api/auth/auth';
import { useReadConfig } from '@/api/config/config';
import { usePhoneEntry } from '@/api/usePhoneEntry';

/** The field for the user's own phone number. */
export function useOwnPhone() {
  const country = useReadConfig().data?.default_country;
  return usePhoneEntry({ country, send });
}

const send = (phone: string) => changeOwnPhone({ phone });
