/*
 * Picks a ready-made reply to a customer's message by trying patterns in a fixed order. answerTo
 * settles the language, then walks the rules that outrank the help texts, then asks helpText, and
 * ends with the rules for what is left. Within a list the first match wins, so moving a rule
 * changes answers. Nothing is stored here: the caller gets the text and, where the team has to
 * take over, needsPerson.
 */
import { proxyPaths, shopPaths, sitePaths } from "../../src/base/paths";
import { ALL_FAQS } from "../../src/site/pages/faq";
import { siteOrigin } from "../site-origin";
import { findAnswer, wordsOf } from "./find-answer";
import { TOPICS } from "./topics";

type AssistantAnswer = {
  text: string;
  /** From now on only the team writes in this chat. */
  needsPerson?: boolean;
};

/**
 * answerTo picks by position, 0 for English and 1 for Bengali, so the order must stay.
 */
type Pair = readonly [english: string, bengali: string];
/**
 * A function, because some answers carry the customer's own link and because siteOrigin() is then
 * asked for each answer, not once while the module loads.
 */
type Rule = { asks: RegExp; says: (text: string) => Pair; needsPerson?: true };

/** Bengali as many people type it on an English keyboard. */
const ROMANISED =
  /\b(ami|amar|apnar|apnara|koto|kobe|kivabe|kibhabe|kemne|kothay|koi|ache|achhe|chai|dam|lagbe|korbo|korte|jabe|pabo|hobe|theke|taka|manush|dhonnobad)\b/i;

/** The request page, with the link that somebody sent already in it. */
function requestPage(text: string): string {
  const page = `${siteOrigin()}${proxyPaths.request}`;
  const [link] = /https?:\/\/[^\s<>"')]+/i.exec(text) ?? [];
  // People read this address: what needs no escaping stays as it is.
  return link
    ? `${page}?url=${encodeURIComponent(link).replaceAll("%3A", ":").replaceAll("%2F", "/")}`
    : page;
}

/** What comes before any help text. */
const FIRST: Rule[] = [
  {
    asks: /\b(who|what) are you\b|\bare you (a |an )?(human|person|real|bot|robot|ai)\b|(আপনি|তুমি) কে\b|\bapni ke\b/i,
    // Has to come before the next rule: "Are you a real person?" also contains "person" and would
    // hand the chat to the team. The sentence offered here, "Talk to a person", matches that next
    // rule in both languages.
    says: () => [
      "I'm Zemu, Zemora's AI assistant, not a person. If you would rather have one, write \"Talk to a person\".",
      "আমি Zemu, Zemora-র AI সহকারী, মানুষ নই। মানুষের সঙ্গে কথা বলতে চাইলে লিখুন “একজন মানুষের সঙ্গে কথা বলব”।",
    ],
  },
  {
    asks: /\b(person|human|agent|representative|real people|your (team|staff)|call me)\b|মানুষ|প্রতিনিধি|কথা বলতে চাই|\b(manush|kotha bolte)\b/i,
    needsPerson: true,
    says: () => [
      "Of course. Our team sees this chat and will answer you right here, usually within a few hours. Keep writing if there is more to say; I'll stay out of it.",
      "অবশ্যই। আমাদের টিম এই চ্যাট দেখে এবং এখানেই উত্তর দেবে, সাধারণত কয়েক ঘণ্টার মধ্যে। আরও কিছু বলার থাকলে লিখুন, আমি আর উত্তর দেব না।",
    ],
  },
  {
    // What concerns somebody's own money is for the team alone.
    asks: /\b(i|we)('ve| have)?( already)? (paid|sent|transferred|deposited)\b|\btrx|\btransaction id\b|\b(my|wrong|no) (payment|refund|money)\b|\b(paid|charged) twice\b|টাকা পাঠি|পেমেন্ট করেছি|টাকা দিয়েছি|রিফান্ড পাই|\b(taka (pathi|diye)|payment kore)/i,
    needsPerson: true,
    says: () => [
      "Your own payments and refunds are looked after by our team, not by me. They will answer you right here, usually within a few hours. If you have an order number, please write it down here.",
      "আপনার নিজের পেমেন্ট আর রিফান্ড আমি নই, আমাদের টিম দেখে। তাঁরা এখানেই উত্তর দেবেন, সাধারণত কয়েক ঘণ্টার মধ্যে। অর্ডার নম্বর থাকলে এখানে লিখে রাখুন।",
    ],
  },
  {
    asks: /https?:\/\/\S/i,
    // Takes every message with a link that the rules above left, whatever else it says.
    says: (text) => [
      `I don't guess prices. Open this page and you see the full price of your item in Taka, delivery included:\n${requestPage(text)}`,
      `আমি আন্দাজে দাম বলি না। এই পেজে আপনার পণ্যের পুরো দাম টাকায় দেখতে পাবেন, ডেলিভারিসহ:\n${requestPage(text)}`,
    ],
  },
  {
    asks: /\b(price|cost|quote)\b.*\blinks?\b|লিংকের দাম|\blink.*\bdam\b/i,
    // Messages with a link never get this far, so requestPage gives the bare page here.
    says: (text) => [
      `Paste the product's link on this page and you see its full price in Taka:\n${requestPage(text)}`,
      `পণ্যের লিংকটি এই পেজে দিন, পুরো দাম টাকায় দেখতে পাবেন:\n${requestPage(text)}`,
    ],
  },
  {
    asks: /\btrack|\bwhere('s| is| are)? my\b|\border status\b|\bstatus of my\b|\bmy (order|parcel|package|item)\b.*\b(arriv|reach|com|receiv|late|delay)|অর্ডার.*(কোথায়|খবর)|ট্র্যাক|\border\b.*\b(kothay|koi|khobor)\b/i,
    // The word stems in the pattern are open at the end, so "my parcel arrived" and "my parcel is
    // arriving" both match.
    says: () => [
      `You can see how far your order is here, with your order number or phone number:\n${siteOrigin()}${sitePaths.trackOrder}`,
      `আপনার অর্ডার কোথায় আছে এখানে দেখুন, অর্ডার নম্বর বা ফোন নম্বর দিয়ে:\n${siteOrigin()}${sitePaths.trackOrder}`,
    ],
  },
];

/** What is left when no help text fits; the last fits everything. */
const LAST: Rule[] = [
  {
    asks: /\b(do you (have|sell)|in stock|available|want to (buy|order)|looking for)\b|কিনতে চাই|আছে|\b(kinte chai|ache|achhe)\b/i,
    says: () => [
      `I can't see what is in stock. Please search Zem Shop: ${siteOrigin()}${shopPaths.home}\nIf it isn't there, send us its link from a Japanese shop: ${requestPage("")}`,
      `স্টকে কী আছে আমি দেখতে পাই না। Zem Shop-এ খুঁজুন: ${siteOrigin()}${shopPaths.home}\nসেখানে না থাকলে জাপানি শপের লিংক দিন: ${requestPage("")}`,
    ],
  },
  {
    asks: /\b(thanks?|thank you|dhonnobad)\b|ধন্যবাদ/i,
    says: () => [
      "You're welcome! I'm here if anything else comes up.",
      "আপনাকেও ধন্যবাদ! আর কিছু জানার থাকলে লিখুন।",
    ],
  },
  {
    asks: /^\W*(hi+|hello|hey|salam|assalam\w*|good (morning|afternoon|evening))\b|হ্যালো|হাই|সালাম/i,
    says: () => [
      "Hello! What would you like to know? I can help with prices, orders, delivery and returns.",
      "হ্যালো! কী জানতে চান? দাম, অর্ডার, ডেলিভারি আর রিটার্ন নিয়ে সাহায্য করতে পারি।",
    ],
  },
  {
    asks: /^/,
    // Matches any text, even an empty one, so the search through this list can't come back with
    // nothing. A rule placed after it would never be reached.
    says: () => [
      "I don't know that, and I'd rather not guess. I can answer questions about ordering from Japan, delivery, customs, payment and returns. For anything else write \"Talk to a person\", and our team takes over.",
      "এটা আমার জানা নেই, আর আমি আন্দাজে কিছু বলি না। জাপান থেকে অর্ডার, ডেলিভারি, কাস্টমস, পেমেন্ট আর রিটার্ন নিয়ে উত্তর দিতে পারি। অন্য কিছু হলে লিখুন “একজন মানুষের সঙ্গে কথা বলব”, আমাদের টিম উত্তর দেবে।",
    ],
  },
];

function helpText(text: string, bengali: boolean): string | undefined {
  const topic = TOPICS.find(({ asks }) => asks.test(text));
  // Bengali gets only the topic's own text; the word search in the English questions is not tried.
  // Without a topic this is undefined, and answerTo goes on to LAST.
  if (bengali) return topic?.bengali;
  // Topic and question are joined by their exact wording: if the two differ in one character,
  // usual is undefined.
  const usual = ALL_FAQS.find(({ q }) => q === topic?.question)?.a;
  // One word alone, such as "payment", asks for what most people want to know of it.
  if (usual && wordsOf(text).size === 1) return usual;
  // For longer texts the search in all questions goes first, and the topic's usual answer is the
  // fallback.
  return findAnswer(text, ALL_FAQS) ?? usual;
}

/** Zemu's answer to what a customer wrote: from the help texts, or an honest "I don't know". */
export function answerTo(text: string): AssistantAnswer {
  // One Bengali letter or one listed word is enough. "amar order kothay" is therefore Bengali,
  // matches the tracking rule and gets the second text of its pair.
  const bengali = /[\u0980-\u09FF]/.test(text) || ROMANISED.test(text);
  const first = FIRST.find(({ asks }) => asks.test(text));
  const found = !first && helpText(text, bengali);
  if (found) return { text: found };
  const rule = first ?? LAST.find(({ asks }) => asks.test(text));
  return { text: rule?.says(text)[bengali ? 1 : 0] ?? "", needsPerson: rule?.needsPerson };
}
