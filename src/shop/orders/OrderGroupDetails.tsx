/*
 * Puts together the page for one checkout: heading, summary, payment options, a card for each
 * order and a help box. The products and the current time are fetched once here and handed down to
 * the cards. The order id from the URL doesn't limit what is shown; it only picks the card to
 * scroll to when the URL ends in "#tracking".
 */
import { useEffect } from "react";
import { useLocation } from "react-router";
import { useLang } from "../../base/lang";
import { formatLongDhakaDate } from "../../lib/dhaka-dates";
import { useNow } from "../../lib/hooks";
import { whatsappLink } from "../../lib/phone";
import { OrderInvoiceLink } from "../../order/InvoiceLink";
import type { ShopOrderGroup } from "../../order/order-group";
import { SUPPORT_WHATSAPP_BD } from "../../order/support-numbers";
import { buttonClass } from "../../widgets/button-class";
import { ExternalLink } from "../../widgets/ExternalLink";
import { useShopProductsById } from "../live-products";
import { GroupPayBox } from "./GroupPayBox";
import { OrderCard, orderCardId } from "./OrderCard";
import { OrderGroupSummary } from "./OrderGroupSummary";

type OrderGroupDetailsProps = {
  group: ShopOrderGroup;
  /** The order that the URL names. */
  orderId: string;
};

/** The details of a checkout: payment, and the progress of each parcel. */
export function OrderGroupDetails({ group, orderId }: OrderGroupDetailsProps) {
  const { bn, t } = useLang();
  const now = useNow();
  const { ref, orders, placedAtMs } = group;
  const products = useShopProductsById(orders.map(({ itemId }) => itemId));
  const { hash } = useLocation();

  // Runs after the cards are in the page, so the element can be found; for order "a" its id is
  // "track-a". If no card has that id, nothing happens. Since only the hash and the order id are
  // dependencies, later updates of the group don't pull the buyer back to the card.
  useEffect(() => {
    if (hash === "#tracking") document.getElementById(orderCardId(orderId))?.scrollIntoView();
  }, [hash, orderId]);

  // On phones, the summary and the help box carry a higher CSS order than the rest, so they move
  // below the cards while keeping their sequence. An order's place is passed only when there are
  // several, counted from 1.
  return (
    <div className="grid grid-cols-1 gap-4">
      <div className="flex items-start justify-between gap-3">
        <div>
          <h1 className="text-xl">{t("Order details", "অর্ডারের বিস্তারিত")}</h1>
          <p className="text-muted text-sm">
            {t("Ordered on", "অর্ডারের তারিখ")}{" "}
            {placedAtMs ? formatLongDhakaDate(placedAtMs, bn) : "—"}
            {" · "}
            {t("Order", "অর্ডার")} <span className="whitespace-nowrap">{ref}</span>
          </p>
        </div>
        <OrderInvoiceLink group={group} className={buttonClass("plain", "small")} />
      </div>
      <OrderGroupSummary group={group} />
      <GroupPayBox group={group} />
      {orders.map((order, at) => (
        <OrderCard
          key={order.id}
          order={order}
          product={products.get(order.itemId)}
          place={orders.length > 1 ? { number: at + 1, of: orders.length } : undefined}
          now={now}
        />
      ))}
      <HelpBox orderRef={ref} />
    </div>
  );
}

function HelpBox({ orderRef }: { orderRef: string }) {
  const { t } = useLang();
  // The prefilled message names the order and is in English whatever language the page has.
  // Without a link, the box keeps its text and drops the button.
  const whatsApp = whatsappLink(
    SUPPORT_WHATSAPP_BD,
    `Hi Zemora, I need help with order ${orderRef}.`,
  );
  return (
    <div className="flex flex-wrap items-center justify-between gap-3 rounded-card bg-alt max-md:order-1 p-4 text-sm">
      <p>
        <b>{t("Need help with this order?", "এই অর্ডার নিয়ে সাহায্য দরকার?")}</b>
        <br />
        {t(
          "Message Zemora on WhatsApp with your order number.",
          "আপনার অর্ডার নম্বর দিয়ে WhatsApp-এ Zemora-কে মেসেজ করুন।",
        )}
      </p>
      {whatsApp && (
        <ExternalLink href={whatsApp} className={buttonClass("plain")}>
          WhatsApp Zemora
        </ExternalLink>
      )}
    </div>
  );
}
