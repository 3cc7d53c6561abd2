/*
 * Draws one seller as a list item: status, figures for 30 days, three rates against their targets,
 * reasons, and links to reach the seller. Status, rates and reasons arrive ready in the row; just
 * the colour of a rate is decided here, by comparing it with `TARGETS`. The contact details come
 * from `people`, which may not hold the seller, so those parts have fallbacks.
 */
import { Check, TriangleAlert } from "lucide-react";
import { Link } from "react-router";
import { type People, sellerNameIn } from "../../../account/live-people";
import { consolePaths, shopPaths, withQuery } from "../../../base/paths";
import { formatTakaRounded as taka } from "../../../lib/money";
import { whatsappLink } from "../../../lib/phone";
import { type SellerHealthRow, TARGETS } from "../../../seller/seller-health";
import { ActionLink } from "../../../staff/kit/ActionLink";
import { BUTTON_SECONDARY_CLASS } from "../../../staff/kit/button-classes";
import { Pill } from "../../../staff/kit/Pill";
import { ProgressBar } from "../../../staff/kit/ProgressBar";
import { SELLER_HEALTH_STYLES } from "./health-styles";

type SellerHealthCardProps = { seller: SellerHealthRow; people: People };

/** A seller's performance, with contact links. */
export function SellerHealthCard({ seller, people }: SellerHealthCardProps) {
  const { sellerId } = seller;
  // Can be undefined. The line under the name then shows the seller id, as it also does when the
  // email is empty.
  const person = people.get(sellerId);
  // `stripe` colours the top edge of the card and is not a prop for `Pill`, so it is taken out
  // before the rest is spread there.
  const { stripe, ...pill } = SELLER_HEALTH_STYLES[seller.status];
  // The chat link prefers the WhatsApp number, then the phone number, and passes an empty string
  // if there is neither. The link to the orders carries the seller id as the search text `q`.
  return (
    <li
      className="grid grid-cols-1 content-start gap-4 rounded-2xl border border-line border-t-4 bg-white p-4"
      style={{ borderTopColor: stripe }}
    >
      <header className="flex items-start justify-between gap-3">
        <div className="wrap-anywhere min-w-0">
          <h2 className="text-base text-console-heading">{sellerNameIn(people, sellerId)}</h2>
          <p className="text-console-muted text-xs">{person?.email || sellerId}</p>
        </div>
        <Pill {...pill} />
      </header>
      <dl className="grid grid-cols-3 gap-2">
        <Figure name="Orders · 30d" value={seller.orders30} />
        <Figure name="Sales · 30d" value={taka(seller.sales30Bdt)} />
        <Figure name="Live listings" value={seller.liveListings} />
      </dl>
      <div className="grid grid-cols-3 gap-4">
        <TargetRateBar
          label="Cancels"
          percent={seller.cancelRatePct}
          target={TARGETS.cancellations}
        />
        <TargetRateBar
          label="Late ship"
          percent={seller.lateShipRatePct}
          target={TARGETS.lateShipping}
        />
        <TargetRateBar label="Returns" percent={seller.returnRatePct} target={TARGETS.returns} />
      </div>
      <Reasons reasons={seller.reasons} />
      <p className="text-console-muted text-xs">{factsOf(seller).join(" · ")}</p>
      <div className="mt-auto flex flex-wrap gap-2">
        <ActionLink to={whatsappLink(person?.whatsapp || person?.phone || "")}>
          WhatsApp seller
        </ActionLink>
        <ActionLink to={shopPaths.storefront(sellerId)}>Store page</ActionLink>
        <Link
          to={withQuery(consolePaths.allOrders, { q: sellerId })}
          className={BUTTON_SECONDARY_CLASS}
        >
          Orders
        </Link>
      </div>
    </li>
  );
}

/**
 * Counts of 0 are left out, while the earnings are always there, so the line is never empty. With
 * 3 out of stock, 0 low and 1 in review it reads "3 out of stock · 1 waiting for review · Earned …
 * on delivered orders".
 */
const factsOf = ({ outOfStock, lowStock, pendingReview, payoutEarnedBdt }: SellerHealthRow) => [
  ...(outOfStock > 0 ? [`${outOfStock} out of stock`] : []),
  ...(lowStock > 0 ? [`${lowStock} low stock`] : []),
  ...(pendingReview > 0 ? [`${pendingReview} waiting for review`] : []),
  `Earned ${taka(payoutEarnedBdt)} on delivered orders`,
];

/**
 * The name comes first in the markup, as a `dl` requires of a term and its description;
 * `flex-col-reverse` puts the value above it on the screen.
 */
const Figure = ({ name, value }: { name: string; value: string | number }) => (
  <div className="flex flex-col-reverse">
    <dt className="text-console-muted text-xs">{name}</dt>
    <dd className="font-bold text-console-heading tabular-nums">{value}</dd>
  </div>
);

/**
 * The praise depends on the list being empty, not on the rates, so it is right only if the row
 * gives a reason for each missed target. The texts serve as React keys and must differ within one
 * seller.
 */
const Reasons = ({ reasons }: { reasons: readonly string[] }) =>
  reasons.length === 0 ? (
    <p className="flex items-center gap-2 text-success">
      <Check size={16} aria-hidden="true" /> Meeting every target
    </p>
  ) : (
    <ul className="grid gap-1">
      {reasons.map((reason) => (
        <li key={reason} className="flex items-start gap-2">
          <TriangleAlert size={16} aria-hidden="true" className="mt-0.5 shrink-0 text-warning" />
          {reason}
        </li>
      ))}
    </ul>
  );

/** The bar shows 0 to 33 %, so that differences near the target are visible. */
const WIDEST_PERCENT = 100 / 3;

/**
 * `percent` and `target` are both percentages on the same scale, 5 meaning 5 %, because they are
 * compared directly and share one bar.
 */
type TargetRateBarProps = { label: string; percent: number; target: number };

/** A rate that should stay below its target. */
function TargetRateBar({ label, percent, target }: TargetRateBarProps) {
  // The comparison is strict: with a target of 10, a rate of 10 stays green and 10.1 turns red. On
  // a bar that ends at 33.3, the mark for 10 stands at 30 % of the width.
  const isAbove = percent > target;
  return (
    <div className="grid gap-1">
      <p className="flex justify-between gap-2 text-xs">
        <span>{label}</span>
        <b className={`tabular-nums ${isAbove ? "text-live" : "text-console-heading"}`}>
          {percent}%
        </b>
      </p>
      <ProgressBar
        value={percent}
        max={WIDEST_PERCENT}
        mark={target}
        color={isAbove ? "#DC2626" : "#16A34A"}
      />
    </div>
  );
}
