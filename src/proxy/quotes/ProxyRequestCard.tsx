import { Link } from "react-router";
import { accountPaths, proxyPaths } from "../../base/paths";
import { formatYen } from "../../lib/money";
import { buttonClass } from "../../widgets/button-class";
import { isWaitingForCustomer, type ProxyRequest, quotedPrice } from "../request";
import { sampleOf } from "../shop-listing";
import { PriceLine, QuotePrice } from "./QuotePrice";
import { SampleImage } from "./SampleImage";
import { StatusPill } from "./StatusPill";

export function ProxyRequestCard({ request }: { request: ProxyRequest }) {
  const { id, productTitle, marketplace, quantity, jpyPrice, status } = request;
  const price = quotedPrice(request);
  const sample = sampleOf(request);
  const yen = <PriceLine name="Japanese listed price">{formatYen(jpyPrice)}</PriceLine>;
  return (
    <article className="rounded-card border border-line bg-white p-4 md:p-6">
      <div className="grid gap-4 md:grid-cols-[minmax(0,1fr)_20rem] md:gap-6">
        <div className="flex min-w-0 gap-4">
          <SampleImage sample={sample} />
          <div className="grid min-w-0 content-start gap-1 text-sm">
            <h2 className="line-clamp-3 text-base">{sample?.title ?? productTitle}</h2>
            <p className="text-muted">Request: {id}</p>
            <p>Marketplace: {marketplace}</p>
            <p>Quantity: {quantity}</p>
            <p className="mt-1 flex items-center gap-2">
              Status: <StatusPill status={status} />
            </p>
          </div>
        </div>
        <div className="rounded-card bg-alt p-4">
          <h3 className="mb-2 text-sm">{price ? "Your Quote" : "Pricing"}</h3>
          {price ? (
            <QuotePrice price={price}>{yen}</QuotePrice>
          ) : (
            <>
              <dl className="text-sm tabular-nums">{yen}</dl>
              <p className="mt-2 text-muted text-sm">Zemora has not prepared a quote yet.</p>
            </>
          )}
        </div>
      </div>
      <div className="mt-4 flex flex-wrap gap-2">
        {isWaitingForCustomer(request) && (
          <Link to={accountPaths.quote(id)} className={buttonClass("action", "small")}>
            Review Quote
          </Link>
        )}
        <Link to={proxyPaths.requestReceived(id)} className={buttonClass("plain", "small")}>
          View Sourcing Request
        </Link>
        <Link to={proxyPaths.request} className={buttonClass("plain", "small")}>
          Submit New Sourcing Request
        </Link>
      </div>
    </article>
  );
}
