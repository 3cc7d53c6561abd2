import { toBengaliDigits } from "../../../src/lib/numbers";
import { FIGURES } from "../../../src/site/pages/figures";
import { OFFICE_QUESTION, OFFICE_TEXT } from "./office";
import type { HelpTopic } from "./topic";

const { affiliate, auction, contact, delivery, returns, selling, wallet, zemBid } = FIGURES;
const bn = toBengaliDigits;

/** The most common questions. Specific topics come first. */
export const COMMON_QUESTIONS: readonly HelpTopic[] = [
  {
    asks: ["ডিপোজিট*|জামানত*", "deposit*"],
    help: "What happens to my deposit if I don't win?",
    bn: `না জিতলে ${bn(zemBid.depositBackHours)} ঘণ্টার মধ্যে ডিপোজিট ফেরত পাবেন। চাইলে Wallet-এ ক্রেডিট হিসেবে রাখতে পারেন, পরের বিডে সাথে সাথে কাজে লাগবে।`,
  },
  {
    asks: ["lite|লাইট ... পাঠা*|দেব*|দিব*", "lite ... patha*|dibo|debo", "send|give ... lite"],
    help: "Can I send Zem Lite to a friend?",
    bn: `হ্যাঁ, ${bn(wallet.leastGift)} থেকে, দিনে ${bn(wallet.mostGifts)} পর্যন্ত। Wallet-এ বন্ধুর ইমেইল বা Wallet ID লিখুন। আইডি দেখতে এমন: ZEM-XXXXXX।`,
  },
  {
    asks: ["অফিস*", "ঠিকানা*", "office|address|thikana|location"],
    help: OFFICE_QUESTION,
    bn: OFFICE_TEXT,
  },
  {
    asks: [
      "অ্যাকাউন্ট|একাউন্ট|আইডি ... ডিলিট*|মুছ*|বন্ধ",
      "delete|close|remove ... account|data",
      "account|id delete|bondho|muche*",
    ],
    help: "How do I delete my account?",
    bn: `চ্যাটে বা ইমেইলে লিখুন “delete my data”। আপনিই লিখেছেন কি না মিলিয়ে দেখে ${bn(contact.dataDeletionDays)} দিনের মধ্যে আপনার মেসেজ, প্রোফাইল আর ব্যক্তিগত তথ্য মুছে দেব। আইন অনুযায়ী যা রাখতে হয়, যেমন পেমেন্টের হিসাব, শুধু তা থাকবে।`,
  },
  {
    asks: [
      "টাকা|ব্যালান্স|মানি তুল*|তোলা*|উত্তোলন*",
      "উইথড্র*",
      "taka|tk|balance|money tulbo|tulte|tola|tolbo",
      "withdraw*",
    ],
    help: "How do I withdraw money from my wallet?",
    bn: `Wallet খুলে Zem Money তুলতে পারেন, একবারে ${bn(wallet.leastWithdrawal)} থেকে ${bn(wallet.mostWithdrawal)}। একটি রিকোয়েস্ট শেষ হলে আরেকটি দেওয়া যায়। ${bn(wallet.withdrawalWorkingDays)} কর্মদিবসের মধ্যে পাঠিয়ে দিই, কোনো চার্জ নেই।`,
  },
  {
    asks: ["রেফার*|আমন্ত্রণ*", "refer|referral*|invite|inviting", "বন্ধু* ... কোড*", "bondhu* ... code"],
    help: "What do I get for inviting a friend?",
    bn: `বন্ধুর প্রথম অর্ডার ডেলিভারি হলে আপনি পাবেন ${bn(wallet.referral)} Zem Money। আপনার কোড ব্যবহার করলে বন্ধু সাথে সাথে পাবেন ${bn(wallet.welcome)} Zem Lite। কোডটি আপনার Wallet-এ আছে।`,
  },
  {
    asks: ["পয়েন্ট*", "point|points"],
    help: "How do I earn points?",
    bn: `অর্ডার ডেলিভারি হলে যত টাকা দিয়েছেন তার ${bn(wallet.points)} Zem Lite হয়ে ফেরত আসে। সব মিলিয়ে ${bn(wallet.pointsTier)} কেনাকাটার পরে ${bn(wallet.laterPoints)}।`,
  },
  {
    asks: ["কুপন*|প্রোমো*", "coupon*|promo*|voucher*"],
    help: "How do I use a coupon?",
    bn: "চেকআউটে কুপনের কোড লিখুন, অথবা সেখানে দেখানো কুপন বেছে নিন। এক অর্ডারে Zemora-র একটি কুপন, আর প্রত্যেক বিক্রেতার একটি করে কুপন চলে।",
  },
  {
    asks: ["অ্যাফিলিয়েট*|এফিলিয়েট*", "affiliate*"],
    help: "What is Zem Affiliate?",
    bn: `আপনার লিংক থেকে কেউ ${bn(affiliate.clickDays)} দিনের মধ্যে কিনলে পণ্যের দামের একটি অংশ আপনি পাবেন। কত শতাংশ, তা ক্যাটাগরি অনুযায়ী। ডেলিভারির ${bn(affiliate.holdDays)} দিন পরে টাকা তুলতে পারবেন, ${bn(affiliate.leastPayout)} থেকে।`,
  },
  {
    asks: [
      "বিক্রি|সেল করতে|করব*|করা|করি",
      "বিক্রেতা|সেলার হতে|হব*",
      "bikri|sell korbo|korte|kora|kori",
      "seller hote|hobo",
      "start selling",
      "become a_seller|seller",
      "sell on|here|with",
    ],
    help: "How do I start selling?",
    bn: `Seller Center-এ আবেদন করুন: জাতীয় পরিচয়পত্র, ফোন নম্বর আর পণ্য যেখানে রাখেন সেই ঠিকানা লাগবে। প্রথম ${bn(selling.freeMonths)} মাস কোনো কমিশন নেই, তারপর শুধু বিক্রি হলে।`,
  },
  {
    asks: ["ইনভয়েস*|রসিদ*", "invoice*|receipt*|roshid"],
    help: "How do I download an invoice?",
    bn: "অ্যাকাউন্টে অর্ডারটি খুলে “ইনভয়েস” চাপুন। সেখান থেকে প্রিন্ট করতে বা PDF ডাউনলোড করতে পারবেন।",
  },
  {
    asks: ["পাইকারি*|ব্যবসা*", "wholesale|bulk|paikari|bebsha*|babsha*"],
    help: "Can I order in bulk to resell in Bangladesh?",
    bn: "হ্যাঁ, বেশি পরিমাণে কেনা যায়। কোন পণ্য কতটি লাগবে লিখুন, আমাদের বিজনেস টিম পুরো লটের দাম জানাবে।",
  },
  {
    asks: [
      "জিত*",
      "jitle|jitsi|jitechi|jitlam",
      "win|won|winner auction|lot|bid",
      "auction|lot|bid ... won",
    ],
    help: "What do I do when I have won?",
    bn: `আপনার বিডের তালিকা থেকে লটটি খুলুন, ডেলিভারি ঠিকানা দিন আর ${bn(auction.payDays)} দিনের মধ্যে পেমেন্ট করুন। পার্সেল Zem Logistics পৌঁছে দেবে।`,
  },
  {
    asks: [
      "ভাঙা|ভাংগা|নষ্ট|ক্ষতি*",
      "ভুল পণ্য|প্রোডাক্ট",
      "damage*|broken|vanga|bhanga|nosto",
      "wrong|vul|bhul item|product|jinis",
    ],
    help: "What if the item arrives damaged?",
    bn: `ডেলিভারির ${bn(returns.askDays)} দিনের মধ্যে পণ্য ও প্যাকেটের ছবিসহ অর্ডারের পেজ থেকে জানান। সমস্যাটি মিলিয়ে দেখে পুরো টাকা ফেরত দেব।`,
  },
  {
    asks: ["বাতিল*|ক্যান্সেল*|ক্যানসেল*|ক্যানসিল*", "cancel*|batil*|kensel*"],
    help: "Can I cancel an order after I have placed it?",
    bn: "পেমেন্টের আগে যেকোনো সময় বাতিল করতে পারেন। পেমেন্টের পরে Zem Shop-এ বিক্রেতা পাঠানোর আগে, আর Zem Proxy-তে জাপানে কেনার আগে বাতিল করলে পুরো টাকা ফেরত। Zem Auction-এর বিড বাতিল হয় না। Zem Bid-এর বিড Zemora জাপানে বিড করার আগে পর্যন্ত বাতিল করা যায়।",
  },
  {
    asks: ["ফেরত*|রিটার্ন*|রিফান্ড*", "ferot|feroth|return*|refund*"],
    help: "How do I get a refund?",
    bn: `Zem Shop ও Zem Auction-এর পণ্যে সমস্যা থাকলে ডেলিভারির ${bn(returns.askDays)} দিনের মধ্যে রিটার্ন চাইতে পারেন। রিটার্ন মেনে নেওয়ার পর ${bn(returns.refundBusinessDays)} কর্মদিবসের মধ্যে টাকা ফেরত দেওয়া হয়।`,
  },
  {
    asks: [
      "ভুয়া|ভূয়া|প্রতার*|ঠকা*|ঠকব*|বিশ্বাস*|ভরসা",
      "scam*|fraud*|legit*|trust*",
      "vua|vuya|bhua|bhuya|protar*|bissas*|bishwas*",
    ],
    help: "Who do I pay?",
    bn: "টাকা সবসময় Zemora-কে দেবেন, বিক্রেতাকে নয়। বিক্রেতা টাকা পান আপনি পণ্য হাতে পাওয়ার পরে, তাই কোনো সমস্যা হলে টাকা আমরাই ফেরত দিই। Zem Shop-এর কিছু অর্ডারে পণ্য হাতে পেয়েও টাকা দিতে পারেন।",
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
    bn: `Zem Proxy অর্ডার পেমেন্ট কনফার্ম হওয়ার পর সাধারণত ${bn(delivery.japanDays)} দিনে পৌঁছায়। Zem Shop-এর পণ্য দেশেই থাকে, তাই সাধারণত ${bn(delivery.shopDays)} দিন।`,
  },
  {
    asks: ["ওয়ালেট*", "wallet"],
    help: "What is Zem Wallet?",
    bn: "Zemora-তে আপনার টাকা, দুই ভাগে। Zem Money আসল টাকা, যেমন রিফান্ড: খরচ করতে বা তুলে নিতে পারেন। Zem Lite শপ ক্রেডিট, যেমন পয়েন্ট: খরচ করতে বা বন্ধুকে পাঠাতে পারেন।",
  },
  {
    asks: [
      "বিকাশ*|নগদ*|রকেট*|পেমেন্ট*|কিস্তি*",
      "টাকা দেব*|দিব*|পাঠাব*",
      "ক্যাশ অন",
      "হাতে পেয়ে|পেলে|পাওয়ার",
      "bkash|bikash|nagad|nogod|rocket|card|cards|pay|payment|payments|cod",
      "cash on",
      "hate peye|pele|paoar",
      "taka|tk dibo|debo|pathabo",
    ],
    help: "What payment methods are accepted?",
    bn: "বিকাশ, নগদ (সেন্ড মানি), ব্যাংক ট্রান্সফার ও Zem Wallet-এ পেমেন্ট করতে পারেন। Zem Shop-এর কিছু অর্ডারে ক্যাশ অন ডেলিভারিও আছে। টাকা সবসময় Zemora-কে দেবেন, বিক্রেতাকে নয়।",
  },
  {
    asks: ["ডেলিভারি*|কুরিয়ার*", "delivery|deliver|shipping|courier"],
    help: "What does delivery inside Bangladesh cost?",
    bn: `জাপান থেকে আনা পণ্যে আলাদা কিছু লাগে না, দামের মধ্যেই আছে। Zem Shop-এর অর্ডারে সাধারণত ঢাকার ভিতরে ${bn(delivery.insideDhaka)}, ঢাকার বাইরে ${bn(delivery.outsideDhaka)}; চেকআউটে দেখানো হয়।`,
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
    asks: ["অর্ডার ... কর*|দেব*|দিব*|দিতে", "order ... kor*|dibo|debo|dite"],
    help: "How does Zem Proxy buying work?",
    bn: "Zem Shop-এর পণ্য কার্টে নিয়ে আপনার ঠিকানা দিলেই অর্ডার হয়ে যাবে, সারা বাংলাদেশে পৌঁছে দিই। অন্য কিছু চাইলে যেকোনো জাপানি শপের পণ্যের লিংক দিন, পুরো দাম টাকায় দেখে তারপর অর্ডার করবেন।",
  },
  {
    asks: [
      "কীভাবে|কিভাবে|কেমনে",
      "কাজ করে",
      "how do|can|to i_order|i_buy|order|buy",
      "kivabe|kibhabe|kemne",
    ],
    help: "How does Zem Proxy buying work?",
    bn: "যেকোনো জাপানি শপের পণ্যের লিংক দিন, পুরো দাম টাকায় দেখতে পাবেন। রাজি হয়ে পেমেন্ট করলে জাপানে আমাদের টিম পণ্যটি কিনে, দেখে, প্যাক করে আপনার কাছে পাঠায়।",
  },
];
