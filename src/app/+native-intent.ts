import { isFacebookReturn } from '@/features/account/rules/facebookReturn';

/** The path that a link from outside opens. The sign-in takes Facebook's answer itself. */
export const redirectSystemPath = ({ path }: { path: string }) => (isFacebookReturn(path) ? null : path);
