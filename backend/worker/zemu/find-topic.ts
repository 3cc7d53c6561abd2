import { learnedTopics } from "./learned-topics";
import { anyPhrase, plainText, wordsIn } from "./phrases";
import { type Recognised, recogniseBy } from "./recognise";
import type { Question } from "./topic";

/** Where the chance is smaller, most answers would be wrong. */
const SURE = 0.45;
/** Such an answer is still worth reading if the team is told, too. */
const POSSIBLE = 0.35;
const SURE_OF_SUBJECT = 0.6;
const CERTAIN = 0.9;

/** If complaints and the like are this likely in all, a person reads the message, too. */
const MAY_BE_FOR_TEAM = 0.3;

/** Topics whose questions are often about a certain product. */
const ABOUT_GOODS = ["goods/wanted", "price/how", "price/list"];
const MAY_MEAN_GOODS = 0.25;

/** With such a chance, or more words, a message needs no context. Below it, half the answers miss. */
const CLEAR = 0.6;
const SHORT = 5;
/** Of two topics with such chances, one is nearly always right. */
const LIKELY_SECOND = 0.2;
const LIKELY_TOGETHER = 0.65;
/** How much more likely a short message is about the same subject as the one before it. */
const SAME_SUBJECT = 5;

/** Complaints, payments, jobs and the like. */
export const TEAM = "team";

const subjectOf = (topic = ""): string => topic.split("/")[0] ?? "";

let recogniseTopic: ReturnType<typeof recogniseBy> | undefined;

/** Learns on first use, because that takes a moment. */
function recognise(text: string): Recognised[] {
  recogniseTopic ??= recogniseBy(learnedTopics());
  return recogniseTopic(text);
}

const sum = (chances: readonly Recognised[]): number =>
  chances.reduce((total, { chance }) => total + chance, 0);

const byChance = (a: Recognised, b: Recognised): number => b.chance - a.chance;

/** Makes the subject of the message before more likely for a short message. */
function inContext(chances: readonly Recognised[], before: string): Recognised[] {
  const subject = subjectOf(recognise(before).toSorted(byChance)[0]?.topic);
  const weighed = chances.map(({ topic, chance }) => ({
    topic,
    chance: subjectOf(topic) === subject ? chance * SAME_SUBJECT : chance,
  }));
  const total = sum(weighed);
  return weighed.map(({ topic, chance }) => ({ topic, chance: chance / total }));
}

export type Found = {
  /** Such as "refund/how"; null if that isn't sure. */
  topic: string | null;
  /** Such as "refund"; null if not even that is sure. */
  subject: string | null;
  /** The topic is only a guess. */
  isGuess: boolean;
  /** What it may be about if no topic is sure. */
  possible: string | null;
  /** Two topics that it may be about, if neither is clear; otherwise empty. */
  either: string[];
  /** So sure that phrases which usually belong to complaints don't count. */
  isCertain: boolean;
  /** Whether a product that we have may be the answer. */
  mayMeanGoods: boolean;
};

const SUPPOSES = anyPhrase([
  "what if|in_case|suppose",
  "^ধরেন|ধরুন",
  "^dhoren|dhorun",
  "যদি",
  "jodi",
]);

/** Who asks what would happen complains of nothing. */
function withoutComplaints(chances: readonly Recognised[]): Recognised[] {
  const others = chances.filter(({ topic }) => subjectOf(topic) !== TEAM);
  const total = sum(others);
  return others.map(({ topic, chance }) => ({ topic, chance: chance / total }));
}

/** Finds what a message is about by its likeness to the example questions. */
export function findTopic({ text, earlier }: Pick<Question, "text" | "earlier">): Found {
  const before = earlier.split("\n").at(-1);
  const recognised = recognise(text);
  const alone = SUPPOSES.test(plainText(text)) ? withoutComplaints(recognised) : recognised;
  const isClear = alone.some(({ chance }) => chance >= CLEAR) || wordsIn(text).length > SHORT;
  const chances = before && !isClear ? inContext(alone, before) : alone;
  const [best, second] = chances.toSorted(byChance);
  const shareOf = (subject: string) =>
    sum(chances.filter(({ topic }) => subjectOf(topic) === subject));
  const subject = subjectOf(best?.topic);
  const isSure = best !== undefined && best.chance >= SURE;
  const mayBeForTeam = subject !== TEAM && shareOf(TEAM) >= MAY_BE_FOR_TEAM;
  const ofGoods = sum(chances.filter(({ topic }) => ABOUT_GOODS.includes(topic)));
  const isOneOfTwo =
    best &&
    second &&
    best.chance < CLEAR &&
    second.chance >= LIKELY_SECOND &&
    best.chance + second.chance >= LIKELY_TOGETHER;
  return {
    either: isOneOfTwo ? [best.topic, second.topic] : [],
    possible: best && !isSure && best.chance >= POSSIBLE ? best.topic : null,
    isGuess: isSure && (best.chance < CLEAR || mayBeForTeam),
    isCertain: isSure && best.chance >= CERTAIN,
    mayMeanGoods: isSure ? ABOUT_GOODS.includes(best.topic) : ofGoods >= MAY_MEAN_GOODS,
    topic: isSure ? best.topic : null,
    subject: isSure || shareOf(subject) >= SURE_OF_SUBJECT ? subject : null,
  };
}
