import { withRenewal } from '@/core/session/renewal';
import { apiImage, ApiError } from '@/core/transport';

const ANSWER_WITHIN = 120_000;

/** The content of a document that only its user may read. */
export const fetchFile = (path: string) =>
  withRenewal(async () => {
    const { uri, headers } = await apiImage(path);
    const response = await fetch(uri, { headers, signal: AbortSignal.timeout(ANSWER_WITHIN) });
    if (!response.ok) throw new ApiError(response.status);
    return response.arrayBuffer();
  });

/** A name that stays in the folder it is meant for, whatever it was made of. */
export const plainFileName = (name: string) =>
  name
    .replace(/\p{C}/gu, '')
    .split(/[\\/]/)
    .filter((part) => !/^[\s.]*$/.test(part))
    .join('-')
    .replace(/\.{2,}/g, '.') || 'archivo';
