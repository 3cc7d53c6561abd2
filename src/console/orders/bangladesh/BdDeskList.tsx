/*
 * Draws the parcels of the chosen step and holds what staff are doing with them: the ticked rows,
 * the one open form and the latest message. All moves, from a card or from the bulk bar, go
 * through the same useDeskMoves, so they share one busy state and one notice. Rows being worked on
 * are also watched for moves by colleagues, which are reported in that notice. Parcels with a
 * traveler are grouped by traveler; the other steps are one list that grows with scrolling.
 */
import { memo, useState } from "react";
import { useIncrementalRows } from "../../../lib/use-incremental-rows";
import { counted } from "../../../lib/words";
import type { Order } from "../../../order/order";
import { BulkBar } from "../../../staff/kit/BulkBar";
import { BUTTON_PRIMARY_CLASS } from "../../../staff/kit/button-classes";
import { DeskNotice } from "../../../staff/kit/DeskNotice";
import { EmptyCard } from "../../../staff/kit/EmptyCard";
import { QueueRows } from "../../../staff/kit/QueueRows";
import { useQueuePicks } from "../../../staff/kit/use-queue";
import { BusyButton } from "../../../widgets/BusyButton";
import { BdDeskCard } from "./BdDeskCard";
import { type BdDeskRow, type BdDeskStep, groupByTraveler, type TravelerGroup } from "./desk-steps";
import { TravelerForm } from "./TravelerForm";
import { type DeskMoves, useDeskMoves } from "./use-desk-moves";
import { useParcelsMovedByColleagues } from "./use-parcels-moved-by-colleagues";

type BdDeskListProps = {
  shown: BdDeskRow[];
  /** Orders at every step. */
  orders: readonly Order[];
  step: BdDeskStep;
  canManage: boolean;
  isSearched: boolean;
  onReset: () => void;
  onStep: (key: BdDeskStep["key"]) => void;
};

/** Memoized, so that typing in the search stays fast. */
export const BdDeskList = memo(
  ({ shown, orders, step, canManage, isSearched, onReset, onStep }: BdDeskListProps) => {
    const { picked, isPicked, pick, clear } = useQueuePicks(shown);
    // A parcel that has moved on has another form there, which isn't open yet.
    const [open, setOpen] = useState({ id: "", at: step.key });
    // An open form counts just at the step where it was opened. Comparing here closes it as soon
    // as the step changes, with no effect needed to reset the state.
    const openId = open.at === step.key ? open.id : "";
    const {
      moves: own,
      message,
      report,
    } = useDeskMoves(clear, (id) => {
      // Both calls are needed: the first shows the traveler step, the second opens the form there.
      // The step is named outright because step.key in this function is still the one being left,
      // and with that openId would come out empty.
      onStep("handover");
      setOpen({ id, at: "handover" });
    });
    // Taken from the shown rows, so a parcel hidden by the search no longer counts as being worked
    // on.
    const atWork = shown.filter((row) => row.id === openId || isPicked(row));
    // Gets isOwn so that moves made from this list can be told apart from those of colleagues.
    useParcelsMovedByColleagues({ atWork, orders, isOwn: own.isOwn, report });
    // The step is the reset key, so choosing another one starts again with a short list.
    const { drawn, end } = useIncrementalRows(step, shown.length);
    // Null takes the buttons, tick boxes, forms and bulk bar away together. The hook above still
    // runs for everyone, since hooks may not be called conditionally.
    const moves = canManage ? own : null;
    const isAtWork = atWork.length > 0;

    // Used for the plain list and for each traveler's group. The thumb button goes to the very
    // first shown row and not to the first of each group, so at most one card has it, and none
    // while a form is open or rows are picked, when the bulk bar may need that place.
    const cards = (rows: readonly BdDeskRow[]) => (
      <QueueRows>
        {rows.map((row) => (
          <BdDeskCard
            key={row.id}
            row={row}
            step={step}
            moves={moves}
            isPicked={isPicked(row)}
            onPick={pick}
            isOpen={row.id === openId}
            onOpen={(id) => setOpen({ id, at: step.key })}
            isNext={row === shown[0] && !isAtWork}
          />
        ))}
      </QueueRows>
    );

    return (
      <>
        <div className="sticky top-bar z-20 grid grid-cols-1 gap-2 empty:hidden">
          <DeskNotice message={message} onClose={() => report(null)} />
          {moves && <DeskBulkBar step={step} picked={picked} moves={moves} />}
        </div>
        {shown.length === 0 && (
          <EmptyCard text={emptyText(step, isSearched)} onReset={isSearched ? onReset : null} />
        )}
        {step.key === "flying"
          ? groupByTraveler(shown).map((group) => (
              <section key={group.name} className="grid grid-cols-1 gap-2">
                <TravelerHead group={group} />
                {cards(group.rows)}
              </section>
            ))
          : cards(shown.slice(0, drawn))}
        <div ref={end} />
      </>
    );
  },
);

/**
 * A search comes first: an empty result then says nothing about whether parcels are waiting at
 * this step.
 */
function emptyText({ key }: BdDeskStep, isSearched: boolean): string {
  if (isSearched) return "Nothing matches.";
  return key === "delivered" ? "Nothing delivered in the last 14 days." : "Nothing waiting here.";
}

function TravelerHead({ group: { name, rows, kg, days } }: { group: TravelerGroup }) {
  // Adding decimals leaves tails: 1.1 + 2.2 gives 3.3000000000000003, which becomes 33 and then
  // 3.3 here. A group without any known weight shows none instead of "0 kg".
  const weight = kg > 0 ? ` · ${Math.round(kg * 10) / 10} kg` : "";
  return (
    <p className="wrap-anywhere">
      <b className="text-console-heading">{name}</b> {rows.length} parcel
      {rows.length === 1 ? "" : "s"}
      {weight} · given {counted(days, "day")} ago
    </p>
  );
}

type DeskBulkBarProps = { step: BdDeskStep; picked: readonly BdDeskRow[]; moves: DeskMoves };

/** Moves the selected parcels to the next step. A phone shows it within reach of the thumb. */
function DeskBulkBar({ step, picked, moves }: DeskBulkBarProps) {
  const { key, next } = step;
  // Packing needs two picks, since a single parcel has the same action on its own card. Handing
  // over starts at one, because the form is also useful for a single pick. Steps not named here
  // give undefined and have no bar; the cast lets them be looked up all the same.
  const least = { pack: 2, handover: 1 }[key as string];
  // Returning null and not an empty element matters to the sticky box around the bar, which hides
  // itself when it has no children.
  if (!next || least === undefined || picked.length < least) return null;
  return (
    <div
      data-thumb-bar
      className="max-lg:fixed max-lg:inset-x-0 max-lg:bottom-0 max-lg:z-30 max-lg:*:rounded-b-none"
    >
      <BulkBar>
        <div className="flex flex-wrap items-center gap-3">
          <b className="text-console-heading">{picked.length} picked</b>
          {key === "pack" && (
            <BusyButton
              busy={moves.busy}
              busyText="Working…"
              onClick={() => moves.moveOn(picked, next)}
              look={BUTTON_PRIMARY_CLASS}
            >
              All packed — ready
            </BusyButton>
          )}
        </div>
        {key === "handover" && <TravelerForm rows={picked} next={next} moves={moves} />}
      </BulkBar>
    </div>
  );
}
