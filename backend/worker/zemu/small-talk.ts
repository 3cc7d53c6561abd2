import type { Bilingual } from "../../../src/lib/sentence";
import { TEAM } from "./find-topic";
import { namedWords, shopSearchLink } from "./goods";
import { requestPage } from "./links";
import { anyPhrase, plainText } from "./phrases";

const HOW_ELSE: Bilingual = {
  en: "I can help with prices, orders, delivery and returns.",
  bn: "দাম, অর্ডার, ডেলিভারি আর রিটার্ন নিয়ে সাহায্য করতে পারি।",
};

const helloWith = (hello: Bilingual): Bilingual => ({
  en: `${hello.en} What would you like to know? ${HOW_ELSE.en}`,
  bn: `${hello.bn} কী জানতে চান? ${HOW_ELSE.bn}`,
});

const SALAM = anyPhrase([
  "সালাম*|আসসালামু*|আস্সালামু*|স্লামালাইকুম",
  "salam|slm|assalam*|asalam*|salamu*|slamalaikum",
]);

/** A salam gets an answer even when a question follows it. */
export const hasSalam = (text: string): boolean => SALAM.test(plainText(text));

export const SALAM_BACK: Bilingual = { en: "Wa alaikum assalam!", bn: "ওয়ালাইকুম আসসালাম!" };

/** For "How much?" without a product. */
export const whichProduct = (): Bilingual => ({
  en: `Which product do you mean? Write its name, or send its link, and you see the full price in Taka:\n${requestPage()}`,
  bn: `কোন পণ্যের দাম জানতে চান? নাম লিখুন বা লিংক দিন, পুরো দাম টাকায় দেখবেন:\n${requestPage()}`,
});

/** For products that aren't in stock. */
export const notFound = (text: string): Bilingual => ({
  en: `I haven't found that in our shop here. Please search yourself, perhaps by another name:\n${shopSearchLink(text)}\nIf it isn't there, we bring it from Japan. Send us its link:\n${requestPage()}`,
  bn: `দেশের স্টকে এটি পাইনি। অন্য নামেও খুঁজে দেখতে পারেন:\n${shopSearchLink(text)}\nসেখানে না থাকলে জাপান থেকে এনে দেব, পণ্যের লিংক দিন:\n${requestPage()}`,
});

/** Answers to what is no question about Zemora, or about goods that aren't in stock. */
export const SMALL_TALK: Readonly<Record<string, (text: string) => Bilingual>> = {
  "talk/hello": (text) => helloWith(hasSalam(text) ? SALAM_BACK : { en: "Hello!", bn: "হ্যালো!" }),
  "talk/question": () => ({
    en: "Of course. What would you like to know?",
    bn: "জি, বলুন। কী জানতে চান?",
  }),
  "talk/thanks": () => ({
    en: "You're welcome! I'm here if anything else comes up.",
    bn: "আপনাকেও ধন্যবাদ! আর কিছু জানার থাকলে লিখুন।",
  }),
  "goods/wanted": (text) => (namedWords(text).length > 0 ? notFound(text) : whichProduct()),
};

/** Subjects of the example questions, as they are named in a sentence. */
const SUBJECTS: Readonly<Record<string, Bilingual>> = {
  account: { en: "your account", bn: "অ্যাকাউন্ট" },
  affiliate: { en: "affiliates", bn: "অ্যাফিলিয়েট" },
  auction: { en: "auctions", bn: "নিলাম" },
  coupon: { en: "coupons", bn: "কুপন" },
  customs: { en: "customs", bn: "কাস্টমস" },
  delivery: { en: "delivery", bn: "ডেলিভারি" },
  gift: { en: "presents", bn: "উপহার" },
  invoice: { en: "invoices", bn: "ইনভয়েস" },
  order: { en: "orders", bn: "অর্ডার" },
  payment: { en: "payment", bn: "পেমেন্ট" },
  price: { en: "prices", bn: "দাম" },
  refund: { en: "refunds", bn: "রিফান্ড" },
  return: { en: "returns", bn: "রিটার্ন" },
  selling: { en: "selling", bn: "বিক্রি" },
  wallet: { en: "your wallet", bn: "Wallet" },
};

const ASKED_TEAM: Bilingual = {
  en: "I have asked our team: they answer you right here, usually within a few hours.",
  bn: "আমাদের টিমকে জানিয়েছি, তাঁরা এখানেই উত্তর দেবেন, সাধারণত কয়েক ঘণ্টার মধ্যে।",
};

/** Hands a question over to the team, and names what it is about as far as that is known. */
export function unknownText(subject: string | null): Bilingual {
  if (subject === TEAM) return ASKED_TEAM;
  const about = SUBJECTS[subject ?? ""];
  return about
    ? {
        en: `That is a question about ${about.en} that I can't answer for sure. ${ASKED_TEAM.en}`,
        bn: `${about.bn} নিয়ে এই প্রশ্নের ঠিক উত্তর আমার জানা নেই। ${ASKED_TEAM.bn}`,
      }
    : {
        en: `Sorry, I don't know that. ${ASKED_TEAM.en}`,
        bn: `দুঃখিত, এটা আমার জানা নেই। ${ASKED_TEAM.bn}`,
      };
}

/** For an answer that may miss what was meant. */
export const perhaps = (answer: string): Bilingual => ({
  en: `I'm not sure what you mean, but perhaps this helps: ${answer}`,
  bn: `ঠিক বুঝেছি কি না নিশ্চিত নই, হয়তো এটি কাজে লাগবে: ${answer}`,
});

/** For customers who ask for the team again. */
export const TEAM_KNOWS: Bilingual = {
  en: "Our team has your messages and will answer you right here.",
  bn: "আপনার মেসেজ আমাদের টিম পেয়েছে। তাঁরা এখানেই উত্তর দেবেন।",
};

export const TEAM_CHECKS: Bilingual = {
  en: "One moment: our team checks the answer and writes it to you right here.",
  bn: "একটু সময় দিন, আমাদের টিম উত্তরটি দেখে এখানেই লিখবে।",
};
