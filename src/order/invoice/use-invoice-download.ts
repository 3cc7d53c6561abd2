/*
 * Gives a component the state and the action for an invoice download: a busy flag, a problem
 * sentence and the function to call. Each call clears the old problem, fetches the PDF code, draws
 * the file and saves it.
 */
import { useState } from "react";
import { type InvoiceData, invoiceFileName } from "../../documents/invoice-data";
import { useBusy } from "../../lib/hooks";
import { attempt } from "../../lib/result";
import type { Sentence } from "../../lib/sentence";

const FAILED: Sentence = {
  en: "Couldn’t make the PDF. Try again, or print this page.",
  bn: "PDF তৈরি করা যায়নি। আবার চেষ্টা করুন, অথবা এই পেজটি প্রিন্ট করুন।",
};

/** Hands the invoice over as a file. What draws it is fetched with the first press. */
async function deliverInvoice(invoice: InvoiceData): Promise<void> {
  // Both imports start together, so the wait is that of the slower one.
  const [{ generateInvoicePdf }, { savePdf }] = await Promise.all([
    import("../../documents/invoice-pdf"),
    import("../../documents/deliver-pdf"),
  ]);
  await savePdf(await generateInvoicePdf(invoice), invoiceFileName(invoice.invoiceNumber));
}

export function useInvoiceDownload(invoice: InvoiceData) {
  const { busy, run } = useBusy();
  const [problem, setProblem] = useState<Sentence>("");
  const download = () =>
    run(async () => {
      setProblem("");
      const delivered = await attempt(() => deliverInvoice(invoice), {
        tag: "[invoice] downloadInvoicePdf failed:",
        fallback: FAILED,
      });
      // The reason stays visible until the next attempt clears it.
      if (!delivered.ok) setProblem(delivered.reason);
    });
  return { busy, problem, download };
}
