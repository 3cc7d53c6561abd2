/*
 * Renders the two read-only sections of a shop request's drawer: what is wanted, and who wants it
 * and where it should go. Both take the request as a prop and keep no state, so they show whatever
 * the caller last loaded. The customer section ends with the WhatsApp buttons, for which alone it
 * takes zemoraNumber.
 */
import { formatYen } from "../../../lib/money";
import type { ShopRequest } from "../../../older/shop-request";
import { CallLink } from "../../../staff/kit/ActionLink";
import { ExternalLink } from "../../../widgets/ExternalLink";
import { DrawerSection } from "./DrawerSection";
import { WhatsAppButtons } from "./WhatsAppButtons";

/**
 * Empty text hides its line, but the estimate is compared with null, so an estimate of 0 is still
 * printed.
 */
export const ProductFacts = ({ request }: { request: ShopRequest }) => (
  <DrawerSection title="Product">
    <p className="font-bold text-console-heading">{request.productName}</p>
    {request.productDescription && (
      <p className="whitespace-pre-line">{request.productDescription}</p>
    )}
    {request.productLink && (
      <ExternalLink href={request.productLink} className="underline">
        View Product Link
      </ExternalLink>
    )}
    {request.estimatedPriceJpy !== null && <p>Estimated: {formatYen(request.estimatedPriceJpy)}</p>}
  </DrawerSection>
);

type CustomerFactsProps = { request: ShopRequest; zemoraNumber: string };

export function CustomerFacts({ request, zemoraNumber }: CustomerFactsProps) {
  const { customerPhone, deliveryMethod, deliveryDistrict, deliveryCity } = request;
  // Only "collect" gets wording of its own; other methods appear as stored, so "courier_dhaka" is
  // shown in just that form.
  const isCollected = deliveryMethod === "collect";
  return (
    <DrawerSection title="Customer">
      <p className="font-bold text-console-heading">{request.customerName}</p>
      {customerPhone && (
        <p className="flex flex-wrap items-center gap-2">
          <CallLink phone={customerPhone} /> {customerPhone}
        </p>
      )}
      {request.customerEmail && <p>{request.customerEmail}</p>}
      <p>
        Delivery: <b>{isCollected ? "Collect at office" : deliveryMethod}</b>
        {deliveryDistrict && ` — ${deliveryDistrict}`}
        {deliveryCity && `, ${deliveryCity}`}
      </p>
      {request.deliveryAddress && <p className="whitespace-pre-line">{request.deliveryAddress}</p>}
      <WhatsAppButtons request={request} zemoraNumber={zemoraNumber} />
    </DrawerSection>
  );
}
