/*
 * Builds the closing HTML of a letter: a grey card with ways to get help, then a black block with
 * the services, links and the reason for writing. The constant lists hold paths within the site,
 * and `buildEmailFooter` puts the caller's `origin` before them, while addresses from
 * `CONTACT_INFO` are used as they stand. Links in rows pass through `linkRow`, so a contact that
 * isn't configured disappears from the letter instead of leaving a dead link.
 */
import { CONTACT_INFO, OPERATOR_NAME } from "../base/contact-info";
import { auctionPaths, proxyPaths, shopPaths, sitePaths } from "../base/paths";
import { buildPill, escapeHtml, LETTER_COLORS, TABLE } from "./email-blocks";

/**
 * `linkRow` escapes `href` but writes `text` into the letter as HTML, so a text with `&` or `<`
 * must be escaped before it gets here.
 */
type TextLink = [text: string, href: string];

/**
 * Each entry fills one table cell of 33% width, so a fourth service would also need a new width in
 * `buildEmailFooter`.
 */
const SERVICES: [name: string, about: string, path: string][] = [
  ["Zem Shop", "Japanese products in stock in Bangladesh", shopPaths.home],
  ["Zem Proxy", "Anything from a Japanese shop, priced in Taka", proxyPaths.home],
  ["Zem Auction", "Bid on real lots from Japan", auctionPaths.home],
];

const SITE_LINKS: TextLink[] = [
  ["Track an order", sitePaths.trackOrder],
  ["How it works", sitePaths.howItWorks],
  ["Pricing", sitePaths.pricing],
  ["Help Center", sitePaths.help],
  ["Get the app", sitePaths.download],
];

const LEGAL_LINKS: TextLink[] = [
  ["Terms", sitePaths.termsInEnglish],
  ["Privacy", sitePaths.privacyInEnglish],
  ["Refund policy", sitePaths.refundPolicy],
  ["特定商取引法", sitePaths.disclosure],
];

const PALE = "#B8BDC4";

/** A row of links. Links without an address are skipped. */
const linkRow = (links: TextLink[], color: string): string =>
  links
    .filter(([, href]) => href)
    .map(
      ([text, href]) =>
        `<a href="${escapeHtml(href)}" style="color:${color};white-space:nowrap">${text}</a>`,
    )
    .join("&nbsp;·&nbsp;<wbr>");

/**
 * The site's logo as a picture. E-mail programs that block pictures show the name in white on
 * black.
 */
export const buildLogo = (origin: string): string =>
  `<a href="${origin}"><img src="${origin}/brand/email-logo.png" width="140" height="40" alt="Zemora" style="display:inline-block;border-radius:999px;background:#000000;color:#FFFFFF;font-size:16px;line-height:40px;font-weight:700;text-align:center"></a>`;

function buildHelpCard(origin: string): string {
  const { email, bdPhone, bdWhatsAppHref, jpWhatsApp, jpWhatsAppHref } = CONTACT_INFO;
  const outlined = {
    ground: "#FFFFFF",
    color: LETTER_COLORS.ink,
    border: LETTER_COLORS.ink,
  };
  // Without a WhatsApp address the last entry is empty, and `join` then adds nothing for it.
  const pills = [
    buildPill({ href: origin + sitePaths.help, text: "Help Center", ground: "#000000" }),
    buildPill({ href: origin + sitePaths.trackOrder, text: "Track my order", ...outlined }),
    bdWhatsAppHref && buildPill({ href: bdWhatsAppHref, text: "WhatsApp us", ...outlined }),
  ];
  // The `email &&` keeps the address empty when there is no e-mail; a bare "mailto:" would count
  // as an address and pass the filter below.
  const contacts: [name: string, ...TextLink][] = [
    ["Email", email, email && `mailto:${email}`],
    ["WhatsApp Bangladesh", bdPhone, bdWhatsAppHref],
    ["WhatsApp Japan", jpWhatsApp, jpWhatsAppHref],
  ];
  // Filters before `linkRow` does, because otherwise a missing contact would still leave its
  // label, such as "WhatsApp Japan: ", on a line of its own. `...link` gathers the text and
  // address that follow the name.
  const contactLines = contacts
    .filter(([, , href]) => href)
    .map(([name, ...link]) => `<div>${name}: ${linkRow([link], LETTER_COLORS.ink)}</div>`);
  return `<div style="padding:20px 16px;border-radius:10px;background:#F3F4F6;text-align:center;font-size:13px;line-height:20px;color:${LETTER_COLORS.muted}">
  <div style="font-size:16px;line-height:24px;font-weight:700;color:${LETTER_COLORS.ink}">Need help? We reply fast.</div>
  <div>Most answers are in the Help Center. For your order, message us with your order number.</div>
  <div style="padding:12px 0">${pills.join("")}</div>
  ${contactLines.join("")}
</div>`;
}

/** The end of every letter: two rows of its table. `reason` explains why the reader gets it. */
export function buildEmailFooter(reason: string, origin: string): string {
  const services = SERVICES.map(
    ([name, about, path]) =>
      `<td width="33%" valign="top" style="padding:0 6px"><a href="${origin}${path}" style="color:#FFFFFF;font-weight:700;text-decoration:none">${name} →</a><div>${about}</div></td>`,
  );
  // Makes the paths absolute, as a letter has no page that relative links could start from.
  const onSite = (links: TextLink[]): TextLink[] =>
    links.map(([text, path]) => [text, origin + path]);
  const { facebook, instagram, bdWhatsAppHref } = CONTACT_INFO;
  const social: TextLink[] = [
    ["Facebook", facebook],
    ["Instagram", instagram],
    ["WhatsApp", bdWhatsAppHref],
  ];
  // Without an operator name the line simply ends after "Bangladesh".
  const operator = OPERATOR_NAME ? ` · run by ${escapeHtml(OPERATOR_NAME)}, Japan` : "";
  // The rows must be the last ones of the table: the black cell rounds its lower corners by 12
  // pixels, like the frame around the letter.
  return `<tr><td style="padding:0 28px 28px">${buildHelpCard(origin)}</td></tr>
<tr><td align="center" style="padding:28px 20px;border-radius:0 0 12px 12px;background:#000000;color:${PALE};font-size:12px;line-height:18px">
  ${buildLogo(origin)}
  <div style="padding:12px 0 20px;font-size:13px;line-height:20px">Japanese products for Bangladesh — ready stock, anything from Japan, and live auctions. Paid in Taka, delivered to your door.</div>
  <table ${TABLE} style="color:${PALE};font-size:12px;line-height:18px;text-align:center"><tr>${services.join("")}</tr></table>
  <div style="margin:20px 0;border-top:1px solid #333333"></div>
  <div style="padding-bottom:12px">${linkRow(onSite(SITE_LINKS), "#FFFFFF")}</div>
  <div style="padding-bottom:20px">${linkRow(social, "#FFFFFF")}</div>
  <div>Zemora · Japan ↔ Bangladesh${operator}</div>
  <div>${linkRow(onSite(LEGAL_LINKS), PALE)}</div>
  <div>${escapeHtml(reason)}</div>
</td></tr>`;
}
