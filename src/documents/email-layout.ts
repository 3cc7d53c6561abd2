import { MAIN_SITE_ORIGIN } from "../platform/settings";

const ENTITIES: Record<string, string> = { "&": "&amp;", "<": "&lt;", ">": "&gt;", '"': "&quot;" };

/** Every value from a record, a form or a caller passes through here before it enters a letter. */
export const escapeHtml = (value: unknown): string =>
  value ? String(value).replace(/[&<>"]/g, (character) => ENTITIES[character] ?? "") : "";

/** One row of a detail card; `valueHtml` is markup. */
export const buildDetailRow = (label: string, valueHtml: string): string => `
<tr>
  <td width="40%" style="padding:8px 0;font-size:11px;letter-spacing:.06em;text-transform:uppercase;color:#6B7280">${escapeHtml(label)}</td>
  <td align="right" style="padding:8px 0;font-size:14px;font-weight:600;color:#191919">${valueHtml}</td>
</tr>`;

/** Holds detail rows together. */
export const buildDetailCard = (rowsHtml: string): string => `
<table role="presentation" width="100%" cellpadding="0" cellspacing="0" style="background:#F8FAF9;border:1px solid #E5E7EB;border-radius:10px">
  <tr><td style="padding:8px 16px"><table role="presentation" width="100%" cellpadding="0" cellspacing="0">${rowsHtml}</table></td></tr>
</table>`;

export type LetterPage = {
  /** Small line at the top left. */
  badge: string;
  badgeColor?: string;
  headline: string;
  /** Markup, like the body. */
  subheadline: string;
  bodyHtml: string;
  ctaUrl: string;
  ctaLabel: string;
};

/** A complete letter: mail programs know no style sheets, so the styles stand in the tables. */
export const buildLetterPage = ({
  badge,
  badgeColor = "#10B981",
  headline,
  subheadline,
  bodyHtml,
  ctaUrl,
  ctaLabel,
}: LetterPage): string => `<!doctype html>
<html lang="en">
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>${escapeHtml(headline)}</title>
</head>
<body style="margin:0;padding:24px 12px;background:#F3F4F6;font-family:Helvetica,Arial,sans-serif;color:#191919">
<table role="presentation" align="center" width="100%" cellpadding="0" cellspacing="0" style="max-width:600px;margin:0 auto;background:#FFFFFF;border:1px solid #E5E7EB;border-radius:12px">
<tr><td style="padding:24px 28px 0"><table role="presentation" width="100%" cellpadding="0" cellspacing="0"><tr>
  <td style="font-size:11px;font-weight:700;letter-spacing:.12em;text-transform:uppercase;color:${badgeColor}">${escapeHtml(badge)}</td>
  <td align="right"><a href="${MAIN_SITE_ORIGIN}" style="display:inline-block;padding:10px 18px;border-radius:999px;background:#000000;color:#FFFFFF;font-weight:700;text-decoration:none">Zemora</a></td>
</tr></table></td></tr>
<tr><td style="padding:24px 28px 0">
  <h1 style="margin:0 0 8px;font-size:26px;line-height:32px">${escapeHtml(headline)}</h1>
  <p style="margin:0;font-size:15px;line-height:23px;color:#59636E">${subheadline}</p>
</td></tr>
<tr><td style="padding:20px 28px 0;font-size:14px;line-height:21px">${bodyHtml}</td></tr>
<tr><td align="center" style="padding:24px 28px 28px">
  <a href="${escapeHtml(ctaUrl)}" style="display:inline-block;padding:14px 28px;border-radius:999px;background:#191919;color:#FFFFFF;font-size:12px;font-weight:700;letter-spacing:.08em;text-transform:uppercase;text-decoration:none">${escapeHtml(ctaLabel)}</a>
</td></tr>
<tr><td style="padding:16px 28px;border-top:1px solid #E5E7EB;font-size:12px;line-height:18px;color:#59636E">You are receiving this email because you used Zemora.</td></tr>
</table>
</body>
</html>`;
