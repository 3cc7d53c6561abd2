/*
 * Shows a card with which a seller can write to Zemora about one order. Before the order has left,
 * the words are about late shipping and missing stock, afterwards about problems in general. The
 * WhatsApp link opens with a message that names the order and its item.
 */
import { CONTACT_INFO } from "../../../base/contact-info";
import { useLang } from "../../../base/lang";
import type { Order } from "../../../order/order";
import { orderShortRef } from "../../../order/order-ref";
import { isAt, ORDER_STATUSES_TO_SHIP, UNPAID_ORDER_STATUSES } from "../../../order/status";
import { buttonClass } from "../../../widgets/button-class";
import { ExternalLink } from "../../../widgets/ExternalLink";
import { buyerWhatsAppLink } from "../buyer-contact";

/**
 * Unpaid orders count too, as their stock can also run out before they ship. A status outside both
 * lists gets the general wording. The heading and the paragraph ask this same function, so they
 * can't disagree.
 */
const isStillHere = (order: Order): boolean =>
  isAt(UNPAID_ORDER_STATUSES, order) || isAt(ORDER_STATUSES_TO_SHIP, order);

/** Contact options for sellers who have a problem with an order. */
export function HelpCard({ order }: { order: Order }) {
  const { t } = useLang();
  // `buyerWhatsAppLink` is used here with Zemora's own number. It gives null for a number it can't
  // make a link of, and the `??` then falls back to the fixed contact link.
  return (
    <section className="grid grid-cols-1 justify-items-start gap-2 rounded-card border border-line bg-alt p-4">
      <h2 className="text-base">
        {isStillHere(order)
          ? t("Can’t ship on time, or out of stock?", "সময়মতো পাঠাতে পারছেন না, বা স্টক শেষ?")
          : t("A problem with this order?", "এই অর্ডারে কোনো সমস্যা?")}
      </h2>
      <p className="text-sm">
        {isStillHere(order)
          ? t(
              "Tell Zemora before the ship-by time — we inform the buyer and protect your rating.",
              "পাঠানোর শেষ সময়ের আগেই জানান। ক্রেতাকে আমরা জানাব, আপনার রেটিংও ঠিক থাকবে।",
            )
          : t(
              "Tell Zemora what happened — we help with the courier, the buyer and your money.",
              "কী হয়েছে জানান। কুরিয়ার, ক্রেতা ও আপনার টাকা — সব বিষয়ে আমরা সাহায্য করব।",
            )}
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
        {t("WhatsApp Zemora", "WhatsApp-এ Zemora-কে লিখুন")}
      </ExternalLink>
    </section>
  );
}
