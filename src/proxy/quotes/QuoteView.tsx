/*
 * Shows one proxy request to its customer, either as a quote with its price breakdown or, once an
 * order exists, as that order. QuoteView picks between the two and puts QuoteDecision below either
 * one. The order view is loaded on demand, with a skeleton in its place meanwhile. On the quote
 * side, QuotedItem gets the price from quotedPrice, and StatusNotice adds a message when a
 * question is open or the request is closed.
 */
import type { User } from "firebase/auth";
import { useLang } from "../../base/lang";
import { PrivateHead } from "../../base/PrivateHead";
import { useLazyModule } from "../../lib/hooks";
import { formatYen } from "../../lib/money";
import { storedSentence } from "../../lib/sentence";
import { WEIGHT_PROMISE } from "../../order/weight-promise";
import { Skeleton } from "../../widgets/ListStates";
import { Notice } from "../../widgets/Notice";
import { type ProxyRequest, quotedPrice } from "../request";
import { ShopLinkCard } from "../ShopLinkCard";
import { requestPhoto, requestTitle } from "../shop-listing";
import { QuoteDecision } from "./QuoteDecision";
import { PriceLine, QuotePrice } from "./QuotePrice";
import { RequestOrigin } from "./RequestOrigin";
import { RequestPhoto } from "./RequestPhoto";
import { StatusPill } from "./StatusPill";
import { closedText, QUESTION_SENT } from "./texts";

const CARD = "rounded-card border border-line bg-white p-4 md:p-6";

type QuoteViewProps = { user: User; request: ProxyRequest };

/**
 * Kept outside the component so that the hook receives the same function on each render. The
 * dynamic import lets a bundler split the order view from the quote page.
 */
const loadOrder = () => import("./JapanOrderView");

/** A quote to decide on or, once it is accepted, its order. */
export function QuoteView({ user, request }: QuoteViewProps) {
  // Both parts are needed: an accepted request whose orderId is still empty stays on the quote
  // layout, since there is no order to show yet.
  const isOrdered = request.status === "accepted" && request.orderId !== "";
  const order = useLazyModule(loadOrder, isOrdered);
  return (
    <div className="grid grid-cols-1 gap-4">
      {!isOrdered ? (
        <QuotedItem request={request} />
      ) : order ? (
        <order.JapanOrderView request={request} />
      ) : (
        <Skeleton className="h-96" />
      )}
      <QuoteDecision user={user} request={request} />
    </div>
  );
}

function QuotedItem({ request }: { request: ProxyRequest }) {
  const { t, say } = useLang();
  const { status, jpyPrice, quoteNote, quoteNoteBn } = request;
  // Without a price the section says that no quote has been prepared, and quoteNote is left out as
  // well, even if it is filled in.
  const price = quotedPrice(request);
  return (
    <>
      <PrivateHead
        title={`${requestTitle(request)} — Zemora`}
        description="Your Zemora Zem Proxy quote."
      />
      <div className="flex gap-4">
        <RequestPhoto address={requestPhoto(request)} />
        <div className="grid min-w-0 wrap-anywhere content-start gap-1.5 text-sm">
          <p>
            <StatusPill status={status} />
          </p>
          <h1 className="line-clamp-3 text-lg md:text-xl">{requestTitle(request)}</h1>
          <RequestOrigin request={request} />
        </div>
      </div>
      <StatusNotice request={request} />
      <ShopLinkCard request={request} />
      <section className={`${CARD} max-w-2xl`}>
        <h2 className="mb-3 text-base">{t("Quote breakdown", "দামের হিসাব")}</h2>
        {price ? (
          <>
            <QuotePrice price={price}>
              <PriceLine name={t("Japanese product price", "জাপানে দাম")}>
                {formatYen(jpyPrice)}
              </PriceLine>
            </QuotePrice>
            {quoteNote && (
              <p className="mt-3 whitespace-pre-line text-sm">
                {say(storedSentence(quoteNote, quoteNoteBn))}
              </p>
            )}
            <p className="mt-3 text-muted text-sm">{say(WEIGHT_PROMISE)}</p>
          </>
        ) : (
          <p className="text-muted text-sm">
            {t(
              "Zemora has not prepared a quote for this request yet.",
              "এই রিকোয়েস্টের দাম এখনো জানানো হয়নি।",
            )}
          </p>
        )}
      </section>
    </>
  );
}

function StatusNotice({ request }: { request: ProxyRequest }) {
  const { say } = useLang();
  const { status } = request;
  if (status === "clarification_requested") {
    return (
      <Notice tone="info" role="status">
        {say(QUESTION_SENT)}
      </Notice>
    );
  }
  // An open request yields an empty string here, which React renders as nothing, so pending,
  // quoted and accepted requests get no notice.
  const closed = closedText(request);
  return (
    closed && (
      <Notice tone="warning" role="status">
        {say(closed)}
      </Notice>
    )
  );
}
