/*
 * Splits the questions into those waiting for an answer and the rest, and shows both groups as
 * card lists. The groups are filtered from the same live rows on each render, so a question moves
 * between them when its status changes. Each card offers staff who may manage the section the
 * actions that fit its status.
 */
import type { ReactNode } from "react";
import { formatDhakaDate } from "../../../lib/dhaka-dates";
import type { ItemQuestion } from "../../../picks/item-question";
import { setQuestionStatus } from "../../../picks/moderate-reviews";
import type { LiveList } from "../../../platform/live";
import { CardList } from "../../../staff/kit/CardList";
import { EmptyCard } from "../../../staff/kit/EmptyCard";
import { panelClass } from "../../../staff/kit/panel-class";
import { LoadingQueue } from "../../../staff/kit/QueueRows";
import { WhenLoaded } from "../../../widgets/WhenLoaded";
import { AnswerForm } from "./AnswerForm";
import { HideButton } from "./HideButton";
import { ModerationCard } from "./ModerationCard";

type QuestionListsProps = { questions: LiveList<ItemQuestion>; canManage: boolean };

/** Open questions first, then answered and hidden ones. */
export function QuestionLists({ questions, canManage }: QuestionListsProps) {
  // The second list uses the negation of this test, so each question lands in exactly one list,
  // whatever its status.
  const isPending = ({ status }: ItemQuestion) => status === "pending";
  const card = (question: ItemQuestion) => (
    <QuestionCard question={question} canManage={canManage} />
  );
  // Loading and failure are handled once around both groups. An empty group is handled inside it,
  // so one can be empty while the other has cards.
  return (
    <WhenLoaded of={questions} skeleton={<LoadingQueue />} failure="Could not load the questions.">
      <Questions
        title="Pending — needs an answer"
        empty="No pending questions."
        rows={questions.rows.filter(isPending)}
        card={card}
      />
      <Questions
        title="Answered / Hidden"
        empty="Nothing here yet."
        rows={questions.rows.filter((question) => !isPending(question))}
        card={card}
      />
    </WhenLoaded>
  );
}

type QuestionsProps = {
  title: string;
  empty: string;
  rows: readonly ItemQuestion[];
  card: (question: ItemQuestion) => ReactNode;
};

/**
 * The heading stays when there are no rows, with a card below it that says so.
 */
const Questions = ({ title, empty, rows, card }: QuestionsProps) => (
  <section aria-label={title} className="grid grid-cols-1 gap-3">
    <h2 className="font-body font-bold text-base text-console-heading">{title}</h2>
    {rows.length === 0 && <EmptyCard text={empty} />}
    <CardList rows={rows} rowKey={({ id }) => id} card={card} />
  </section>
);

/**
 * Staff without the right to manage see the text and any answer, but no buttons. Otherwise a
 * pending question gets the answer form and Hide, an answered one gets Hide, and a hidden one gets
 * Unhide. Unhiding a question whose answer is "Two cm." makes it answered; with no answer text it
 * returns to the pending list.
 */
function QuestionCard({ question, canManage }: { question: ItemQuestion; canManage: boolean }) {
  const { id, status, questionText, itemId, askerName, createdAt, answerText } = question;
  const isHidden = status === "hidden";
  /** The status after unhiding: without an answer, the question is open again. */
  const shownAs = answerText ? "answered" : "pending";
  return (
    <ModerationCard
      isHidden={isHidden}
      actions={
        canManage && (
          <>
            {status === "pending" && <AnswerForm questionId={id} />}
            <HideButton
              isHidden={isHidden}
              onPress={() => setQuestionStatus(id, isHidden ? shownAs : "hidden")}
            />
          </>
        )
      }
    >
      <p className="whitespace-pre-line font-semibold text-console-heading">{questionText}</p>
      <p className="text-console-muted text-xs">
        Item {itemId} · {askerName} · {formatDhakaDate(createdAt)}
      </p>
      {answerText && <p className={`whitespace-pre-line ${panelClass()}`}>{answerText}</p>}
    </ModerationCard>
  );
}
