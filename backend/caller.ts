/** The signed-in user according to the ID token; `null` for a visitor who is not signed in. */
export type Caller = {
  uid: string;
  email: string;
  emailVerified: boolean;
  name: string;
  /** Time of the sign-in itself, in ms. Refreshing the token keeps it. */
  signedInAt: number;
} | null;

/** Reads an ID token. Returns `null` if it is missing, foreign or expired. */
export type ReadToken = (token: string | undefined) => Caller;
