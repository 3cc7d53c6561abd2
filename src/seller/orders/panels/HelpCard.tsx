import { CONTACT_INFO } from "../../../base/contact-info";
import type { Order } from "../../../order/order";
import { orderShortRef } from "../../../order/order-ref";
import { isAt, ORDER_STATUSES_TO_SHIP, UNPAID_ORDER_STATUSES } from "../../../order/status";
import { buttonClass } from "../../../widgets/button-class";
import { ExternalLink } from "../../../widgets/ExternalLink";
import { buyerWhatsAppLink } from "../buyer-contact";

const isStillHere = (order: Order): boolean =>
  isAt(UNPAID_ORDER_STATUSES, order) || isAt(ORDER_STATUSES_TO_SHIP, order);

/** Contact options for sellers who have a problem with an order. */
export const HelpCard = ({ order }: { order: Order }) => (
  <section className="grid grid-cols-1 justify-items-start gap-2 rounded-card border border-line bg-alt p-4">
    <h2 className="text-base">
      {isStillHere(order) ? "Can’t ship on time, or out of stock?" : "A problem with this order?"}
    </h2>
    <p className="text-sm">
      {isStillHere(order)
        ? "Tell Zemora before the ship-by time — we inform the buyer and protect your rating."
        : "Tell Zemora what happened — we help with the courier, the buyer and your money."}
    </p>
    <ExternalLink
      href={
        buyerWhatsAppLink(
          CONTACT_INFO.bdPhone,
          `Zemora seller: problem with order ${orderShortRef(order.id)}, ${order.itemTitle}`,
        ) ?? CONTACT_INFO.bdWhatsAppHref
      }
      className={buttonClass("plain", "small")}
    >
      WhatsApp Zemora
    </ExternalLink>
  </section>
);
