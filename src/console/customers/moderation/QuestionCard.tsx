/*
 * Shows one customer question and, while it is open and the member may manage, a form to answer or
 * delete it. Both buttons go through one function, which hands the request to the desk's
 * `onDecide` and clears the draft only after success. A refusal comes back through the `problem`
 * prop and appears under the form, with the typed answer still in place. The card can vanish once
 * its question is settled, so the success message is reported upwards and not shown here.
 */
import type { FormEvent } from "react";
import { useDraftTexts } from "../../../base/use-draft-state";
import { useBusy } from "../../../lib/hooks";
import { DAY_MS } from "../../../lib/time";
import { timeAgo } from "../../../lib/time-text";
import { MAX_ANSWER_LENGTH } from "../../../shop/product-question";
import { AdminCard } from "../../../staff/kit/AdminCard";
import { Button } from "../../../staff/kit/Button";
import { BUTTON_PRIMARY_CLASS } from "../../../staff/kit/button-classes";
import { KIND_COLORS } from "../../../staff/kit/kind-colors";
import { Pill } from "../../../staff/kit/Pill";
import { RED } from "../../../staff/kit/pill-colors";
import type { Decisions } from "../../../staff/kit/use-decisions";
import { sendModeration } from "../../../staff/moderate";
import { BusyButton } from "../../../widgets/BusyButton";
import { Problem } from "../../../widgets/FormError";
import { TextArea } from "../../../widgets/TextArea";
import { questionPath, type StaffQuestion } from "./staff-questions";

/**
 * Keyed by the question's kind, the same value that is sent with the decision. `label` follows the
 * spread, so it wins over a label that the colours might bring along.
 */
const SHOPS = {
  product_question: { ...KIND_COLORS.shop, label: "Zem Shop" },
  auction_question: { ...KIND_COLORS.auction, label: "Zem Auction" },
};

type QuestionCardProps = {
  question: StaffQuestion;
  name: string;
  /**
   * Passed in by the desk, so that all cards measure their age from the same moment.
   */
  now: number;
  canManage: boolean;
  problem: string;
  /**
   * The card relies on its result: a falsy one means that the decision did not go through.
   */
  onDecide: Decisions["decide"];
  /** Receives the result as a sentence, because the card has disappeared by then. */
  onAnswered: (done: string) => void;
};

export function QuestionCard({
  question,
  name,
  now,
  canManage,
  problem,
  onDecide,
  onAnswered,
}: QuestionCardProps) {
  const { id, kind, answered, createdAt } = question;
  const { label, tint, text } = SHOPS[kind];
  // The question's id is part of the draft's name, so each question keeps its own unfinished
  // answer.
  const { typed, type, forget } = useDraftTexts(`answer ${id}`, { answer: "" });
  const { busy, run } = useBusy();
  // `step` carries the answer text only when answering. Spreading it into the request adds
  // `action`, and `answer` if there is one, to the kind and id. `run` sets `busy`, which holds
  // both buttons until the request is over.
  const decide = (
    step: { action: "answer"; answer: string } | { action: "delete" },
    done: string,
  ) =>
    run(async () => {
      // Stops here when the decision fails, so the draft below is not forgotten and staff can try
      // again without retyping.
      if (!(await onDecide(id, name, () => sendModeration({ kind, id, ...step }), done))) return;
      forget();
      // Only an answer is reported to the desk; a deletion passes its sentence to `onDecide`
      // alone.
      if (step.action === "answer") onAnswered(done);
    });
  const submit = (event: FormEvent) => {
    // Without this the browser would submit the form itself and reload the page.
    event.preventDefault();
    // Sends " 20 cm " as "20 cm". An answer of nothing but spaces doesn't get this far, because
    // the button is disabled for it.
    decide(
      { action: "answer", answer: typed.answer.trim() },
      "Answered — the customer has been told.",
    );
  };
  // The red badge needs more than a full day: 25 hours shows it, exactly 24 does not. Answered
  // questions never carry it, however old they are, and show the answer in place of the form.
  return (
    <AdminCard className="wrap-anywhere grid grid-cols-1 gap-2 p-4">
      <p className="flex flex-wrap items-center gap-x-2 gap-y-1 text-console-muted">
        <Pill label={label} bg={tint} color={text} />
        <a
          href={questionPath(question)}
          target="_blank"
          rel="noopener noreferrer"
          className="font-medium text-console-heading underline"
        >
          {name}
        </a>
        asked {timeAgo(createdAt, now)}
        {!answered && now - createdAt > DAY_MS && <Pill label="Waiting over 24h" {...RED} />}
      </p>
      <p className="whitespace-pre-line text-base text-console-heading">{question.question}</p>
      {answered && <p className="whitespace-pre-line">↳ {question.answer}</p>}
      {!answered && canManage && (
        <form onSubmit={submit} className="grid grid-cols-1 gap-2">
          <TextArea
            name="answer"
            rows={2}
            aria-label="Answer"
            placeholder="Answer as Zemora — the seller sees it too"
            maxLength={MAX_ANSWER_LENGTH}
            value={typed.answer}
            onChange={(answer) => type({ answer })}
          />
          <div className="flex flex-wrap gap-2">
            <BusyButton
              type="submit"
              name="answer"
              busy={busy}
              disabled={!typed.answer.trim()}
              look={BUTTON_PRIMARY_CLASS}
            >
              Answer
            </BusyButton>
            <Button
              name="delete"
              disabled={busy}
              onClick={() => decide({ action: "delete" }, "Deleted.")}
              className="text-live!"
            >
              Delete (spam)
            </Button>
          </div>
        </form>
      )}
      <Problem text={problem} />
    </AdminCard>
  );
}
