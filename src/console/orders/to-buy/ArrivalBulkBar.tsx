/*
 * Sends an "arrived" action for the picked parcels and then shows how many went through and which
 * were refused. The picks belong to the caller's queue, while the busy flag and the last outcome
 * are kept here. Once the sending ends, the outcome is stored first and the selection is cleared
 * after it.
 */
import { useState } from "react";
import { useBusy } from "../../../lib/hooks";
import { attemptEach } from "../../../lib/result";
import { inEnglish } from "../../../lib/sentence";
import { counted } from "../../../lib/words";
import { orderShortRef } from "../../../order/order-ref";
import type { JapanBuyRow } from "../../../proxy/buy-row";
import { sendJapanBuyAction } from "../../../proxy/change-buying";
import { BulkBar, BulkOutcome, NOTHING_DONE, SelectAll } from "../../../staff/kit/BulkBar";
import { Button } from "../../../staff/kit/Button";
import { BUTTON_PRIMARY_CLASS } from "../../../staff/kit/button-classes";
import type { QueuePicks } from "../../../staff/kit/use-queue";
import { BusyButton } from "../../../widgets/BusyButton";

/** Marks many parcels as arrived at once, for a whole delivery. */
export function ArrivalBulkBar({ picks }: { picks: QueuePicks<JapanBuyRow> }) {
  const { shown: onWay, picked, pickAll, clear } = picks;
  const { busy, run } = useBusy();
  const [outcome, setOutcome] = useState(NOTHING_DONE);
  const count = picked.length;
  // Without the test for count, an empty list would compare 0 with 0 and show the box as ticked.
  const areAllPicked = count > 0 && count === onWay.length;

  const receive = () =>
    run(async () => {
      // Gives back just the refused parcels, so the successes are found by subtraction: 5 picked
      // with 2 refused reads "3 marked arrived". Both picked and count come from the render in
      // which the button was pressed, so they still belong together after the wait.
      const refused = await attemptEach(picked, ({ id }) =>
        sendJapanBuyAction(id, { action: "arrived" }),
      );
      setOutcome({
        text: `${count - refused.length} marked arrived — weigh them on the Weigh tab.`,
        failures: refused.map(({ item: { id }, reason }) => ({
          id,
          name: orderShortRef(id),
          reason: inEnglish(reason),
        })),
      });
      // Refused parcels lose their tick as well; the outcome names them so that they can be found
      // and picked again.
      clear();
    });

  // An empty list alone doesn't hide the bar. Marking the last parcels can empty the list, and the
  // running state and the outcome must still be seen.
  if (onWay.length === 0 && !outcome.text && !busy) return null;
  return (
    <BulkBar>
      <div className="flex flex-wrap items-center gap-2">
        {onWay.length > 0 && (
          <SelectAll
            checked={areAllPicked}
            disabled={busy}
            onChange={areAllPicked ? clear : pickAll}
          >
            {count > 0
              ? `${counted(count, "parcel")} selected`
              : `Select all ${onWay.length} on the way`}
          </SelectAll>
        )}
        {(count > 0 || busy) && (
          <>
            <BusyButton busy={busy} onClick={receive} look={BUTTON_PRIMARY_CLASS}>
              Arrived at Japan office ({count})
            </BusyButton>
            <Button disabled={busy} onClick={clear}>
              Clear
            </Button>
          </>
        )}
      </div>
      <BulkOutcome outcome={outcome} />
    </BulkBar>
  );
}
