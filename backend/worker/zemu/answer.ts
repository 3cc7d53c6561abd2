import type { Bilingual } from "../../../src/lib/sentence";
import { englishFor, plainWords } from "../../../src/site/help/bengali-words";
import { ALL_ANSWERS } from "../../../src/site/help/help-center";
import { findHelp, helpWords } from "./find-help";
import { findGoods, goodsText } from "./goods";
import { COMMON_QUESTIONS } from "./help-topics";
import { findKnowledge, knowledgeText } from "./knowledge";
import { isBengali } from "./language";
import { mentionsMoney } from "./mentions-money";
import { OFFICE_QUESTION, OFFICE_TEXT, officeText } from "./office";
import { anyPhrase, plainText } from "./phrases";
import { IN_ENGLISH, SMALL_TALK, UNKNOWN } from "./small-talk";
import type { Question, Topic, TopicAnswer } from "./topic";
import { TOPICS } from "./topics";

export type Answer = {
  language: keyof Bilingual;
  text: string;
  /** Why the team has to answer. */
  forTeam?: string | undefined;
  /** What the team should check, although this already answers the question. */
  alert?: string | undefined;
  isComplaint?: boolean | undefined;
  /** Why a team member must read the answer first. */
  toApprove?: string;
  /** Ids of the recommended products. */
  goods?: string[];
  /** "small talk" is left out when there is a question to answer. */
  kind: "known" | "small talk" | "unknown";
};

type Asks = Topic["asks"];

/** Compiles a topic's pattern on first use, because that takes a moment. */
const testOf = (asks: Asks): ((question: Question) => boolean) => {
  if (typeof asks === "function") return asks;
  let pattern: RegExp | undefined;
  return ({ text }) => {
    pattern ??= anyPhrase(asks);
    return pattern.test(plainText(text));
  };
};

const prepare = <T extends { asks: Asks }>(topics: readonly T[]) =>
  topics.map((topic) => ({ ...topic, fits: testOf(topic.asks) }));

const topics = prepare(TOPICS);
const commonQuestions = prepare(COMMON_QUESTIONS);
const smallTalk = prepare(SMALL_TALK);

/** The help pages are in English only; the most common questions also have Bengali answers. */
function findHelpText(question: Question, bengali: boolean): string | undefined {
  const topic = commonQuestions.find(({ fits }) => fits(question));
  if (bengali) return topic?.bn;
  const usual = ALL_ANSWERS.find(({ q }) => q === topic?.help)?.a;
  // A single word, such as "payment", gets the most common answer about it.
  if (usual && helpWords(question.text).size === 1) return usual;
  return findHelp(question.text, ALL_ANSWERS, topic?.help) ?? usual;
}

/**
 * The help pages always name the office, but the assistant may do so only if the owners allow it.
 */
const OFFICE_TEXTS = [OFFICE_TEXT, ALL_ANSWERS.find(({ q }) => q === OFFICE_QUESTION)?.a];

/** Translates the words of a Bengali question into English, as far as the help texts use them. */
const inEnglish = (text: string): string[] =>
  plainWords(text).flatMap((word) => englishFor(word)[0] ?? (/^[a-z]{4,}$/.test(word) ? word : []));

/**
 * Searches the English help texts for a Bengali question. A single word is too little for that.
 */
function findEnglishText({ text }: Question): string | null {
  const words = inEnglish(text);
  const found = words.length > 1 && findHelp(words.join(" "), ALL_ANSWERS);
  return found ? `${IN_ENGLISH}\n${found}` : null;
}

/** The answer from the team's own knowledge entries. */
function answerFromKnowledge(question: Question, bengali: boolean): Answer | null {
  const isCommon = (text: string) =>
    commonQuestions.some(({ fits }) => fits({ ...question, text }));
  const entry = findKnowledge(question, isCommon);
  if (!entry) return null;
  const text = knowledgeText(entry, bengali);
  const answer = { language: bengali ? "bn" : "en", text, kind: "known" } as const;
  return mentionsMoney(text)
    ? { ...answer, toApprove: "There is an amount of money in it." }
    : answer;
}

/** General answers, which a more specific one should replace. */
const GENERAL = ["How is the price calculated?", "How does Zem Proxy buying work?"];

function asksInGeneral(question: Question): boolean {
  const topic = commonQuestions.find(({ fits }) => fits(question));
  return !topic || GENERAL.includes(topic.help);
}

/**
 * Zemu's answer to a customer's message, or an honest "I don't know". `readsBengali` decides the
 * language when the message doesn't show it, such as a link alone.
 */
export function answerTo(question: Question, readsBengali = false): Answer {
  const bengali = isBengali(question.text) ?? readsBengali;
  const language = bengali ? "bn" : "en";
  const unknown: Answer = { language, text: UNKNOWN[language], kind: "unknown" };
  const say = ({ says, forTeam, isComplaint }: Topic, kind: Answer["kind"]): Answer => {
    const said: TopicAnswer = typeof says === "function" ? says(question) : says;
    return { language, text: said[language], alert: said.alert, forTeam, isComplaint, kind };
  };

  const topic = topics.find(({ fits }) => fits(question));
  if (topic) return say(topic, "known");
  const taught = answerFromKnowledge(question, bengali);
  if (taught) return taught;
  const goods = asksInGeneral(question) ? findGoods(question) : [];
  if (goods.length > 0) {
    const text = goodsText(goods, question.now)[language];
    return { language, text, kind: "known", goods: goods.map(({ id }) => id) };
  }
  const help = findHelpText(question, bengali);
  if (help && OFFICE_TEXTS.includes(help)) {
    const office = officeText(question)?.[language];
    return office ? { language, text: office, kind: "known" } : unknown;
  }
  if (help) return { language, text: help, kind: "known" };
  const talk = smallTalk.find(({ fits }) => fits(question));
  if (talk) return say(talk, "small talk");
  const english = bengali && findEnglishText(question);
  if (english) return { language, text: english, kind: "known" };
  return unknown;
}
