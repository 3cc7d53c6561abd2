/*
 * Builds the closing table row of a letter in English or Bengali, with a contact line, a line of
 * links and the reason for the letter. The caller's language picks the texts, and addresses go
 * through `buildLink`, which escapes them for HTML.
 */
import { CONTACT_INFO } from "../src/base/contact-info";
import { sitePaths } from "../src/base/paths";
import { escapeHtml, LETTER_COLORS } from "../src/documents/email-blocks";
import type { Bilingual } from "../src/lib/sentence";
import { siteOrigin } from "./site-origin";

const TEXTS = {
  en: {
    ask: "Questions? Answer this email, or write to us on WhatsApp:",
    help: "Help Center",
    reason: "You get this email because you use Zemora.",
    stop: "No email for each step of my orders",
  },
  bn: {
    ask: "প্রশ্ন থাকলে এই ইমেইলের উত্তর দিন, বা WhatsApp-এ লিখুন:",
    help: "হেল্প সেন্টার",
    reason: "Zemora ব্যবহার করেন বলে এই ইমেইল পেয়েছেন।",
    stop: "অর্ডারের প্রতিটি ধাপের ইমেইল চাই না",
  },
};

/**
 * The link inherits the muted colour of the cell around it, and `nowrap` keeps a phone number or
 * label on one line.
 */
const buildLink = (href: string, text: string): string =>
  `<a href="${escapeHtml(href)}" style="color:inherit;white-space:nowrap">${escapeHtml(text)}</a>`;

/** The end of the service's own letters, shorter than that of offers. */
export function buildServiceFooter(lang: keyof Bilingual, unsubscribe = ""): string {
  const { ask, help, reason, stop } = TEXTS[lang];
  const { bdPhone, bdWhatsAppHref } = CONTACT_INFO;
  const phone = bdWhatsAppHref && buildLink(bdWhatsAppHref, bdPhone);
  // The second link appears only if the caller passes an address; `join` then adds the dot between
  // the two.
  const links = [
    buildLink(siteOrigin() + sitePaths.help, help),
    ...(unsubscribe ? [buildLink(unsubscribe, stop)] : []),
  ];
  return `<tr><td align="center" style="padding:20px 28px;border-top:1px solid ${LETTER_COLORS.line};font-size:13px;line-height:20px;color:${LETTER_COLORS.muted}">
<div>${ask} ${phone}</div>
<div>${links.join(" · ")}</div>
<div>${reason}</div>
</td></tr>`;
}
