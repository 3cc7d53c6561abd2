import type { KnowledgeContent } from "../../../src/chat/inbox/knowledge";
import type { Bilingual } from "../../../src/lib/sentence";
import { ALL_ANSWERS } from "../../../src/site/help/help-center";
import { ANSWERS_IN_BENGALI } from "../../../src/site/help/help-center-in-bengali";
import { siteOrigin } from "../../site-origin";
import { isFarewell, saysThanks } from "./farewell";
import { type Found, findTopic, TEAM } from "./find-topic";
import {
  ASKS_PRICE,
  describesOnly,
  isAboutPrice,
  isAboutTime,
  namesNothing,
  tells,
  withQuestionBefore,
} from "./follow-up";
import {
  findGoods,
  goodsAnswer,
  namedWords,
  wantsBrought,
  wantsToBuy,
  wantsUnusual,
} from "./goods";
import { HELP_TOPICS } from "./help-topics";
import { findKnowledge, knowledgeText } from "./knowledge";
import { isBengali } from "./language";
import { mentionsMoney } from "./mentions-money";
import { namesOwnOrder, trackText } from "./orders";
import { anyPhrase, plainText } from "./phrases";
import { notFound, perhaps, SMALL_TALK, unknownText, whichProduct } from "./small-talk";
import { correctSpelling } from "./spelling";
import type { Answer, Question, Topic, TopicAnswer } from "./topic";
import { TOPICS } from "./topics";

/** Compiles phrases on first use, because that takes a moment. */
function testOf(phrases: readonly string[]): (text: string) => boolean {
  let pattern: RegExp | undefined;
  return (text) => {
    pattern ??= anyPhrase(phrases);
    return pattern.test(plainText(text));
  };
}

function fitOf({ asks, unless }: Topic): (question: Question) => boolean {
  if (!asks) return () => false;
  if (typeof asks === "function") return asks;
  const [isAsked, isExcluded] = [testOf(asks), unless ? testOf(unless) : () => false];
  return ({ text }) => isAsked(text) && !isExcluded(text);
}

const topics = TOPICS.map((topic) => ({ ...topic, fits: fitOf(topic) }));

const helpOf = (question = ""): Bilingual => {
  const en = ALL_ANSWERS.find(({ q }) => q === question)?.a ?? "";
  return { en, bn: ANSWERS_IN_BENGALI[question]?.[1] ?? en };
};

/** The answer of the help pages, or the one that a chat needs instead. */
function helpText(name: string, question: Question, language: keyof Bilingual): string | null {
  const { help, says, page } = HELP_TOPICS[name] ?? {};
  const own = typeof says === "function" ? says(question) : says;
  const text = own?.[language] ?? helpOf(help)[language];
  return text && [text, page && siteOrigin() + page].filter(Boolean).join("\n");
}

/** The answer from the team's own knowledge entries. */
function fromKnowledge(entry: KnowledgeContent, language: keyof Bilingual): Answer {
  const text = knowledgeText(entry, language === "bn");
  const answer = { language, text, kind: "known" } as const;
  return mentionsMoney(text)
    ? { ...answer, toApprove: "There is an amount of money in it." }
    : answer;
}

/** A long message that begins with a greeting has something to ask. */
const hasMore = (text: string): boolean => text.trim().split(/\s+/).length > 6;

/** "How much?", "When?" and "In black?" are about the products that the customer has just asked for. */
function answerAboutShown(question: Question): Bilingual | null {
  const { text, earlier } = question;
  const asksForThem = isAboutPrice(text) || describesOnly(text);
  if (!asksForThem && !isAboutTime(text)) return null;
  const before = earlier.split("\n").slice(-3).reverse();
  const goods = before
    .map((line) => findGoods({ ...question, text: line }))
    .find(({ length }) => length > 0);
  if (!goods) return null;
  return asksForThem
    ? goodsAnswer(goods, question)
    : helpOf("How long does a Zem Shop order take?");
}

/** Topics of questions such as "Is the kettle for 220 V?": the product's page may tell. */
const ABOUT_FEATURES = ["goods/voltage", "goods/advice"];

const unknown = (subject: string | null, language: keyof Bilingual): Answer => ({
  language,
  text: unknownText(subject)[language],
  kind: "unknown",
});

/** Joins two answers, which may end with the same link. */
function joined(answers: readonly (string | null)[]): string {
  const lines = answers.join("\n\n").split("\n");
  return lines.filter((line, at) => !line || lines.lastIndexOf(line) === at).join("\n");
}

/** Answers what needs nobody from the team: from help pages, the team's knowledge and the shop. */
function answerFromHelp(question: Question, about: Found, language: keyof Bilingual): Answer {
  const { text } = question;
  const { topic: name, subject, isGuess } = about;
  const known = { language, kind: "known" } as const;
  const guess = (help: string): Answer => ({
    ...known,
    text: perhaps(help)[language],
    isOpen: true,
  });

  const help = name && helpText(name, question, language);
  const taught = findKnowledge(question, about, !help);
  if (taught) return fromKnowledge(taught, language);
  const isAboutFeature = !isGuess && ABOUT_FEATURES.includes(name ?? "");
  const goods = about.mayMeanGoods || isAboutFeature ? findGoods(question, name !== null) : [];
  if (goods.length > 0) {
    const { ids, ...shown } = goodsAnswer(goods, question);
    const isAboutBoth = !isGuess && name === "price/how" && wantsBrought(text);
    const more = isAboutFeature ? help || unknownText(TEAM)[language] : isAboutBoth && help;
    const all = [shown[language], more].filter(Boolean).join("\n\n");
    return { ...known, text: all, isOpen: isAboutFeature && !help, goods: ids };
  }
  const either = about.either.map((one) => helpText(one, question, language));
  if (either.length > 0 && either.every(Boolean)) return { ...known, text: joined(either) };
  if (help) return isGuess ? guess(help) : { ...known, text: help };
  const talk = SMALL_TALK[name ?? ""]?.(text)[language];
  if (talk && !(name === "talk/hello" && hasMore(text))) {
    const isAnswer = name === "goods/wanted" && namedWords(text).length > 0;
    return { language, text: talk, kind: isAnswer ? "known" : "small talk" };
  }
  const isUnusual = (!subject || subject === "goods") && wantsUnusual(text);
  if (isUnusual || (about.mayMeanGoods && wantsToBuy(text))) {
    return { ...known, text: notFound(text)[language], isOpen: true };
  }
  if (namesOwnOrder(question)) return guess(trackText(question)[language]);
  const possible = about.possible && helpText(about.possible, question, language);
  if (possible) return guess(possible);
  const named = subject || namedWords(text).length === 0 ? [] : findGoods(question, true);
  if (named.length === 0) return unknown(subject, language);
  const { ids, ...shown } = goodsAnswer(named, question);
  return { ...known, text: shown[language], isOpen: true, goods: ids };
}

/** Answers a question by itself. */
function answerAlone(question: Question, language: keyof Bilingual): Answer {
  const say = ({ says, forTeam, isComplaint }: Topic): Answer => {
    const said: TopicAnswer = typeof says === "function" ? says(question) : says;
    const { alert } = said;
    return { language, text: said[language], alert, forTeam, isComplaint, kind: "known" };
  };

  const { text } = question;
  const about = findTopic(question);
  const { topic: name, subject, isCertain, isGuess } = about;
  const isForTeam = !isCertain || subject === TEAM;
  const certain = isCertain && subject === TEAM ? topics.find((one) => one.name === name) : null;
  const topic = certain ?? topics.find((one) => (isForTeam || !one.name) && one.fits(question));
  if (topic) return say(topic);
  const shown = answerAboutShown(question);
  if (shown) return { language, text: shown[language], kind: "known" };
  if (isAboutPrice(text) && ASKS_PRICE.test(text) && text.trim().includes(" ")) {
    return { language, text: whichProduct()[language], kind: "small talk" };
  }
  if (isFarewell(text) && !saysThanks(text)) return unknown(null, language);
  const forTeam = topics.find((one) => one.name && one.name === name);
  if (!forTeam) return answerFromHelp(question, about, language);
  // An apology fits most messages for the team. Thanks for an application don't.
  return isGuess && !forTeam.isComplaint ? unknown(TEAM, language) : say(forTeam);
}

/**
 * Answers both questions of a text such as "Do you have a film camera? Is it original?". Otherwise
 * the general one would hide the product.
 */
function answerBoth(question: Question, language: keyof Bilingual): Answer | null {
  const parts = question.text.match(/[^?]*\p{L}[^?]*\?/gu) ?? [];
  if (parts.length !== 2) return null;
  const [first, second] = parts.map((text) => answerAlone({ ...question, text }, language));
  if (!first?.goods || second?.kind !== "known" || second.goods || second.forTeam) return null;
  return { ...second, goods: first.goods, text: `${first.text}\n\n${second.text}` };
}

/**
 * Zemu's answer to a customer's message, or an honest "I don't know". `readsBengali` decides the
 * language when the message doesn't show it, such as a link alone.
 */
export function answerTo(typed: Question, readsBengali = false): Answer {
  const question = { ...typed, text: correctSpelling(typed.text) };
  const language = (isBengali(typed.text) ?? readsBengali) ? "bn" : "en";
  const both = answerBoth(question, language);
  if (both) return both;
  const alone = answerAlone(question, language);
  // "And delivery?" is a question of its own; "And for Sylhet?" is not.
  if (alone.kind === "known" && !namesNothing(question.text)) return alone;
  const whole = answerAboutShown(question) ? null : withQuestionBefore(question);
  const answer = whole && answerAlone(whole, language);
  return answer && tells(answer, question.text) ? answer : alone;
}
