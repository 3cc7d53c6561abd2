/*
 * Lays out a finished InvoiceData from letterhead to footer. The amounts arrive already
 * calculated; the parts here only format them and choose wording and colours from their signs.
 * Sections without content, such as payments or progress, are left out. The sheet is in English
 * whatever the reader's language, except for the live badge.
 */
import type { ReactNode } from "react";
import { OFFICE_ADDRESS } from "../../base/contact-info";
import { Wordmark } from "../../base/Logo";
import { useLang } from "../../base/lang";
import type { InvoiceData } from "../../documents/invoice-data";
import { formatTaka, formatTakaSigned } from "../../lib/money";
import { OPERATOR_DETAILS } from "../../platform/operator";
import { PRODUCT_DOMAIN } from "../../platform/settings";
import { InvoiceItems } from "./InvoiceItems";
import { InvoiceProgress } from "./InvoiceProgress";
import { InvoiceTotals } from "./InvoiceTotals";

/** The invoice, on screen and in print. */
export function InvoiceSheet({ invoice }: { invoice: InvoiceData }) {
  // The exact colour adjustment asks the browser to keep backgrounds in print, which the white
  // text on dark rows depends on. The print classes drop the card's frame and padding.
  return (
    <article
      lang="en"
      translate="yes"
      aria-label={`Invoice ${invoice.invoiceNumber}`}
      className="grid grid-cols-1 gap-6 rounded-card border border-line bg-white p-5 text-sm [print-color-adjust:exact] sm:p-8 print:rounded-none print:border-0 print:p-0"
    >
      <Head invoice={invoice} />
      <BillTo invoice={invoice} />
      <MoneyBoxes invoice={invoice} />
      <InvoiceItems items={invoice.items} />
      <InvoiceTotals invoice={invoice} />
      <Payments payments={invoice.payments ?? []} />
      {invoice.progress && invoice.progress.length > 0 && (
        <InvoiceProgress steps={invoice.progress} />
      )}
      <footer className="grid grid-cols-1 gap-2 border-line border-t pt-4 text-muted text-xs">
        <p>{invoice.notes}</p>
        <p>
          This invoice reflects Zemora’s confirmed order total. Any provisional charge (Bangladesh
          customs, oversize handling) is confirmed when it applies.
        </p>
        <p>{invoice.generatedLabel}</p>
        <p className="font-bold text-ink">
          Thank you for choosing Zemora — Shop Japan, Delivered to Bangladesh.
        </p>
      </footer>
    </article>
  );
}

/**
 * Drops false and empty parts first, so that no separator is left dangling: "a", "" and "b" joined
 * by " · " give "a · b".
 */
const joined = (parts: (string | false)[], by: string): string => parts.filter(Boolean).join(by);

function Head({ invoice }: { invoice: InvoiceData }) {
  const { tradeName, supportPhone, japanWhatsApp, supportEmail } = OPERATOR_DETAILS;
  // Each label is tied to its number, so a missing number removes "WhatsApp BD" or "JP" along with
  // it.
  const contacts = [
    supportPhone && `WhatsApp BD ${supportPhone}`,
    japanWhatsApp && `JP ${japanWhatsApp}`,
    supportEmail,
  ];
  // The inner join puts a slash between the names; the outer one then sets the domain apart with a
  // dot. Without a trade name the line starts with "Zemora".
  return (
    <header className="flex flex-wrap items-start justify-between gap-4 border-[#F5A623] border-b-4 pb-5">
      <div className="text-muted text-xs">
        <Wordmark className="mb-2 h-9" />
        <p>{joined([joined([tradeName, "Zemora"], " / "), PRODUCT_DOMAIN], " · ")}</p>
        <p>{OFFICE_ADDRESS}</p>
        <p>{joined(contacts, " · ")}</p>
      </div>
      <div className="sm:text-right">
        <h1 className="text-xl">INVOICE</h1>
        <p className="font-semibold">{invoice.invoiceNumber}</p>
        <p>{invoice.dateLabel}</p>
        <p>Order {invoice.orderRef}</p>
      </div>
    </header>
  );
}

function BillTo({ invoice: { customer, deliveredLabel } }: { invoice: InvoiceData }) {
  const { bn, t } = useLang();
  // The badge sets its own language because the article around it is marked as English. It is
  // hidden in print, since paper can't update.
  return (
    <section className="flex flex-wrap items-start justify-between gap-4">
      <div className="min-w-0">
        <h2 className="text-muted text-xs">Bill to</h2>
        <p className="font-semibold text-base">{customer.name || "—"}</p>
        {customer.mobile && <p>{customer.mobile}</p>}
        {customer.address && <p>{customer.address}</p>}
      </div>
      <div className="flex flex-col items-start gap-2 sm:items-end">
        <p
          lang={bn ? "bn" : "en"}
          className="inline-flex items-center gap-2 rounded-full bg-accent-surface px-3 py-1 text-accent text-xs print:hidden"
        >
          <span aria-hidden="true" className="size-2 animate-pulse rounded-full bg-accent" />
          {t("Live — updates as your order moves", "লাইভ — অর্ডার এগোলে ইনভয়েসও বদলায়")}
        </p>
        {deliveredLabel && (
          <p className="rounded-full bg-[#14532D] px-3 py-1 font-bold text-white text-xs">
            DELIVERED {deliveredLabel}
          </p>
        )}
      </div>
    </section>
  );
}

const GREEN = "text-[#15803D]";
const RED = "text-[#B91C1C]";

/**
 * The two boxes explain each other. With 500 paid and 300 due, the first says "Received" and the
 * second shows the payment status in red. With nothing paid and 800 due, the first says "Nothing
 * yet".
 */
function MoneyBoxes({ invoice }: { invoice: InvoiceData }) {
  const { amountPaidBDT, amountDueBDT, isPaid, paymentStatusLabel } = invoice;
  // A balance of 0 or below counts as nothing to pay and turns the box green.
  const isDue = amountDueBDT > 0;
  // Nothing is due, but the invoice isn't paid: it was cancelled or refunded.
  const notPaid = isDue ? "Nothing yet" : paymentStatusLabel;
  // Used only when the invoice isn't fully paid, because isPaid is tested first below.
  const received = amountPaidBDT > 0 ? "Received" : notPaid;
  return (
    <section className="grid grid-cols-2 gap-3">
      <MoneyBox title="Amount paid" amountBdt={amountPaidBDT} color={GREEN}>
        {isPaid ? "Paid in full" : received}
      </MoneyBox>
      <MoneyBox title="Amount due" amountBdt={amountDueBDT} color={isDue ? RED : GREEN}>
        {isDue ? paymentStatusLabel : "Nothing to pay"}
      </MoneyBox>
    </section>
  );
}

type MoneyBoxProps = { title: string; amountBdt: number; color: string; children: ReactNode };

/**
 * The colour applies to the amount and the line below it, not to the title.
 */
const MoneyBox = ({ title, amountBdt, color, children }: MoneyBoxProps) => (
  <div className="rounded-card border border-line p-3 sm:p-4">
    <h2 className="text-muted text-xs">{title}</h2>
    <p className={`font-bold font-display text-lg tabular-nums ${color}`}>
      {formatTaka(amountBdt)}
    </p>
    <p className={color}>{children}</p>
  </div>
);

function Payments({ payments }: { payments: NonNullable<InvoiceData["payments"]> }) {
  // Returning early also leaves out the heading.
  if (payments.length === 0) return null;
  // Negative entries lose the green, so that money going out doesn't look like a receipt. A
  // payment without a reference passes an empty string, which the join drops.
  return (
    <section>
      <h2 className="mb-1 text-sm">Payments received</h2>
      <ul className="tabular-nums">
        {payments.map(({ dateLabel, methodLabel, ref, amountBDT }, at) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: two payments may look the same.
          <li key={at} className="flex justify-between gap-4 border-line border-t py-1.5">
            {joined([dateLabel, methodLabel, ref ?? ""], " · ")}
            <span className={amountBDT < 0 ? "" : GREEN}>{formatTakaSigned(amountBDT)}</span>
          </li>
        ))}
      </ul>
    </section>
  );
}
