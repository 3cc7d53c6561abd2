import { ArrowLeft, Printer } from "lucide-react";
import type { ReactNode } from "react";
import { Link, useParams } from "react-router";
import { useLang } from "../../base/lang";
import { PrivateHead } from "../../base/PrivateHead";
import { accountPaths } from "../../base/paths";
import { useNow } from "../../lib/hooks";
import { buttonClass } from "../../widgets/button-class";
import { EmptyState, FailedState, Skeleton } from "../../widgets/ListStates";
import { SignInPrompt } from "../../widgets/SignInPrompt";
import type { ShopOrderGroup } from "../order-group";
import { buildShopInvoiceData } from "../order-invoice";
import { useOrderGroup } from "../use-order-group";
import { InvoiceSheet } from "./InvoiceSheet";

/** The invoice of a whole checkout, to be read on the page or printed. */
export function OrderInvoicePage() {
  const { t } = useLang();
  const { orderId = "" } = useParams();
  const found = useOrderGroup(orderId);
  return (
    <main className="min-h-dvh bg-image-surface px-4 py-6 print:min-h-0 print:bg-white print:p-0">
      <div className="mx-auto max-w-[860px]">
        {found.state !== "found" && <PrivateHead title="Invoice — Zemora" />}
        {found.state === "found" && <LiveInvoice group={found.group} orderId={orderId} />}
        {found.state === "loading" && <InvoiceSkeleton />}
        {found.state === "failed" && (
          <Box>
            <FailedState onRetry={found.retry} />
          </Box>
        )}
        {found.state === "missing" && (
          <Box>
            <EmptyState title={t("We couldn’t find this order", "এই অর্ডারটি পাওয়া যায়নি")}>
              <Link to={accountPaths.orders} className={buttonClass()}>
                {t("Your Orders", "আপনার অর্ডার")}
              </Link>
            </EmptyState>
          </Box>
        )}
        {found.state === "signedOut" && (
          <Box>
            <SignInPrompt
              title={t("Sign in to see this invoice", "এই ইনভয়েস দেখতে সাইন ইন করুন")}
              action={t("Sign in", "সাইন ইন")}
              returnTo={accountPaths.invoice(orderId)}
            />
          </Box>
        )}
      </div>
    </main>
  );
}

const Box = ({ children }: { children: ReactNode }) => (
  <div className="rounded-card border border-line bg-white">{children}</div>
);

const InvoiceSkeleton = () => (
  <div aria-busy="true">
    <p role="status" className="sr-only">
      Loading your invoice…
    </p>
    <Skeleton className="h-[70dvh] bg-white!" />
  </div>
);

function LiveInvoice({ group, orderId }: { group: ShopOrderGroup; orderId: string }) {
  const { t } = useLang();
  const invoice = buildShopInvoiceData(group, useNow());
  return (
    <>
      <PrivateHead title={`Invoice ${invoice.invoiceNumber} — Zemora`} />
      <div className="mb-4 flex items-center justify-between gap-3 print:hidden">
        <Link
          to={accountPaths.order(orderId)}
          className="inline-flex min-h-11 items-center gap-1.5 text-sm hover:underline"
        >
          <ArrowLeft size={16} aria-hidden="true" />
          {t("Order details", "অর্ডারের বিস্তারিত")}
        </Link>
        <button type="button" onClick={() => window.print()} className={buttonClass("plain")}>
          <Printer size={18} aria-hidden="true" />
          {t("Print", "প্রিন্ট")}
        </button>
      </div>
      <InvoiceSheet invoice={invoice} />
    </>
  );
}
