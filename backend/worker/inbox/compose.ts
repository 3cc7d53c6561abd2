import type { KnowledgeContent } from "../../../src/chat/inbox/knowledge";
import type { Store } from "../../store";
import { answerTo } from "../zemu/answer";
import { isFarewell } from "../zemu/farewell";
import { isBengali } from "../zemu/language";
import { lastLink } from "../zemu/links";
import { anyPhrase, plainText } from "../zemu/phrases";
import { hasSalam, SALAM_BACK, TEAM_KNOWS } from "../zemu/small-talk";
import type { Answer, Question } from "../zemu/topic";
import { applyStyle } from "./style";

/** The messages to answer, and details about the customer. */
export type AskedMessages = {
  /** All messages since the last reply. */
  texts: readonly string[];
  /** The customer's earlier messages. */
  earlier: readonly string[];
  /** What both sides have said before, for the language model. */
  conversation?: readonly { by: string; text: string }[];
  /** The customer uses the site in Bengali. */
  readsBengali?: boolean;
  /** The team has been asked to answer but hasn't yet. */
  isTeamAsked?: boolean;
  customer?: Question["customer"];
  order?: Question["order"];
  takesPictures?: boolean;
};

export type Reply = {
  /** The full reply, for when the assistant answers on its own. */
  parts: string[];
  /** The parts that answer a question, without those that announce an answer by the team. */
  helpful: string[];
  /** Ids of the recommended products. */
  goods: string[];
  /** Why a team member must read the reply first; empty if it can be sent directly. */
  toApprove: string;
  /** Messages that the team must answer or check, with the reason. */
  forTeam: { text: string; reason: string }[];
  /** Questions that the assistant can't answer, or not for sure. */
  unanswered: string[];
  /** Complaints, in the customer's words. */
  complaints: string[];
};

/** Of many messages, only the last ones get an answer. */
const MAX_QUESTIONS = 5;

/** Decides the language when a message could be in either. */
function speaksBengali({ texts, earlier, readsBengali = false }: AskedMessages): boolean {
  const told = [...earlier, ...texts].map(isBengali);
  return told.findLast((bengali) => bengali !== null) ?? readsBengali;
}

export type ReplyContext = {
  store: Store;
  now: number;
  knowledge?: readonly KnowledgeContent[];
  styleNotes: string;
};

const QUESTION = anyPhrase([
  "^do|does|did|is|are|can|could|may|will|would|what|whats|when|where|wheres|who|why|which|how|hows",
  "কি|কী|কেন|কখন|কবে|কোথায়|কোন|কত|কীভাবে|কিভাবে|নাকি|যাবে|পারব|আছে|তো|পাব|পাবো|দেবেন|দিবেন|পারবেন|হবে",
  "ki|keno|kokhon|kobe|kothay|kon|koto|kivabe|naki|ase|ache|achhe|jabe|parbo|parben|pabo|diben|hobe",
]);

type Answered = { text: string; answer: Answer };

const END_OF_SENTENCE = /[?？।!\n]+|[.:;]\s/u;
const BETWEEN_QUESTIONS = new RegExp(
  `${END_OF_SENTENCE.source}|[,;]?\\s+(?:and|also|plus|r|ar|ebong|আর|এবং)\\s+`,
  "iu",
);

/** The questions of a message that has several: "Do you have mugs, and what is the delivery?" */
function splitQuestions(text: string): string[] {
  const parts = text.split(BETWEEN_QUESTIONS).map((part) => part.trim());
  const isQuestion = (part: string) =>
    /\s/.test(part) && (text.includes(`${part}?`) || QUESTION.test(plainText(part)));
  const first = parts.findIndex(isQuestion);
  // A sentence of its own, such as "It's urgent", is a remark about the question before it.
  const sentences = text.split(END_OF_SENTENCE).map((sentence) => sentence.trim());
  const isRemark = (part: string) => sentences.includes(part) && !text.includes(`${part}?`);
  // After a question, a word or two may ask for more: "Can you bring perfume? And medicine?"
  const asksForMore = (part: string) => /^\p{L}\S{3,}(?: \S+)?$/u.test(part) && !isRemark(part);
  const questions = parts.filter(
    (part, at) => isQuestion(part) || (first >= 0 && at > first && asksForMore(part)),
  );
  return questions.length > 1 ? questions : [];
}

/**
 * Answers each message separately. If that fails, it tries them as one text, because some people
 * split a question over several messages.
 */
function answerMessages(asked: AskedMessages, { store, now, knowledge }: ReplyContext): Answered[] {
  const { texts, earlier, customer, order, takesPictures = false } = asked;
  const bengali = speaksBengali(asked);
  const answer = (text: string, before: readonly string[] = []): Answered => {
    const question: Question = {
      text,
      store,
      now,
      takesPictures,
      earlier: [...earlier, ...before].slice(-MAX_QUESTIONS).join("\n"),
      ...(customer && { customer }),
      ...(order && { order }),
      ...(knowledge && { knowledge }),
    };
    return { text, answer: answerTo(question, bengali) };
  };
  const answerAll = (text: string, before: readonly string[]): Answered[] => {
    const whole = answer(text, before);
    if (whole.answer.forTeam || lastLink(text)) return [whole];
    const parts = splitQuestions(text).map((part, at, all) =>
      answer(part, [...before, ...all.slice(0, at)]),
    );
    const known = parts.filter(isKnown);
    const isForTeam = known.some((part) => part.answer.forTeam);
    // The answer to the whole text may be that of one part only.
    const isOfPart = known.some((part) => part.answer.text === whole.answer.text);
    const isSplit =
      known.length > 1 || isForTeam || isOfPart || (known.length > 0 && !isSure(whole));
    return isSplit ? parts.filter((part) => part.answer.kind !== "small talk") : [whole];
  };
  const questions = [...new Set(texts.slice(-MAX_QUESTIONS))];
  const each = questions.flatMap((text, at) => answerAll(text, questions.slice(0, at)));
  if (each.length < 2 || each.some(isKnown)) return each;
  const together = answer(questions.join("\n"));
  return together.answer.kind === "unknown" ? each : [together];
}

const isKnown = ({ answer }: Answered): boolean => answer.kind === "known";
const isSure = (one: Answered): boolean => isKnown(one) && !one.answer.isOpen;
const isUnknown = ({ kind }: Answer): boolean => kind === "unknown";

/** "Do you have bags? How much are they?" shows the same products twice. */
const saysTheSame = (a: Answer, b: Answer): boolean =>
  a.text === b.text || (a.goods !== undefined && a.goods.join() === b.goods?.join());

/**
 * Chooses the answers to send. Small talk and unknown questions need none when another message
 * has an answer.
 */
function answersOf(answered: readonly Answered[], { isTeamAsked }: AskedMessages): Answer[] {
  const known = answered.filter(isKnown);
  const asking = answered.filter(({ text, answer }) => !isFarewell(text) || !isUnknown(answer));
  const isForTeam = (answer: Answer) => isUnknown(answer) || answer.forTeam !== undefined;
  const best = (known.length > 0 ? known : asking.slice(-1))
    .map(({ answer }) => answer)
    .map((one) =>
      isTeamAsked && isForTeam(one) ? { ...one, text: TEAM_KNOWS[one.language] } : one,
    );
  const answers = best.filter(
    (answer, at) => best.findIndex((one) => saysTheSame(one, answer)) === at,
  );
  const [first, ...others] = answers;
  if (first?.kind !== "known" || !answered.some(({ text }) => hasSalam(text))) return answers;
  return [{ ...first, text: `${SALAM_BACK[first.language]} ${first.text}` }, ...others];
}

/** The assistant's reply, based on its knowledge and written in its style. */
export function composeReply(asked: AskedMessages, context: ReplyContext): Reply {
  const answered = answerMessages(asked, context);
  const answers = answersOf(answered, asked);
  const styled = (said: readonly Answer[]) =>
    applyStyle(
      said.map(({ text }) => text),
      context.styleNotes,
    );
  const textsOf = (isOne: (answer: Answer) => boolean) =>
    answered.filter(({ answer }) => isOne(answer)).map(({ text }) => text);
  return {
    parts: styled(answers),
    helpful: styled(answers.filter(({ kind, forTeam }) => kind !== "unknown" && !forTeam)),
    goods: answers.flatMap(({ goods = [] }) => goods),
    toApprove: answers.find(({ toApprove }) => toApprove)?.toApprove ?? "",
    forTeam: answered.flatMap(({ text, answer: { forTeam, alert } }) => {
      const reason = forTeam ?? alert;
      return reason ? { text, reason } : [];
    }),
    unanswered: textsOf(({ kind, isOpen }) => isOpen === true || kind === "unknown").filter(
      (text) => !isFarewell(text),
    ),
    complaints: textsOf(({ isComplaint }) => isComplaint === true),
  };
}
