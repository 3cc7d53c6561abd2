import { localStore, readJson, writeJson } from "../lib/browser-storage";
import { latinDigits } from "../lib/numbers";
import { digitsOf } from "../lib/phone";
import { asRecord, asText } from "../lib/records";
import type { Sentence } from "../lib/sentence";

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
export function quoteContactProblem({ name, phone, address, email }: QuoteContact): Sentence {
  const digits = digitsOf(phone).length;
  if (name.trim().length < 2) return { en: "Please enter your name.", bn: "আপনার নাম লিখুন।" };
  if (digits < 6 || digits > 20 || !/^[\d\s+()-]+$/.test(latinDigits(phone))) {
    return { en: "Please enter a valid phone number.", bn: "সঠিক ফোন নম্বর লিখুন।" };
  }
  if (address.trim().length < 10) {
    return {
      en: "Please enter your delivery address (area, city).",
      bn: "ডেলিভারি ঠিকানা লিখুন (এলাকা, শহর)।",
    };
  }
  return /^\S+@\S+\.\S+$/.test(email.trim())
    ? ""
    : { en: "Please enter a valid email address.", bn: "সঠিক ইমেইল লিখুন।" };
}
