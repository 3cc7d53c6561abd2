import { proxyPaths } from "../base/paths";
import { formatTaka } from "../lib/money";
import { MAIN_SITE_ORIGIN } from "../platform/settings";

/** Many e-mail programs ignore style sheets, so letters use tables with inline styles. */
export const TABLE = 'role="presentation" width="100%" cellpadding="0" cellspacing="0"';

const ENTITIES: Record<string, string> = { "&": "&amp;", "<": "&lt;", ">": "&gt;", '"': "&quot;" };

/** Escapes a value for HTML. Use it for every value from a record, a form or a caller. */
export const escapeHtml = (value: unknown): string =>
  value ? String(value).replace(/[&<>"]/g, (character) => ENTITIES[character] ?? "") : "";

/** As `escapeHtml`, but keeps line breaks. */
export const escapeLines = (text: string): string => escapeHtml(text).replace(/\r?\n/g, "<br>");

export const LETTER_COLORS = {
  ink: "#191919",
  muted: "#59636E",
  line: "#E5E7EB",
  tint: "#F8FAF9",
};

const CAPTION = `font-size:11px;line-height:16px;letter-spacing:.06em;text-transform:uppercase;color:${LETTER_COLORS.muted}`;

const BADGE_TONES = {
  success: { ground: "#EAF3DE", text: "#3B6D11" },
  pending: { ground: "#E8F0FE", text: "#1967D2" },
  transit: { ground: "#E8F5E9", text: "#2E7D32" },
  danger: { ground: "#FCECEA", text: "#C5221F" },
  warning: { ground: "#FEF3C7", text: "#92400E" },
};

/**
 * A pill-shaped status label. `text` is HTML, as are all parameters below whose name ends with
 * `Html`.
 */
export function buildBadge(text: string, tone: keyof typeof BADGE_TONES = "success"): string {
  const colors = BADGE_TONES[tone];
  return `<span style="display:inline-block;padding:4px 10px;border-radius:999px;background:${colors.ground};color:${colors.text};font-size:11px;line-height:16px;font-weight:700;letter-spacing:.05em;text-transform:uppercase">${text}</span>`;
}

export type GridItem = { label: string; value: string };

/** Facts in two columns, from left to right. Each `value` is HTML. */
export function buildInfoGrid(items: GridItem[]): string {
  const cell = (item: GridItem | undefined) =>
    `<td width="50%" valign="top" style="padding:8px 8px 8px 0">${
      item
        ? `<div style="${CAPTION}">${escapeHtml(item.label)}</div><div style="font-size:15px;line-height:22px;font-weight:600">${item.value}</div>`
        : ""
    }</td>`;
  const rows = items.flatMap((item, at) =>
    at % 2 === 0 ? [`<tr>${cell(item)}${cell(items[at + 1])}</tr>`] : [],
  );
  return `<table ${TABLE}>${rows.join("")}</table>`;
}

export type OfferedItem = { itemId: string; imageUrl: string; name: string; priceBDT: number };

/** Products with photos and links; empty without products. */
export function buildItemRows(items: OfferedItem[]): string {
  if (items.length === 0) return "";
  const rows = items.map(({ itemId, imageUrl, name, priceBDT }) => {
    const url = MAIN_SITE_ORIGIN + proxyPaths.pick(escapeHtml(itemId));
    const border = `border-bottom:1px solid ${LETTER_COLORS.line}`;
    return `<tr>
  <td width="72" style="padding:12px 0;${border}"><a href="${url}"><img src="${escapeHtml(imageUrl)}" width="56" height="56" alt="" style="display:block;border-radius:10px;object-fit:cover"></a></td>
  <td style="padding:12px 0;${border}"><a href="${url}" style="color:${LETTER_COLORS.ink};font-size:15px;line-height:22px;font-weight:600;text-decoration:none">${escapeHtml(name)}</a><div style="font-size:15px;line-height:22px;font-weight:700">${formatTaka(priceBDT)}</div></td>
</tr>`;
  });
  return `<tr><td style="padding:20px 28px 0"><table ${TABLE}>${rows.join("")}</table></td></tr>`;
}

/** A box around detail rows. */
export const buildDetailCard = (rowsHtml: string): string => `
<table ${TABLE} style="background:${LETTER_COLORS.tint};border:1px solid ${LETTER_COLORS.line};border-radius:10px">
  <tr><td style="padding:8px 16px"><table ${TABLE}>${rowsHtml}</table></td></tr>
</table>`;

/** A row of a detail card. `valueHtml` is HTML. */
export const buildDetailRow = (label: string, valueHtml: string): string => `
<tr>
  <td width="40%" style="padding:8px 0;${CAPTION}">${escapeHtml(label)}</td>
  <td align="right" style="padding:8px 0;font-size:14px;line-height:20px;font-weight:600">${valueHtml}</td>
</tr>`;

/** A row with an amount, for a detail card. `name` is plain text and gets escaped. */
export const buildSumRow = (name: string, sum: string): string => `
<tr>
  <td style="padding:8px 12px 8px 0;font-size:14px;line-height:20px">${escapeHtml(name)}</td>
  <td align="right" valign="top" style="padding:8px 0;font-size:14px;line-height:20px;font-weight:600;white-space:nowrap">${sum}</td>
</tr>`;

const NOTE_TONES = {
  /** For warnings and payment instructions. */
  amber: { ground: "#FEF3C7", border: "#FDE68A", text: "#92400E" },
  /** For thanks. */
  green: { ground: "#EAF3DE", border: "#BBDBA0", text: "#3B6D11" },
  /** For links and summaries. */
  grey: { ground: "#F7F7F5", border: "#E7E7E4", text: LETTER_COLORS.ink },
};

export function buildNoteBox(tone: keyof typeof NOTE_TONES, html: string): string {
  const { ground, border, text } = NOTE_TONES[tone];
  return `<div style="margin-top:16px;padding:12px 16px;border:1px solid ${border};border-radius:10px;background:${ground};color:${text};font-size:14px;line-height:21px">${html}</div>`;
}

export const buildSmallPrint = (html: string): string =>
  `<p style="margin:16px 0 0;font-size:12px;line-height:18px;color:${LETTER_COLORS.muted}">${html}</p>`;

type Pill = { href: string; text: string; ground?: string; color?: string; border?: string };

export const buildPill = ({
  href,
  text,
  ground = LETTER_COLORS.ink,
  color = "#FFFFFF",
  // Programs with a dark mode may turn the white page black, but not the button.
  border = LETTER_COLORS.muted,
}: Pill): string =>
  `<a href="${escapeHtml(href)}" style="display:inline-block;margin:4px;padding:10px 18px;border:1px solid ${border};border-radius:999px;background:${ground};color:${color};font-size:13px;line-height:18px;font-weight:700;text-decoration:none">${text}</a>`;
