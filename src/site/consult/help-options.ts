/*
 * Lists the services a business can ask for as plain constant data, with no logic of its own. Each
 * entry pairs an icon and an English and Bengali title and text with a separate English label. The
 * order of the array is the order a reader gets when mapping over it.
 */
import {
  Boxes,
  CalendarSync,
  Camera,
  FlaskConical,
  Link2,
  type LucideIcon,
  SearchCheck,
} from "lucide-react";
import type { Bilingual } from "../../lib/sentence";

/**
 * The label is one plain string while the title and body carry both languages, so the stored value
 * does not depend on the reader's language. The two texts may differ: "We find it for you" goes
 * with "Find products or suppliers". Rewording a label makes new entries differ from those already
 * stored.
 */
type HelpOption = {
  /**
   * The component itself, not a rendered element, so the place that draws it sets size and colour.
   */
  Icon: LucideIcon;
  title: Bilingual;
  body: Bilingual;
  /** Shown in the form and stored. */
  label: string;
};

/** The services in Japan that a business can request. */
export const HELP_OPTIONS: readonly HelpOption[] = [
  {
    Icon: SearchCheck,
    title: { en: "We find it for you", bn: "আমরা খুঁজে দিই" },
    body: {
      en: "Send a photo, brand or description. We find the product, or a Japanese supplier who has it.",
      bn: "ছবি, ব্র্যান্ড বা পণ্যের বর্ণনা পাঠান। পণ্যটি বা যে জাপানি সাপ্লায়ারের কাছে আছে, তাকে খুঁজে বের করব।",
    },
    label: "Find products or suppliers",
  },
  {
    Icon: Link2,
    title: { en: "Buy from your links", bn: "আপনার লিংক থেকে কিনি" },
    body: {
      en: "Send links from any Japanese store or marketplace. We buy exactly what you choose.",
      bn: "জাপানের যেকোনো শপ বা সাইটের লিংক পাঠান। আপনি যা বেছে দেবেন, ঠিক সেটিই কিনব।",
    },
    label: "Buy from my links",
  },
  {
    Icon: Camera,
    title: { en: "Check with photos", bn: "ছবি তুলে চেক" },
    body: {
      en: "Ask for photos of your goods at our Japan office before they ship.",
      bn: "পাঠানোর আগে আমাদের জাপান অফিসে তোলা পণ্যের ছবি চেয়ে নিন।",
    },
    label: "Quality check with photos",
  },
  {
    Icon: Boxes,
    title: { en: "One combined shipment", bn: "সব একসাথে পাঠানো" },
    body: {
      en: "Goods from different stores packed together, so you pay delivery once.",
      bn: "কয়েক শপের পণ্য একসাথে প্যাক হয়, তাই ডেলিভারি খরচ একবারই।",
    },
    label: "Combine into one shipment",
  },
  {
    Icon: FlaskConical,
    title: { en: "Sample before bulk", bn: "আগে স্যাম্পল, পরে বড় অর্ডার" },
    body: {
      en: "Try one piece first, then place the full order on the same terms.",
      bn: "আগে একটি কিনে দেখুন, পরে একই শর্তে পুরো অর্ডার দিন।",
    },
    label: "Sample before bulk",
  },
  {
    Icon: CalendarSync,
    title: { en: "Monthly restock", bn: "প্রতি মাসের স্টক" },
    body: {
      en: "Send the same list every month and we reorder it on your agreed terms.",
      bn: "প্রতি মাসে একই লিস্ট পাঠান, আপনার শর্তেই আবার কিনে দেব।",
    },
    label: "Regular monthly restock",
  },
];
