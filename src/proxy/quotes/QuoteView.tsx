import type { User } from "firebase/auth";
import { PrivateHead } from "../../base/PrivateHead";
import { formatYen } from "../../lib/money";
import { whatsappLink } from "../../lib/phone";
import { SUPPORT_WHATSAPP_BD } from "../../order/support-numbers";
import { ExternalLink } from "../../widgets/ExternalLink";
import { Notice } from "../../widgets/Notice";
import { type ProxyRequest, quotedPrice } from "../request";
import { ShopLinkCard } from "../ShopLinkCard";
import { sampleOf } from "../shop-listing";
import { AcceptedOrderBox } from "./AcceptedOrderBox";
import { QuoteDecision } from "./QuoteDecision";
import { PriceLine, QuotePrice } from "./QuotePrice";
import { SampleImage } from "./SampleImage";
import { StatusPill } from "./StatusPill";
import { QUESTION_SENT } from "./texts";

const CARD = "rounded-card border border-line bg-white p-4 md:p-6";

type QuoteViewProps = { user: User; request: ProxyRequest };

export function QuoteView({ user, request }: QuoteViewProps) {
  const { id, productId, productTitle, marketplace, quantity, jpyPrice, quoteNote } = request;
  const price = quotedPrice(request);
  const sample = sampleOf(request);
  return (
    <div className="grid grid-cols-1 gap-4">
      <PrivateHead title={`Quote ${id} — Zemora`} description="Your Zemora Zem Proxy quote." />
      <h1 className="text-lg md:text-xl">Quote for {id}</h1>
      <ShopLinkCard request={request} />
      <div className="flex flex-wrap items-center gap-x-6 gap-y-2 text-sm">
        <p className="text-muted">Related request {id}</p>
        <p className="flex items-center gap-2">
          Status <StatusPill status={request.status} />
        </p>
      </div>
      <div className="grid items-start gap-4 md:grid-cols-2">
        <section className={CARD}>
          <h2 className="text-base">Quoted item</h2>
          <div className="mt-3 flex gap-4">
            <SampleImage sample={sample} />
            <div className="grid min-w-0 content-start gap-1 text-sm">
              <p className="font-semibold text-base">{sample?.title ?? productTitle}</p>
              {productId && <p className="text-muted">Product ID: {productId}</p>}
              <p>Marketplace: {marketplace}</p>
              <p>Quantity: {quantity}</p>
              <p>Japanese listed price: {formatYen(jpyPrice)}</p>
            </div>
          </div>
        </section>
        <section className={CARD}>
          <h2 className="mb-3 text-base">Quote breakdown</h2>
          {price ? (
            <>
              <QuotePrice price={price}>
                <PriceLine name="Japanese product price">{formatYen(jpyPrice)}</PriceLine>
              </QuotePrice>
              {quoteNote && <p className="mt-3 whitespace-pre-line text-sm">{quoteNote}</p>}
              <p className="mt-3 text-muted text-sm">
                The sourcing subtotal covers the product cost and Zemora Proxy service fee. Shipping
                and applicable customs charges, when not already included, will be confirmed
                separately.
              </p>
            </>
          ) : (
            <p className="text-muted text-sm">
              Zemora has not prepared a quote for this request yet.
            </p>
          )}
        </section>
      </div>
      <StatusNotice request={request} />
      <QuoteDecision user={user} request={request} />
    </div>
  );
}

function StatusNotice({ request: { status, orderId } }: { request: ProxyRequest }) {
  if (status === "clarification_requested") {
    return (
      <Notice tone="info" role="status">
        {QUESTION_SENT}
      </Notice>
    );
  }
  if (status === "declined") {
    return (
      <Notice tone="warning" role="status">
        This quote was declined. No order was created for this request.
      </Notice>
    );
  }
  if (status !== "accepted" || !orderId) return null;
  const ref = orderId.slice(0, 8).toUpperCase();
  return (
    <section aria-label="Your order" className="grid max-w-2xl gap-3">
      <Notice tone="success" role="status">
        This quote was accepted. Order {orderId} has been created and Zemora will follow up on
        payment.
      </Notice>
      <AcceptedOrderBox orderId={orderId} />
      <ExternalLink
        href={whatsappLink(
          SUPPORT_WHATSAPP_BD,
          `Hi Zemora, I'd like to confirm payment for order #${ref}.`,
        )}
        className="inline-flex min-h-11 items-center justify-self-start font-medium text-sm underline underline-offset-2 hover:no-underline"
      >
        Message us on WhatsApp
      </ExternalLink>
    </section>
  );
}
