import { bengaliWordFor } from "./bengali-sounds";
import { comparable, wordsOf } from "./words";

/** Most sellers describe their goods in English only, but people also search for them in Bengali. */
const GOODS: Record<string, string> = {
  cream: "ক্রিম ক্রীম",
  face: "ফেস মুখ মুখের",
  skin: "ত্বক ত্বকের স্কিন",
  hair: "চুল চুলের হেয়ার",
  soap: "সাবান",
  shampoo: "শ্যাম্পু",
  lotion: "লোশন",
  sunscreen: "সানস্ক্রিন সানস্ক্রীন",
  lipstick: "লিপস্টিক",
  perfume: "পারফিউম সুগন্ধি আতর",
  vitamin: "ভিটামিন",
  camera: "ক্যামেরা কেমেরা",
  lens: "লেন্স",
  phone: "ফোন মোবাইল",
  laptop: "ল্যাপটপ",
  tablet: "ট্যাব ট্যাবলেট",
  headphone: "হেডফোন",
  speaker: "স্পিকার",
  keyboard: "কিবোর্ড",
  mouse: "মাউস",
  charger: "চার্জার",
  watch: "ঘড়ি হাতঘড়ি",
  shoe: "জুতা জুতো",
  sneaker: "স্নিকার্স কেডস",
  bag: "ব্যাগ",
  wallet: "মানিব্যাগ",
  suitcase: "স্যুটকেস সুটকেস লাগেজ",
  shirt: "শার্ট জামা",
  jacket: "জ্যাকেট",
  umbrella: "ছাতা",
  glasses: "চশমা",
  ring: "আংটি",
  necklace: "হার নেকলেস",
  knife: "ছুরি বঁটি",
  pan: "কড়াই প্যান",
  rice: "চাল ভাত রাইস",
  tea: "চা",
  chocolate: "চকলেট",
  mug: "মগ কাপ",
  bottle: "বোতল",
  toy: "খেলনা",
  doll: "পুতুল",
  game: "গেম গেমস",
  book: "বই",
  pen: "কলম",
  notebook: "খাতা নোটবুক",
  bicycle: "সাইকেল",
  helmet: "হেলমেট",
  guitar: "গিটার",
  light: "বাতি লাইট",
  fan: "ফ্যান পাখা",
  baby: "বেবি শিশু বাচ্চা বাচ্চাদের",
  women: "মেয়েদের মহিলাদের",
  men: "ছেলেদের পুরুষদের",
};

const WORDS = Object.entries(GOODS).flatMap(([english, bengali]) =>
  bengali.split(" ").map((word) => ({ word, english })),
);

/** A phone charger is a "ফোনের চার্জার" in Bengali. */
function genitiveOf(word: string): string {
  if (/[\u0985-\u0994]$|^.[\u09be-\u09cc]$/.test(word)) return `${word}য়ের`;
  return word + (/[\u09be-\u09cc]$/.test(word) ? "র" : "ের");
}

const ENGLISH = new Map(
  WORDS.flatMap(({ word, english }) =>
    [word, genitiveOf(word)].map((form) => [comparable(form), english] as const),
  ),
);

const BENGALI = new Map(WORDS.map(({ word }) => [comparable(word), 1]));

/** What Bengali adds to a noun for "the", as in "ল্যাপটপটা". */
const ARTICLE = /(?:টা|টি|গুলো|গুলা)(?:র|তে)?$/u;

export const withoutArticle = (word: string): string => word.replace(ARTICLE, "");

/** The English name of a product that is named in Bengali, in either script, such as "ghori". */
export const englishGood = (word: string): string | undefined =>
  ENGLISH.get(word) ??
  ENGLISH.get(withoutArticle(word)) ??
  ENGLISH.get(bengaliWordFor(word, BENGALI) ?? "");

/** True when the text contains the word or, for a Bengali one, its English translation. */
export function containsWord(text: string, word: string): boolean {
  const english = ENGLISH.get(word);
  return text.includes(word) || (english !== undefined && text.includes(english));
}

/**
 * Translates a Bengali search into English. When the whole text has no results, it uses the last
 * word that has some, because the product is named last. Null when nothing is found.
 */
export function translateBengaliSearch(
  query: string,
  finds: (text: string) => boolean,
): string | null {
  const typed = wordsOf(comparable(query));
  if (!typed.some((word) => ENGLISH.has(word))) return null;
  const words = typed.map((word) => ENGLISH.get(word) ?? word);
  const known = words.filter((word) => /^[a-z]+$/.test(word));
  return [words.join(" "), ...known.reverse()].find(finds) ?? null;
}

/** The English words for a search in Japanese shops, which find nothing in Bengali. */
export const wordsForJapan = (query: string): string =>
  translateBengaliSearch(query, (text) => !/[\u0980-\u09ff]/.test(text)) ?? query;
