/*
 * Shows one watched item and lets staff change its target or stop the watch. Both actions take the
 * same path: clear the old problem, send, then either show the reason for a refusal or close the
 * editor and announce the result. The row never edits the item itself; new values arrive through
 * its props.
 */
import { ArrowDown, ArrowUp } from "lucide-react";
import { useState } from "react";
import { announce } from "../../../base/announce";
import { LotThumb } from "../../../japan-bids/LotThumb";
import { useBusy } from "../../../lib/hooks";
import { formatYenRounded as yen } from "../../../lib/money";
import type { Sentence } from "../../../lib/sentence";
import { timeAgo } from "../../../lib/time-text";
import { sendPriceWatchAction } from "../../../proxy/change-buying";
import type { WatchAction } from "../../../proxy/operations";
import { changeSinceFirst, type PriceWatchItem } from "../../../proxy/price-watch-item";
import { Button } from "../../../staff/kit/Button";
import { BUTTON_SECONDARY_CLASS } from "../../../staff/kit/button-classes";
import { Pill } from "../../../staff/kit/Pill";
import { RED } from "../../../staff/kit/pill-colors";
import { BusyButton } from "../../../widgets/BusyButton";
import { ExternalLink } from "../../../widgets/ExternalLink";
import { Problem } from "../../../widgets/FormError";
import { TargetEditor } from "./TargetEditor";

/**
 * The label comes with the pill's colours, so the whole object can be spread into Pill.
 */
const SOLD_OUT = { label: "Sold out", ...RED };

type PriceWatchRowProps = { item: PriceWatchItem; now: number };

/** A watched item: current price, price change and target price. */
export function PriceWatchRow({ item, now }: PriceWatchRowProps) {
  const { id, url, title, imageUrl, marketplace, checkedAt, lastError } = item;
  const { available, priceJpy, targetJpy } = item;
  // Both actions share this flag, so Stop is disabled while a target is being saved.
  const { busy, run } = useBusy();
  const [isEditing, setIsEditing] = useState(false);
  const [problem, setProblem] = useState<Sentence>("");

  // Gives the editor and the Stop button the same handling of busy state, refusals and
  // announcements.
  const send = (action: WatchAction) =>
    run(async () => {
      setProblem("");
      const done = await sendPriceWatchAction(action);
      // Returns before the editor closes, so a refused target stays in its field next to the
      // reason.
      if (!done.ok) return setProblem(done.reason);
      setIsEditing(false);
      // Announced, because a stopped item's row leaves the list and could no longer show a
      // message. The address stands in for nothing here: an item without a title is called "The
      // item".
      announce(
        action.action === "remove" ? `${title || "The item"} isn’t watched any more.` : "Saved.",
      );
    });

  // Sold out appears only for an explicit false, not for unknown availability. A price of 0 shows
  // as a dash, and a target of 0 as "Set target". While the editor is open, the busy look belongs
  // to its Save button instead of Stop.
  return (
    <li className="grid grid-cols-1 gap-3 p-4">
      <div className="flex flex-wrap items-center gap-x-4 gap-y-2">
        <div className="flex min-w-0 grow basis-72 items-center gap-3">
          <LotThumb photo={imageUrl} size={48} />
          <div className="wrap-anywhere min-w-0">
            <ExternalLink
              href={url}
              className="line-clamp-2 font-semibold text-console-heading hover:underline"
            >
              {title || url}
            </ExternalLink>
            <p className="text-console-muted text-xs">
              {marketplace} · checked {timeAgo(checkedAt, now)}
              {lastError && " · couldn't read last time"}
            </p>
          </div>
        </div>
        <div className="flex items-center gap-3 tabular-nums">
          {available === false && <Pill {...SOLD_OUT} />}
          <b className="text-base text-console-heading">{priceJpy > 0 ? yen(priceJpy) : "—"}</b>
          <Change jpy={changeSinceFirst(item)} />
        </div>
        <div className="flex items-center gap-2 tabular-nums">
          <Button aria-expanded={isEditing} onClick={() => setIsEditing(!isEditing)}>
            {targetJpy > 0 ? `Under ${yen(targetJpy)}` : "Set target"}
          </Button>
          <BusyButton
            busy={busy && !isEditing}
            disabled={busy}
            onClick={() => send({ action: "remove", id })}
            look={BUTTON_SECONDARY_CLASS}
          >
            Stop
          </BusyButton>
        </div>
      </div>
      {isEditing && (
        <TargetEditor
          targetJpy={targetJpy}
          busy={busy}
          onSave={(wanted) => send({ action: "target", id, targetJpy: wanted })}
        />
      )}
      <Problem text={problem} />
    </li>
  );
}

/** Price change since the item was added. */
function Change({ jpy }: { jpy: number }) {
  // No change takes no space in the row.
  if (jpy === 0) return null;
  // A fall is good news for a buyer, so it gets the success colour: −900 shows a down arrow, "−"
  // and ¥900. The sign is written separately, which is why the amount below is made positive.
  const [Arrow, sign, color] =
    jpy < 0 ? [ArrowDown, "−", "text-success"] : [ArrowUp, "+", "text-live"];
  return (
    <span className={`inline-flex items-center gap-1 font-semibold ${color}`}>
      <Arrow size={14} aria-hidden="true" />
      {sign}
      {yen(Math.abs(jpy))}
    </span>
  );
}
