/*
 * Lists customers' questions in two views, waiting and answered, with the chosen view kept in the
 * page address. The waiting list comes from the page, while the answered one is loaded here.
 * Decisions and messages are held at this level and not in the cards, because a card leaves the
 * waiting list once its question is answered. Each row unfolds into a card, which calls back with
 * its decision and its result.
 */
import { useState } from "react";
import { useAddressChoice } from "../../../base/address-choices";
import { timeAgo } from "../../../lib/time-text";
import type { LiveList } from "../../../platform/live";
import { Button } from "../../../staff/kit/Button";
import { CardList } from "../../../staff/kit/CardList";
import { DeskNotice, useDeskMessage } from "../../../staff/kit/DeskNotice";
import { EmptyCard } from "../../../staff/kit/EmptyCard";
import { FoldedRow } from "../../../staff/kit/FoldedRow";
import { LateBadge } from "../../../staff/kit/LateBadge";
import { LoadingQueue } from "../../../staff/kit/QueueRows";
import { useDecisions } from "../../../staff/kit/use-decisions";
import { useSectionAccess } from "../../../staff/section-access";
import { WhenLoaded } from "../../../widgets/WhenLoaded";
import { QuestionCard } from "./QuestionCard";
import { type StaffQuestion, useItemNames, useStaffQuestions } from "./staff-questions";

/**
 * Limits the rows on screen; it is applied after loading and only to the answered view, so no
 * waiting question is ever cut off.
 */
const MOST_ANSWERED = 60;

/** Questions about products and lots: the open ones, or the latest answers. */
export function QuestionsDesk({ waiting }: { waiting: LiveList<StaffQuestion> }) {
  const { canManage } = useSectionAccess("marketplace");
  // Loaded whichever view is open, since a hook can't be called conditionally.
  const answered = useStaffQuestions(true);
  const [view, setView] = useAddressChoice("show", ["waiting", "answered"]);
  // Read once when the desk opens: React calls the passed function for the first render only. Ages
  // and late badges therefore stay consistent between rows, and don't advance while the desk stays
  // open.
  const [now] = useState(Date.now);
  // `list` tells whether the chosen view is loading, failed or empty, and `rows` is what gets
  // drawn. Both must follow the same view.
  const list = view === "waiting" ? waiting : answered;
  const rows = view === "waiting" ? waiting.rows : answered.rows.slice(0, MOST_ANSWERED);
  // Gets only the rows on screen, so names are not looked up for answers beyond the limit.
  const nameOf = useItemNames(rows);
  // Takes the ids of the waiting questions even while the answered view is open, because those are
  // the ones that can still be decided. `refusalOf` gives each card its own problem, while
  // `missed` is shown above the list.
  const { decide, refusalOf, missed, forgetMissed } = useDecisions(
    waiting.rows.map(({ id }) => id),
  );
  // Holds the success text of an answer, which has to outlive the card that reported it.
  const [message, report] = useDeskMessage();
  // `key={view}` makes React build a new list when the view changes, so nothing unfolded in one
  // view carries over into the other. The row key joins kind and id, because product and auction
  // questions are stored separately and could share an id.
  return (
    <>
      <div className="flex gap-2">
        <Button
          primary={view === "waiting"}
          aria-pressed={view === "waiting"}
          onClick={() => setView("waiting")}
        >
          Waiting{!waiting.loading && ` (${waiting.rows.length})`}
        </Button>
        <Button
          primary={view === "answered"}
          aria-pressed={view === "answered"}
          onClick={() => setView("answered")}
        >
          Answered
        </Button>
      </div>
      <DeskNotice message={missed ? { ok: false, text: missed } : null} onClose={forgetMissed} />
      <DeskNotice message={message} onClose={() => report(null)} />
      <WhenLoaded
        of={list}
        failure="Could not load the questions."
        skeleton={<LoadingQueue />}
        empty={
          <EmptyCard
            text={view === "waiting" ? "No questions waiting. 🎉" : "No answered questions yet."}
          />
        }
      >
        <CardList
          key={view}
          rows={rows}
          rowKey={({ kind, id }) => `${kind} ${id}`}
          card={(question) => (
            <FoldedRow
              title={question.question}
              facts={[nameOf(question), `asked ${timeAgo(question.createdAt, now)}`]}
              marks={!question.answered && <LateBadge since={question.createdAt} nowMs={now} />}
              next={question.answered ? "Open" : "Answer…"}
            >
              <QuestionCard
                question={question}
                name={nameOf(question)}
                now={now}
                canManage={canManage}
                problem={refusalOf(question.id)}
                onDecide={decide}
                onAnswered={(text) => report({ ok: true, text })}
              />
            </FoldedRow>
          )}
        />
      </WhenLoaded>
    </>
  );
}
