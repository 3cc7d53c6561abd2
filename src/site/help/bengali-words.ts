/*
 * Translates Bengali search words, in Bengali or Latin script, into the English words that the
 * help texts use. WORDS is written for people to edit, and MEANINGS turns it into a flat list when
 * the module loads. A search text is first cut into single words by plainWords, which keeps
 * combining marks because Bengali vowel signs are such marks. englishFor then compares one word
 * with the whole list through isFormOf and collects the English terms of every match. Both sides
 * must have gone through comparable, or equal words may not match.
 */
import { comparable } from "../../lib/words";

/**
 * Words of the help texts, with Bengali search terms in both scripts. English words that are
 * common in Bengali, such as "delivery", need no Latin spelling here.
 */
const WORDS: Record<string, string> = {
  "refund|return": "ফেরত রিফান্ড রিটার্ন ferot feroth",
  cancel: "বাতিল ক্যান্সেল ক্যানসেল ক্যানসিল batil kensel",
  "pay|payment": "পেমেন্ট পরিশোধ porishodh",
  "price|cost|fee": "দাম মূল্য খরচ চার্জ ফি dam khoroch mullo",
  taka: "টাকা poisa",
  "deliver|courier": "ডেলিভারি ডেলিভারী কুরিয়ার পৌঁছ pouchabe pouche",
  "send|ship": "পাঠা শিপিং pathabo pathano pathaben",
  "days|how long": "দিন সময় কবে কখন din dine somoy kobe kokhon",
  "customs|duty": "কাস্টম শুল্ক ট্যাক্স ভ্যাট shulko",
  "prohibited|not allowed|can't be shipped": "নিষিদ্ধ নিষেধ অবৈধ nishiddho",
  damage: "ভাঙা ভাংগা নষ্ট ক্ষতি vanga bhanga nosto",
  lost: "হারিয়ে হারানো hariye harano",
  wrong: "ভুল vul bhul",
  "track|where is|where can": "ট্র্যাক ট্রাক কোথায় কই কতদূর kothay kothai koi kotodur",
  "office|address": "অফিস ঠিকানা thikana",
  collect: "সংগ্রহ হাব",
  bkash: "বিকাশ bikash",
  nagad: "নগদ nogod nogot",
  rocket: "রকেট",
  bank: "ব্যাংক ব্যাঙ্ক",
  cash: "ক্যাশ",
  yen: "ইয়েন",
  wallet: "ওয়ালেট",
  points: "পয়েন্ট",
  coupon: "কুপন",
  discount: "ছাড় ডিসকাউন্ট",
  "inviting|friend": "রেফার বন্ধু আমন্ত্রণ bondhu bondhuke",
  withdraw: "তুলব তুলতে তোলা উত্তোলন উইথড্র tulbo tulte tolbo",
  account: "অ্যাকাউন্ট একাউন্ট",
  delete: "ডিলিট মুছ muchbo muche",
  notifications: "নোটিফিকেশন",
  "invoice|receipt": "ইনভয়েস রসিদ চালান roshid",
  bid: "বিড",
  auction: "নিলাম অকশন nilam",
  "win|won": "জিত জেতা jitle jitsi jitechi",
  maximum: "সর্বোচ্চ ম্যাক্স",
  deposit: "ডিপোজিট জামানত",
  seller: "বিক্রেতা সেলার bikreta",
  sell: "বিক্রি বেচ bikri bechbo bechte",
  commission: "কমিশন",
  affiliate: "অ্যাফিলিয়েট এফিলিয়েট",
  shop: "শপ দোকান dokan",
  japan: "জাপান",
  bangladesh: "বাংলাদেশ",
  dhaka: "ঢাকা",
  "genuine|authentic|counterfeit": "আসল নকল অরিজিনাল asol nokol",
  "used|condition": "ব্যবহৃত পুরান পুরাতন পুরোনো purano purono",
  medicine: "ওষুধ ঔষধ oshudh osudh",
  supplement: "সাপ্লিমেন্ট ভিটামিন",
  skincare: "কসমেটিক স্কিনকেয়ার",
  clothes: "জামা কাপড় jama kapor",
  shoes: "জুতা juta",
  watches: "ঘড়ি ghori",
  camera: "ক্যামেরা",
  books: "বই boi",
  toys: "খেলনা khelna",
  phone: "ফোন মোবাইল",
  "heavy|weight": "ওজন ভারী ojon",
  photo: "ছবি chobi chhobi",
  check: "যাচাই চেক jachai",
  buy: "কিনতে কিনব কেনা kinte kinbo kena",
  order: "অর্ডার",
  link: "লিংক লিঙ্ক",
  "business|bulk": "ব্যবসা পাইকারি bebsha babsha paikari",
  student: "ছাত্র শিক্ষার্থী",
  "warranty|guarantee": "ওয়ারেন্টি গ্যারান্টি",
  "japanese-language|in japanese|read japanese": "ভাষা bhasha",
  "sold out|sells out|stock": "স্টক",
  size: "সাইজ মাপ",
};

/**
 * Makes one record for each Bengali word. The row "refund|return" has five of them, so it gives
 * five records, and each carries ["refund", "return"]. Only "|" separates English terms, so "how
 * long" remains one phrase, while a Bengali term can't contain a space. Put exactly one space
 * between the words of a row: two would create an empty word, and every typed word in Bengali
 * script starts with that.
 */
const MEANINGS = Object.entries(WORDS).flatMap(([english, bengali]) =>
  bengali.split(" ").map((word) => ({ word: comparable(word), english: english.split("|") })),
);

/**
 * Chooses between the two rules of isFormOf. Latin spellings are matched strictly, since they can
 * resemble English: a listed word needs more than three letters to accept an ending, and the
 * ending may have two letters at most. So "ferotke" fits "ferot", but "dinner" does not fit "din".
 * Bengali script accepts any ending, and unfinished words from three characters on. Only lowercase
 * a to z counts as Latin, so a word with a digit or a capital falls under the Bengali rule.
 */
const isLatin = (word: string): boolean => /^[a-z]+$/.test(word);

/** Allows endings ("ফেরতের") and unfinished words ("ফের"). */
const isFormOf = (typed: string, word: string): boolean =>
  typed === word ||
  (isLatin(typed)
    ? word.length > 3 && typed.startsWith(word) && typed.length <= word.length + 2
    : typed.startsWith(word) || (typed.length > 2 && word.startsWith(typed)));

/**
 * Returns the English search terms of a Bengali word; empty for other words. `typed` must be
 * `comparable`.
 */
export const englishFor = (typed: string): string[] => [
  ...new Set(MEANINGS.flatMap(({ word, english }) => (isFormOf(typed, word) ? english : []))),
];

/** Returns a text's words in `comparable` form, without punctuation. */
export const plainWords = (text: string): string[] =>
  comparable(text)
    .split(/[^\p{L}\p{M}\p{N}]+/u)
    .filter(Boolean);
