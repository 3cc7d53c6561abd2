import {
  Boxes,
  CalendarSync,
  Camera,
  FlaskConical,
  Link2,
  type LucideIcon,
  SearchCheck,
} from "lucide-react";
import type { Both } from "../../lib/sentence";

type HelpOption = {
  Icon: LucideIcon;
  title: Both;
  body: Both;
  /** As the form offers it, and as it is stored. */
  label: string;
};

/** What a business can ask Zemora to do for it in Japan. */
export const HELP_OPTIONS: readonly HelpOption[] = [
  {
    Icon: SearchCheck,
    title: ["We find it for you", "আমরা খুঁজে দিই"],
    body: [
      "Send a photo, brand or description. We find the product, or a Japanese supplier who has it.",
      "ছবি, ব্র্যান্ড বা পণ্যের বর্ণনা পাঠান। পণ্যটি বা যে জাপানি সাপ্লায়ারের কাছে আছে, তাকে খুঁজে বের করব।",
    ],
    label: "Find products or suppliers",
  },
  {
    Icon: Link2,
    title: ["Buy from your links", "আপনার লিংক থেকে কিনি"],
    body: [
      "Send links from any Japanese store or marketplace. We buy exactly what you choose.",
      "জাপানের যেকোনো শপ বা সাইটের লিংক পাঠান। আপনি যা বেছে দেবেন, ঠিক সেটিই কিনব।",
    ],
    label: "Buy from my links",
  },
  {
    Icon: Camera,
    title: ["Check with photos", "ছবি তুলে চেক"],
    body: [
      "Ask for photos of your goods at our Japan office before they ship.",
      "পাঠানোর আগে আমাদের জাপান অফিসে তোলা পণ্যের ছবি চেয়ে নিন।",
    ],
    label: "Quality check with photos",
  },
  {
    Icon: Boxes,
    title: ["One combined shipment", "সব একসাথে পাঠানো"],
    body: [
      "Goods from different stores packed together, so you pay delivery once.",
      "কয়েক শপের পণ্য একসাথে প্যাক হয়, তাই ডেলিভারি খরচ একবারই।",
    ],
    label: "Combine into one shipment",
  },
  {
    Icon: FlaskConical,
    title: ["Sample before bulk", "আগে স্যাম্পল, পরে বড় অর্ডার"],
    body: [
      "Try one piece first, then place the full order on the same terms.",
      "আগে একটি কিনে দেখুন, পরে একই শর্তে পুরো অর্ডার দিন।",
    ],
    label: "Sample before bulk",
  },
  {
    Icon: CalendarSync,
    title: ["Monthly restock", "প্রতি মাসের স্টক"],
    body: [
      "Send the same list every month and we reorder it on your agreed terms.",
      "প্রতি মাসে একই লিস্ট পাঠান, আপনার শর্তেই আবার কিনে দেব।",
    ],
    label: "Regular monthly restock",
  },
];
