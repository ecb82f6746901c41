import { AccountLeft, apiImage, ApiError } from '@/core/server/transport';
import { withRenewal } from '@/core/session/renewal';
import { sessionNumber } from '@/core/session/sessionNumber';

const ANSWER_WITHIN = 120_000;

/** Downloads a private document. Throws if the user has signed out meanwhile. */
export async function fetchFile(path: string) {
  const begun = sessionNumber();
  const content = await withRenewal(async () => {
    const { uri, headers } = await apiImage(path);
    const response = await fetch(uri, { headers, signal: AbortSignal.timeout(ANSWER_WITHIN) });
    if (!response.ok) throw new ApiError(response.status);
    return response.arrayBuffer();
  });
  if (begun !== sessionNumber()) throw new AccountLeft();
  return content;
}

/** Makes a safe file name: it can't lead to another folder. */
export const plainFileName = (name: string) =>
  name
    .replace(/\p{C}/gu, '')
    .split(/[\\/]/)
    .filter((part) => !/^[\s.]*$/.test(part))
    .join('-')
    .replace(/\.{2,}/g, '.') || 'archivo';
