import { isFacebookReturn } from '@/features/account/rules/facebookReturn';

/** Maps a link from outside to a path. Facebook's answer opens nothing, since the sign-in reads it. */
export const redirectSystemPath = ({ path }: { path: string }) => (isFacebookReturn(path) ? null : path);
