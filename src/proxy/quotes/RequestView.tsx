import { Circle, CircleCheck, CircleDot, type LucideIcon } from "lucide-react";
import { Link } from "react-router";
import { accountPaths, proxyPaths } from "../../base/paths";
import { SERVICE_BADGES } from "../../base/tokens";
import { formatYen } from "../../lib/money";
import { ownValue } from "../../lib/records";
import { buttonClass } from "../../widgets/button-class";
import { Notice } from "../../widgets/Notice";
import { isWaitingForCustomer, type ProxyRequest, quotedPrice } from "../request";
import {
  REQUEST_STATUS_EXPLANATIONS,
  requestProgressSteps,
  type StepState,
} from "../request-status";
import { ShopLinkCard } from "../ShopLinkCard";
import { photoOf, titleOf } from "../shop-listing";
import { QuotePrice } from "./QuotePrice";
import { RequestPhoto } from "./RequestPhoto";
import { StatusPill } from "./StatusPill";
import { closedText } from "./texts";

const CARD = "rounded-card border border-line p-4 md:p-6";
const BADGE = SERVICE_BADGES.proxy;

export function RequestView({ request }: { request: ProxyRequest }) {
  const { id, status, batchSize, orderId } = request;
  const closed = closedText(request);
  return (
    <div className="grid gap-4">
      <div>
        <p
          className="inline-block rounded-full px-2.5 py-1 font-semibold text-xs"
          style={{ color: BADGE.text, background: BADGE.bg }}
        >
          {BADGE.label}
        </p>
        <h1 className="mt-2 text-xl">Sourcing Request Received</h1>
        {batchSize > 1 && (
          <p className="mt-1">
            You sent {batchSize} items together. Each one gets its own confirmed price, so you can
            accept the ones you want.{" "}
            <Link to={accountPaths.quotes} className="font-medium text-proxy-ink underline">
              See all in My quotes
            </Link>
          </p>
        )}
        <div className="mt-2 flex flex-wrap items-center gap-x-6 gap-y-2 text-sm">
          <p className="text-muted">Request reference {id}</p>
          <p className="flex items-center gap-2">
            Status <StatusPill status={status} />
          </p>
        </div>
      </div>
      {!closed && <p role="status">{ownValue(REQUEST_STATUS_EXPLANATIONS, status)}</p>}
      <ShopLinkCard request={request} />
      {closed && <Notice tone="warning">{closed}</Notice>}
      <RequestedItem request={request} />
      <WhatHappensNext request={request} />
      <section className={CARD}>
        <h2 className="text-base">Next steps</h2>
        <div className="mt-3 flex flex-wrap gap-2">
          {isWaitingForCustomer(request) && (
            <Link to={accountPaths.quote(id)} className={buttonClass("action")}>
              Review Your Quote
            </Link>
          )}
          {status === "accepted" && orderId && (
            <Link to={accountPaths.quote(id)} className={buttonClass("action")}>
              Track Your Order
            </Link>
          )}
          <Link to={proxyPaths.home} className={buttonClass("plain")}>
            Browse Zem Proxy
          </Link>
          <Link to={proxyPaths.request} className={buttonClass("plain")}>
            Submit Another Request
          </Link>
          <Link to={accountPaths.quotes} className={buttonClass("plain")}>
            View My Proxy Requests
          </Link>
        </div>
      </section>
    </div>
  );
}

function RequestedItem({ request }: { request: ProxyRequest }) {
  const { marketplace, jpyPrice, quantity, quoteNote } = request;
  const price = quotedPrice(request);
  const details = [
    ["Variant", request.variant],
    ["Condition", request.condition],
    ["Notes", request.notes],
  ];
  return (
    <section className={`${CARD} grid gap-4 md:grid-cols-[minmax(0,1fr)_20rem] md:gap-6`}>
      <div className="min-w-0">
        <h2 className="text-base">Requested item</h2>
        <div className="mt-3 flex gap-4">
          <RequestPhoto address={photoOf(request)} />
          <div className="grid min-w-0 content-start gap-1 text-sm">
            <p className="font-semibold text-base">{titleOf(request)}</p>
            <p>Marketplace: {marketplace}</p>
            <p>Japanese listed price: {formatYen(jpyPrice)}</p>
            <p>Quantity: {quantity}</p>
            {details.map(
              ([name, text]) =>
                text && (
                  <p key={name}>
                    {name}: {text}
                  </p>
                ),
            )}
          </div>
        </div>
      </div>
      <div className="rounded-card bg-alt p-4 text-sm">
        <h3 className="mb-2 text-sm">{price ? "Your Quote" : "Pricing"}</h3>
        {price ? (
          <>
            <QuotePrice price={price} />
            {quoteNote && <p className="mt-3 whitespace-pre-line">{quoteNote}</p>}
          </>
        ) : (
          <p>
            {closedText(request)
              ? "Zemora prepared no quote for it."
              : "Zemora has not prepared a quote yet. You will be notified once pricing is ready."}
          </p>
        )}
        <p className="mt-3 text-muted">
          Shipping and any applicable customs charges will be confirmed in your quote if they are
          not already reflected below.
        </p>
      </div>
    </section>
  );
}

const STEP_ICONS: Record<StepState, { Icon: LucideIcon; color: string }> = {
  Completed: { Icon: CircleCheck, color: "fill-ink text-white" },
  Next: { Icon: CircleDot, color: "text-proxy" },
  Upcoming: { Icon: Circle, color: "text-muted" },
};

const WhatHappensNext = ({ request }: { request: ProxyRequest }) => (
  <section className={CARD}>
    <h2 className="text-base">What happens next</h2>
    <ol className="mt-3 grid gap-4 md:grid-cols-2">
      {requestProgressSteps(request).map(({ title, text, state }, at) => {
        const { Icon, color } = STEP_ICONS[state];
        return (
          <li key={title} className="flex gap-3 text-sm">
            <Icon size={24} aria-hidden="true" className={`shrink-0 ${color}`} />
            <div>
              <h3 className="text-sm">
                {at + 1}. {title}
              </h3>
              <p className="font-medium text-muted">Status: {state}</p>
              <p className="text-muted">{text}</p>
            </div>
          </li>
        );
      })}
    </ol>
  </section>
);
