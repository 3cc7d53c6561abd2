/*
 * Holds fixed bilingual wording for an order page that has no order behind it. Each section pairs
 * a title and an explanation with the labels of the details an order would have, and a second list
 * pairs action labels with the reason the action can't be taken. Nothing is computed or fetched
 * here, so the layout is left to the code that imports the two lists.
 */
import type { Bilingual } from "../../lib/sentence";

type LayoutSection = {
  title: Bilingual;
  /**
   * Tells the reader why the rows have no values. Each section words this for its own subject,
   * such as no payment or no delivery.
   */
  text: Bilingual;
  /**
   * Labels only. There is no field for a value, so a row can't show an amount or a name by
   * mistake. `readonly` rejects a push at compile time but doesn't freeze the array.
   */
  rows: readonly Bilingual[];
  /**
   * Left out where the text says enough: the section on ordered items has none, so code that reads
   * a section must handle undefined.
   */
  note?: Bilingual;
};

/** The sections of an order's page, for the preview without an order. */
export const ORDER_LAYOUT: readonly LayoutSection[] = [
  {
    title: { en: "Order reference and status", bn: "অর্ডার নম্বর ও অবস্থা" },
    text: {
      en: "No reference, status or date is shown, because there is no order record here.",
      bn: "এখানে কোনো অর্ডার নেই, তাই নম্বর, অবস্থা বা তারিখ দেখানো হয়নি।",
    },
    rows: [
      { en: "Seller order reference", bn: "অর্ডার নম্বর" },
      { en: "Fulfilment status", bn: "পাঠানোর অবস্থা" },
      { en: "Payment status", bn: "পেমেন্টের অবস্থা" },
      { en: "Order date", bn: "অর্ডারের তারিখ" },
      { en: "Last updated", bn: "শেষ আপডেট" },
    ],
    note: {
      en: "Payment status and fulfilment status are separate, and neither is established here.",
      bn: "পেমেন্ট ও পাঠানোর অবস্থা আলাদা। এখানে দুটির কোনোটিই নেই।",
    },
  },
  {
    title: { en: "Ordered items", bn: "অর্ডারের পণ্য" },
    text: {
      en: "No product is shown, because there is no order record here.",
      bn: "এখানে কোনো অর্ডার নেই, তাই পণ্য দেখানো হয়নি।",
    },
    rows: [
      { en: "Product", bn: "পণ্য" },
      { en: "Seller product reference", bn: "আপনার নিজের কোড" },
      { en: "Quantity", bn: "পরিমাণ" },
    ],
  },
  {
    title: { en: "Payment and amount breakdown", bn: "পেমেন্ট ও টাকার হিসাব" },
    text: {
      en: "No payment is shown, because there is no order record here.",
      bn: "এখানে কোনো অর্ডার নেই, তাই পেমেন্ট দেখানো হয়নি।",
    },
    rows: [
      { en: "Item amount", bn: "পণ্যের দাম" },
      { en: "Delivery charge", bn: "ডেলিভারি চার্জ" },
      { en: "Commission or fee", bn: "কমিশন বা ফি" },
      { en: "Seller payable amount", bn: "আপনি যা পাবেন" },
      { en: "Payment method", bn: "পেমেন্ট পদ্ধতি" },
    ],
    note: {
      en: "No amount is shown because none is established. An amount that is not established is not a zero balance.",
      bn: "কোনো টাকার হিসাব নেই, তাই দেখানো হয়নি। এর মানে ব্যালান্স 0 নয়।",
    },
  },
  {
    title: { en: "Fulfilment and delivery information", bn: "পাঠানো ও ডেলিভারির তথ্য" },
    text: {
      en: "No delivery is shown, because there is no order record here.",
      bn: "এখানে কোনো অর্ডার নেই, তাই ডেলিভারি দেখানো হয়নি।",
    },
    rows: [
      { en: "Recipient", bn: "প্রাপক" },
      { en: "Contact", bn: "ফোন" },
      { en: "Delivery location", bn: "ডেলিভারি ঠিকানা" },
      { en: "Delivery instructions", bn: "ডেলিভারি নিয়ে নোট" },
      { en: "Delivery method", bn: "ডেলিভারির উপায়" },
      { en: "Courier", bn: "কুরিয়ার" },
      { en: "Tracking reference", bn: "ট্র্যাকিং নম্বর" },
    ],
    note: {
      en: "No customer information is connected. Only the minimum delivery information for an authorised fulfilment task should ever be returned.",
      bn: "এখানে ক্রেতার কোনো তথ্য নেই। পার্সেল পাঠাতে যতটুকু দরকার, শুধু ততটুকুই দেখানো হয়।",
    },
  },
];

/**
 * An entry carries a reason instead of a handler, so a caller can show the label but gets nothing
 * to run. `why` is required, which means that a new action doesn't compile until it says what
 * stands in its way.
 */
export const ORDER_LAYOUT_ACTIONS: readonly { label: Bilingual; why: Bilingual }[] = [
  {
    label: { en: "Accept order", bn: "অর্ডার নিন" },
    why: { en: "There is no order to accept.", bn: "নেওয়ার মতো কোনো অর্ডার নেই।" },
  },
  {
    label: { en: "Update fulfilment status", bn: "পাঠানোর অবস্থা বদলান" },
    why: { en: "There is no order to update.", bn: "বদলানোর মতো কোনো অর্ডার নেই।" },
  },
  {
    label: { en: "Add tracking details", bn: "ট্র্যাকিং নম্বর দিন" },
    why: {
      en: "Without an order, no tracking number or address can be entered.",
      bn: "অর্ডার ছাড়া ট্র্যাকিং নম্বর বা ঠিকানা দেওয়া যায় না।",
    },
  },
];
