import { useElapsed } from "../../lib/hooks";
import { formatTaka } from "../../lib/money";
import type { Sentence } from "../../lib/sentence";
import { BusyButton } from "../../widgets/BusyButton";
import { buttonClass } from "../../widgets/button-class";
import { Problem } from "../../widgets/FormError";
import type { Offer } from "./bid-amount";

const focusNow = (box: HTMLElement | null): void => box?.focus();

type ConfirmBidProps = {
  offer: Offer;
  busy: boolean;
  error: Sentence;
  /** Back to the amount; missing where it is fixed. */
  onChange?: (() => void) | undefined;
  onConfirm: () => void;
};

/** The button comes where "Review bid" has been: a double tap there must not bid. */
const DOUBLE_TAP_MS = 400;

/** The last look at the sum before it binds. */
export function ConfirmBid({ offer, busy, error, onChange, onConfirm }: ConfirmBidProps) {
  const isSeen = useElapsed(DOUBLE_TAP_MS);
  return (
    <>
      <div ref={focusNow} tabIndex={-1} className="rounded-card bg-auction-tint p-4 outline-none">
        <p className="text-sm">{offer.isPurchase ? "You buy it now for" : "Your maximum bid"}</p>
        <p className="font-bold font-display text-auction-ink text-xl tabular-nums">
          {formatTaka(offer.amountBdt)}
        </p>
      </div>
      <p className="text-sm">
        {offer.isPurchase
          ? "The auction ends right away and you win it. "
          : "You only pay as much as needed to beat the other bidders — never more than this. "}
        A winning bid is a commitment to buy: Zemora will ask for your delivery details and bKash
        payment within 3 days.
      </p>
      <Problem text={error} />
      <div className="flex gap-2">
        {onChange && (
          <button type="button" disabled={busy} onClick={onChange} className={buttonClass("plain")}>
            Change
          </button>
        )}
        <BusyButton
          busy={busy}
          busyText="Placing…"
          disabled={!isSeen}
          color="auction"
          onClick={onConfirm}
          className="grow"
        >
          {offer.isPurchase ? "Confirm purchase" : "Confirm bid"}
        </BusyButton>
      </div>
    </>
  );
}
