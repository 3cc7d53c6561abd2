/*
 * Builds the address of a quotation's page and the text and links with which it is shared. The
 * caller passes the link and text on to the share links: WhatsApp gets both in one message,
 * Facebook just the link.
 */
import { proxyPaths } from "../base/paths";
import { formatTakaRounded } from "../lib/money";
import { whatsappShareLink } from "../lib/phone";
import { facebookShareLink } from "../lib/share";
import { counted } from "../lib/words";
import { MAIN_SITE_ORIGIN } from "../platform/settings";
import type { ProxyQuote } from "./quotation";

/**
 * Includes the site's origin because the link is also sent in messages, where a bare path can't be
 * opened.
 */
export const quotationLink = (quoteId: string): string =>
  `${MAIN_SITE_ORIGIN}${proxyPaths.quote(quoteId)}`;

export function quoteShareText({ quoteNumber, items, summary }: ProxyQuote): string {
  const count = counted(items.length, "item");
  const total = formatTakaRounded(summary.totalBdt);
  return `My Zemora quotation ${quoteNumber}: ${count} from Japan, ${total} delivered to Bangladesh.`;
}

export const quoteShareLinks = (link: string, text: string) => ({
  whatsapp: whatsappShareLink(`${text} ${link}`),
  facebook: facebookShareLink(link),
});
