/*
 * Lists what the seller has to put into the parcel, one block for each order. Title, option,
 * quantity and price come from the order itself, and only the photo is looked up in the live shop
 * product or auction lot, so an item stays readable without its listing.
 */
import { Package } from "lucide-react";
import { useAuctionListing } from "../../../auction/live-lots";
import { useLang } from "../../../base/lang";
import { formatTakaRounded as taka } from "../../../lib/money";
import type { Order } from "../../../order/order";
import { useV4ShopProduct } from "../../../shop/live-products";
import type { Parcel } from "../parcel";
import { OrderPanel } from "./OrderPanel";

export function ItemsToSend({ parcel }: { parcel: Parcel }) {
  const { t } = useLang();
  // The English title follows the number of orders, not of pieces: one order of 3 pieces still
  // reads "Item to send".
  return (
    <OrderPanel title={t(parcel.length > 1 ? "Items to send" : "Item to send", "যা পাঠাবেন")}>
      {parcel.map((order) => (
        <Item key={order.id} order={order} />
      ))}
    </OrderPanel>
  );
}

/**
 * A component of its own, because the lookups are hooks and can't be called inside the loop over
 * the parcel.
 */
function Item({ order }: { order: Order }) {
  const { t, named } = useLang();
  const { kind, itemId, itemTitle, variantLabel, quantity, unitPriceBdt, category } = order;
  // Both hooks run on each render, since React needs the same hooks in the same order. The kind
  // decides which of them gets the id: for an auction order this one gets null and the next one
  // the `itemId`.
  const { value: product } = useV4ShopProduct(kind === "shop" ? itemId : null);
  const { value: lot } = useAuctionListing(kind === "auction" ? itemId : null);
  // A lookup without a result and a listing without images both end in undefined, which shows the
  // package icon.
  const photo = (product ?? lot)?.images[0];
  // From 2 pieces on, the count is set in white on dark and the reminder to count them appears.
  const isSeveral = quantity > 1;
  return (
    <>
      <div className="flex gap-4">
        <span className="flex size-24 shrink-0 items-center justify-center rounded-card bg-image-surface text-muted">
          {photo ? (
            <img src={photo} alt={itemTitle} className="size-full rounded-card object-cover" />
          ) : (
            <Package size={32} aria-hidden="true" />
          )}
        </span>
        <div className="grid min-w-0 content-start justify-items-start gap-1">
          <p className="font-semibold">{itemTitle}</p>
          {variantLabel && (
            <p>
              {t("Option", "অপশন")}: {variantLabel}
            </p>
          )}
          <p
            className={`rounded-full px-3 py-0.5 font-bold ${isSeveral ? "bg-ink text-white" : "bg-[#F3F4F6]"}`}
          >
            × {quantity}
          </p>
          <p className="text-muted text-sm">
            {t(`${taka(unitPriceBdt)} each`, `প্রতিটি ${taka(unitPriceBdt)}`)}
            {category && ` · ${named(category)}`}
          </p>
        </div>
      </div>
      {isSeveral && (
        <p className="rounded-card border border-warning-line bg-warning-tint px-3 py-2 font-semibold text-sm">
          {t(
            `Send ${quantity} pieces — count them before you seal the box.`,
            `${quantity}টি পাঠাতে হবে — বক্স সিল করার আগে গুনে নিন।`,
          )}
        </p>
      )}
    </>
  );
}
