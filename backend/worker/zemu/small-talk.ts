import type { Bilingual } from "../../../src/lib/sentence";
import { shopSearchLink } from "./goods";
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
      "want to buy|order",
      "কিনতে চাই",
      "আছে",
      "পাওয়া যাবে",
      "স্টক*",
      "kinte chai",
      "ache|achhe",
      "ase ki|naki",
      "pawa|paowa jabe",
    ],
    says: ({ text }) => ({
      en: `Sorry, I can't see from here what is in stock. Please look here:\n${shopSearchLink(text)}\nIf it isn't there, send us its link from a Japanese shop:\n${requestPage()}`,
      bn: `দুঃখিত, স্টকে কী আছে আমি এখান থেকে দেখতে পাচ্ছি না। এখানে খুঁজুন:\n${shopSearchLink(text)}\nসেখানে না থাকলে জাপানি শপের লিংক দিন:\n${requestPage()}`,
    }),
  },
  {
    asks: ["thanks|thank", "ধন্যবাদ|থ্যাংক*", "dhonnobad|thanku|tnx|thx"],
    says: {
      en: "You're welcome! I'm here if anything else comes up.",
      bn: "আপনাকেও ধন্যবাদ! আর কিছু জানার থাকলে লিখুন।",
    },
  },
  {
    asks: SALAM,
    says: {
      en: `${SALAM_BACK.en} What would you like to know? ${HOW_ELSE.en}`,
      bn: `${SALAM_BACK.bn} কী জানতে চান? ${HOW_ELSE.bn}`,
    },
  },
  {
    asks: ["^hi|hii|hiii|hello|hey|helo", "good morning|afternoon|evening", "^হ্যালো|হাই|হেলো"],
    says: HELLO,
  },
];

/** Introduces an answer that the help pages have only in English. */
export const IN_ENGLISH = "এর উত্তর আমাদের হেল্প সেন্টারে ইংরেজিতে আছে:";

export const UNKNOWN: Bilingual = {
  en: "Sorry, I don't know that. I can answer questions about ordering from Japan, delivery, customs, payment and returns. For anything else write “Talk to a person”, and our team takes over.",
  bn: "দুঃখিত, এটা আমার জানা নেই। জাপান থেকে অর্ডার, ডেলিভারি, কাস্টমস, পেমেন্ট আর রিটার্ন নিয়ে উত্তর দিতে পারি। অন্য কিছু হলে লিখুন “প্রতিনিধির সাথে কথা বলব”, আমাদের টিম উত্তর দেবে।",
};

/** For customers who ask for the team again. */
export const TEAM_KNOWS: Bilingual = {
  en: "Our team has your messages and will answer you right here.",
  bn: "আপনার মেসেজ আমাদের টিম পেয়েছে। তাঁরা এখানেই উত্তর দেবেন।",
};
