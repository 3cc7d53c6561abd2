/*
 * Shows where the parcel goes and, when the buyer may be seen, the ways to reach them. The order
 * leads to one of three views: the Zemora office in Japan, the buyer's details, or a notice in
 * their place. The buyer's name, phone, address and note are read only below the second view, so
 * the choice between the views is what keeps them from the seller's screen.
 */
import { Copy, LockKeyhole, MapPin, MessageCircle, Phone } from "lucide-react";
import { useLang } from "../../../base/lang";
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

/** The recipient. A buyer is shown once the order can be shipped. */
export function ShipTo({ order, storeName }: { order: Order; storeName: string }) {
  const { t } = useLang();
  // The order of the tests matters. A running sale from Japan is caught first, so its buyer isn't
  // shown whatever `isBuyerShown` says. Once ended, it goes on to the second test like other
  // orders.
  return (
    <OrderPanel title={t("Ship to", "যেখানে পাঠাবেন")}>
      {order.japanSale && !isAt(ENDED_ORDER_STATUSES, order) ? (
        <p>
          {t(
            "The Zemora Japan office. Zemora sends it on to the buyer.",
            "Zemora-র জাপান অফিস। সেখান থেকে Zemora ক্রেতার কাছে পাঠাবে।",
          )}
        </p>
      ) : isBuyerShown(order) ? (
        <Buyer order={order} storeName={storeName} />
      ) : (
        <Hidden order={order} />
      )}
    </OrderPanel>
  );
}

/**
 * Stands in for the details and gives the reason. Ended orders are told apart first, since telling
 * the seller to wait for a payment would make no sense for them.
 */
function Hidden({ order }: { order: Order }) {
  const { t } = useLang();
  return (
    <div className="rounded-card border border-line-strong border-dashed px-4 py-6 text-center">
      <LockKeyhole size={24} aria-hidden="true" className="mx-auto text-muted" />
      <p className="mt-2 font-semibold">
        {isAt(ENDED_ORDER_STATUSES, order)
          ? t("Hidden — this order is closed", "দেখানো হচ্ছে না — অর্ডারটি শেষ")
          : t("Shown after Zemora confirms payment", "Zemora পেমেন্ট কনফার্ম করলে দেখবেন")}
      </p>
      <p className="mt-1 text-muted text-sm">
        {t(
          "Name, phone and full address appear here, ready to print on the packing slip.",
          "নাম, ফোন ও পুরো ঠিকানা এখানে আসবে, প্যাকিং স্লিপে প্রিন্টও করা যাবে।",
        )}
      </p>
    </div>
  );
}

function Buyer({ order, storeName }: { order: Order; storeName: string }) {
  const { t, say } = useLang();
  const { buyerName, buyerPhone, buyerAddress, buyerNote } = order;
  // An address of blanks counts as none. The paragraph then turns into a warning with the text of
  // `addressProblem`, which for a shop order begins with "No address entered".
  const address = buyerAddress.trim();
  // `whitespace-pre-line` keeps the line breaks that the buyer typed, so "House 4, Road 5," and
  // "Dhanmondi, Dhaka" stay on two lines. The note needs it for the same reason.
  return (
    <>
      <div className="grid gap-1">
        <p className="font-bold text-lg">{buyerName || "—"}</p>
        <p className="font-mono text-base">{buyerPhone || "—"}</p>
        <p className={address ? "whitespace-pre-line" : "font-semibold text-warning"}>
          {address || say(addressProblem(order))}
        </p>
      </div>
      <Ways order={order} storeName={storeName} />
      {buyerNote && (
        <p className="whitespace-pre-line rounded-card border border-warning-line bg-warning-tint px-3 py-2 text-sm">
          <b>{t("Buyer note:", "ক্রেতার নোট:")}</b> {buyerNote}
        </p>
      )}
      <p className="text-muted text-xs">
        {t(
          "Use these details only for this delivery. Sharing or reusing buyer contact details is not allowed.",
          "এই তথ্য শুধু এই ডেলিভারির জন্য। ক্রেতার নম্বর বা ঠিকানা কাউকে দেওয়া বা পরে ব্যবহার করা যাবে না।",
        )}
      </p>
    </>
  );
}

/**
 * Offers only the ways that the order's details allow. Without a call link, a chat link or an
 * address that button is left out, while the copy button is there in each case.
 */
function Ways({ order, storeName }: { order: Order; storeName: string }) {
  const { t } = useLang();
  const { copied, copy } = useCopied(1_600);
  const call = telLink(order.buyerPhone);
  // Null for a number that gives no WhatsApp link, such as "1234567". "+880 1711-000001" gives a
  // link to 8801711000001 that carries the greeting as its text.
  const chat = buyerWhatsAppLink(order.buyerPhone, buyerGreetingMessage(order, storeName));
  // Needed only for the map. The copy button passes the whole order instead, because
  // `shippingLabelText` puts the phone and the order number around the address.
  const address = order.buyerAddress.trim();
  const look = buttonClass("plain", "small");
  return (
    <div className="grid grid-cols-2 gap-2">
      {call && (
        <a href={call} className={look}>
          <Phone size={16} aria-hidden="true" />
          {t("Call", "ফোন করুন")}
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
        {copied ? t("Copied", "কপি হয়েছে") : t("Copy address", "ঠিকানা কপি করুন")}
      </button>
      {address && (
        <ExternalLink href={addressMapLink(address)} className={look}>
          <MapPin size={16} aria-hidden="true" />
          {t("Map", "ম্যাপ")}
        </ExternalLink>
      )}
    </div>
  );
}
