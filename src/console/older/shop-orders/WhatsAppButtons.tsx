/*
 * Offers links that open WhatsApp with a text fitting the state of a shop request, to the customer
 * and, once assigned, to the traveler. The status decides which text is built; where a needed
 * detail is missing, the link is left out instead of sending a half-empty message. Nothing is sent
 * or stored here, so these links don't move the request on. A plain chat link remains for any
 * customer with a phone number.
 */
import { Link } from "react-router";
import { consolePaths } from "../../../base/paths";
import type { ShopRequest } from "../../../older/shop-request";
import {
  buildShopItemPurchasedMessage,
  buildShopPaymentReceivedMessage,
  buildShopQuoteMessage,
  buildShopShippedMessage,
  buildShopTravelerFoundMessage,
  buildTravelerAssignmentMessage,
} from "../../../older/shop-request-messages";
import { whatsAppChat } from "../../../older/whatsapp";
import { ActionLink } from "../../../staff/kit/ActionLink";

/** Warns if there is no number that customers could pay to. */
export const NumberMissing = () => (
  <p className="text-live">
    Customers can’t be told where to pay: enter the WhatsApp number in{" "}
    <Link to={consolePaths.settings} className="underline">
      Settings
    </Link>{" "}
    first.
  </p>
);

type Message = { label: string; text: string };

/** The message that fits the request's status. */
function messageToCustomer(request: ShopRequest, zemoraNumber: string): Message | null {
  const { totalAmountBdt, travelerName } = request;
  // The builders expect the id under the name orderId, so it is added here once for all cases.
  const about = { ...request, orderId: request.id };
  switch (request.status) {
    case "quote_sent":
      // Without a total or a number to pay to, the quote would be of no use to the customer, so
      // there is no message. A total of 0 counts as missing. The single parts fall back to 0, so a
      // missing part doesn't hold back a quote that has a total.
      return totalAmountBdt && zemoraNumber
        ? {
            label: "💬 Send Quote via WhatsApp",
            text: buildShopQuoteMessage({
              ...about,
              quotedPriceJpy: request.quotedPriceJpy ?? 0,
              itemBdt: request.quotedPriceBdt ?? 0,
              zemoraFeeBdt: request.zemoraFeeBdt ?? 0,
              deliveryFeeBdt: request.deliveryFeeBdt ?? 0,
              totalBdt: totalAmountBdt,
              zemoraNumber,
            }),
          }
        : null;
    case "payment_confirmed":
      return {
        label: "💬 Notify Customer: Payment Received",
        text: buildShopPaymentReceivedMessage(about),
      };
    // If no name is stored, the text speaks of "our carrier", so the sentence still reads well.
    case "traveler_assigned":
      return {
        label: "💬 Notify Customer: Traveler Found",
        text: buildShopTravelerFoundMessage({
          ...about,
          travelerName: travelerName || "our carrier",
        }),
      };
    case "item_purchased":
      return {
        label: "💬 Notify Customer: Item Purchased",
        text: buildShopItemPurchasedMessage(about),
      };
    // Both statuses share one text, so staff can already announce the delivery while the parcel is
    // at the hub.
    case "arrived_at_hub":
    case "out_for_delivery":
      return {
        label: "💬 Notify Customer: Out for Delivery",
        text: buildShopShippedMessage(about),
      };
    // Other statuses, such as payment_pending or cancelled, have no prepared text, which leaves
    // the customer with the plain chat link.
    default:
      return null;
  }
}

type WhatsAppButtonsProps = { request: ShopRequest; zemoraNumber: string };

/** Opens WhatsApp with a prepared message, which staff then send. */
export function WhatsAppButtons({ request, zemoraNumber }: WhatsAppButtonsProps) {
  const { customerPhone, travelerPhone, status, totalAmountBdt } = request;
  const message = messageToCustomer(request, zemoraNumber);
  // Ends up as the finished text only if the status fits and a phone number is there; otherwise it
  // is falsy and the link is left out.
  const toTraveler =
    status === "traveler_assigned" &&
    travelerPhone &&
    buildTravelerAssignmentMessage({
      ...request,
      orderId: request.id,
      zemoraNumber,
      travelerName: request.travelerName || "Carrier",
      quotedPriceJpy: request.quotedPriceJpy ?? 0,
    });
  // The "jp" argument makes whatsAppChat read the traveler's number as Japanese, so 090-1234-5678
  // becomes 819012345678; customers' numbers go without it. The warning below explains to staff
  // why a quoted request offers no quote link when the number to pay to isn't set.
  return (
    <>
      <div className="flex flex-wrap gap-2">
        {customerPhone && message && (
          <ActionLink to={whatsAppChat(customerPhone, message.text)}>{message.label}</ActionLink>
        )}
        {toTraveler && (
          <ActionLink to={whatsAppChat(travelerPhone, toTraveler, "jp")}>
            💬 Send Order Details to Traveler
          </ActionLink>
        )}
        {customerPhone && (
          <ActionLink to={whatsAppChat(customerPhone)}>📱 Open WhatsApp Chat</ActionLink>
        )}
      </div>
      {status === "quote_sent" && totalAmountBdt && !zemoraNumber && <NumberMissing />}
    </>
  );
}
