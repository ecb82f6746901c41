import { PRIVACY_PATH, TERMS_PATH } from '@/core/session/requiredPages';

const HREFS = { privacy: PRIVACY_PATH, terms: TERMS_PATH };

/** A legal document that has a page of its own. */
export type LegalDocument = keyof typeof HREFS;

export const LEGAL_DOCUMENTS: LegalDocument[] = ['privacy', 'terms'];

export const legalHref = (document: LegalDocument) => HREFS[document];
