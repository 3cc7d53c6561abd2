/*
 * Breaks an offer down into labelled amounts and the total a customer would pay. The amounts come
 * from the offer and are just formatted, not added up here. `instant` decides the ending: with it
 * the total appears, without it a dash and a hint on what to add.
 */
import { formatTakaRounded } from "../../../lib/money";
import type { PickOffer } from "../../../picks/pick-offer";

/** What customers would pay, line by line. */
export function PickOfferPreview({ offer }: { offer: PickOffer | null }) {
  if (!offer) return null;
  // `domesticBdt` changes just the label of the first cell and isn't listed as an amount. A
  // discount of 0 gets no cell.
  const { line, priceBdt, discountBdt, domesticBdt, instant } = offer;
  // A null `deliveryBdt` means not priced yet, while 0 is shown as an amount.
  const { itemBdt, deliveryBdt, feeBdt, feePct } = line;
  return (
    <div className="grid gap-2 rounded-[9px] bg-alt p-3">
      <dl className="flex flex-wrap gap-x-8 gap-y-2 tabular-nums">
        <Cell
          label={domesticBdt > 0 ? "Item + Japan 送料" : "Item"}
          amount={formatTakaRounded(itemBdt)}
        />
        <Cell
          label="Delivery"
          amount={deliveryBdt === null ? "not priced yet" : formatTakaRounded(deliveryBdt)}
        />
        <Cell label={`Zemora fee (${feePct}%)`} amount={formatTakaRounded(feeBdt)} />
        {discountBdt > 0 && <Cell label="Discount" amount={`−${formatTakaRounded(discountBdt)}`} />}
        <Cell
          label="Customer pays"
          amount={instant ? formatTakaRounded(priceBdt) : "—"}
          className="font-extrabold text-base text-console-heading"
        />
      </dl>
      {!instant && (
        <p className="font-bold text-warning">
          No Buy now yet — customers see “Ask the final price”. Add the team delivery ৳ (or the kg
          for weight-priced items).
        </p>
      )}
    </div>
  );
}

type CellProps = { label: string; amount: string; className?: string };

/**
 * A given `className` replaces the default weight instead of adding to it.
 */
const Cell = ({ label, amount, className = "font-semibold" }: CellProps) => (
  <div>
    <dt className="text-console-muted text-xs">{label}</dt>
    <dd className={className}>{amount}</dd>
  </div>
);
