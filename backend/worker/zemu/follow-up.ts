import { isFarewell } from "./farewell";
import { SMALL_WORDS } from "./help-words";
import { lastLink } from "./links";
import { anyPhrase, plainText, withDigits, wordsIn } from "./phrases";
import type { Answer, Question } from "./topic";
import { WORD_GROUPS } from "./word-groups";

/** Words that may form "How much is it?" in its many spellings. */
const PRICE_WORDS = new Set(
  plainText(
    "how much is are it this that these they the price cost total in taka tk bdt which what one ones cheap cheaper cheapest lowest eta etar er ar r ta ti gula gulo dam koto porbe lagbe hobe anything something ki vai vaiya bhai apu pls please sosta sobcheye kom konta দাম কত এটা এটার এর এগুলোর পড়বে লাগবে হবে টাকা ভাই আপু সবচেয়ে সস্তা কম কোনটা কোনটার",
  ).split(" "),
);

export const isAboutPrice = (text: string): boolean =>
  wordsIn(text).every((word) => PRICE_WORDS.has(word));

export const ASKS_PRICE = /price|cost|total|how much|taka|tk|bdt|\bdam\b|koto|দাম|কত|টাকা/i;

/** Words that may form "When will I get it?" */
const TIME_WORDS = new Set(
  plainText(
    "when will it they i get come arrive be here how long many days does take kobe pabo koto din dine diner moddhe lage lagbe asbe ashbe kokhon কবে পাব কত দিন দিনে দিনের মধ্যে কতদিন লাগে লাগবে আসবে কখন পাবো",
  ).split(" "),
);

export const isAboutTime = (text: string): boolean =>
  wordsIn(text).every((word) => TIME_WORDS.has(word));

const CONTINUES = anyPhrase([
  "^and|also|what_about|how_about|then",
  "^আর|এবং|তাহলে|তাইলে",
  "^r|ar|ebong|tahole|taile",
]);

/** Phrases that need something before them, such as "for Sylhet" or "ঢাকার বাইরে". */
const ADDS = anyPhrase([
  "^for|to|in|inside|outside|by|with|from",
  "বাইরে|ভিতরে|ভেতরে|জন্য|দিয়ে|হলে$",
  "baire|vitore|jonno|jonne|diye|hole$",
]);
const MOST_ADDED = 4;

/** Words that name nothing themselves, as in "How can I use it?" */
const EMPTY_WORDS = new Set([
  ...SMALL_WORDS,
  ...PRICE_WORDS,
  ...TIME_WORDS,
  ...plainText(
    "now then use work works there where who why ekhon kivabe kemne kora korte korbo jabe pari parbo ki sheta seta ota এখন কী কি কীভাবে কিভাবে করা করতে করব করবো যাবে পারি পারব সেটা ওটা",
  ).split(" "),
]);

export const namesNothing = (text: string): boolean =>
  wordsIn(text).every((word) => EMPTY_WORDS.has(word));

/** Words that describe a product without naming it, as in "Any black one under 5000?" */
const DESCRIBING = new Set([
  ...EMPTY_WORDS,
  ...wordsIn(
    [
      WORD_GROUPS.colour,
      WORD_GROUPS.size,
      WORD_GROUPS.used,
      WORD_GROUPS.low,
      WORD_GROUPS.have,
    ].join(" "),
  ),
  ...plainText(
    "new under below within budget upto max than moddhe modhe er niche vitore notun নতুন মধ্যে নিচে ভিতরে বাজেট এর",
  ).split(" "),
]);

/** Whether a message only narrows down what was asked for before. */
export const describesOnly = (text: string): boolean =>
  !namesNothing(text) &&
  wordsIn(withDigits(text)).every((word) => DESCRIBING.has(word) || /^\d+$/.test(word));

/** The message together with the one before, if it makes sense only with that. */
export function withQuestionBefore(question: Question): Question | null {
  const { text, earlier } = question;
  const before = earlier.split("\n").at(-1);
  if (!before || isFarewell(text) || lastLink(text)) return null;
  const isShort = wordsIn(text).length <= MOST_ADDED;
  const isPart = namesNothing(before)
    ? // "How much?" may be followed by what it is about: "the camera".
      isShort && !namesNothing(text)
    : (isShort && ADDS.test(plainText(text))) ||
      CONTINUES.test(plainText(text)) ||
      namesNothing(text);
  return isPart ? { ...question, text: `${before} ${text}` } : null;
}

const TIMES = /\d\s*(?:days|business|working|hours|minutes|months)|minutes|দিন|দিবস|ঘণ্টা|মিনিট|মাস/u;

/** Whether an answer contains what a short question such as "How much?" or "When?" asks for. */
export function tells({ text, kind }: Answer, asked: string): boolean {
  // Where the price isn't known, a link leads to it.
  if (isAboutPrice(asked)) return kind !== "unknown" && /৳|https?:/.test(text);
  return kind === "known" && (!isAboutTime(asked) || TIMES.test(text));
}
