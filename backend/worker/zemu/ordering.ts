import type { Bilingual } from "../../../src/lib/sentence";
import { mentionsOrder } from "../inbox/read-order-draft";
import { anyPhrase, plainText } from "./phrases";
import type { Question } from "./topic";

const TAKES_BACK = anyPhrase([
  "dont|not|no_longer want|need|order|buy",
  "cancel*|refund*|return*",
  "বাতিল*|ক্যান্সেল*|ক্যানসেল*|ফেরত",
  "batil*|ferot",
  "নেব|নিব|চাই|করব|কিনব না",
  "nibo|nebo|chai|korbo|kinbo na",
]);

/**
 * Whether the customer orders the item from their link or gives delivery details. Who gives all of
 * them wants the item without saying so.
 */
export const continuesOrder = ({ text, order }: Question): boolean =>
  order !== undefined &&
  (order.wants || order.ready) &&
  !order.missing.includes("items") &&
  mentionsOrder(text) &&
  !TAKES_BACK.test(plainText(text));

const ASKS: Bilingual = {
  en: "To order it here, write your name, phone number and delivery address in one message. Our team then sends you the link to pay.",
  bn: "এখানেই অর্ডার করতে আপনার নাম, ফোন নম্বর ও ডেলিভারি ঠিকানা এক মেসেজে লিখুন। এরপর আমাদের টিম পেমেন্টের লিংক পাঠাবে।",
};

const ASKS_ADDRESS: Bilingual = {
  en: "Where shall we deliver it? Write your address here: house, road, area and district. Our team then sends you the link to pay.",
  bn: "কোন ঠিকানায় পাঠাব? বাসা, রোড, এলাকা ও জেলা এখানে লিখুন। এরপর আমাদের টিম পেমেন্টের লিংক পাঠাবে।",
};

const THANKS: Bilingual = {
  en: "Thank you! Our team checks your order and sends you the link to pay right here.",
  bn: "ধন্যবাদ! আমাদের টিম আপনার অর্ডারটি দেখে পেমেন্টের লিংক এখানেই পাঠাবে।",
};

/** Asks for missing details. Once they are complete, the team creates the order. */
export function orderingText({ order }: Question): Bilingual {
  if (order?.ready) return THANKS;
  return order?.missing.join() === "address" ? ASKS_ADDRESS : ASKS;
}
