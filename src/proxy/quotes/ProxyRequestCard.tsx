/*
 * Draws one request in the list, together with the order it became, if there is one. The order's
 * stage steers the card: with a stage it shows the stage headline and a link to pay or view the
 * order, and without one a status pill and a link to the sourcing request. The price box works
 * apart from that, from the quoted price alone, and falls back to the Japanese price while there
 * is no quote.
 */
import { Link } from "react-router";
import { useLang } from "../../base/lang";
import { accountPaths, proxyPaths } from "../../base/paths";
import { formatTaka, formatYen } from "../../lib/money";
import type { Order } from "../../order/order";
import { orderMoney } from "../../order/order-money";
import { shopOrderStatus } from "../../order/order-stage";
import { OrderStageHeadline } from "../../order/progress/OrderStageHeadline";
import { buttonClass } from "../../widgets/button-class";
import { isWaitingForCustomer, type ProxyRequest, quotedPrice } from "../request";
import { requestPhoto, requestTitle } from "../shop-listing";
import { PriceLine, QuotePrice } from "./QuotePrice";
import { RequestOrigin } from "./RequestOrigin";
import { RequestPhoto } from "./RequestPhoto";
import { StatusPill } from "./StatusPill";
import { closedText } from "./texts";

type ProxyRequestCardProps = {
  request: ProxyRequest;
  /** The order that the request became. */
  order: Order | undefined;
  /**
   * The time at which the order's stage is judged, passed in by the caller instead of read here.
   */
  now: number;
};

export function ProxyRequestCard({ request, order, now }: ProxyRequestCardProps) {
  const { t, say } = useLang();
  const { id, jpyPrice, status } = request;
  const price = quotedPrice(request);
  const unpriced = t("Zemora has not prepared a quote yet.", "দাম এখনো জানানো হয়নি।");
  // The text for a closed request goes first, so a request that was closed before it had a price
  // doesn't also say that a quote is still to come. With a price and no closing text this is
  // false, and no note is drawn.
  const note = say(closedText(request)) || (!price && unpriced);
  // Stays undefined without an order, which is what the markup below tests.
  const stage = order && shopOrderStatus(order, now);
  // Zero unless the order is at a stage to pay. The line "Still to pay" appears just when this
  // differs from the subtotal: with 20,000 quoted and 6,000 paid it shows 14,000, but with nothing
  // paid it would only repeat the 20,000.
  const dueBdt = order && stage?.tone === "pay" ? orderMoney(order).dueBdt : 0;
  // Built once because it goes to one of two places: as the first line inside QuotePrice, or in a
  // list of its own when there is no price. A price of zero or less shows a dash.
  const yen = (
    <PriceLine name={t("Japanese listed price", "জাপানে দাম")}>
      {jpyPrice > 0 ? formatYen(jpyPrice) : "—"}
    </PriceLine>
  );
  return (
    <article className="rounded-card border border-line bg-white p-4 md:p-6">
      <div className="grid gap-4 md:grid-cols-[minmax(0,1fr)_20rem] md:gap-6">
        <div className="flex min-w-0 gap-4">
          <RequestPhoto address={requestPhoto(request)} />
          <div className="grid min-w-0 wrap-anywhere content-start gap-1 text-sm">
            {stage ? (
              <OrderStageHeadline stage={stage} />
            ) : (
              <p>
                <StatusPill status={status} />
              </p>
            )}
            <h2 className="line-clamp-3 text-base">{requestTitle(request)}</h2>
            <RequestOrigin request={request} />
          </div>
        </div>
        <div className="rounded-card bg-alt p-4">
          <h3 className="mb-2 text-sm">
            {price ? t("Your Quote", "আপনার কোটেশন") : t("Pricing", "দাম")}
          </h3>
          {price ? (
            <QuotePrice price={price}>{yen}</QuotePrice>
          ) : (
            <dl className="text-sm tabular-nums">{yen}</dl>
          )}
          {price && dueBdt > 0 && dueBdt !== price.subtotalBdt && (
            <p className="mt-1 flex justify-between gap-4 font-bold text-sm tabular-nums">
              {t("Still to pay", "পেমেন্ট বাকি")}
              <span className="whitespace-nowrap">{formatTaka(dueBdt)}</span>
            </p>
          )}
          {note && <p className="wrap-anywhere mt-2 text-muted text-sm">{note}</p>}
        </div>
      </div>
      <div className="mt-4 flex flex-wrap gap-2">
        {isWaitingForCustomer(request) && (
          <Link to={accountPaths.quote(id)} className={buttonClass("action", "small")}>
            {t("Review Quote", "কোটেশন দেখুন")}
          </Link>
        )}
        {stage ? (
          <Link
            to={accountPaths.quote(id)}
            className={buttonClass(stage.tone === "pay" ? "action" : "plain", "small")}
          >
            {stage.tone === "pay" ? t("Pay now", "পেমেন্ট করুন") : t("View order", "অর্ডার দেখুন")}
          </Link>
        ) : (
          <Link to={proxyPaths.requestReceived(id)} className={buttonClass("plain", "small")}>
            {t("View Sourcing Request", "রিকোয়েস্ট দেখুন")}
          </Link>
        )}
      </div>
    </article>
  );
}
