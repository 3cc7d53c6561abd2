import { digitsOf } from "../lib/phone";

const COUNTRY_CODES = { bd: "880", jp: "81" };

export type PhoneCountry = keyof typeof COUNTRY_CODES;

/** The international digits of a number that may be written as it is dialled in its country. */
export function toWhatsAppNumber(phone: string, country: PhoneCountry = "bd"): string {
  const digits = digitsOf(phone);
  const code = COUNTRY_CODES[country];
  return digits.startsWith(code) ? digits : code + digits.replace(/^0/, "");
}

/** A chat with somebody, where the message only has to be sent. */
export function whatsAppChat(phone: string, message = "", country?: PhoneCountry): string {
  const query = message && `?text=${encodeURIComponent(message)}`;
  return `https://wa.me/${toWhatsAppNumber(phone, country)}${query}`;
}
