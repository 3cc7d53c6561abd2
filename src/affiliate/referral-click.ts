import { asRecord, asText } from "../lib/records";
import type { ReferralClick } from "./operations";

const matching = (text: string, form: RegExp): string => (form.test(text) ? text : "");

const normalizeCode = (text: string): string =>
  matching(text.trim().toUpperCase(), /^[A-Z0-9]{4,16}$/);

/** Converts a text to a tag, such as "my-page"; empty when that isn't possible. */
export const normalizeTag = (text: string): string =>
  matching(text.trim().toLowerCase().replace(/\s+/g, "-"), /^[a-z0-9_-]{1,30}$/);

/** The characters of short links, without those that are easily confused. */
export const LINK_ID_LETTERS = "ABCDEFGHJKLMNPQRSTUVWXYZ23456789";

const LINK_ID = new RegExp(`^[${LINK_ID_LETTERS}]{6}$`);

export const normalizeLinkId = (text: string): string =>
  matching(text.trim().toUpperCase(), LINK_ID);

/** Reads a click from a URL, the browser's storage or a request. */
export function readClick(from: unknown): ReferralClick | null {
  const stored = asRecord(from);
  const code = normalizeCode(asText(stored.code));
  const tag = normalizeTag(asText(stored.tag));
  const link = normalizeLinkId(asText(stored.link));
  return code ? { code, ...(tag && { tag }), ...(link && { link }) } : null;
}
