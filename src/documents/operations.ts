import type { StoppableLetters } from "./unsubscribe-links";

/** A finished letter. */
export type RelayedEmail = {
  /** "admin_notify": from staff to anybody. "own_email": to the caller's own address. */
  purpose: "admin_notify" | "own_email";
  to: string;
  subject: string;
  /** The whole page as HTML. */
  html: string;
  /** A PDF attachment and its name. */
  attachmentBase64?: string;
  attachmentName?: string;
};

/** Where somebody subscribed to offers. */
export type SubscriptionSource = "newsletter" | "checkout";

export type DocumentOperations = {
  relayAppEmail: (letter: RelayedEmail) => { ok: boolean };
  subscribeToNewsletter: (consent: { email: string; source: SubscriptionSource }) => void;
  /** `token` is only known from letters to this address. */
  unsubscribeFromNewsletter: (link: {
    email: string;
    token: string;
    letters?: StoppableLetters;
  }) => void;
};
