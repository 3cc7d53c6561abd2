/*
 * Offers the way back to the order, printing, and a PDF download. The download runs inside the
 * busy wrapper, loads the PDF modules, draws the file and hands it over; a failure comes back as a
 * sentence shown under the buttons. Printing uses the browser's own dialog on the current page and
 * stays available while a PDF is being made.
 */
import { ArrowLeft, Download, Printer } from "lucide-react";
import { useState } from "react";
import { Link } from "react-router";
import { useLang } from "../../base/lang";
import { type InvoiceData, invoiceFileName } from "../../documents/invoice-data";
import { useBusy } from "../../lib/hooks";
import { attempt } from "../../lib/result";
import type { Sentence } from "../../lib/sentence";
import { BusyButton } from "../../widgets/BusyButton";
import { buttonClass } from "../../widgets/button-class";
import { FormError } from "../../widgets/FormError";

/**
 * Points to printing as the way out, which needs none of the PDF code.
 */
const FAILED: Sentence = {
  en: "Couldn’t make the PDF. Try again, or print this page.",
  bn: "PDF তৈরি করা যায়নি। আবার চেষ্টা করুন, অথবা এই পেজটি প্রিন্ট করুন।",
};

/** Downloads or shares the invoice as a file. The code that draws it is loaded on first use. */
async function deliverInvoice(invoice: InvoiceData): Promise<void> {
  // Neither module depends on the other here, so they load in parallel. If one fails to load, the
  // whole delivery fails and the reader sees the fallback sentence.
  const [{ generateInvoicePdf }, { savePdf }] = await Promise.all([
    import("../../documents/invoice-pdf"),
    import("../../documents/deliver-pdf"),
  ]);
  await savePdf(await generateInvoicePdf(invoice), invoiceFileName(invoice.invoiceNumber));
}

/**
 * Keeps the busy flag and the last problem together for the toolbar. An empty problem means that
 * there is nothing to report.
 */
function useInvoiceDownload(invoice: InvoiceData) {
  const { busy, run } = useBusy();
  const [problem, setProblem] = useState<Sentence>("");
  const download = () =>
    run(async () => {
      // Clears the message of an earlier attempt, so that it doesn't stand beside a download in
      // progress.
      setProblem("");
      const delivered = await attempt(() => deliverInvoice(invoice), {
        tag: "[invoice] downloadInvoicePdf failed:",
        fallback: FAILED,
      });
      // Success needs no message of its own.
      if (!delivered.ok) setProblem(delivered.reason);
    });
  return { busy, problem, download };
}

type InvoiceToolbarProps = { invoice: InvoiceData; orderPath: string };

/** The buttons above the invoice, hidden in print. */
export function InvoiceToolbar({ invoice, orderPath }: InvoiceToolbarProps) {
  const { t } = useLang();
  const { busy, problem, download } = useInvoiceDownload(invoice);
  return (
    <div className="mb-4 grid gap-3 print:hidden">
      <div className="flex flex-wrap items-center justify-between gap-x-3 gap-y-1">
        <Link
          to={orderPath}
          className="inline-flex min-h-11 items-center gap-1.5 text-sm hover:underline"
        >
          <ArrowLeft size={16} aria-hidden="true" />
          {t("Order details", "অর্ডারের বিস্তারিত")}
        </Link>
        <div className="flex flex-wrap gap-2 max-sm:w-full max-sm:*:grow">
          <button type="button" onClick={() => window.print()} className={buttonClass("plain")}>
            <Printer size={18} aria-hidden="true" />
            {t("Print", "প্রিন্ট")}
          </button>
          <BusyButton busy={busy} busyText={t("Preparing…", "তৈরি হচ্ছে…")} onClick={download}>
            <Download size={18} aria-hidden="true" />
            {t("Download PDF", "PDF ডাউনলোড করুন")}
          </BusyButton>
        </div>
      </div>
      <FormError text={problem} />
    </div>
  );
}
