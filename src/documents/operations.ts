/** A finished letter. */
export type RelayedEmail = {
  /** "admin_notify": written by staff, to any address. */
  purpose: "admin_notify";
  to: string;
  subject: string;
  /** The whole page. */
  html: string;
};

export type DocumentOperations = {
  relayAppEmail: (letter: RelayedEmail) => { ok: boolean };
};
