/** The sign-in page, which leads back to `returnTo` if `safeReturnPath` allows it. */
export const signInPath = (returnTo: string): string =>
  `/sign-in?returnTo=${encodeURIComponent(returnTo)}`;
