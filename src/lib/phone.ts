import { latinDigits } from "./numbers";

export const digitsOf = (text: string): string => latinDigits(text).replace(/\D/g, "");

/** A Bangladeshi number in national form gets its country code; other digits stay as they are. */
export function internationalDigits(phone: string): string {
  const digits = digitsOf(phone);
  return digits.length === 11 && digits.startsWith("0") ? `88${digits}` : digits;
}

/** Whether what somebody has typed is a phone number, however its digits are grouped. */
export const isPhoneQuery = (text: string): boolean =>
  /^\+?[\d\s()-]+$/.test(latinDigits(text.trim())) && digitsOf(text).length >= 10;

/** Whether two texts are one phone number, each with or without its country code. */
export function isSamePhone(a: string, b: string): boolean {
  const [one, other] = [digitsOf(a), digitsOf(b)];
  return one.length >= 10 && one.slice(-10) === other.slice(-10);
}

/** A title may have been cut through a sign such as an emoji, and half of one can't stand in a link. */
const inLink = (message: string): string => encodeURIComponent(message.replace(/\p{Cs}/gu, ""));

/** WhatsApp's click-to-chat address, or null for a text without digits. */
export function whatsappLink(phone: string, message?: string): string | null {
  const digits = internationalDigits(phone);
  if (!digits) return null;
  const query = message ? `?text=${inLink(message)}` : "";
  return `https://wa.me/${digits}${query}`;
}

/** Opens WhatsApp with a message, for whomever its sender then chooses. */
export const whatsappShareLink = (message: string): string =>
  `https://wa.me/?text=${inLink(message)}`;

/** The number under which WhatsApp may know a phone; null for a landline of Bangladesh. */
export function whatsAppNumberFromPhone(phone: string): string | null {
  const digits = digitsOf(phone);
  if (/^01\d{9}$/.test(digits)) return `88${digits}`;
  return /^0\d{9,10}$/.test(digits) || !/^\d{8,15}$/.test(digits) ? null : digits;
}

/** "+880 1700-000000", and any other number as "+" with its digits; empty without digits. */
export function readablePhone(phone: string): string {
  const digits = internationalDigits(phone);
  if (/^880\d{10}$/.test(digits)) return `+880 ${digits.slice(3, 7)}-${digits.slice(7)}`;
  return digits && `+${digits}`;
}

/** The digits as they are dialled inside Bangladesh. */
export const localDigits = (phone: string): string => digitsOf(phone).replace(/^88(?=01)/, "");

export const isBdMobile = (phone: string): boolean => /^01[3-9]\d{8}$/.test(localDigits(phone));

/** Calls a phone; null for what is too short to be one. */
export function telLink(phone: string): string | null {
  const digits = internationalDigits(phone);
  return digits.length >= 8 ? `tel:+${digits}` : null;
}
