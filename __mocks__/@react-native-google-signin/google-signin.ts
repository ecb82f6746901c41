export const statusCodes = { SIGN_IN_CANCELLED: 'SIGN_IN_CANCELLED' };
export const isErrorWithCode = (failure: unknown) => failure instanceof Error && 'code' in failure;

/** Stands for Google's own dialog, which is closed until a test says who comes out of it. */
export const GoogleSignin = {
  configure: jest.fn(),
  hasPlayServices: jest.fn(async () => true),
  signIn: jest.fn(async () => ({ type: 'cancelled', data: null })),
  clearCachedAccessToken: jest.fn(async () => null),
  revokeAccess: jest.fn(async () => null),
};
