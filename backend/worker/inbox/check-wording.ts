import { latinDigits } from "../../../src/lib/numbers";
import { comparable } from "../../../src/lib/words";

const NUMBER = "\\d+(?:\\.\\d+)?";

/** What a number can count, with the words for it. */
const UNITS: Record<string, string> = {
  taka: "৳|taka|tk|bdt|টাকা",
  yen: "¥|yen|jpy|ইয়েন",
  percent: "%|percent|শতাংশ",
  minutes: "minute|মিনিট",
  hours: "hour|ঘণ্টা|ghonta",
  days: "day|দিন|din|কর্মদিবস",
  weeks: "week|সপ্তাহ",
  months: "month|মাস|mash",
};

const MEASURES = Object.entries(UNITS).map(([unit, words]) => ({
  unit,
  pattern: new RegExp(
    `(?:${comparable(words)})\\.? ?(${NUMBER})|(${NUMBER})(?: ?(?:-|–|to) ?(${NUMBER}))? ?(?:business |working )?(?:${comparable(words)})`,
    "gu",
  ),
}));

/** Numbers, dates and promises in words. */
const WORDS = comparable(
  "two three four five six seven eight nine ten eleven twelve fifteen twenty thirty forty fifty sixty hundred thousand lakh half double today tonight tomorrow monday tuesday wednesday thursday friday saturday sunday january february april june july august september october november december eid free refund discount guarantee promise দুই তিন চার পাঁচ ছয় সাত আট নয় দশ বিশ ত্রিশ শত হাজার লাখ অর্ধেক আজ কাল আগামীকাল শনিবার রবিবার সোমবার মঙ্গলবার বুধবার বৃহস্পতিবার শুক্রবার ঈদ ফ্রি বিনামূল্যে রিফান্ড ছাড় গ্যারান্টি নিশ্চিত",
);
const CLAIMS = new RegExp(
  `(?<![\\p{L}\\p{M}])(?<!feel )(${WORDS.replaceAll(" ", "|")})(?:s|ed)?(?![\\p{L}\\p{M}])`,
  "gu",
);

const LINK =
  /(?:https?:\/\/|www\.)[^\s<>"'()]+|[a-z\d-]+(?:\.[a-z\d-]+)*\.[a-z]{2,}(?![a-z])[^\s<>"'()]*/giu;

/** Everything in a text that must be true: numbers with what they count, codes, links, dates. */
function claimsOf(text: string): string[] {
  const links = (text.match(LINK) ?? []).map((link) => link.replace(/[.,;:!?।]+$/u, ""));
  const rest = latinDigits(comparable(text.replace(LINK, " "))).replace(/(?<=\d),(?=\d)/g, "");
  const measures = MEASURES.flatMap(({ unit, pattern }) =>
    [...rest.matchAll(pattern)].flatMap(([, ...numbers]) =>
      numbers.filter(Boolean).map((number) => `${number} ${unit}`),
    ),
  );
  const codes = rest.match(/#[\p{L}\d]+|[a-z]*\d[a-z\d.]*(?<!\.)|[^\P{N}\d]/gu) ?? [];
  const words = [...rest.matchAll(CLAIMS)].map(([, word = ""]) => word);
  return [...links, ...measures, ...codes, ...words];
}

/** Whether a text names no amount, date, link or order that isn't in the facts. */
export function isFaithful(text: string, facts: readonly string[]): boolean {
  const known = new Set(claimsOf(facts.join("\n")));
  return claimsOf(text).every((claim) => known.has(claim));
}
