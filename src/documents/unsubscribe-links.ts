import { sitePaths } from "../base/paths";
import { MAIN_SITE_ORIGIN } from "../platform/settings";
import { escapeHtml, LETTER_COLORS } from "./email-blocks";

/** A subscriber to offers. `token` is stored with the address and sent only in letters to it. */
export type Subscription = { email: string; token: string };

/** Letters that a reader can stop: offers, and those about each step of an order. */
export type StoppableLetters = "offers" | "steps";

export const unsubscribePath = (
  { email, token }: Subscription,
  letters: StoppableLetters = "offers",
): string =>
  `${sitePaths.unsubscribe}?email=${encodeURIComponent(email)}&token=${encodeURIComponent(token)}${letters === "steps" ? "&letters=steps" : ""}`;

/** The end of every letter that isn't about an order. */
export const buildUnsubscribeLinks = (subscription: Subscription): string =>
  `<div style="padding-top:20px;text-align:center;font-size:12px;line-height:18px"><a href="${escapeHtml(MAIN_SITE_ORIGIN + unsubscribePath(subscription))}" style="color:${LETTER_COLORS.muted}">Unsubscribe from these emails</a></div>`;
