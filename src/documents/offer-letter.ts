/*
 * Joins an offer, the same for all its readers, with the unsubscribe links of one reader, so a
 * letter must be built anew for each subscriber and never shared.
 */
import { proxyPaths } from "../base/paths";
import { MAIN_SITE_ORIGIN } from "../platform/settings";
import { buildItemRows, type OfferedItem } from "./email-blocks";
import { buildTemplatePage, type Letter } from "./email-layout";
import { buildUnsubscribeLinks, type Subscription } from "./unsubscribe-links";

/**
 * Line breaks in the headline become `<br>`. Without items, the letter simply has no item rows.
 */
export type LetterOffer = {
  subject: string;
  /** HTML written by staff, like the next field. */
  headline: string;
  subheadline: string;
  items: OfferedItem[];
};

/** An offer letter for one subscriber. */
export const buildOfferLetter = (
  { subject, headline, subheadline, items }: LetterOffer,
  reader: Subscription,
): Letter => ({
  subject,
  html: buildTemplatePage({
    systemBadge: "ZEMORA OFFER",
    badgeColor: "#F5A623",
    headline,
    subheadline,
    infoCardContent: "",
    extraContent: `${buildItemRows(items)}<tr><td style="padding:0 28px">${buildUnsubscribeLinks(reader)}</td></tr>`,
    ctaUrl: MAIN_SITE_ORIGIN + proxyPaths.picks,
    ctaText: "SHOP NOW",
  }),
});
