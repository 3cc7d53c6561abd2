/*
 * Shows one parcel as a single link in the seller's order list. A parcel can hold orders at
 * different steps, so one of them, picked by `leastAdvanced`, supplies the link, the status chip,
 * the countdown and the next action. Quantity, cash and earnings cover the whole parcel instead.
 * `BuyerLine` adds the receiver, and keeps the buyer hidden for as long as `isBuyerShown` says so.
 */
import { ChevronRight, LockKeyhole, Package, Truck } from "lucide-react";
import { Link } from "react-router";
import { useLang } from "../../base/lang";
import { sellerPaths } from "../../base/paths";
import { formatTakaRounded as taka } from "../../lib/money";
import { sumOf } from "../../lib/numbers";
import { orderShortRef } from "../../order/order-ref";
import { ENDED_ORDER_STATUSES, isAt, ORDER_STATUSES_TO_SHIP } from "../../order/status";
import { buttonClass } from "../../widgets/button-class";
import { shortAddress } from "./buyer-contact";
import { isBuyerShown, shipByCountdown } from "./fulfilment";
import { ItemName } from "./ItemName";
import { codSummary, earningText, leastAdvanced, type Parcel } from "./parcel";
import { SellerChip, ShipByChip } from "./SellerChip";
import { sellerStatusLook } from "./status-words";

/**
 * `now` is the time that the countdown is measured against. Without a `photo` the row shows a
 * package icon.
 */
type SellerOrderRowProps = { parcel: Parcel; photo: string | undefined; now: number };

/** A parcel in the seller's list, with its next action. */
export function SellerOrderRow({ parcel, photo, now }: SellerOrderRowProps) {
  const { t, say } = useLang();
  // Changing this choice changes where the row leads as well as what it says.
  const order = leastAdvanced(parcel);
  const { id, status } = order;
  const look = sellerStatusLook(order);
  const countdown = shipByCountdown(order, now);
  // No cash summary counts as 0, and the chip needs more than 0, so prepaid parcels show none.
  const collectBdt = codSummary(...parcel)?.collectBdt ?? 0;
  // The whole row is one link, so the action is a span that merely looks like a button; a real
  // button inside a link would be invalid HTML. Narrow screens hide it and show the arrow instead.
  return (
    <Link
      to={sellerPaths.order(id)}
      className={`flex items-center gap-3 rounded-card border bg-white p-3 hover:bg-alt sm:gap-4 ${countdown?.level === "late" ? "border-live" : "border-line"}`}
    >
      <Photo photo={photo} quantity={sumOf(parcel, ({ quantity }) => quantity)} />
      <span className="grid min-w-0 grow gap-1">
        <span className="flex flex-wrap items-center gap-1.5">
          <b className="text-sm">{orderShortRef(id)}</b>
          <SellerChip tone={look.tone}>{say(look.list)}</SellerChip>
          {collectBdt > 0 && (
            <SellerChip tone="dark">
              {t(`COD · collect ${taka(collectBdt)}`, `ক্যাশ অন ডেলিভারি · ${taka(collectBdt)}`)}
            </SellerChip>
          )}
          {countdown && <ShipByChip countdown={countdown} />}
        </span>
        {parcel.map((each) => (
          <ItemName key={each.id} order={each} />
        ))}
        <BuyerLine parcel={parcel} />
      </span>
      <span
        className={`shrink-0 max-md:hidden ${buttonClass(isAt(ORDER_STATUSES_TO_SHIP, order) ? "action" : "plain", "small")}`}
      >
        {status === "ready_to_ship" && <Truck size={16} aria-hidden="true" />}
        {say(look.action)}
      </span>
      <ChevronRight size={20} aria-hidden="true" className="shrink-0 text-muted md:hidden" />
    </Link>
  );
}

/**
 * The photo has an empty `alt` because the item names stand beside it. The badge appears from two
 * pieces on: quantities 1 and 2 give ×3.
 */
const Photo = ({ photo, quantity }: { photo: string | undefined; quantity: number }) => (
  <span className="relative flex size-16 shrink-0 items-center justify-center self-start rounded-card bg-image-surface text-muted">
    {photo ? (
      <img src={photo} alt="" loading="lazy" className="size-full rounded-card object-cover" />
    ) : (
      <Package size={24} aria-hidden="true" />
    )}
    {quantity > 1 && (
      <span className="absolute -top-1.5 -right-1.5 rounded-full bg-ink px-1.5 py-0.5 font-bold text-white text-xs">
        ×{quantity}
      </span>
    )}
  </span>
);

function BuyerLine({ parcel }: { parcel: Parcel }) {
  const { t, place } = useLang();
  // The first order speaks for the buyer of the whole parcel.
  const [order] = parcel;
  const { buyerName, buyerAddress, japanSale } = order;
  const quantity = sumOf(parcel, ({ quantity }) => quantity);
  // Empty parts drop out before joining, so a missing address leaves no loose separator. The text
  // is built in any case, but the condition below decides whether it is shown.
  const receiver = japanSale
    ? t("To the Zemora Japan office", "Zemora-র জাপান অফিসে")
    : [buyerName, place(shortAddress(buyerAddress))].filter(Boolean).join(" · ");
  // A Japan sale shows the office at once, since that reveals nothing about the buyer. Otherwise
  // the order must allow it and have a buyer's name, or the lock appears. Ended orders show no
  // earnings.
  return (
    <span className="wrap-anywhere text-muted text-sm">
      {japanSale || (isBuyerShown(order) && buyerName) ? (
        receiver
      ) : (
        <>
          <LockKeyhole size={14} aria-hidden="true" className="-mt-0.5 mr-1 inline" />
          {t("Buyer details after payment", "পেমেন্টের পর ক্রেতার তথ্য দেখবেন")}
        </>
      )}
      {t(` · Qty ${quantity}`, ` · ${quantity}টি`)}
      {!isAt(ENDED_ORDER_STATUSES, order) && (
        <>
          {" · "}
          <span className="font-semibold text-success">
            {t("earning", "আয়")} {earningText(...parcel)}
          </span>
        </>
      )}
    </span>
  );
}
