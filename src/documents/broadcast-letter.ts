import { MAIN_SITE_ORIGIN } from "../platform/settings";
import { buildDetailCard, escapeLines } from "./email-blocks";
import { buildLetterPage } from "./email-layout";
import { buildUnsubscribeLinks, type Subscription } from "./unsubscribe-links";

/**
 * The owners' message to everybody, for one subscriber. The copy for the owners has no `reader`.
 */
export const buildBroadcastLetter = (message: string, reader?: Subscription): string =>
  buildLetterPage({
    badge: "ZEMORA ANNOUNCEMENT",
    headline: "Message from\nZemora",
    subheadline: "An important message from the Zemora team.",
    bodyHtml:
      buildDetailCard(
        `<tr><td style="padding:12px 0;font-size:16px;line-height:25px">${escapeLines(message)}</td></tr>`,
      ) + (reader ? buildUnsubscribeLinks(reader) : ""),
    ctaUrl: MAIN_SITE_ORIGIN,
    ctaLabel: "GO TO ZEMORA",
  });
