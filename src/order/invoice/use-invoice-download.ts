import { useState } from "react";
import { type InvoiceData, invoiceFileName } from "../../documents/invoice-data";
import { useBusy } from "../../lib/hooks";
import { attempt, Refused } from "../../lib/result";
import type { Sentence } from "../../lib/sentence";
import { PRODUCT_DOMAIN } from "../../platform/settings";

const CANT_SAVE: Sentence = {
  en: `This app can’t save files. Open ${PRODUCT_DOMAIN} in Chrome or Safari and download it there — or take a screenshot of this page.`,
  bn: `এই অ্যাপে ফাইল সেভ করা যায় না। Chrome বা Safari-তে ${PRODUCT_DOMAIN} খুলে সেখান থেকে ডাউনলোড করুন, অথবা এই পেজের স্ক্রিনশট নিন।`,
};

const FAILED: Sentence = {
  en: "Couldn’t make the PDF. Try again, or print this page.",
  bn: "PDF তৈরি করা যায়নি। আবার চেষ্টা করুন, অথবা এই পেজটি প্রিন্ট করুন।",
};

/** Hands the invoice over as a file. What draws it is fetched with the first press. */
async function deliverInvoice(invoice: InvoiceData): Promise<void> {
  const [{ generateInvoicePdf }, { deliverPdf }] = await Promise.all([
    import("../../documents/invoice-pdf"),
    import("../../documents/deliver-pdf"),
  ]);
  const pdf = await generateInvoicePdf(invoice);
  const outcome = await deliverPdf(pdf, invoiceFileName(invoice.invoiceNumber));
  if (outcome === "unsupported") throw new Refused(CANT_SAVE);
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
      if (!delivered.ok) setProblem(delivered.reason);
    });
  return { busy, problem, download };
}
