import { ALL_FAQS } from "../../../src/site/help/faq";
import { findHelp, wordsOf } from "./find-help";
import { HELP_TOPICS } from "./help-topics";
import { isBengali } from "./language";
import { anyPhrase, plainText } from "./phrases";
import { SMALL_TALK, UNKNOWN } from "./small-talk";
import type { Question, Says, Topic } from "./topic";
import { TOPICS } from "./topics";

export type Answer = {
  language: keyof Says;
  text: string;
  /** The team has to answer. */
  forTeam?: boolean;
  /** "small talk" needs no answer beside a question. */
  kind: "known" | "small talk" | "unknown";
};

type Asks = Topic["asks"];

/** Patterns take a moment to make: each is made once. */
const testOf = (asks: Asks): ((question: Question) => boolean) => {
  if (typeof asks === "function") return asks;
  const pattern = anyPhrase(asks);
  return ({ text }) => pattern.test(plainText(text));
};

const prepare = <T extends { asks: Asks }>(topics: readonly T[]) =>
  topics.map((topic) => ({ ...topic, fits: testOf(topic.asks) }));

const topics = prepare(TOPICS);
const helpTopics = prepare(HELP_TOPICS);
const smallTalk = prepare(SMALL_TALK);

/** The help pages are written in English; what people ask most is told in Bengali as well. */
function findHelpText(question: Question, bengali: boolean): string | undefined {
  const topic = helpTopics.find(({ fits }) => fits(question));
  if (bengali) return topic?.bn;
  const usual = ALL_FAQS.find(({ q }) => q === topic?.help)?.a;
  // One word alone, such as "payment", asks for what most people want to know of it.
  if (usual && wordsOf(question.text).size === 1) return usual;
  return findHelp(question.text, ALL_FAQS) ?? usual;
}

/**
 * Zemu's answer to what a customer wrote, or an honest "I don't know". `readsBengali` decides for a
 * message that doesn't tell its language, such as a link alone.
 */
export function answerTo(question: Question, readsBengali = false): Answer {
  const bengali = isBengali(question.text) ?? readsBengali;
  const language = bengali ? "bn" : "en";
  const say = ({ says, forTeam }: Topic, kind: Answer["kind"]): Answer => ({
    language,
    text: (typeof says === "function" ? says(question) : says)[language],
    forTeam,
    kind,
  });

  const topic = topics.find(({ fits }) => fits(question));
  if (topic) return say(topic, "known");
  const help = findHelpText(question, bengali);
  if (help) return { language, text: help, kind: "known" };
  const talk = smallTalk.find(({ fits }) => fits(question));
  return talk ? say(talk, "small talk") : { language, text: UNKNOWN[language], kind: "unknown" };
}
