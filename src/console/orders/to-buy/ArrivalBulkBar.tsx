import { useState } from "react";
import type { JapanBuyRow } from "../../../japan/buy-row";
import { sendJapanBuyAction } from "../../../japan/send-action";
import { useBusy } from "../../../lib/hooks";
import { inEnglish, type Sentence } from "../../../lib/sentence";
import { orderShortRef } from "../../../order/order-ref";
import { BUTTON_PRIMARY_CLASS, BUTTON_SECONDARY_CLASS } from "../../../staff/kit/button-classes";
import { BusyButton } from "../../../widgets/BusyButton";
import { Problem } from "../../../widgets/FormError";

const NOBODY: ReadonlySet<string> = new Set();

type Outcome = { text: string; failures: { id: string; reason: Sentence }[] };

type ArrivalBulkBarProps = {
  /** The shown orders whose parcels are on their way. */
  onWay: readonly JapanBuyRow[];
  picked: readonly JapanBuyRow[];
  onPick: (ids: ReadonlySet<string>) => void;
};

/** Receives many parcels at once, as a van brings them. */
export function ArrivalBulkBar({ onWay, picked, onPick }: ArrivalBulkBarProps) {
  const { busy, run } = useBusy();
  const [{ text, failures }, setOutcome] = useState<Outcome>({ text: "", failures: [] });
  const count = picked.length;
  const areAllPicked = count > 0 && count === onWay.length;

  const receive = () =>
    run(async () => {
      const parcels = picked;
      const failed: Outcome["failures"] = [];
      for (const { id } of parcels) {
        const answer = await sendJapanBuyAction(id, { action: "arrived" });
        if (!answer.ok) failed.push({ id, reason: answer.reason });
      }
      const done = parcels.length - failed.length;
      const said = `${done} marked arrived — weigh them on the Weigh tab.`;
      setOutcome({ text: said, failures: failed });
      onPick(NOBODY);
    });

  if (onWay.length === 0 && !text && !busy) return null;
  return (
    <div className="sticky top-bar z-20 grid grid-cols-1 gap-2 rounded-2xl border border-line bg-white px-4 py-2">
      <div className="flex flex-wrap items-center gap-2">
        {onWay.length > 0 && (
          <label className="mr-2 flex min-h-11 items-center gap-3 font-semibold text-console-heading md:min-h-9">
            <input
              type="checkbox"
              checked={areAllPicked}
              disabled={busy}
              onChange={() => onPick(areAllPicked ? NOBODY : new Set(onWay.map(({ id }) => id)))}
              className="size-5 shrink-0 accent-console"
            />
            {count > 0
              ? `${count} parcel${count === 1 ? "" : "s"} selected`
              : `Select all ${onWay.length} on the way`}
          </label>
        )}
        {(count > 0 || busy) && (
          <>
            <BusyButton busy={busy} onClick={receive} look={BUTTON_PRIMARY_CLASS}>
              Arrived at Japan office ({count})
            </BusyButton>
            <button
              type="button"
              disabled={busy}
              onClick={() => onPick(NOBODY)}
              className={BUTTON_SECONDARY_CLASS}
            >
              Clear
            </button>
          </>
        )}
      </div>
      <p role="status" className="text-console-muted empty:hidden">
        {text}
      </p>
      {failures.map(({ id, reason }) => (
        <Problem key={id} text={`${orderShortRef(id)}: ${inEnglish(reason)}`} />
      ))}
    </div>
  );
}
