/*
 * Matches common questions with ready answers by looking for typical words. Each topic holds its
 * Bengali answer itself and names the help text that has the English one, so rewording that
 * question there means changing it here as well. Fees and periods are written out in the Bengali
 * texts and have to be kept in step by hand. The office address is the one part that is filled in,
 * once, when the module loads.
 */
import { OFFICE_AREA, OPERATOR_DETAILS } from "../../src/platform/settings";

const { dhakaStreet, dhakaArea } = OPERATOR_DETAILS;
/**
 * Missing parts are left out, so a street alone appears without a comma. If both are missing, the
 * joined text is empty and the general area in Bengali takes its place.
 */
const office = [dhakaStreet, dhakaArea].filter(Boolean).join(", ") || OFFICE_AREA.bn;

/**
 * English-keyboard words stand between \b marks so that they don't fit inside longer words. The
 * Bengali ones have none, because \b only knows Latin letters, digits and the underscore. Where
 * the closing \b is left out, endings are welcome: "cancel" also fits "cancelled". Order decides
 * between several fits: "how long does delivery take" reaches the topic about time before the one
 * about delivery, and "delivery charge" reaches delivery before price.
 */
export type Topic = {
  /** Words in English, in Bengali, and in Bengali as people type it on an English keyboard. */
  asks: RegExp;
  /** The question of the help texts that has the English answer. */
  question: string;
  /**
   * The whole answer, ready to send. It should say the same as the English help text, as nothing
   * compares the two.
   */
  bengali: string;
};

/** What people ask most. The first that fits answers, so what is more special stands first. */
export const TOPICS: Topic[] = [
  {
    asks: /অফিস|ঠিকানা|\b(office|thikana|address)\b/i,
    question: "Where is the Dhaka office?",
    bengali: `আমাদের ঢাকা অফিস: ${office}। আসার আগে একটা মেসেজ দিন, পার্সেল তৈরি রাখব।`,
  },
  {
    asks: /ভাঙা|নষ্ট|ক্ষতি|ভুল পণ্য|\b(damaged?|broken|wrong item|vanga|bhanga|nosto|vul|bhul)\b/i,
    question: "What if the item arrives damaged?",
    bengali:
      "ডেলিভারির ৭ দিনের মধ্যে পণ্য ও প্যাকেটের ছবিসহ অর্ডারের পেজ থেকে জানান। সমস্যা নিশ্চিত হলে পুরো টাকা ফেরত পাবেন।",
  },
  {
    asks: /বাতিল|ক্যান্সেল|\b(cancel|batil)/i,
    question: "Can I cancel an order after I have placed it?",
    bengali:
      "পেমেন্টের আগে যেকোনো সময় বাতিল করতে পারেন। পেমেন্টের পরে Zem Shop-এ বিক্রেতা পাঠানোর আগে, আর Zem Proxy-তে জাপানে কেনার আগে বাতিল করলে পুরো টাকা ফেরত। নিলামের বিড বাতিল হয় না।",
  },
  {
    asks: /ফেরত|রিটার্ন|রিফান্ড|\b(ferot|returns?|refunds?)\b/i,
    question: "How do I get a refund?",
    bengali:
      "Zem Shop ও Zem Auction-এর পণ্যে সমস্যা থাকলে ডেলিভারির ৭ দিনের মধ্যে ফেরতের আবেদন করতে পারেন। অনুমোদনের পর ৭ কর্মদিবসের মধ্যে টাকা ফেরত দেওয়া হয়।",
  },
  {
    asks: /নিষিদ্ধ|আনা যাবে|আনা যায়|\b(nishiddho|ana jabe|prohibited|forbidden|allowed)\b/i,
    question: "What items are prohibited?",
    bengali:
      "অস্ত্র, বিস্ফোরক, মাদক, বিষাক্ত রাসায়নিক, নকল পণ্য ও বিপন্ন প্রাণীর জিনিস আনা যায় না। আপনার পণ্য আনা যাবে কি না, টাকা দেওয়ার আগেই আমরা দেখে জানাই।",
  },
  {
    asks: /কাস্টমস|শুল্ক|ট্যাক্স|\b(customs?|tax|duty|vat|shulko)\b/i,
    question: "Do I pay import duty on top of my price?",
    bengali:
      "জাপান থেকে আনা পণ্যের কাস্টমসের কাগজপত্র আমরাই করি। দামের বাইরে কোনো শুল্ক লাগলে ডেলিভারির আগেই জানাই।",
  },
  {
    asks: /বিড|নিলাম|\b(bid|bidding|auctions?|nilam)\b/i,
    question: "How does bidding on Yahoo! Auctions work?",
    bengali:
      "Zem Bid পেজে নিলামের লিংক দিন, সর্বোচ্চ কত দিতে চান লিখুন আর ফেরতযোগ্য ডিপোজিট দিন। জাপানে আমাদের টিম আপনার হয়ে বিড করবে। না জিতলে ডিপোজিট ফেরত।",
  },
  {
    asks: /কত দিন|কতদিন|কবে|সময় লাগ|\b(how long|how many days|when will|koto ?din|kobe|somoy)\b/i,
    question: "How long does a Zem Proxy order take?",
    bengali:
      "Zem Proxy অর্ডার পেমেন্ট নিশ্চিত হওয়ার পর সাধারণত ২৫–৩০ দিনে পৌঁছায়। Zem Shop-এর পণ্য দেশেই থাকে, তাই সাধারণত ২–৩ দিন।",
  },
  {
    asks: /বিকাশ|নগদ|পেমেন্ট|টাকা দেব|টাকা দিব|ক্যাশ অন|\b(bkash|nagad|rocket|cards?|pay(ment)?|cash on|cod|taka d[ie]b[oe])\b/i,
    question: "What payment methods are accepted?",
    bengali:
      "বিকাশ, নগদ (সেন্ড মানি), ব্যাংক ট্রান্সফার ও Zem Wallet-এ পেমেন্ট করতে পারেন। Zem Shop-এর কিছু অর্ডারে ক্যাশ অন ডেলিভারিও আছে। টাকা সবসময় Zemora-কে দেবেন, বিক্রেতাকে নয়।",
  },
  {
    asks: /ডেলিভারি|কুরিয়ার|\b(delivery|deliver|shipping|courier)\b/i,
    question: "What does delivery inside Bangladesh cost?",
    bengali:
      "ঢাকা অফিস থেকে নিলে ফ্রি। কুরিয়ারে ঢাকার ভিতরে ৳১২০, ঢাকার বাইরে ৳২৫০, সরাসরি হ্যান্ড ডেলিভারি ৳৫০০। Zem Shop-এর চার্জ চেকআউটে দেখানো হয়।",
  },
  {
    asks: /দাম|খরচ|চার্জ|\b(dam|price|cost|fees?|charges?|khoroch)\b/i,
    question: "How is the price calculated?",
    bengali:
      "দামের মধ্যে থাকে পণ্যের দাম, জাপানের ভিতরের শিপিং, জাপান থেকে বাংলাদেশে শিপিং, আমাদের সার্ভিস ফি আর দেশের ভিতরে ডেলিভারি। টাকা দেওয়ার আগেই পুরো দাম টাকায় দেখতে পাবেন।",
  },
  {
    asks: /কীভাবে|কিভাবে|অর্ডার কর|কাজ করে|\b(how (do|can) i (order|buy)|kivabe|kibhabe|kemne|order kor)/i,
    question: "How does Zem Proxy buying work?",
    bengali:
      "যেকোনো জাপানি শপের পণ্যের লিংক দিন, পুরো দাম টাকায় দেখতে পাবেন। রাজি হয়ে পেমেন্ট করলে জাপানে আমাদের টিম পণ্যটি কিনে, দেখে, প্যাক করে আপনার কাছে পাঠায়।",
  },
];
