/*
 * Tells staff where a request's shop listing stands. A live one gets its price, a link and, if the
 * phone number can be used, a WhatsApp message with the link; otherwise a sentence says why it is
 * not in the shop.
 */
import { formatTaka } from "../../../lib/money";
import { whatsAppNumberFromPhone, whatsappLink } from "../../../lib/phone";
import { type ProxyRequest, quotedPrice } from "../../../proxy/request";
import { liveListing } from "../../../proxy/shop-listing";
import { BUTTON_SECONDARY_CLASS } from "../../../staff/kit/button-classes";
import { ExternalLink } from "../../../widgets/ExternalLink";
import { shopLinkWhatsappText } from "./customer-texts";

/** Shows whether the requested item is listed in the shop for everybody. */
export function ShopLinkLine({ request }: { request: ProxyRequest }) {
  const { listing, buyerName, buyerPhone, productTitle: title } = request;
  // No listing at all shows nothing, unlike a listing that isn't live, which gets an explanation.
  if (!listing) return null;
  const live = liveListing(request);
  if (!live) return <p className="text-console-muted">{whyNotListed(listing, request)}</p>;
  // Without a usable number only the send button is missing; the price and the link remain. In the
  // message, `live` is spread last, so its fields win over others of the same name.
  const number = whatsAppNumberFromPhone(buyerPhone);
  return (
    <div className="flex flex-wrap items-center gap-2">
      <p className="tabular-nums">In the shop · {formatTaka(live.priceBdt)}</p>
      <ExternalLink href={live.url} className={BUTTON_SECONDARY_CLASS}>
        Open
      </ExternalLink>
      {number && (
        <ExternalLink
          href={whatsappLink(number, shopLinkWhatsappText({ buyerName, title, ...live }))}
          className={BUTTON_SECONDARY_CLASS}
        >
          Send link on WhatsApp
        </ExternalLink>
      )}
    </div>
  );
}

function whyNotListed(
  { status, reason }: NonNullable<ProxyRequest["listing"]>,
  request: ProxyRequest,
): string {
  // Checked first, so a draft gets this text whatever its `reason` is.
  if (status === "draft") return "In Rudar'u Rovad as a draft — add a photo to publish it.";
  // Asks for a price only while there is none. Once quoted, `delivery_unknown` gets the general
  // text.
  return reason === "delivery_unknown" && !quotedPrice(request)
    ? "Not in the shop: delivery needs your price first."
    : "Not added to the shop.";
}
