import { Copy, LockKeyhole, MapPin, MessageCircle, Phone } from "lucide-react";
import { telLink } from "../../../lib/phone";
import { useCopied } from "../../../lib/use-copied";
import type { Order } from "../../../order/order";
import { ENDED_ORDER_STATUSES, isAt } from "../../../order/status";
import { buttonClass } from "../../../widgets/button-class";
import { ExternalLink } from "../../../widgets/ExternalLink";
import {
  addressMapLink,
  addressProblem,
  buyerGreetingMessage,
  buyerWhatsAppLink,
  shippingLabelText,
} from "../buyer-contact";
import { isBuyerShown } from "../fulfilment";
import { OrderPanel } from "./OrderPanel";

/** The recipient, visible once the order can be shipped. */
export const ShipTo = ({ order, storeName }: { order: Order; storeName: string }) => (
  <OrderPanel title="Ship to">
    {isBuyerShown(order) ? (
      <Receiver order={order} storeName={storeName} />
    ) : (
      <Hidden order={order} />
    )}
  </OrderPanel>
);

const Receiver = ({ order, storeName }: { order: Order; storeName: string }) =>
  order.japanSale ? (
    <p>The Zemora Japan office. Zemora sends it on to the buyer.</p>
  ) : (
    <Buyer order={order} storeName={storeName} />
  );

const Hidden = ({ order }: { order: Order }) => (
  <div className="rounded-card border border-line-strong border-dashed px-4 py-6 text-center">
    <LockKeyhole size={24} aria-hidden="true" className="mx-auto text-muted" />
    <p className="mt-2 font-semibold">
      {isAt(ENDED_ORDER_STATUSES, order)
        ? "Hidden — this order is closed"
        : "Shown after Zemora confirms payment"}
    </p>
    <p className="mt-1 text-muted text-sm">
      Name, phone and full address appear here, ready to print on the packing slip.
    </p>
  </div>
);

function Buyer({ order, storeName }: { order: Order; storeName: string }) {
  const { buyerName, buyerPhone, buyerAddress, buyerNote } = order;
  const address = buyerAddress.trim();
  return (
    <>
      <div className="grid gap-1">
        <p className="font-bold text-lg">{buyerName || "—"}</p>
        <p className="font-mono text-base">{buyerPhone || "—"}</p>
        <p className={address ? "whitespace-pre-line" : "font-semibold text-warning"}>
          {address || addressProblem(order)}
        </p>
      </div>
      <Ways order={order} storeName={storeName} />
      {buyerNote && (
        <p className="whitespace-pre-line rounded-card border border-warning-line bg-warning-tint px-3 py-2 text-sm">
          <b>Buyer note:</b> {buyerNote}
        </p>
      )}
      <p className="text-muted text-xs">
        Use these details only for this delivery. Sharing or reusing buyer contact details is not
        allowed.
      </p>
    </>
  );
}

function Ways({ order, storeName }: { order: Order; storeName: string }) {
  const { copied, copy } = useCopied(1_600);
  const call = telLink(order.buyerPhone);
  const chat = buyerWhatsAppLink(order.buyerPhone, buyerGreetingMessage(order, storeName));
  const address = order.buyerAddress.trim();
  const look = buttonClass("plain", "small");
  return (
    <div className="grid grid-cols-2 gap-2">
      {call && (
        <a href={call} className={look}>
          <Phone size={16} aria-hidden="true" />
          Call
        </a>
      )}
      {chat && (
        <ExternalLink href={chat} className={look}>
          <MessageCircle size={16} aria-hidden="true" />
          WhatsApp
        </ExternalLink>
      )}
      <button type="button" onClick={() => copy(shippingLabelText(order))} className={look}>
        <Copy size={16} aria-hidden="true" />
        {copied ? "Copied" : "Copy address"}
      </button>
      {address && (
        <ExternalLink href={addressMapLink(address)} className={look}>
          <MapPin size={16} aria-hidden="true" />
          Map
        </ExternalLink>
      )}
    </div>
  );
}
