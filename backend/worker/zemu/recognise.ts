import { soundOfLetter } from "../../../src/lib/bengali-sounds";
import { latinDigits } from "../../../src/lib/numbers";
import { wordsIn } from "./phrases";
import { correctSpelling } from "./spelling";
import { WORD_GROUPS } from "./word-groups";

/** Letters that people mix up when they type Bengali on an English keyboard. */
const SAME_LETTERS: readonly (readonly [RegExp, string])[] = [
  [/ng/g, "n"],
  [/c+h+|sh/g, "s"],
  [/ph|f/g, "p"],
  [/x/g, "ks"],
  [/[cq]/g, "k"],
  [/z/g, "j"],
  [/v/g, "b"],
  [/[aeiouwyh]/g, ""],
];

/**
 * The consonants of a word, which are the same in all its spellings: "dlbr" for "delivery" and
 * "ডেলিভারি", "kt" for "koto" and "কত".
 */
export function consonants(word: string): string {
  const start = /^[aeiouwy\u0985-\u0994]/.test(word) ? "a" : "";
  const typed = latinDigits(word)
    .replace(/[\u09a1\u09a2]\u09bc/g, "r")
    .replace(/\u09af\u09bc|\u09cd\u09af/g, "")
    .replace(/[\u0980-\u09ff]/g, (letter) => soundOfLetter(letter) ?? "")
    .replace(/\[Cs\]|C/g, "s");
  const sounds = SAME_LETTERS.reduce((text, [from, to]) => text.replace(from, to), typed);
  return start + sounds.replace(/\d+/g, "0").replace(/(.)\1+/g, "$1");
}

/** The groups of each word, and of each sound that is long enough to tell words apart. */
const groups = new Map<string, string[]>();
for (const [group, words] of Object.entries(WORD_GROUPS)) {
  for (const word of wordsIn(words)) {
    const sound = consonants(word);
    const isBengali = /[\u0980-\u09ff]/.test(word);
    for (const key of isBengali && sound.length > 2 ? [word, `~${sound}`] : [word]) {
      groups.set(key, [...(groups.get(key) ?? []), group]);
    }
  }
}

const LONGEST_ENDING = 3;

/** The groups of a word in any form, such as "paying" or "ঠিকানায়". */
function groupsOf(word: string, sound: string): string[] {
  const shortest = Math.max(/[a-z]/.test(word) ? 4 : 3, word.length - LONGEST_ENDING);
  for (let length = word.length; length >= Math.min(shortest, word.length); length--) {
    const found = groups.get(word.slice(0, length));
    if (found) return found;
  }
  return groups.get(`~${sound}`) ?? [];
}

const POLITE = new Set(
  wordsIn(
    "hello hi hey sir madam dear please pls plz kindly apu apa vai vaia vaiya bhai bhaia bhaiya ektu salam slm assalamu assalamualaikum asalamualaikum alaikum alaykum আসসালামু আসসালামুআলাইকুম আলাইকুম সালাম আপু আপা ভাই ভাইয়া স্যার ম্যাডাম প্লিজ একটু",
  ),
);

/** The words of a text without the polite ones, unless there are no others. */
function tellingWords(text: string): string[] {
  const words = wordsIn(correctSpelling(text.replace(/https?:\/\/\S+/gi, " ")));
  const telling = words.filter((word) => !POLITE.has(word));
  return telling.length > 0 ? telling : words;
}

type Features = ReadonlyMap<string, number>;

/** What a text is compared by: the sounds of its words, parts of them, and their groups. */
function featuresOf(text: string): Features {
  const features = new Map<string, number>();
  const before: string[] = [];
  let last = "";
  for (const word of tellingWords(text)) {
    const sound = consonants(word);
    features.set(sound, 1);
    // English words with the same consonants differ in their vowels, such as "late" and "lot".
    features.set(`.${word.slice(0, 4)}`, 0.7);
    features.set(`${last} ${sound}`, 0.5);
    const whole = `<${sound}>`;
    for (let at = 0; at + 3 <= whole.length; at++) features.set(`~${whole.slice(at, at + 3)}`, 0.5);
    for (const group of groupsOf(word, sound)) {
      features.set(`=${group}`, 1.5);
      for (const other of before) features.set(`=${[other, group].sort().join("+")}`, 0.7);
      before.push(group);
    }
    last = sound;
  }
  return features;
}

/** A feature of a text: where its scores begin, and how much it counts. */
type Part = { from: number; weight: number };

/** Writes how likely each topic is, from 0 to 1. */
function weighTopics(parts: readonly Part[], scores: Float32Array, chances: Float32Array) {
  chances.fill(0);
  for (const { from, weight } of parts) {
    for (let topic = 0; topic < chances.length; topic++) {
      chances[topic] = (chances[topic] ?? 0) + (scores[from + topic] ?? 0) * weight;
    }
  }
  let total = 0;
  for (let topic = 0; topic < chances.length; topic++) {
    const power = Math.exp(chances[topic] ?? 0);
    chances[topic] = power;
    total += power;
  }
  for (let topic = 0; topic < chances.length; topic++) {
    chances[topic] = (chances[topic] ?? 0) / total;
  }
}

type Example = { topic: number; parts: Part[] };

const ROUNDS = 7;
const FIRST_STEP = 5;
/** Smaller corrections change nothing and cost time. */
const LEAST_CORRECTION = 0.01;

/** Adjusts the scores until the examples belong to their topics (logistic regression). */
function learn(examples: readonly Example[], scores: Float32Array, chances: Float32Array) {
  for (let round = 0; round < ROUNDS; round++) {
    const step = FIRST_STEP * (1 - round / ROUNDS);
    for (let place = 0; place < examples.length; place++) {
      // Neighbours are about the same topic, so they are taken in another order.
      const example = examples[(place * 7919 + round) % examples.length];
      if (!example) continue;
      weighTopics(example.parts, scores, chances);
      for (let topic = 0; topic < chances.length; topic++) {
        const correction = step * ((chances[topic] ?? 0) - (topic === example.topic ? 1 : 0));
        if (Math.abs(correction) < LEAST_CORRECTION) continue;
        for (const { from, weight } of example.parts) {
          scores[from + topic] = (scores[from + topic] ?? 0) - correction * weight;
        }
      }
    }
  }
}

export type Recognised = { topic: string; chance: number };

const linesOf = (text: string): string[] => text.trim().split("\n");

/** Keeps the results for texts that come many times. */
export function remember<Value>(work: (word: string) => Value): (word: string) => Value {
  const known = new Map<string, Value>();
  return (word) => {
    const value = known.get(word) ?? work(word);
    known.set(word, value);
    return value;
  };
}

/** What was learned from the examples, as plain data. */
export type LearnedTopics = {
  topics: string[];
  features: string[];
  /** How much each feature counts: those of many examples tell little. */
  rarities: number[];
  rarityOfUnknown: number;
  /** The scores of each feature for all topics. */
  scores: Float32Array;
};

/** Returns a function that finds the parts of a text. */
function partsBy(learned: Omit<LearnedTopics, "scores">) {
  const { topics, rarities, rarityOfUnknown } = learned;
  const places = new Map(learned.features.map((feature, place) => [feature, place]));
  return (features: Features): Part[] => {
    const parts = [...features].map(([feature, share]) => {
      const place = places.get(feature) ?? -1;
      const weight = share * (rarities[place] ?? rarityOfUnknown);
      return { from: place * topics.length, weight };
    });
    // A text with many unknown words is less sure to be about anything.
    const length = Math.hypot(...parts.map(({ weight }) => weight));
    return parts
      .filter(({ from }) => from >= 0)
      .map(({ from, weight }) => ({ from, weight: weight / length }));
  };
}

/** Learns from example questions of each topic. This takes about a second. */
export function learnTopics(questions: Readonly<Record<string, string>>): LearnedTopics {
  const lines = Object.values(questions).flatMap((text, topic) =>
    linesOf(text).map((line) => ({ topic, features: featuresOf(line) })),
  );
  const counts = new Map<string, number>();
  for (const { features } of lines) {
    for (const feature of features.keys()) counts.set(feature, (counts.get(feature) ?? 0) + 1);
  }
  // Two words that only one example has side by side tell nothing about other questions.
  for (const [feature, count] of counts) {
    if (count === 1 && /[ +]/.test(feature)) counts.delete(feature);
  }
  const learned = {
    topics: Object.keys(questions),
    features: [...counts.keys()],
    rarities: [...counts.values()].map((count) => Math.log(1 + lines.length / count)),
    rarityOfUnknown: Math.log(1 + lines.length),
  };
  const partsOf = partsBy(learned);
  const scores = new Float32Array(counts.size * learned.topics.length);
  learn(
    lines.map(({ topic, features }) => ({ topic, parts: partsOf(features) })),
    scores,
    new Float32Array(learned.topics.length),
  );
  return { ...learned, scores };
}

/** Returns a function that tells how likely a text is about each topic. */
export function recogniseBy(learned: LearnedTopics): (text: string) => Recognised[] {
  const partsOf = partsBy(learned);
  const chances = new Float32Array(learned.topics.length);
  return (text) => {
    weighTopics(partsOf(featuresOf(text)), learned.scores, chances);
    return learned.topics.map((topic, at) => ({ topic, chance: chances[at] ?? 0 }));
  };
}
