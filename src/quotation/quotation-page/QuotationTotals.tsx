/*
 * Lists the sums of a quotation and offers the one next step that fits it. The sums come from the
 * stored summary, and two facts choose the wording: whether staff agreed the price, and how many
 * items lack a delivery price. `mainActionOf` picks the step, and `MainButton` turns it into
 * either a WhatsApp link or a button that copies the items to the request list and opens the
 * request page.
 */
import { type ReactNode, useState } from "react";
import { useNavigate } from "react-router";
import { useLang } from "../../base/lang";
import { proxyPaths } from "../../base/paths";
import { formatDayMonth } from "../../lib/dhaka-dates";
import { formatTakaRounded, formatTakaSigned } from "../../lib/money";
import { whatsappLink } from "../../lib/phone";
import type { Sentence } from "../../lib/sentence";
import { counted } from "../../lib/words";
import { SUPPORT_WHATSAPP_BD } from "../../order/support-numbers";
import { addRequestItems } from "../../proxy/request-page/request-list";
import { buttonClass } from "../../widgets/button-class";
import { ExternalLink } from "../../widgets/ExternalLink";
import { Problem } from "../../widgets/FormError";
import { discountName, type ProxyQuote } from "../quotation";
import { quotationToDraft } from "../quotation-to-draft";
import { mainActionOf } from "./main-action";

/**
 * A long name may wrap, while the amount stays on one line.
 */
const Row = ({ name, children }: { name: string; children: ReactNode }) => (
  <div className="flex justify-between gap-4">
    <dt className="min-w-0">{name}</dt>
    <dd className="whitespace-nowrap">{children}</dd>
  </div>
);

type QuotationTotalsProps = { quote: ProxyQuote; isExpired: boolean };

/** The quotation's total and the button for the next step. */
export function QuotationTotals({ quote, isExpired }: QuotationTotalsProps) {
  const { items, summary, extras, terms, rate, validUntilMs, source } = quote;
  const { pendingDelivery, discountBdt } = summary;
  // An agreed price is called "Total" and the note under the button says so; any other source
  // gives an "Estimated total" with a note that nothing is charged yet.
  const isAgreed = source === "staff";
  const { bn, t, say } = useLang();
  const lastDay = formatDayMonth(validUntilMs, bn);
  // A `validUntilMs` of 0 means that the price has no end, so the date made from it above must not
  // be shown.
  const until = validUntilMs > 0 ? t(` · valid until ${lastDay}`, ` · ${lastDay} পর্যন্ত এই দাম`) : "";
  // When no item has a delivery price, the delivery row says so in words, since a sum of ৳0 would
  // read as free. When only some lack one, the row shows the known part and the line below counts
  // the rest: with 2 items, 1 of them pending, it reads "+ delivery for 1 item". The discount is
  // stored as a positive amount and negated for display, so 450 appears as −৳450, whereas extras
  // carry their own sign.
  return (
    <section
      aria-label={t("Total", "সর্বমোট")}
      className="rounded-card border border-line bg-white p-4 md:p-5"
    >
      <dl className="never-covered grid gap-1.5 text-sm tabular-nums">
        <Row name={t("Items", "পণ্য")}>{formatTakaRounded(summary.itemsBdt)}</Row>
        <Row name={t("Delivery to Bangladesh", "বাংলাদেশে ডেলিভারি")}>
          {pendingDelivery === items.length
            ? t("confirmed by Zemora", "Zemora জানাবে")
            : formatTakaRounded(summary.deliveryBdt)}
        </Row>
        <Row name={t("Zemora fee", "Zemora ফি")}>{formatTakaRounded(summary.feeBdt)}</Row>
        {extras.map(({ label, amountBdt }, at) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: two lines may have one name.
          <Row key={at} name={label}>
            {formatTakaSigned(amountBdt)}
          </Row>
        ))}
        {discountBdt > 0 && (
          <div className="flex justify-between gap-4 font-medium text-success">
            <dt className="min-w-0">{say(discountName(summary.discount))}</dt>
            <dd className="whitespace-nowrap">{formatTakaSigned(-discountBdt)}</dd>
          </div>
        )}
        <div className="mt-1 flex items-baseline justify-between gap-4 border-line border-t pt-3">
          <dt className="font-semibold text-base">
            {isAgreed ? t("Total", "সর্বমোট") : t("Estimated total", "আনুমানিক মোট")}
          </dt>
          <dd aria-live="polite" className="font-bold font-display text-xl">
            {formatTakaRounded(summary.totalBdt)}
          </dd>
        </div>
      </dl>
      {pendingDelivery > 0 && (
        <p className="mt-2 font-medium text-sm">
          {t(
            `+ delivery for ${counted(pendingDelivery, "item")}, which the Zemora team confirms.`,
            `+ ${pendingDelivery}টি পণ্যের ডেলিভারি, Zemora টিম জানাবে।`,
          )}
        </p>
      )}
      {terms && <p className="mt-3 whitespace-pre-line text-sm">{terms}</p>}
      <p className="mt-3 text-muted text-xs">
        {t(
          `Rate ¥1 = ৳${rate}${until}. Bangladesh customs, if any, is confirmed before you pay.`,
          `রেট ¥1 = ৳${rate}${until}। কাস্টমস চার্জ লাগলে পেমেন্টের আগেই জানাব।`,
        )}
      </p>
      <MainButton quote={quote} isExpired={isExpired} />
      <p className="mt-2 text-center text-muted text-xs">
        {isAgreed
          ? t(
              "Prices agreed with Zemora for you. Message us to order or change anything.",
              "আপনার জন্য Zemora-র কনফার্ম করা দাম। অর্ডার করতে বা কিছু বদলাতে মেসেজ দিন।",
            )
          : t(
              "Nothing is charged until you accept Zemora’s final quote.",
              "Zemora-র চূড়ান্ত কোটেশন কনফার্ম করার আগে কোনো টাকা লাগবে না।",
            )}
      </p>
    </section>
  );
}

/**
 * The hooks stand before the early return because the same button can change kind: a repeated read
 * may turn an estimate into a price from staff, and React needs the same hooks in the same order
 * on each render.
 */
function MainButton({ quote, isExpired }: QuotationTotalsProps) {
  const navigate = useNavigate();
  const { say } = useLang();
  const { label, message } = mainActionOf(quote, isExpired);
  const [problem, setProblem] = useState<Sentence>("");
  const look = `mt-4 w-full ${buttonClass()}`;
  // Only quotations from staff have a message. They continue on WhatsApp, whether it is to order
  // or to renew the price; all others go through the request list.
  if (message) {
    return (
      <ExternalLink href={whatsappLink(SUPPORT_WHATSAPP_BD, message)} className={look}>
        {say(label)}
      </ExternalLink>
    );
  }

  function request() {
    // The result is empty when the items were added, and otherwise the sentence that tells the
    // customer why not, such as a list that is full.
    const full = addRequestItems(quotationToDraft(quote));
    // Set in both cases, so that a successful try also clears the problem of an earlier one.
    setProblem(full);
    // On a problem the customer stays here, where the sentence appears under the button.
    if (!full) navigate(proxyPaths.request);
  }

  return (
    <>
      <button type="button" onClick={request} className={look}>
        {say(label)}
      </button>
      <Problem text={problem} className="mt-2" />
    </>
  );
}
