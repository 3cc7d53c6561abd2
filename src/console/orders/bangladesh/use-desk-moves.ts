/*
 * Carries out the moves of the Bangladesh desk and keeps what the page shows meanwhile: whether it
 * is busy, which parcels are on their way and the last message. A move clears the old message,
 * sends each order's new status, tells the page and then reports the outcome. If it went well, the
 * message offers to undo it. The ids moved from here are remembered, so that a change made here
 * can be told from one made by a colleague.
 */
import { useCallback, useRef, useState } from "react";
import { useBusy } from "../../../lib/hooks";
import { attemptEach } from "../../../lib/result";
import type { CarrierDetails } from "../../../order/staff-actions";
import type { OrderStatus } from "../../../order/status";
import { useDeskMessage } from "../../../staff/kit/DeskNotice";
import { adminOrderAction } from "../rules/admin-order-action";
import { bulkStepMessage, undoStatusChange } from "../rules/advance-order-status";
import type { BdDeskRow, BdDeskStep } from "./desk-steps";

/** Moves parcels to the next step, one after the other. */
type MoveOn = (
  rows: readonly BdDeskRow[],
  step: NonNullable<BdDeskStep["next"]>,
  tracking?: CarrierDetails,
) => void;

export type DeskMoves = {
  busy: boolean;
  /** Ids of the parcels that are being moved. */
  moving: ReadonlySet<string>;
  moveOn: MoveOn;
  /** True if this page has moved the parcel. */
  isOwn: (id: string) => boolean;
};

function doneText(label: string, count: number): string {
  return count === 1
    ? `${label}: 1 order. The customer was told.`
    : `${label}: ${count} orders. The customers were told.`;
}

export function useDeskMoves(onMoved: () => void, onGive: (id: string) => void) {
  const { busy, run } = useBusy();
  const [moving, setMoving] = useState<ReadonlySet<string>>(new Set());
  const [message, report] = useDeskMessage();
  // A ref, as adding an id needs no new render.
  const own = useRef(new Set<string>());

  const moveOn: MoveOn = (rows, { status: newStatus, label }, tracking) =>
    run(async () => {
      report(null);
      setMoving(new Set(rows.map(({ id }) => id)));
      // Noted before the first request, so that a change showing up while the others are still
      // being sent already counts as our own. Ids stay in the set afterwards.
      for (const { id } of rows) own.current.add(id);
      const refused = await attemptEach(rows, ({ id }) =>
        adminOrderAction(id, { action: "status", newStatus, ...(tracking && { tracking }) }),
      );
      setMoving(new Set());
      // Runs even if some moves were refused, before the outcome is looked at.
      onMoved();
      const message = bulkStepMessage(rows, refused, doneText(label, rows.length));
      // A message that isn't ok is shown as it is, without undo or a follow-up.
      if (!message.ok) return report(message);
      const [first] = rows;
      // Only a single parcel just packed leads on to its handover. Otherwise this is false, and
      // spreading false below adds nothing.
      const isPacked = newStatus === "ready_to_ship" && rows.length === 1 && first;
      const give = isPacked && {
        next: {
          label: "Give it to a traveler",
          take() {
            report(null);
            onGive(first.id);
          },
        },
      };
      report({ ...message, ...give, undo: () => takeBack(rows, newStatus) });
    });

  // Takes the status the parcels were moved to, which is the one to undo.
  const takeBack = (rows: readonly BdDeskRow[], from: OrderStatus) =>
    run(async () => {
      report(null);
      report(await undoStatusChange(rows, from));
    });

  // Reads the ref when called, so the function can stay the same between renders without going
  // stale.
  const isOwn = useCallback((id: string) => own.current.has(id), []);

  return { moves: { busy, moving, moveOn, isOwn }, message, report };
}
