import { localStore, readJson, writeJson } from "../lib/browser-storage";
import { latinDigits } from "../lib/numbers";
import { digitsOf } from "../lib/phone";
import { asRecord, asText } from "../lib/records";
import type { Sentence } from "../lib/sentence";

/**
 * The recipient of a quotation. Only stored in the browser that requested it, because the
 * quotation's link is public.
 */
export type QuoteContact = {
  name: string;
  phone: string;
  address: string;
  email: string;
  /** The quotation was sent to that address. */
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

/** The problem with the contact details; empty when they are complete. */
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
