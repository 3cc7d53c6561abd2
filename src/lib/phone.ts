import { latinDigits } from "./numbers";
import { encodeTyped } from "./words";

export const digitsOf = (text: string): string => latinDigits(text).replace(/\D/g, "");

/** Adds the country code to a Bangladeshi number; leaves other digits as they are. */
export function internationalDigits(phone: string): string {
  const digits = digitsOf(phone);
  return digits.length === 11 && digits.startsWith("0") ? `88${digits}` : digits;
}

/** True when a search text is a phone number, however its digits are grouped. */
export const isPhoneQuery = (text: string): boolean =>
  /^\+?[\d\s()-]+$/.test(latinDigits(text.trim())) && digitsOf(text).length >= 10;

/** Compares two phone numbers, with or without country code. */
export function isSamePhone(a: string, b: string): boolean {
  const [one, other] = [digitsOf(a), digitsOf(b)];
  return one.length >= 10 && one.slice(-10) === other.slice(-10);
}

/** Returns WhatsApp's click-to-chat address, or null for a text without digits. */
export function whatsappLink(phone: string, message?: string): string | null {
  const digits = internationalDigits(phone);
  if (!digits) return null;
  const query = message ? `?text=${encodeTyped(message)}` : "";
  return `https://wa.me/${digits}${query}`;
}

/** Opens WhatsApp with a message; the user then chooses who gets it. */
export const whatsappShareLink = (message: string): string =>
  `https://wa.me/?text=${encodeTyped(message)}`;

/** Returns the WhatsApp number for a phone number; null for a landline in Bangladesh. */
export function whatsAppNumberFromPhone(phone: string): string | null {
  const digits = digitsOf(phone);
  if (/^01\d{9}$/.test(digits)) return `88${digits}`;
  return /^0\d{9,10}$/.test(digits) || !/^\d{8,15}$/.test(digits) ? null : digits;
}

/**
 * Formats as "+880 1700-000000", or as "+" and digits for other countries; empty without digits.
 */
export function readablePhone(phone: string): string {
  const digits = internationalDigits(phone);
  if (/^880\d{10}$/.test(digits)) return `+880 ${digits.slice(3, 7)}-${digits.slice(7)}`;
  return digits && `+${digits}`;
}

/** The digits as dialled inside Bangladesh. */
export const localDigits = (phone: string): string => digitsOf(phone).replace(/^88(?=01)/, "");

export const isBdMobile = (phone: string): boolean => /^01[3-9]\d{8}$/.test(localDigits(phone));

/**
 * True for a Bangladeshi mobile number, or for one that can be from another country or a landline.
 * A Bangladeshi mobile number with a missing digit is neither.
 */
export function isPhoneNumber(phone: string): boolean {
  if (isBdMobile(phone)) return true;
  const digits = localDigits(phone);
  return /^\d{8,15}$/.test(digits) && !/^(01|1[3-9]\d{8}$)/.test(digits);
}

/** Returns a link that calls a phone number; null when it is too short. */
export function telLink(phone: string): string | null {
  const digits = internationalDigits(phone);
  return digits.length >= 8 ? `tel:+${digits}` : null;
}
