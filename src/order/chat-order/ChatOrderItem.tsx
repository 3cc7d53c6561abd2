/*
 * Renders one line of a chat order: photo, title, price with its parts, progress and courier. The
 * parts come from the order as separate amounts, and whatever they don't explain of the total is
 * shown as an additional charge or a discount. Missing photos, unknown statuses and absent
 * tracking each have a plainer form, so the item can still be shown.
 */
import { Package } from "lucide-react";
import { useState } from "react";
import { useLang } from "../../base/lang";
import { safeHttpUrl } from "../../lib/links";
import { formatTakaRounded, formatYen } from "../../lib/money";
import { ownValue } from "../../lib/records";
import { dailyItemImageSrc } from "../../platform/daily-item-image";
import { ExternalLink } from "../../widgets/ExternalLink";
import type { ChatOrderLink } from "../operations";
import { CHAT_ORDER_STATUS_LABELS, PAYMENT_BEING_CHECKED } from "./status-labels";

/**
 * Derived from the operation's answer, so a change to its orders shows up here as a type error.
 */
type LinkOrder = ChatOrderLink["orders"][number];

/** Falls back when the photo fails to load: shops remove photos of sold items. */
function ItemPhoto({ address }: { address: string | undefined }) {
  // Without an address the icon is there from the start. A failed load switches to it too, and no
  // further attempt is made while the component stays mounted.
  const [isMissing, setIsMissing] = useState(!address);
  return (
    <span className="flex size-16 shrink-0 items-center justify-center overflow-hidden rounded-card bg-image-surface text-muted sm:size-20">
      {isMissing ? (
        <Package aria-hidden="true" />
      ) : (
        <img
          src={dailyItemImageSrc(address)}
          alt=""
          onError={() => setIsMissing(true)}
          className="size-full object-cover"
        />
      )}
    </span>
  );
}

function CourierLine({
  carrierName,
  trackingNumber,
  trackingUrl,
}: NonNullable<LinkOrder["tracking"]>) {
  // The tracking address is data from the order, so it becomes a link only if `safeHttpUrl`
  // accepts it. The carrier and number are shown either way.
  const { t, named } = useLang();
  return (
    <p className="text-sm">
      {named(carrierName)} <b className="tabular-nums">{trackingNumber}</b>{" "}
      {safeHttpUrl(trackingUrl) && (
        <ExternalLink href={trackingUrl} className="underline hover:no-underline">
          {t("Track", "ট্র্যাক করুন")}
        </ExternalLink>
      )}
    </p>
  );
}

/** One item ordered in a chat, with its price and progress. */
export function ChatOrderItem({ order }: { order: LinkOrder }) {
  const { t, say } = useLang();
  const { title, quantity, marketplace, priceJpy, tracking } = order;
  // The change is what remains of the total after its parts. With 6,000 for the item, 2,000
  // delivery, 1,000 fee, 700 customs and a total of 9,500, it is -200 and appears as "discount
  // ৳200". A remainder of 0 adds nothing to the line.
  const { itemBdt, shippingBdt, feeBdt, customsBdt, totalBdt } = order;
  // Price changes agreed with Zemora after the order was placed.
  const changeBdt = totalBdt - itemBdt - shippingBdt - feeBdt - customsBdt;
  // A reported payment hides the stored status. `ownValue` finds no label for an unknown status,
  // which is then shown as its raw text in the muted color.
  const label = order.paymentReported
    ? PAYMENT_BEING_CHECKED
    : ownValue(CHAT_ORDER_STATUS_LABELS, order.status);
  // Parts that don't apply become an empty string or false and are filtered out before joining, so
  // no stray separators appear. Item, delivery and fee are kept even at 0, since their text is
  // never empty.
  const parts = [
    marketplace,
    priceJpy ? formatYen(priceJpy) : "",
    `${t("item", "পণ্য")} ${formatTakaRounded(itemBdt)}`,
    `${t("delivery", "ডেলিভারি")} ${formatTakaRounded(shippingBdt)}`,
    `${t("Zemora fee", "Zemora ফি")} ${formatTakaRounded(feeBdt)}`,
    customsBdt > 0 && `${t("customs", "কাস্টমস")} ${formatTakaRounded(customsBdt)}`,
    changeBdt > 0 && `${t("additional charge", "অতিরিক্ত চার্জ")} ${formatTakaRounded(changeBdt)}`,
    changeBdt < 0 && `${t("discount", "ছাড়")} ${formatTakaRounded(-changeBdt)}`,
  ];
  return (
    <li className="flex gap-3 p-4">
      <ItemPhoto address={order.imageUrl} />
      <div className="min-w-0 flex-1">
        <div className="flex items-start justify-between gap-3">
          <h2 className="font-body font-semibold text-base">
            {title}
            {quantity > 1 && ` ×\u00a0${quantity}`}
          </h2>
          <b className="shrink-0 font-display text-lg tabular-nums">
            {formatTakaRounded(totalBdt)}
          </b>
        </div>
        <p className="mt-0.5 text-muted text-sm">{parts.filter(Boolean).join(" · ")}</p>
        <p className={`mt-1 font-semibold text-sm ${label?.color ?? "text-muted"}`}>
          {label ? say(label.words) : order.status}
        </p>
        {tracking?.trackingNumber && <CourierLine {...tracking} />}
      </div>
    </li>
  );
}
