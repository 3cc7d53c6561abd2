import type { KnowledgeContent } from "../../../src/chat/inbox/knowledge";
import type { Store } from "../../store";
import { type Answer, answerTo } from "../zemu/answer";
import { isBengali } from "../zemu/language";
import { anyPhrase, plainText } from "../zemu/phrases";
import { hasSalam, SALAM_BACK, TEAM_KNOWS } from "../zemu/small-talk";
import type { Question } from "../zemu/topic";
import { inStyle } from "./style";

/** What is to be answered, and what is known of whoever has asked. */
export type Asked = {
  /** Each message since the last reply. */
  texts: readonly string[];
  /** What the customer has written before. */
  earlier: readonly string[];
  /** The customer reads the site in Bengali. */
  readsBengali?: boolean;
  /** The team was asked to answer, and has not done so yet. */
  isTeamAsked?: boolean;
  customer?: Question["customer"];
};

export type Reply = {
  /** All that it says while nobody else is there. */
  parts: string[];
  /** Those that answer something: the others tell that the team will. */
  helpful: string[];
  /** Ids of the products that it offers. */
  goods: string[];
  /** Why somebody has to read it first; empty when nobody has to. */
  toApprove: string;
  /** Why the team has to answer; empty when it needn't. */
  forTeam: string;
  /** What the assistant can't answer. */
  unanswered: string;
};

/** Whoever sends more at once gets an answer to the last ones. */
const MAX_QUESTIONS = 5;

/** The language of a customer whose message could be in either. */
function speaksBengali({ texts, earlier, readsBengali = false }: Asked): boolean {
  const told = [...earlier, ...texts].map(isBengali);
  return told.findLast((bengali) => bengali !== null) ?? readsBengali;
}

type Wits = {
  store: Store;
  now: number;
  knowledge?: readonly KnowledgeContent[];
  styleNotes: string;
};

const QUESTION = anyPhrase([
  "^do|does|did|is|are|can|could|may|will|would|what|when|where|who|why|which|how",
  "কি|কী|কেন|কখন|কবে|কোথায়|কোন|কত|কীভাবে|কিভাবে|নাকি",
  "ki|keno|kokhon|kobe|kothay|kon|koto|kivabe|naki|ase|ache|achhe",
]);

const isQuestion = (text: string): boolean => /[?？]/.test(text) || QUESTION.test(plainText(text));

type Answers = {
  answers: Answer[];
  /** Questions that it can't answer. */
  unanswered: string[];
};

/** One answer for each question; "Hello" and what nobody knows need none beside others. */
function answersTo(asked: Asked, { store, now, knowledge }: Wits): Answers {
  const { texts, earlier, isTeamAsked, customer } = asked;
  const bengali = speaksBengali(asked);
  const before = earlier.slice(-MAX_QUESTIONS).join("\n");
  const answer = (text: string) =>
    answerTo(
      {
        ...{ text, earlier: before, store, now },
        ...(customer && { customer }),
        ...(knowledge && { knowledge }),
      },
      bengali,
    );
  const questions = [...new Set(texts.slice(-MAX_QUESTIONS))];
  const each = questions.map((text) => ({ text, answer: answer(text) }));
  const known = each.flatMap(({ answer: one }) => (one.kind === "known" ? one : []));
  // Some people write one question in several messages.
  const together = known[0] ?? answer(questions.join("\n"));
  const best = known.length > 0 ? known : [together];
  const answers = best
    .filter(({ text }, at) => best.findIndex((other) => other.text === text) === at)
    .filter(({ kind }) => !(isTeamAsked && kind === "unknown"))
    .map((one) => (isTeamAsked && one.forTeam ? { ...one, text: TEAM_KNOWS[one.language] } : one));
  const isOpen = together.kind === "unknown" || known.length > 0;
  const unanswered = each
    .filter((one) => isOpen && one.answer.kind === "unknown" && isQuestion(one.text))
    .map(({ text }) => text);
  const [first, ...others] = answers;
  if (first?.kind !== "known" || !questions.some(hasSalam)) return { answers, unanswered };
  const greeted = { ...first, text: `${SALAM_BACK[first.language]} ${first.text}` };
  return { answers: [greeted, ...others], unanswered };
}

/** What the assistant would say, by its knowledge and in its style. */
export function composeReply(asked: Asked, wits: Wits): Reply {
  const { answers, unanswered } = answersTo(asked, wits);
  const first = <Field extends "toApprove" | "forTeam">(field: Field): string =>
    answers.map((answer) => answer[field] ?? "").find(Boolean) ?? "";
  const styled = (said: readonly Answer[]) =>
    inStyle(
      said.map(({ text }) => text),
      wits.styleNotes,
    );
  return {
    parts: styled(answers),
    helpful: styled(answers.filter(({ kind, forTeam }) => kind !== "unknown" && !forTeam)),
    goods: answers.flatMap(({ goods = [] }) => goods),
    toApprove: first("toApprove"),
    forTeam: first("forTeam"),
    unanswered: unanswered.join(" "),
  };
}
