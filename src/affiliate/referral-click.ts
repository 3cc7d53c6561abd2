import { asRecord, asText } from "../lib/records";
import type { ReferralClick } from "./operations";

const matching = (text: string, form: RegExp): string => (form.test(text) ? text : "");

/** The label of a link, "my-page"; empty when the text can't be one. */
const normalizeTag = (text: string): string =>
  matching(text.trim().toLowerCase().replace(/\s+/g, "-"), /^[a-z0-9_-]{1,30}$/);

/** Reads a click that comes from an address, from the browser's storage or from a browser's call. */
export function readClick(from: unknown): ReferralClick | null {
  const stored = asRecord(from);
  const code = matching(asText(stored.code).trim().toUpperCase(), /^[A-Z0-9]{4,16}$/);
  const tag = normalizeTag(asText(stored.tag));
  const link = matching(asText(stored.link).trim().toUpperCase(), /^[A-HJ-NP-Z2-9]{6}$/);
  return code ? { code, ...(tag && { tag }), ...(link && { link }) } : null;
}
