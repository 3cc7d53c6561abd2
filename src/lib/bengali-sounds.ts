import { memoize } from "./memoize";

/**
 * Common ways to write Bengali on an English keyboard. Longer spellings come first; each sound
 * becomes one letter.
 */
const SPELLINGS: readonly (readonly [RegExp, string])[] = [
  [/c+h+/g, "C"],
  [/[sh]*sh/g, "s"],
  [/ng/g, "n"],
  [/([bdgjkprt])h/g, "$1"],
  [/a+/g, "a"],
  [/[eiy]+/g, "i"],
  [/[ouw]+/g, "u"],
  [/[cq]/g, "k"],
  [/[fp]/g, "p"],
  [/z/g, "j"],
  [/v/g, "b"],
  [/(.)\1+/g, "$1"],
];

/** Stands for "য়", which is two characters long and pronounced only before some vowels. */
const GLIDE = "y";

/** The Bengali letters for each of these sounds. Letters that aren't listed are silent. */
const LETTERS: Record<string, string> = {
  k: "কখ",
  g: "গঘ",
  n: "নণঙঞং",
  C: "চ",
  "[Cs]": "ছ",
  j: "জঝয",
  t: "টঠতথৎ",
  d: "ডঢদধ",
  p: "পফ",
  b: "বভ",
  m: "ম",
  r: "র",
  l: "ল",
  s: "শষস",
  h: "হ",
  a: "আা",
  i: "ইঈএিীে",
  u: "উঊওঅুূোৌ",
  ri: "ঋৃ",
  ui: "ঐৈ",
  "i?": GLIDE,
};
const SOUNDS = new Map(
  Object.entries(LETTERS).flatMap(([sound, letters]) =>
    [...letters].map((letter) => [letter, sound] as const),
  ),
);

/** Returns the sound of a Bengali letter; undefined for other characters. */
export const soundOfLetter = (letter = ""): string | undefined => SOUNDS.get(letter);

const CONSONANT = /^[ক-হৎ]$/;
/** A vowel sign, or the sign that joins two consonants. */
const ENDS_SYLLABLE = /^[\u09be-\u09cd]$/;

/** Matches the ways to type a Bengali word. The unwritten vowel is usually typed as "o". */
function typedAs(word: string): RegExp {
  const letters = [
    ...word
      .replace(/[\u09a1\u09a2]\u09bc/g, "র")
      .replace(/\u09af\u09bc/g, GLIDE)
      .replace(/্য|[ঁঃ]/g, "")
      .replace(/(.)্\1/g, "$1"),
  ];
  const sounds = letters.map((letter, at) => {
    const next = letters[at + 1];
    const isOpen = CONSONANT.test(letter) && next && !ENDS_SYLLABLE.test(next);
    return (SOUNDS.get(letter) ?? "") + (isOpen ? "u?" : "");
  });
  return new RegExp(`^${sounds.join("")}$`);
}

const soundsOf = memoize((vocabulary: ReadonlyMap<string, number>) =>
  [...vocabulary]
    .filter(([word]) => /^[\u0980-\u09ff]{2,}$/.test(word))
    .sort(([, times], [, otherTimes]) => otherTimes - times)
    .map(([word]) => ({ word, typed: typedAs(word) })),
);

/** Finds the Bengali word for "ghori" or "chata"; null when none sounds similar. */
export function bengaliWordFor(
  typed: string,
  vocabulary: ReadonlyMap<string, number>,
): string | null {
  if (!/^[a-z]{3,}$/.test(typed)) return null;
  const heard = SPELLINGS.reduce((text, [from, to]) => text.replace(from, to), typed);
  return soundsOf(vocabulary).find((word) => word.typed.test(heard))?.word ?? null;
}
