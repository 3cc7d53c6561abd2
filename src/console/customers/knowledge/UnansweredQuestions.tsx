/*
 * Lists the questions that the assistant passed to the team and lets members with the right to
 * manage settle them. Teaching hands start values for a new entry to the parent, while dismissing
 * writes at once and reports only a failure. No row is removed by hand here, so a settled question
 * stays until the live list drops it.
 */
import { useState } from "react";
import { Link } from "react-router";
import { consolePaths, withQuery } from "../../../base/paths";
import { dismissUnansweredQuestion } from "../../../chat/inbox/change-knowledge";
import type { UnansweredQuestion } from "../../../chat/inbox/knowledge";
import { useNow } from "../../../lib/hooks";
import type { Sentence } from "../../../lib/sentence";
import { timeAgo } from "../../../lib/time-text";
import { counted } from "../../../lib/words";
import type { LiveList } from "../../../platform/live";
import { ActionButton } from "../../../staff/kit/ActionButton";
import { Button } from "../../../staff/kit/Button";
import { EmptyCard } from "../../../staff/kit/EmptyCard";
import { QueueCard } from "../../../staff/kit/QueueCard";
import { LoadingQueue, QueueRows } from "../../../staff/kit/QueueRows";
import { Problem } from "../../../widgets/FormError";
import { WhenLoaded } from "../../../widgets/WhenLoaded";
import type { EditorStart } from "./KnowledgeEntryEditor";
import type { KnowledgeRights } from "./knowledge-rights";

type UnansweredQuestionsProps = {
  questions: LiveList<UnansweredQuestion>;
  rights: KnowledgeRights;
  /**
   * Gets start values without an entry id, which the editor treats as a new entry.
   */
  onTeach: (start: EditorStart) => void;
};

/** Questions that the assistant had to pass on to the team. */
export function UnansweredQuestions({ questions, rights, onTeach }: UnansweredQuestionsProps) {
  // Read once and handed down, so that the ages in the list count from the same moment.
  const now = useNow();
  return (
    <>
      <p className="text-console-muted">
        Questions the AI had to pass to the team, grouped when asked in different words. Teach an
        answer once and the AI uses it after a master makes it live.
      </p>
      <WhenLoaded
        of={questions}
        skeleton={<LoadingQueue />}
        empty={<EmptyCard text="No open questions. 🎉" />}
      >
        <QueueRows>
          {questions.rows.map((question) => (
            <QueueCard key={question.id} isPicked={false}>
              <Question question={question} now={now} />
              {rights.canManage && (
                <Settle question={question} handle={rights.handle} onTeach={onTeach} />
              )}
            </QueueCard>
          ))}
        </QueueRows>
      </WhenLoaded>
    </>
  );
}

function Question({ question, now }: { question: UnansweredQuestion; now: number }) {
  // Without a lastThreadId the link to the chat is left out. With one, the id goes into the inbox
  // address as `t`.
  const { count, lastAt, lastThreadId, examples } = question;
  // Skips the first example and takes up to three more: of five examples, the second to the fourth
  // are shown. With one example or none the result is empty, and the line is left out.
  const others = examples.slice(1, 4).map((example) => `“${example}”`);
  return (
    <div className="wrap-anywhere grid grid-cols-1 gap-1">
      <h2 className="text-base text-console-heading">{question.question}</h2>
      <p className="text-console-muted">
        Asked {counted(count, "time")} · last {timeAgo(lastAt, now)}
        {lastThreadId && (
          <>
            {" · "}
            <Link
              to={withQuery(consolePaths.inbox, { t: lastThreadId })}
              className="font-semibold text-proxy underline"
            >
              open chat
            </Link>
          </>
        )}
      </p>
      {others.length > 0 && (
        <p className="text-console-muted">Also asked as: {others.join(", ")}</p>
      )}
    </div>
  );
}

type SettleProps = {
  question: UnansweredQuestion;
  /**
   * Passed with the question's id when it is dismissed. Teaching doesn't need it, as the editor
   * gets the handle from its own rights.
   */
  handle: string;
  onTeach: (start: EditorStart) => void;
};

/**
 * Teaching saves nothing yet. The question becomes the title, the body starts empty for the member
 * to fill in, and questionId ties the first save of the draft to this question.
 */
function Settle({ question: { id, question }, handle, onTeach }: SettleProps) {
  // Kept for each question separately, so a failed dismissal shows under the question it belongs
  // to.
  const [problem, setProblem] = useState<Sentence>("");
  async function dismiss() {
    const dismissed = await dismissUnansweredQuestion(id, handle);
    // Success clears the reason left by an earlier failed try; there is no message of its own for
    // it.
    setProblem(dismissed.ok ? "" : dismissed.reason);
  }
  return (
    <>
      <div className="flex flex-wrap gap-2">
        <Button
          primary
          onClick={() =>
            onTeach({
              entryId: null,
              questionId: id,
              content: { title: question, body: "", tags: [] },
            })
          }
        >
          Teach answer
        </Button>
        <ActionButton onClick={dismiss}>Dismiss</ActionButton>
      </div>
      <Problem text={problem} />
    </>
  );
}
