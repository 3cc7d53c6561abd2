/** Who is asking, as the ID token says. `null` stands for a visitor who is not signed in. */
export type Caller = {
  uid: string;
  email: string;
  emailVerified: boolean;
  name: string;
  /** Time of the sign-in itself, in ms; a refreshed token keeps it. */
  signedInAt: number;
} | null;

/** Reads an ID token; answers `null` for a missing, foreign or expired one. */
export type ReadToken = (token: string | undefined) => Caller;
