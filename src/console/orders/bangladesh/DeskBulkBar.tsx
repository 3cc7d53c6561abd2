/*
 * Shows the bar for several ticked parcels, in the two steps where moving them together makes
 * sense. In packing it is a plain button that moves the picked rows to the next status; in the
 * handover it is the traveller form, which adds who carries them.
 */
import { BulkBar } from "../../../staff/kit/BulkBar";
import { BUTTON_PRIMARY_CLASS } from "../../../staff/kit/button-classes";
import { BusyButton } from "../../../widgets/BusyButton";
import type { BdDeskRow, BdDeskStep } from "./desk-steps";
import { TravelerForm } from "./TravelerForm";
import type { DeskMoves } from "./use-desk-moves";

type DeskBulkBarProps = { step: BdDeskStep; picked: readonly BdDeskRow[]; moves: DeskMoves };

/** Moves the ticked parcels on together. */
export function DeskBulkBar({ step, picked, moves }: DeskBulkBarProps) {
  const { key, next } = step;
  // One parcel is enough for a handover because the bar holds the form itself, while packing asks
  // for two. Other steps have no entry, get undefined and show no bar.
  const least = { pack: 2, handover: 1 }[key as string];
  if (!next || least === undefined || picked.length < least) return null;
  return (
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
  );
}
