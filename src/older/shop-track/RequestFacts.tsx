/*
 * Shows the details of a request as labelled facts, and its courier tracking in a panel of its
 * own. Facts without a value, such as a missing total or address, are left out. The status and the
 * received amount together decide whether the total is called paid. For a collection, the office
 * takes the place of the customer's address.
 */
import type { ReactNode } from "react";
import { formatTaka } from "../../lib/money";
import { OPERATOR_DETAILS } from "../../platform/operator";
import { ExternalLink } from "../../widgets/ExternalLink";
import { Panel } from "../../widgets/Panel";
import { courierSite } from "../courier-sites";
import { isPast, type ShopRequest, shopRequestStyle } from "../shop-request";

/**
 * Must be used inside a `dl`, where HTML allows a `div` around each pair of term and description.
 */
const Fact = ({ label, children }: { label: string; children: ReactNode }) => (
  <div className="wrap-anywhere">
    <dt className="font-bold text-muted text-xs tracking-wider">{label}</dt>
    <dd className="mt-0.5">{children}</dd>
  </div>
);

/**
 * A collection has no courier, so it returns first. Otherwise an empty courier name falls back to
 * the method: "redx" becomes "🚚 REDX".
 */
function deliveryText({ deliveryMethod, courierName }: ShopRequest): string {
  if (deliveryMethod === "collect") return "🏪 Collect at office";
  const icon = deliveryMethod === "redx" ? "🚚" : "🛵";
  return `${icon} ${(courierName || deliveryMethod).toUpperCase()}`;
}

const { dhakaStreet, dhakaArea, dhakaPostalCode } = OPERATOR_DETAILS;
/**
 * Skips empty parts so that they leave no blank lines. The line breaks show because the address is
 * rendered with `whitespace-pre-line`.
 */
const OFFICE_LINES = [dhakaStreet, dhakaArea, dhakaPostalCode].filter(Boolean).join("\n");

function Destination({ request }: { request: ShopRequest }) {
  const { deliveryMethod, deliveryDistrict, deliveryCity, deliveryAddress } = request;
  const isCollected = deliveryMethod === "collect";
  // Filtering avoids a stray comma when only the district or the city is known.
  const town = [deliveryDistrict, deliveryCity].filter(Boolean).join(", ");
  // The town alone isn't shown: without a street address, the whole fact is left out. If the town
  // is empty, the text starts with a line break, which `trim` removes below.
  const address = isCollected ? OFFICE_LINES : deliveryAddress && `${town}\n${deliveryAddress}`;
  return (
    address && (
      <Fact label={isCollected ? "COLLECT AT" : "DELIVER TO"}>
        <span className="whitespace-pre-line">{address.trim()}</span>
      </Fact>
    )
  );
}

/** The ordered item, its price and the delivery address. */
export function RequestFacts({ request }: { request: ShopRequest }) {
  const { status, productName, totalAmountBdt, paymentAmount, trackingNumber } = request;
  // A received amount that was never entered counts as infinite, so the status alone decides. An
  // entered 5,000 of 11,935 is a part payment, and so is an entered 0.
  const isPartPaid = (paymentAmount ?? Number.POSITIVE_INFINITY) < (totalAmountBdt ?? 0);
  // A cancelled request is past no step, so its label stays "TOTAL" even if it was paid.
  const isPaid = isPast(status, "payment_pending") && !isPartPaid;
  return (
    <Panel title="Current Status" className="bg-white">
      <p className="mb-4 flex items-center gap-2 font-semibold">
        <span
          aria-hidden="true"
          className="size-2.5 shrink-0 rounded-full bg-success motion-safe:animate-pulse"
        />
        {shopRequestStyle(status).label}
      </p>
      <dl className="grid gap-4">
        <Fact label="PRODUCT">{productName}</Fact>
        {Boolean(totalAmountBdt) && (
          <Fact label={isPaid ? "TOTAL PAID" : "TOTAL"}>
            <b className="text-xl tabular-nums">{formatTaka(totalAmountBdt ?? 0)}</b>
          </Fact>
        )}
        <Fact label="DELIVERY">
          {deliveryText(request)}
          {trackingNumber && (
            <span className="ml-2 inline-block rounded-card bg-alt px-2 font-mono text-sm">
              {trackingNumber}
            </span>
          )}
        </Fact>
        <Destination request={request} />
      </dl>
    </Panel>
  );
}

/**
 * Renders nothing until there is a tracking number.
 */
export function CourierTracking({
  request: { courierName, trackingNumber },
}: {
  request: ShopRequest;
}) {
  // The number is shown for any courier, but the link needs a courier whose site is known.
  const site = courierSite(courierName);
  return (
    trackingNumber && (
      <Panel title="Courier Tracking" className="bg-white">
        <p className="wrap-anywhere">
          {courierName.toUpperCase() || "Courier"}: <b>{trackingNumber}</b>
        </p>
        {site && (
          <ExternalLink
            href={site.url}
            className="inline-flex min-h-11 items-center font-semibold underline"
          >
            Track on {site.name}
          </ExternalLink>
        )}
      </Panel>
    )
  );
}
