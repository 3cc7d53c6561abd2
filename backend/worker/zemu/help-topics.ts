import { OFFICE_AREA, OPERATOR_DETAILS } from "../../../src/platform/settings";
import type { HelpTopic } from "./topic";

const { dhakaStreet, dhakaArea } = OPERATOR_DETAILS;
const office = [dhakaStreet, dhakaArea].filter(Boolean).join(", ") || OFFICE_AREA.bn;

/** What people ask most. What is more special stands first. */
export const HELP_TOPICS: readonly HelpTopic[] = [
  {
    asks: ["অফিস*", "ঠিকানা*", "office|address|thikana|location"],
    help: "Where is the Dhaka office?",
    bn: `আমাদের ঢাকা অফিস: ${office}। আসার আগে একটা মেসেজ দিন, পার্সেল তৈরি রাখব।`,
  },
  {
    asks: [
      "ভাঙা|ভাংগা|নষ্ট|ক্ষতি*",
      "ভুল পণ্য|প্রোডাক্ট",
      "damage*|broken|vanga|bhanga|nosto",
      "wrong|vul|bhul item|product|jinis",
    ],
    help: "What if the item arrives damaged?",
    bn: "ডেলিভারির ৭ দিনের মধ্যে পণ্য ও প্যাকেটের ছবিসহ অর্ডারের পেজ থেকে জানান। সমস্যাটি মিলিয়ে দেখে পুরো টাকা ফেরত দেব।",
  },
  {
    asks: ["বাতিল*|ক্যান্সেল*|ক্যানসেল*|ক্যানসিল*", "cancel*|batil*|kensel*"],
    help: "Can I cancel an order after I have placed it?",
    bn: "পেমেন্টের আগে যেকোনো সময় বাতিল করতে পারেন। পেমেন্টের পরে Zem Shop-এ বিক্রেতা পাঠানোর আগে, আর Zem Proxy-তে জাপানে কেনার আগে বাতিল করলে পুরো টাকা ফেরত। নিলামের বিড বাতিল হয় না।",
  },
  {
    asks: ["ফেরত*|রিটার্ন*|রিফান্ড*", "ferot|feroth|return*|refund*"],
    help: "How do I get a refund?",
    bn: "Zem Shop ও Zem Auction-এর পণ্যে সমস্যা থাকলে ডেলিভারির ৭ দিনের মধ্যে রিটার্ন চাইতে পারেন। রিটার্ন মেনে নেওয়ার পর ৭ কর্মদিবসের মধ্যে টাকা ফেরত দেওয়া হয়।",
  },
  {
    asks: ["আসল|নকল|অরিজিনাল", "original|genuine|authentic*|fake|counterfeit*|asol|nokol"],
    help: "Do you check items before they leave Japan?",
    bn: "জাপান থেকে আনা প্রতিটি পণ্য আমাদের টিম জাপানেই খুলে দেখে, অর্ডারের সাথে মিলিয়ে ছবি তোলে, তারপর পাঠায়। নকল পণ্য আমরা আনি না।",
  },
  {
    asks: [
      "নিষিদ্ধ|নিষেধ",
      "আনা যাবে|যায়",
      "আনতে পারব*|পারি",
      "nishiddho|prohibited|forbidden|allowed",
      "ana jabe|jay|jai",
    ],
    help: "What items are prohibited?",
    bn: "অস্ত্র, বিস্ফোরক, মাদক, বিষাক্ত রাসায়নিক, নকল পণ্য ও বিপন্ন প্রাণীর জিনিস আনা যায় না। আপনার পণ্য আনা যাবে কি না, টাকা দেওয়ার আগেই আমরা দেখে জানাই।",
  },
  {
    asks: ["কাস্টম*|শুল্ক*|ট্যাক্স*|ভ্যাট*", "custom|customs|tax|taxes|duty|vat|shulko"],
    help: "Do I pay import duty on top of my price?",
    bn: "জাপান থেকে আনা পণ্যের কাস্টমসের কাগজপত্র আমরাই করি। দামের বাইরে কোনো শুল্ক লাগলে ডেলিভারির আগেই জানাই।",
  },
  {
    asks: ["বিড*|নিলাম*", "bid|bids|bidding|auction|auctions|nilam*"],
    help: "How does bidding on Yahoo! Auctions work?",
    bn: "Zem Bid পেজে নিলামের লিংক দিন, সর্বোচ্চ কত দিতে চান লিখুন আর ফেরতযোগ্য ডিপোজিট দিন। জাপানে আমাদের টিম আপনার হয়ে বিড করবে। না জিতলে ডিপোজিট ফেরত।",
  },
  {
    asks: [
      "কত দিন*|সময়*",
      "কতদিন*|কবে|কখন",
      "সময় লাগ*",
      "how long|soon",
      "how many days",
      "when will",
      "koto din*|time|somoy",
      "kotodin|kobe|kokhon|somoy",
    ],
    help: "How long does a Zem Proxy order take?",
    bn: "Zem Proxy অর্ডার পেমেন্ট কনফার্ম হওয়ার পর সাধারণত ২৫–৩০ দিনে পৌঁছায়। Zem Shop-এর পণ্য দেশেই থাকে, তাই সাধারণত ২–৩ দিন।",
  },
  {
    asks: [
      "বিকাশ*|নগদ*|রকেট*|পেমেন্ট*|কিস্তি*",
      "টাকা দেব*|দিব*|পাঠাব*",
      "ক্যাশ অন",
      "bkash|bikash|nagad|nogod|rocket|card|cards|pay|payment|payments|cod",
      "cash on",
      "taka|tk dibo|debo|pathabo",
    ],
    help: "What payment methods are accepted?",
    bn: "বিকাশ, নগদ (সেন্ড মানি), ব্যাংক ট্রান্সফার ও Zem Wallet-এ পেমেন্ট করতে পারেন। Zem Shop-এর কিছু অর্ডারে ক্যাশ অন ডেলিভারিও আছে। টাকা সবসময় Zemora-কে দেবেন, বিক্রেতাকে নয়।",
  },
  {
    asks: ["ডেলিভারি*|কুরিয়ার*", "delivery|deliver|shipping|courier"],
    help: "What does delivery inside Bangladesh cost?",
    bn: "ঢাকা অফিস থেকে নিলে ফ্রি। কুরিয়ারে ঢাকার ভিতরে ৳১২০, ঢাকার বাইরে ৳২৫০, সরাসরি হ্যান্ড ডেলিভারি ৳৫০০। Zem Shop-এর চার্জ চেকআউটে দেখানো হয়।",
  },
  {
    asks: ["দাম*|খরচ*|চার্জ*|ফি", "dam|price|prices|cost|costs|fee|fees|charge|charges|khoroch"],
    help: "How is the price calculated?",
    bn: "দামের মধ্যে থাকে পণ্যের দাম, জাপানের ভিতরের শিপিং, জাপান থেকে বাংলাদেশে শিপিং, আমাদের সার্ভিস ফি আর দেশের ভিতরে ডেলিভারি। টাকা দেওয়ার আগেই পুরো দাম টাকায় দেখতে পাবেন।",
  },
  {
    asks: [
      "কোন কোন",
      "কোন শপ*|সাইট*|দোকান*",
      "which shops|sites|stores",
      "kon kon",
      "kon shop|site*",
    ],
    help: "Which marketplaces can I order from?",
    bn: "Amazon Japan, Rakuten, Mercari, Yahoo! Auctions, UNIQLO, MUJI-সহ জাপানের প্রায় সব অনলাইন শপ থেকে কিনতে পারেন। লিংক থাকলে সাধারণত আমরা কিনে দিতে পারি।",
  },
  {
    asks: [
      "কীভাবে|কিভাবে|কেমনে",
      "অর্ডার কর*|দেব*|দিব*",
      "কাজ করে",
      "how do|can|to i_order|i_buy|order|buy",
      "kivabe|kibhabe|kemne",
      "order kor*|dibo|debo",
    ],
    help: "How does Zem Proxy buying work?",
    bn: "যেকোনো জাপানি শপের পণ্যের লিংক দিন, পুরো দাম টাকায় দেখতে পাবেন। রাজি হয়ে পেমেন্ট করলে জাপানে আমাদের টিম পণ্যটি কিনে, দেখে, প্যাক করে আপনার কাছে পাঠায়।",
  },
];
