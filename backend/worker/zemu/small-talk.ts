import type { Bilingual } from "../../../src/lib/sentence";
import { namedWords, shopSearchLink } from "./goods";
import { requestPage } from "./links";
import { anyPhrase, plainText } from "./phrases";
import type { Topic } from "./topic";

const HOW_ELSE: Bilingual = {
  en: "I can help with prices, orders, delivery and returns.",
  bn: "দাম, অর্ডার, ডেলিভারি আর রিটার্ন নিয়ে সাহায্য করতে পারি।",
};

const HELLO: Bilingual = {
  en: `Hello! What would you like to know? ${HOW_ELSE.en}`,
  bn: `হ্যালো! কী জানতে চান? ${HOW_ELSE.bn}`,
};

const SALAM = ["সালাম*|আসসালামু*|আস্সালামু*|স্লামালাইকুম", "salam|slm|assalam*|asalam*|salamu*|slamalaikum"];
const salam = anyPhrase(SALAM);

/** A salam gets an answer even when a question follows it. */
export const hasSalam = (text: string): boolean => salam.test(plainText(text));

export const SALAM_BACK: Bilingual = { en: "Wa alaikum assalam!", bn: "ওয়ালাইকুম আসসালাম!" };

/** For "How much?" without a product. */
export const whichProduct = (): Bilingual => ({
  en: `Which product do you mean? Write its name, or send its link, and you see the full price in Taka:\n${requestPage()}`,
  bn: `কোন পণ্যের দাম জানতে চান? নাম লিখুন বা লিংক দিন, পুরো দাম টাকায় দেখবেন:\n${requestPage()}`,
});

const notFound = (text: string): Bilingual => ({
  en: `I haven't found that in our shop here. Please search yourself, perhaps by another name:\n${shopSearchLink(text)}\nIf it isn't there, we bring it from Japan. Send us its link:\n${requestPage()}`,
  bn: `দেশের স্টকে এটি পাইনি। অন্য নামেও খুঁজে দেখতে পারেন:\n${shopSearchLink(text)}\nসেখানে না থাকলে জাপান থেকে এনে দেব, পণ্যের লিংক দিন:\n${requestPage()}`,
});

/** Phrases that people use beside or instead of a question. */
export const SMALL_TALK: readonly Topic[] = [
  {
    asks: [
      "anybody|anyone|somebody there",
      "কেউ আছেন|আছে",
      "আছেন কেউ|ভাই|আপু",
      "keu achen|asen|ache|ase",
      "achen|asen keu|vai|bhai",
    ],
    says: HELLO,
  },
  {
    asks: [
      "have|got a|another|one|some question|questions",
      "can|may i ask",
      "প্রশ্ন|জিজ্ঞাসা ... আছে|ছিল|করতে",
      "জানার|জিজ্ঞেস ... আছে|ছিল|করতে",
      "proshno|question ... ache|ase|chilo|silo",
    ],
    says: { en: "Of course. What would you like to know?", bn: "জি, বলুন। কী জানতে চান?" },
  },
  {
    asks: [
      "do you have|sell",
      "in stock",
      "available",
      "looking for",
      "find me",
      "want to buy|order",
      "কিনতে চাই",
      "আছে",
      "পাওয়া যাবে",
      "স্টক*",
      "kinte|nite chai",
      "ache|achhe",
      "ase ki|naki",
      "ase$",
      "dekhan|dekhao",
      "দেখান|দেখাও",
      "pawa|paowa jabe",
      "dam|price|koto|how_much|দাম|কত",
      "lagbe|লাগবে$",
    ],
    unless: ["thik ache|ase|achhe", "ঠিক আছে"],
    says: ({ text }) => (namedWords(text).length > 0 ? notFound(text) : whichProduct()),
  },
  {
    asks: ["thanks|thank", "ধন্যবাদ|থ্যাংক*", "dhonnobad|thanku|tnx|thx|thnx|ty"],
    says: {
      en: "You're welcome! I'm here if anything else comes up.",
      bn: "আপনাকেও ধন্যবাদ! আর কিছু জানার থাকলে লিখুন।",
    },
  },
  {
    asks: SALAM,
    isGreeting: true,
    says: {
      en: `${SALAM_BACK.en} What would you like to know? ${HOW_ELSE.en}`,
      bn: `${SALAM_BACK.bn} কী জানতে চান? ${HOW_ELSE.bn}`,
    },
  },
  {
    asks: [
      "^hi|hii|hiii|hello|hey|helo|hlw|hlo",
      "good morning|afternoon|evening",
      "how are you",
      "শুভ সকাল|দুপুর|বিকাল|বিকেল|সন্ধ্যা|রাত্রি",
      "shuvo|shubho sokal|dupur|bikal|sondha|shondha|ratri",
      "কেমন আছেন|আছো",
      "kemon achen|asen",
      "ki obostha|khobor$",
      "^হ্যালো|হাই|হেলো",
    ],
    says: HELLO,
    isGreeting: true,
  },
];

export const UNKNOWN: Bilingual = {
  en: "Sorry, I don't know that. I have asked our team: they answer you right here, usually within a few hours.",
  bn: "দুঃখিত, এটা আমার জানা নেই। আমাদের টিমকে জানিয়েছি, তাঁরা এখানেই উত্তর দেবেন, সাধারণত কয়েক ঘণ্টার মধ্যে।",
};

/** For customers who ask for the team again. */
export const TEAM_KNOWS: Bilingual = {
  en: "Our team has your messages and will answer you right here.",
  bn: "আপনার মেসেজ আমাদের টিম পেয়েছে। তাঁরা এখানেই উত্তর দেবেন।",
};

export const TEAM_CHECKS: Bilingual = {
  en: "One moment: our team checks the answer and writes it to you right here.",
  bn: "একটু সময় দিন, আমাদের টিম উত্তরটি দেখে এখানেই লিখবে।",
};
