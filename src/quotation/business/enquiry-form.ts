/*
 * Holds the choices and the empty state of the public business enquiry form, and turns a filled-in
 * form into its two outputs. enquiryProblem tells whether the form can be sent. consultRequestOf
 * then makes the bounded record through CONSULT_REQUEST, while buildEnquiryWhatsAppText uses the
 * typed values without trimming or checking them.
 */
import { latinDigits } from "../../lib/numbers";
import { digitsOf } from "../../lib/phone";
import type { Sentence } from "../../lib/sentence";
import { CONSULT_REQUEST } from "./enquiry";

/**
 * The chosen label itself is stored, up to 60 characters, so a longer one would be cut.
 */
export const BUSINESS_TYPES = [
  "Shop / showroom",
  "Online or Facebook seller",
  "Wholesaler / distributor",
  "Workshop / factory",
  "Office / institution",
  "Other",
] as const;

export const MONTHLY_VALUES = [
  "Under ৳1 lakh",
  "৳1–5 lakh",
  "৳5–20 lakh",
  "Over ৳20 lakh",
  "Not sure yet",
] as const;

export const ORDER_FREQUENCIES = [
  "One-time order",
  "Every month",
  "Every 2–3 months",
  "Not sure yet",
] as const;

export const DELIVERY_PREFERENCES = ["Fastest", "Lowest cost", "Not sure yet"] as const;

export const CONTACT_WAYS = ["WhatsApp", "Phone call", "Email"] as const;

/** An enquiry as typed; unselected fields are empty. */
export type EnquiryForm = {
  company: string;
  name: string;
  phone: string;
  email: string;
  businessType: string;
  /**
   * Stored as `item`.
   */
  products: string;
  volume: string;
  frequency: string;
  city: string;
  listUrl: string;
  delivery: string;
  contactBy: string;
  /** The selected services, in the sequence of selection. */
  services: string[];
};

export const EMPTY_ENQUIRY: EnquiryForm = {
  company: "",
  name: "",
  phone: "",
  email: "",
  businessType: "",
  products: "",
  volume: "",
  frequency: "",
  city: "",
  listUrl: "",
  delivery: "",
  contactBy: CONTACT_WAYS[0],
  services: [],
};

/** The problem with the form; empty when it can be sent. */
export function enquiryProblem({ company, name, products, phone }: EnquiryForm): Sentence {
  if (![company, name, products].every((text) => text.trim())) {
    return {
      en: "Please fill in your business name, your name and what you want to source.",
      bn: "ব্যবসার নাম, আপনার নাম আর কী পণ্য আনতে চান, লিখুন।",
    };
  }
  // Counts digits only, so spaces, dashes and a plus sign don't help to reach 8.
  return digitsOf(phone).length < 8
    ? {
        en: "Please enter a phone or WhatsApp number we can reach you on.",
        bn: "যে ফোন বা WhatsApp নম্বরে আপনাকে পাব, তা লিখুন।",
      }
    : "";
}

/**
 * Trimming comes before the record's reader, because a leading space would make a web address fail
 * its check and a blank text would not become null. Lists pass through unchanged.
 */
const trimmed = (values: object) =>
  Object.fromEntries(
    Object.entries(values).map(([name, value]) => [
      name,
      typeof value === "string" ? value.trim() : value,
    ]),
  );

/** The stored fields of an enquiry, without its time. */
export function consultRequestOf(form: EnquiryForm, customerId: string) {
  // The reader keeps only the fields it lists, so products, volume and delivery are passed again
  // under their stored names. Status and createdVia aren't given and get their first allowed
  // value, “new” and “b2b_page”. The time is taken out here.
  const { createdAt, ...request } = CONSULT_REQUEST({
    ...trimmed(form),
    customerId,
    phone: latinDigits(form.phone).trim(),
    item: form.products.trim(),
    monthlyValue: form.volume,
    budgetBDT: form.volume,
    deliveryPreference: form.delivery,
  });
  return request;
}

/** The enquiry as a WhatsApp message. */
export function buildEnquiryWhatsAppText(form: EnquiryForm): string {
  const facts = [
    ["Company", form.company],
    ["Name", form.name],
    ["Business", form.businessType],
    ["Products", form.products],
    ["Monthly value", form.volume],
    ["How often", form.frequency],
    ["City", form.city],
  ];
  // The seven facts always have a line, with a dash when empty; services and the product list get
  // one only when given.
  return [
    "Zemora B2B enquiry",
    ...facts.map(([label, text]) => `${label}: ${text || "—"}`),
    ...(form.services.length > 0 ? [`Help needed: ${form.services.join(", ")}`] : []),
    ...(form.listUrl ? [`Product list: ${form.listUrl}`] : []),
  ].join("\n");
}
