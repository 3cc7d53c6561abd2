import { localStore, readJson, writeJson } from "../lib/browser-storage";
import { latinDigits } from "../lib/numbers";
import { digitsOf } from "../lib/phone";
import { asRecord, asText } from "../lib/records";

/** Whom a quotation is for. The browser that asked for it keeps this; its link shows it to nobody. */
export type QuoteContact = {
  name: string;
  phone: string;
  address: string;
  email: string;
  /** The quotation went to that address. */
  emailSent?: boolean;
};

const keyOf = (quoteId: string) => `zavovado.quote.${quoteId}`;

export function saveQuoteContact(quoteId: string, contact: QuoteContact): void {
  writeJson(localStore, keyOf(quoteId), contact);
}

export function loadQuoteContact(quoteId: string): QuoteContact | null {
  const { name, phone, address, email, emailSent } = asRecord(readJson(localStore, keyOf(quoteId)));
  if (typeof name !== "string") return null;
  return {
    name,
    phone: asText(phone),
    address: asText(address),
    email: asText(email),
    emailSent: emailSent === true,
  };
}

/** What keeps a quotation from being sent to somebody; empty when nothing does. */
export function quoteContactProblem({ name, phone, address, email }: QuoteContact): string {
  const digits = digitsOf(phone).length;
  if (name.trim().length < 2) return "Please enter your name.";
  if (digits < 6 || digits > 20 || !/^[\d\s+()-]+$/.test(latinDigits(phone))) {
    return "Please enter a valid phone number.";
  }
  if (address.trim().length < 10) return "Please enter your delivery address (area, city).";
  return /^\S+@\S+\.\S+$/.test(email.trim()) ? "" : "Please enter a valid email address.";
}
