import i18next from 'i18next';
import { initReactI18next } from 'react-i18next';

import common from '@/texts/es/common';

const es = { common };

declare module 'i18next' {
  interface CustomTypeOptions {
    resources: typeof es;
  }
}

export function startTranslation() {
  return i18next.use(initReactI18next).init({
    lng: 'es',
    resources: { es },
    interpolation: { escapeValue: false },
    initAsync: false,
    showSupportNotice: false,
  });
}
