/*
 * Lays out everything known about one request, then links to its customer and order, its shop
 * listing and the panel that creates an order. Prices are turned into one-line sums: the instant
 * price comes from the estimate and the staff quote from the quoted price. Both give an empty text
 * when there is no such price.
 */
import { Link } from "react-router";
import { consolePaths } from "../../../base/paths";
import { formatTaka } from "../../../lib/money";
import { formatDateTime } from "../../../lib/time-text";
import { type ProxyRequest, quotedPrice } from "../../../proxy/request";
import { BUTTON_SECONDARY_CLASS } from "../../../staff/kit/button-classes";
import { CopyButton } from "../../../staff/kit/CopyButton";
import { FactList } from "../../../staff/kit/FactList";
import { OrderFromRequestPanel } from "./OrderFromRequestPanel";
import { ShopLinkLine } from "./ShopLinkLine";

function instantPrice({ estimate, pricingCategory }: ProxyRequest): string {
  if (!estimate) return "";
  const { itemBdt, deliveryBdt, feeBdt, totalBdt, rate } = estimate;
  // Null means the delivery cost is not known yet, which differs from 0: null reads "(to confirm)"
  // and 0 is printed as an amount.
  const delivery = deliveryBdt === null ? "(to confirm)" : formatTaka(deliveryBdt);
  const price = `item ${formatTaka(itemBdt)} + delivery ${delivery} + fee ${formatTaka(feeBdt)} = ${formatTaka(totalBdt)} · rate ${rate}`;
  // The category is added only if there is one, so the line doesn't end in a stray dot.
  return pricingCategory ? `${price} · ${pricingCategory}` : price;
}

function staffQuote(request: ProxyRequest): string {
  const quote = quotedPrice(request);
  if (!quote) return "";
  const { productCostBdt, feeBdt, shippingBdt, subtotalBdt } = quote;
  // Here 0 and a missing cost are treated alike and leave the part out. An item of 1000, a fee of
  // 200 and no delivery read as item + fee = subtotal.
  const delivery = shippingBdt ? ` + delivery ${formatTaka(shippingBdt)}` : "";
  return `item ${formatTaka(productCostBdt)} + fee ${formatTaka(feeBdt)}${delivery} = ${formatTaka(subtotalBdt)}`;
}

/**
 * The order here is the order handed to the list. Values may be empty, as with a request that has
 * no quote. A missing or zero creation time falls back to `now`.
 */
const factsOf = (request: ProxyRequest, now: number): [label: string, value: string][] => [
  ["Asked", formatDateTime(request.createdAt || now)],
  ["Address", request.buyerAddress],
  ["Email", request.buyerEmail],
  ["Variant", request.variant],
  ["Condition", request.condition],
  ["Customer notes", request.notes],
  ["Instant price", instantPrice(request)],
  ["Quote", staffQuote(request)],
  ["Quote note", request.quoteNote],
  ["Closed because", request.declineReason],
  ["Sold-out note", request.unavailableNote],
];

type RequestDetailsProps = { request: ProxyRequest; now: number; canManage: boolean };

export function RequestDetails({ request, now, canManage }: RequestDetailsProps) {
  // The customer, order and copy buttons each depend on their own value. Ids are encoded for the
  // links, because a character such as "/" would otherwise split the path.
  const { id, buyerId, buyerPhone, orderId, status } = request;
  return (
    <div className="grid grid-cols-1 gap-3 border-line border-t pt-3">
      <FactList idLabel="Request ID" id={id} facts={factsOf(request, now)} />
      <div className="flex flex-wrap items-center gap-2">
        {buyerId && (
          <Link
            to={consolePaths.customer(encodeURIComponent(buyerId))}
            className={BUTTON_SECONDARY_CLASS}
          >
            Customer page
          </Link>
        )}
        {orderId && (
          <Link
            to={consolePaths.order(encodeURIComponent(orderId))}
            className={BUTTON_SECONDARY_CLASS}
          >
            Open the order
          </Link>
        )}
        {buyerPhone && (
          <CopyButton text={buyerPhone} copiedText="Copied ✓">
            Copy {buyerPhone}
          </CopyButton>
        )}
        {status === "accepted" && <span className="text-console-muted">Became an order</span>}
      </div>
      <ShopLinkLine request={request} />
      <OrderFromRequestPanel request={request} canManage={canManage} />
    </div>
  );
}
