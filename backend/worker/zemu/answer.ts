import type { Bilingual } from "../../../src/lib/sentence";
import { englishFor, plainWords } from "../../../src/site/help/bengali-words";
import { ALL_ANSWERS } from "../../../src/site/help/help-center";
import { ANSWERS_IN_BENGALI } from "../../../src/site/help/help-center-in-bengali";
import { siteOrigin } from "../../site-origin";
import { findHelp, helpWords } from "./find-help";
import {
  ASKS_PRICE,
  isAboutPrice,
  isAboutTime,
  namesNothing,
  tells,
  withQuestionBefore,
} from "./follow-up";
import { findGoods, goodsAnswer, namedWords } from "./goods";
import { COMMON_QUESTIONS } from "./help-topics";
import { findKnowledge, knowledgeText } from "./knowledge";
import { isBengali } from "./language";
import { mentionsMoney } from "./mentions-money";
import { OFFICE_QUESTION, OFFICE_TEXT, officeText } from "./office";
import { anyPhrase, plainText } from "./phrases";
import { SMALL_TALK, UNKNOWN, whichProduct } from "./small-talk";
import { correctSpelling } from "./spelling";
import type { Answer, Question, Topic, TopicAnswer } from "./topic";
import { TOPICS } from "./topics";

type Asking = Pick<Topic, "asks" | "unless">;

/** Compiles phrases on first use, because that takes a moment. */
function testOf(phrases: readonly string[]): (text: string) => boolean {
  let pattern: RegExp | undefined;
  return (text) => {
    pattern ??= anyPhrase(phrases);
    return pattern.test(plainText(text));
  };
}

function fitOf({ asks, unless }: Asking): (question: Question) => boolean {
  if (typeof asks === "function") return asks;
  const [isAsked, isExcluded] = [testOf(asks), unless ? testOf(unless) : () => false];
  return ({ text }) => isAsked(text) && !isExcluded(text);
}

const prepare = <T extends Asking>(topics: readonly T[]) =>
  topics.map((topic) => ({ ...topic, fits: fitOf(topic) }));

const topics = prepare(TOPICS);
const commonQuestions = prepare(COMMON_QUESTIONS);
const smallTalk = prepare(SMALL_TALK);

const HELP_WORDS = new Set(ALL_ANSWERS.flatMap(({ q, a }) => [...helpWords(`${q} ${a}`)]));

/** Whether a text names a product that the help texts don't mention, as in "iPhone dam koto". */
const namesProduct = (text: string): boolean =>
  namedWords(text).some((word) => {
    const [stem] = helpWords(word);
    return stem !== undefined && !HELP_WORDS.has(stem);
  });

const helpOf = (question: string): Bilingual => {
  const en = ALL_ANSWERS.find(({ q }) => q === question)?.a ?? "";
  return { en, bn: ANSWERS_IN_BENGALI[question]?.[1] ?? en };
};

const withPage = (text: string, page?: string): string =>
  page ? `${text}\n${siteOrigin()}${page}` : text;

/** General answers, which a more specific one should replace. */
const GENERAL = ["How is the price calculated?", "How does Zem Proxy buying work?"];

/** The answer of the help pages, or of a common question. */
function findHelpText(question: Question, language: keyof Bilingual): string | undefined {
  const topic = commonQuestions.find(({ fits }) => fits(question));
  if (topic?.help === GENERAL[0] && namesProduct(question.text)) return undefined;
  const own = topic?.says?.[language];
  if (topic && own) return withPage(own, topic.page);
  // A single word, such as "payment", gets the most common answer about it.
  const isOneWord = helpWords(question.text).size === 1;
  if (topic && (language === "bn" || isOneWord)) {
    return withPage(helpOf(topic.help)[language], topic.page);
  }
  if (language === "bn") return undefined;
  // A neighbouring question, such as one about refunds, may have the opposite answer.
  const related = topic
    ? ALL_ANSWERS.filter(({ q }) => q === topic.help || topic.fits({ ...question, text: q }))
    : ALL_ANSWERS;
  const found = findHelp(question.text, related, topic?.help);
  if (!topic) return found?.a;
  const { q, a } = found ?? { q: topic.help, a: helpOf(topic.help).en };
  return withPage(a, q === topic.help ? topic.page : undefined);
}

/**
 * The help pages always name the office, but the assistant may do so only if the owners allow it.
 */
const OFFICE_TEXTS = [OFFICE_TEXT, ALL_ANSWERS.find(({ q }) => q === OFFICE_QUESTION)?.a];

/** Translates the words of a Bengali question into English, as far as the help texts use them. */
const inEnglish = (text: string): string[] =>
  plainWords(text).flatMap((word) => englishFor(word)[0] ?? (/^[a-z]{4,}$/.test(word) ? word : []));

/** Searches the help texts for a Bengali question. A single word is too little for that. */
function findBengaliText({ text }: Question): string | null {
  const words = inEnglish(text);
  const found = words.length > 1 && findHelp(words.join(" "), ALL_ANSWERS);
  return found ? helpOf(found.q).bn : null;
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

/** A long message that begins with a greeting has something to ask. */
const hasMore = (text: string): boolean => text.trim().split(/\s+/).length > 6;

function asksInGeneral(question: Question): boolean {
  const topic = commonQuestions.find(({ fits }) => fits(question));
  return !topic || GENERAL.includes(topic.help);
}

/** "How much?" and "When?" are about the products that the customer has just asked for. */
function answerAboutShown(question: Question): Bilingual | null {
  const { text, earlier } = question;
  const [asksPrice, asksTime] = [isAboutPrice(text), isAboutTime(text)];
  if (!asksPrice && !asksTime) return null;
  const before = earlier.split("\n").slice(-3).reverse();
  const goods = before
    .map((line) => findGoods({ ...question, text: line }))
    .find(({ length }) => length > 0);
  if (!goods) return null;
  return asksPrice ? goodsAnswer(goods, question) : helpOf("How long does a Zem Shop order take?");
}

/** Answers a question by itself. */
function answerAlone(question: Question, language: keyof Bilingual): Answer {
  const bengali = language === "bn";
  const unknown: Answer = { language, text: UNKNOWN[language], kind: "unknown" };
  const say = ({ says, forTeam, isComplaint }: Topic, kind: Answer["kind"]): Answer => {
    const said: TopicAnswer = typeof says === "function" ? says(question) : says;
    return { language, text: said[language], alert: said.alert, forTeam, isComplaint, kind };
  };

  const { text } = question;
  const topic = topics.find(({ fits }) => fits(question));
  if (topic) return say(topic, "known");
  const shown = answerAboutShown(question);
  if (shown) return { language, text: shown[language], kind: "known" };
  if (isAboutPrice(text) && ASKS_PRICE.test(text) && text.trim().includes(" ")) {
    return { language, text: whichProduct()[language], kind: "small talk" };
  }
  const taught = answerFromKnowledge(question, bengali);
  if (taught) return taught;
  const goods = asksInGeneral(question) ? findGoods(question) : [];
  if (goods.length > 0) {
    const { ids, ...text } = goodsAnswer(goods, question);
    return { language, text: text[language], kind: "known", goods: ids };
  }
  const help = findHelpText(question, language);
  if (help && OFFICE_TEXTS.includes(help)) {
    const office = officeText(question)?.[language];
    return office ? { language, text: office, kind: "known" } : unknown;
  }
  if (help) return { language, text: help, kind: "known" };
  const talk = smallTalk.find(({ fits }) => fits(question));
  if (talk && !(talk.isGreeting && hasMore(question.text))) return say(talk, "small talk");
  const other = bengali && findBengaliText(question);
  if (other) return { language, text: other, kind: "known" };
  return unknown;
}

/**
 * Zemu's answer to a customer's message, or an honest "I don't know". `readsBengali` decides the
 * language when the message doesn't show it, such as a link alone.
 */
export function answerTo(typed: Question, readsBengali = false): Answer {
  const question = { ...typed, text: correctSpelling(typed.text) };
  const language = (isBengali(typed.text) ?? readsBengali) ? "bn" : "en";
  const alone = answerAlone(question, language);
  // "And delivery?" is a question of its own; "And for Sylhet?" is not.
  if (alone.kind === "known" && !namesNothing(question.text)) return alone;
  const joined = answerAboutShown(question) ? null : withQuestionBefore(question);
  const answer = joined && answerAlone(joined, language);
  return answer && tells(answer, question.text) ? answer : alone;
}
