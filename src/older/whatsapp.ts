import { digitsOf } from "../lib/phone";

const COUNTRY_CODES = { bd: "880", jp: "81" };

export type PhoneCountry = keyof typeof COUNTRY_CODES;

/** Converts a phone number to international digits. It may be written in the national format. */
export function toWhatsAppNumber(phone: string, country: PhoneCountry = "bd"): string {
  const digits = digitsOf(phone);
  const code = COUNTRY_CODES[country];
  return digits.startsWith(code) ? digits : code + digits.replace(/^0/, "");
}

/** Returns a link to a WhatsApp chat with the message filled in. */
export function whatsAppChat(phone: string, message = "", country?: PhoneCountry): string {
  const query = message && `?text=${encodeURIComponent(message)}`;
  return `https://wa.me/${toWhatsAppNumber(phone, country)}${query}`;
}
