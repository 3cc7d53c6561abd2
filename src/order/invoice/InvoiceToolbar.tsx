import { ArrowLeft, Download, Printer } from "lucide-react";
import { Link } from "react-router";
import { useLang } from "../../base/lang";
import type { InvoiceData } from "../../documents/invoice-data";
import { BusyButton } from "../../widgets/BusyButton";
import { buttonClass } from "../../widgets/button-class";
import { FormError } from "../../widgets/FormError";
import { useInvoiceDownload } from "./use-invoice-download";

type InvoiceToolbarProps = { invoice: InvoiceData; orderPath: string };

/** Stands above the invoice, and not on the printed one. */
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
        <div className="flex gap-2 max-sm:w-full max-sm:*:grow">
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
