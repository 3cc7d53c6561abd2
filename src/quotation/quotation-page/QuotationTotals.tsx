import type { ReactNode } from "react";
import { useNavigate } from "react-router";
import { proxyPaths } from "../../base/paths";
import { sessionStore } from "../../lib/browser-storage";
import { formatDayMonth } from "../../lib/dhaka-dates";
import { formatTakaRounded, formatTakaSigned } from "../../lib/money";
import { whatsappLink } from "../../lib/phone";
import { SUPPORT_WHATSAPP_BD } from "../../order/support-numbers";
import { REQUEST_DRAFT_KEY, serializeRequestDraft } from "../../proxy/request-draft";
import { buttonClass } from "../../widgets/button-class";
import { ExternalLink } from "../../widgets/ExternalLink";
import type { ProxyQuote } from "../quotation";
import { quotationToDraft } from "../quotation-to-draft";
import { mainActionOf } from "./main-action";

const Row = ({ name, children }: { name: string; children: ReactNode }) => (
  <div className="flex justify-between gap-4">
    <dt className="min-w-0">{name}</dt>
    <dd className="whitespace-nowrap">{children}</dd>
  </div>
);

type QuotationTotalsProps = { quote: ProxyQuote; isExpired: boolean };

/** What the quotation comes to, and the next step. */
export function QuotationTotals({ quote, isExpired }: QuotationTotalsProps) {
  const { items, summary, extras, terms, rate, validUntilMs, source } = quote;
  const { pendingDelivery, discountBdt } = summary;
  const isAgreed = source === "staff";
  const until = validUntilMs > 0 ? ` · valid until ${formatDayMonth(validUntilMs)}` : "";
  return (
    <section aria-label="Total" className="rounded-card border border-line bg-white p-4 md:p-5">
      <dl className="keep-clear grid gap-1.5 text-sm tabular-nums">
        <Row name="Items">{formatTakaRounded(summary.itemsBdt)}</Row>
        <Row name="Delivery to Bangladesh">
          {pendingDelivery === items.length
            ? "confirmed by Zemora"
            : formatTakaRounded(summary.deliveryBdt)}
        </Row>
        <Row name="Zemora fee">{formatTakaRounded(summary.feeBdt)}</Row>
        {extras.map(({ label, amountBdt }, at) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: two lines may have one name.
          <Row key={at} name={label}>
            {formatTakaSigned(amountBdt)}
          </Row>
        ))}
        {discountBdt > 0 && (
          <div className="flex justify-between gap-4 font-medium text-success">
            <dt className="min-w-0">{summary.discount.label}</dt>
            <dd className="whitespace-nowrap">{formatTakaSigned(-discountBdt)}</dd>
          </div>
        )}
        <div className="mt-1 flex items-baseline justify-between gap-4 border-line border-t pt-3">
          <dt className="font-semibold text-base">{isAgreed ? "Total" : "Estimated total"}</dt>
          <dd aria-live="polite" className="font-bold font-display text-xl">
            {formatTakaRounded(summary.totalBdt)}
          </dd>
        </div>
      </dl>
      {pendingDelivery > 0 && (
        <p className="mt-2 font-medium text-sm">
          + delivery for {pendingDelivery} item{pendingDelivery === 1 ? "" : "s"}, which the Zemora
          team confirms.
        </p>
      )}
      {terms && <p className="mt-3 whitespace-pre-line text-sm">{terms}</p>}
      <p className="mt-3 text-muted text-xs">
        Rate ¥1 = ৳{rate}
        {until}. Bangladesh customs, if any, is confirmed before you pay.
      </p>
      <MainButton quote={quote} isExpired={isExpired} />
      <p className="mt-2 text-center text-muted text-xs">
        {isAgreed
          ? "Prices agreed with Zemora for you. Message us to order or change anything."
          : "Nothing is charged until you accept Zemora’s final quote."}
      </p>
    </section>
  );
}

function MainButton({ quote, isExpired }: QuotationTotalsProps) {
  const navigate = useNavigate();
  const { label, message } = mainActionOf(quote, isExpired);
  const look = `mt-4 w-full ${buttonClass()}`;
  if (message) {
    return (
      <ExternalLink href={whatsappLink(SUPPORT_WHATSAPP_BD, message)} className={look}>
        {label}
      </ExternalLink>
    );
  }

  function request() {
    sessionStore.set(REQUEST_DRAFT_KEY, serializeRequestDraft(quotationToDraft(quote)));
    navigate(proxyPaths.request);
  }

  return (
    <button type="button" onClick={request} className={look}>
      {label}
    </button>
  );
}
