import type { Bilingual } from "../lib/sentence";
import { MAIN_SITE_ORIGIN } from "../platform/settings";
import { escapeHtml, LETTER_COLORS, TABLE } from "./email-blocks";
import { buildEmailFooter, buildLogo } from "./email-footer";

/** An e-mail's subject and content. */
export type Letter = { subject: string; html: string };

const REASON = "You are receiving this email because you used Zemora.";

const GREEN = "#10B981";

type Frame = {
  /** The small text at the top left. */
  kicker: string;
  color?: string;
  title: string;
  headlineHtml: string;
  headlineSize: string;
  leadHtml: string;
  /** Rows of the letter's table, as HTML. */
  rowsHtml: string;
  button: { href: string; text: string };
  origin?: string | undefined;
  lang?: keyof Bilingual | undefined;
  /** By default, the site's own footer. */
  footerHtml?: string | undefined;
};

/** Keeps e-mail programs from adding the letter's next words to its preview in their list. */
const NOTHING_MORE = "&#847;&zwnj;&nbsp;".repeat(60);

/** The first words that e-mail programs show in their list. */
const buildPreheader = (leadHtml: string): string =>
  `<div hidden style="display:none;max-height:0;overflow:hidden">${leadHtml.replace(/<[^<>]*>/g, " ").trim()}${NOTHING_MORE}</div>`;

/** Builds a complete letter: 600 pixels wide, or the width of the phone. */
function buildFrame({
  kicker,
  color = GREEN,
  title,
  headlineHtml,
  headlineSize,
  leadHtml,
  rowsHtml,
  button,
  origin = MAIN_SITE_ORIGIN,
  lang = "en",
  footerHtml = buildEmailFooter(REASON, origin),
}: Frame): string {
  const { ink, muted, line } = LETTER_COLORS;
  // Spaces between letters break Bengali words apart.
  const spaced = (width: string) => (lang === "bn" ? "" : `letter-spacing:${width};`);
  return `<!doctype html>
<html lang="${lang}">
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<meta name="color-scheme" content="light only">
<title>${escapeHtml(title)}</title>
</head>
<body style="margin:0;padding:24px 8px;background:#F3F4F6;color:${ink};font-family:Helvetica,Arial,sans-serif;word-break:break-word">
${buildPreheader(leadHtml)}
<table ${TABLE} align="center" style="max-width:600px;margin:0 auto;border:1px solid ${line};border-radius:12px;background:#FFFFFF">
<tr><td style="padding:24px 28px 0"><table ${TABLE}><tr>
  <td style="padding-right:12px;font-size:11px;line-height:16px;font-weight:700;${spaced(".12em")}text-transform:uppercase;color:${color}">${escapeHtml(kicker)}</td>
  <td width="140" align="right">${buildLogo(origin)}</td>
</tr></table></td></tr>
<tr><td style="padding:24px 28px 0">
  <h1 style="margin:0 0 12px;font-weight:800;${spaced("-.02em")}${headlineSize}">${headlineHtml}</h1>
  <p style="margin:0;font-size:15px;line-height:23px;color:${muted}">${leadHtml}</p>
</td></tr>
${rowsHtml}
<tr><td align="center" style="padding:28px">
  <a href="${escapeHtml(button.href)}" style="display:inline-block;padding:14px 30px;border:1px solid ${muted};border-radius:999px;background:${ink};color:#FFFFFF;font-size:12px;line-height:18px;font-weight:700;${spaced(".08em")}text-transform:uppercase;text-decoration:none">${escapeHtml(button.text)}</a>
</td></tr>
${footerHtml}
</table>
</body>
</html>`;
}

const asOneLine = (text: string): string => text.replace(/\s*\n\s*/g, " ");

export type TemplatePage = {
  systemBadge: string;
  badgeColor?: string;
  /** HTML with one line of code per line of text, as are the fields below. */
  headline: string;
  subheadline: string;
  infoCardContent: string;
  /** More rows for the letter's table. */
  extraContent?: string;
  ctaUrl: string;
  ctaText: string;
};

/** Builds a letter around one card of facts. */
export const buildTemplatePage = (page: TemplatePage): string =>
  buildFrame({
    kicker: page.systemBadge,
    color: page.badgeColor,
    title: asOneLine(page.headline),
    headlineHtml: page.headline.replaceAll("\n", "<br>"),
    headlineSize: "font-size:32px;line-height:38px",
    leadHtml: page.subheadline,
    rowsHtml: `<tr><td style="padding:20px 28px 0"><div style="padding:${page.infoCardContent && "8px 16px 14px"};border:1px solid ${LETTER_COLORS.line};border-radius:10px;background:${LETTER_COLORS.tint}">${page.infoCardContent}</div></td></tr>${page.extraContent ?? ""}`,
    button: { href: page.ctaUrl, text: page.ctaText },
  });

export type LetterPage = {
  badge: string;
  badgeColor?: string;
  headline: string;
  /** HTML, like the body. */
  subheadline: string;
  bodyHtml: string;
  ctaUrl: string;
  ctaLabel: string;
  /** The site's origin; by default that of the current page. */
  origin?: string;
} & Pick<Frame, "lang" | "footerHtml">;

/** Builds a letter with any body. */
export const buildLetterPage = (page: LetterPage): string =>
  buildFrame({
    kicker: page.badge,
    color: page.badgeColor,
    title: page.headline,
    headlineHtml: escapeHtml(page.headline),
    headlineSize: "font-size:28px;line-height:34px",
    leadHtml: page.subheadline,
    rowsHtml:
      page.bodyHtml &&
      `<tr><td style="padding:20px 28px 0;font-size:14px;line-height:21px">${page.bodyHtml}</td></tr>`,
    button: { href: page.ctaUrl, text: page.ctaLabel },
    origin: page.origin,
    lang: page.lang,
    footerHtml: page.footerHtml,
  });
