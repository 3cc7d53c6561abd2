/*
 * Draws the full card of one checkout, with the buyer, the parcels, the flags and the past calls
 * in one column and the cash and the decisions in the other. An open checkout gets CodCardActions,
 * while a finished one gets a line that tells how it ended. The card keeps no state of its own:
 * the callbacks for holding, releasing and reporting pass straight through to the actions.
 */
import { Link } from "react-router";
import { consolePaths } from "../../../base/paths";
import { formatTakaRounded as taka } from "../../../lib/money";
import { sumOf } from "../../../lib/numbers";
import { ownValue } from "../../../lib/records";
import { formatDateTime, timeAgo } from "../../../lib/time-text";
import type { CodBuyerFlag } from "../../../order/cod/cod-buyer-flags";
import { CALL_OUTCOME_LABELS, COD_CANCEL_REASONS } from "../../../order/cod/cod-calls";
import {
  type CodCheckout,
  type CodSeller,
  isOpenCodCheckout,
} from "../../../order/cod/cod-checkout";
import { orderShortRef } from "../../../order/order-ref";
import { CopyButton } from "../../../staff/kit/CopyButton";
import type { Report } from "../../../staff/kit/DeskNotice";
import { BuyerFlags } from "./BuyerFlags";
import { CodCardActions, type WorkOnCheckout } from "./CodCardActions";

/**
 * The card itself reads only checkout, flags, sellerName and now. The remaining props travel in
 * rest to CodCardActions, so a prop added there must be added here too.
 */
type CodCallCardProps = WorkOnCheckout & {
  checkout: CodCheckout;
  flags: readonly CodBuyerFlag[];
  sellerName: (sellerId: string) => string;
  now: number;
  canManage: boolean;
  report: Report;
};

/** A buyer to call, with a script and the possible outcomes. */
export function CodCallCard({ checkout, flags, sellerName, now, ...rest }: CodCallCardProps) {
  // Orders that share a short reference show it once, because the references go through a Set: A,
  // A and B read “A · B”.
  const { orders, buyerName, buyerAddress, createdAt, stage, sellers } = checkout;
  return (
    <article
      className={`wrap-anywhere grid grid-cols-1 gap-4 rounded-2xl border bg-white p-4 lg:grid-cols-[minmax(0,1fr)_22rem] ${stage === "give_up" ? "border-live" : "border-line"}`}
    >
      <div className="grid grid-cols-1 content-start gap-3">
        <div>
          <p className="text-console-muted text-xs">
            {[...new Set(orders.map(({ id }) => orderShortRef(id)))].join(" · ")} · placed{" "}
            {timeAgo(createdAt, now)}
          </p>
          <h2 className="text-base text-console-heading">{buyerName || "Guest buyer"}</h2>
          <PhoneLine phone={checkout.buyerPhone} />
          <p>{buyerAddress || "No address"}</p>
        </div>
        {sellers.map((seller) => (
          <SellerBox
            key={seller.sellerId}
            seller={seller}
            name={sellerName(seller.sellerId)}
            isOneOfMany={sellers.length > 1}
          />
        ))}
        <BuyerFlags flags={flags} />
        <Calls calls={checkout.calls} />
      </div>
      <div className="grid grid-cols-1 content-start gap-3">
        <CashBox checkout={checkout} />
        {isOpenCodCheckout(checkout) ? (
          <CodCardActions checkout={checkout} sellerName={sellerName} now={now} {...rest} />
        ) : (
          <Outcome checkout={checkout} />
        )}
      </div>
    </article>
  );
}

/**
 * Without a number there is nothing to copy, so the button goes too.
 */
const PhoneLine = ({ phone }: { phone: string }) => (
  <p className="my-1 flex flex-wrap items-center gap-3">
    <b className="text-console-heading text-xl tabular-nums">{phone || "No phone"}</b>
    {phone && <CopyButton text={phone}>Copy</CopyButton>}
  </p>
);

type SellerBoxProps = { seller: CodSeller; name: string; isOneOfMany: boolean };

/**
 * The amount per parcel appears only when there are several sellers. With one seller, the cash box
 * is the only place that shows an amount.
 */
const SellerBox = ({ seller: { orders, collectBdt }, name, isOneOfMany }: SellerBoxProps) => (
  <div className="rounded-[9px] border border-line p-3">
    <p className="flex flex-wrap justify-between gap-x-4 font-semibold text-console-heading">
      {name}
      {isOneOfMany && <span>this parcel: {taka(collectBdt)}</span>}
    </p>
    <ul>
      {orders.map(({ id, itemTitle, variantLabel, quantity }) => (
        <li key={id}>
          <Link to={consolePaths.order(id)} className="underline">
            {itemTitle || "Item"}
          </Link>
          {variantLabel && ` · ${variantLabel}`} × {quantity}
        </li>
      ))}
    </ul>
  </div>
);

/**
 * Shows the calls in the reverse of their stored order. The list is copied first because reverse
 * changes an array in place, and this one belongs to the checkout. An outcome without a label is
 * shown as it was stored.
 */
const Calls = ({ calls }: Pick<CodCheckout, "calls">) =>
  calls.length > 0 && (
    <div className="text-console-muted">
      Calls:
      <ul>
        {[...calls].reverse().map(({ atMs, outcome, note }) => (
          <li key={`${atMs} ${outcome}`}>
            {ownValue<string>(CALL_OUTCOME_LABELS, outcome) ?? outcome} · {formatDateTime(atMs)}
            {note && ` — “${note}”`}
          </li>
        ))}
      </ul>
    </div>
  );

/**
 * A cancelled checkout adds up the totals of its orders instead of reading totalCollectBdt. Two
 * cancelled orders of 500 and 700 thus read “Was going to collect” 1,200.
 */
function CashBox({ checkout }: { checkout: CodCheckout }) {
  const { stage, orders, sellers, totalCollectBdt } = checkout;
  const isCancelled = stage === "cancelled";
  return (
    <div className="rounded-[9px] bg-console px-4 py-3 text-white">
      <p className="text-xs">{isCancelled ? "Was going to collect" : "Courier will collect"}</p>
      <p className="font-extrabold text-2xl tabular-nums">
        {taka(isCancelled ? sumOf(orders, ({ totalBdt }) => totalBdt) : totalCollectBdt)}
      </p>
      {sellers.length > 1 && (
        <p className="text-xs">
          {sellers.length} parcels from {sellers.length} sellers
        </p>
      )}
    </div>
  );
}

/**
 * Used only for checkouts that are no longer open, so whatever is not confirmed is described as
 * cancelled.
 */
function Outcome({ checkout }: { checkout: CodCheckout }) {
  const { stage, confirmedAtMs, orders } = checkout;
  if (stage === "confirmed") {
    // Without a confirmation time the sentence simply leaves the date out.
    const date = confirmedAtMs ? ` ${formatDateTime(confirmedAtMs)}` : "";
    return <p className="text-success">Confirmed{date} — the sellers are packing.</p>;
  }
  // The first order speaks for the whole checkout. A reason that COD_CANCEL_REASONS doesn't know
  // is shown as stored, and with no reason the line ends after “Cancelled”.
  const reason = orders[0]?.cancelReason;
  const label = reason && (ownValue(COD_CANCEL_REASONS, reason)?.label ?? reason);
  return <p className="text-console-muted">Cancelled{label && ` — ${label}`}.</p>;
}
