import { CONTACT_INFO } from "../../../base/contact-info";
import type { Order } from "../../../order/order";
import { orderShortRef } from "../../../order/order-ref";
import { buttonClass } from "../../../widgets/button-class";
import { ExternalLink } from "../../../widgets/ExternalLink";
import { buyerWhatsAppLink } from "../buyer-contact";

/** For whoever can't send an order as promised. */
export const HelpCard = ({ order: { id } }: { order: Order }) => (
  <section className="grid grid-cols-1 justify-items-start gap-2 rounded-card border border-line bg-alt p-4">
    <h2 className="text-base">Can’t ship on time, or out of stock?</h2>
    <p className="text-sm">
      Tell Zemora before the ship-by time — we inform the buyer and protect your rating.
    </p>
    <ExternalLink
      href={
        buyerWhatsAppLink(
          CONTACT_INFO.bdPhone,
          `Zemora seller: problem with order ${orderShortRef(id)}`,
        ) ?? CONTACT_INFO.bdWhatsAppHref
      }
      className={buttonClass("plain", "small")}
    >
      WhatsApp Zemora
    </ExternalLink>
  </section>
);
