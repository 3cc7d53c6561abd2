/*
 * Shows one parcel of the order as a card: delivery dates, seller, origin and charge on top, then
 * a row for each of its lines. The parcel arrives already grouped and priced; the card only looks
 * up the seller's store by id. Quantity changes pass through it untouched, from CheckoutLineRow to
 * onQuantity.
 */
import { Link } from "react-router";
import { useLang } from "../../base/lang";
import { shopPaths } from "../../base/paths";
import { formatTaka } from "../../lib/money";
import type { SellerParcel } from "../checkout-totals";
import { useV4PublicSellerStore } from "../store";
import { CheckoutLineRow } from "./CheckoutLineRow";
import type { CheckoutLine } from "./use-checkout-lines";

type CheckoutParcelCardProps = {
  parcel: SellerParcel<CheckoutLine>;
  /** Starts at 1. */
  number: number;
  /**
   * The number of parcels in the order. With 1, the "Parcel 1 of 1" text is left out.
   */
  count: number;
  /** Null until an address is selected. */
  deliveryBdt: number | null;
  /** The delivery dates. */
  dates: string;
  onQuantity: (line: CheckoutLine, quantity: number) => Promise<void>;
};

/** One seller's items, which are delivered together. */
export function CheckoutParcelCard({
  parcel,
  number,
  count,
  deliveryBdt,
  dates,
  onQuantity,
}: CheckoutParcelCardProps) {
  const { t, place } = useLang();
  const { sellerId, lines } = parcel;
  // While there is no store, the seller is shown as unnamed and without a link. A store with a
  // blank name gets the same words, but does link to its page.
  const { value: store } = useV4PublicSellerStore(sellerId);
  const unnamed = t("Zem Shop seller", "Zem Shop বিক্রেতা");
  // The first line speaks for the whole parcel. A blank district, or a parcel without lines, drops
  // the "ships from" part.
  const district = lines[0]?.product.district.trim();
  return (
    <li className="rounded-card border border-line px-4 pt-3">
      <p className="font-bold text-success">
        {t("Delivery", "ডেলিভারি")}: {dates}
      </p>
      <p className="text-muted text-sm">
        {count > 1 && `${t(`Parcel ${number} of ${count}`, `পার্সেল ${number}/${count}`)} · `}
        {t("Sold by", "বিক্রেতা")}{" "}
        {store ? (
          <Link
            to={shopPaths.storefront(sellerId)}
            className="text-ink underline hover:no-underline"
          >
            {store.displayName.trim() || unnamed}
          </Link>
        ) : (
          unnamed
        )}
        {district && ` · ${t(`ships from ${district}`, `${place(district)} থেকে পাঠানো হবে`)}`}
        {" · "}
        {deliveryBdt === null
          ? t("delivery charge after address", "ঠিকানা দিলে ডেলিভারি চার্জ দেখবেন")
          : `${t("delivery", "ডেলিভারি")} ${formatTaka(deliveryBdt)}`}
      </p>
      <ul className="mt-1 divide-y divide-line">
        {lines.map((line) => (
          <CheckoutLineRow
            key={`${line.productId}/${line.variantId}`}
            line={line}
            onQuantity={onQuantity}
          />
        ))}
      </ul>
    </li>
  );
}
