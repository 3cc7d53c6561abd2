/*
 * Shows the invoice for the order in the URL to a signed-in reader. The page first settles whether
 * there is a user, then leaves loading and missing orders to WhenLoaded, and finally builds the
 * invoice from the order's group. The document is derived again on each render, so it follows
 * changes to the group.
 */
import type { ReactNode } from "react";
import { Link, useParams } from "react-router";
import { useLang } from "../../base/lang";
import { PrivateHead } from "../../base/PrivateHead";
import { accountPaths, buyerOrderPath } from "../../base/paths";
import { useNow } from "../../lib/hooks";
import { useAuthUser } from "../../platform/session";
import { buttonClass } from "../../widgets/button-class";
import { EmptyState, LoadingStatus, Skeleton } from "../../widgets/ListStates";
import { SignInPrompt } from "../../widgets/SignInPrompt";
import { WhenLoaded } from "../../widgets/WhenLoaded";
import type { ShopOrderGroup } from "../order-group";
import { buildShopInvoiceData } from "../order-invoice";
import { useOrderGroup } from "../use-order-group";
import { InvoiceSheet } from "./InvoiceSheet";
import { InvoiceToolbar } from "./InvoiceToolbar";

export function OrderInvoicePage() {
  const { t } = useLang();
  // The route parameter may be undefined by type; the default keeps orderId a string.
  const { orderId = "" } = useParams();
  const { user, loading } = useAuthUser();
  // Called before the sign-in check because hooks must run in the same order on every render.
  const group = useOrderGroup(orderId);
  // The sign-in prompt waits until the session has loaded, or signed-in readers would see it
  // flash. The general title gives way to the one with the invoice number once the group is there.
  return (
    <main className="min-h-dvh bg-image-surface px-4 py-6 print:min-h-0 print:bg-white print:p-0">
      <div className="mx-auto max-w-[860px]">
        {!group.value && <PrivateHead title="Invoice — Zemora" />}
        {!user && !loading ? (
          <Box>
            <SignInPrompt
              title={t("Sign in to see this invoice", "এই ইনভয়েস দেখতে সাইন ইন করুন")}
              action={t("Sign in", "সাইন ইন")}
            />
          </Box>
        ) : (
          <WhenLoaded
            of={group}
            skeleton={<InvoiceSkeleton />}
            empty={
              <Box>
                <EmptyState title={t("We couldn’t find this order", "এই অর্ডারটি পাওয়া যায়নি")}>
                  <Link to={accountPaths.orders} className={buttonClass()}>
                    {t("Your Orders", "আপনার অর্ডার")}
                  </Link>
                </EmptyState>
              </Box>
            }
          >
            {group.value && <LiveInvoice group={group.value} orderId={orderId} />}
          </WhenLoaded>
        )}
      </div>
    </main>
  );
}

const Box = ({ children }: { children: ReactNode }) => (
  <div className="rounded-card border border-line bg-white">{children}</div>
);

/**
 * Takes up most of the screen's height, so the page shifts less when the invoice appears.
 */
const InvoiceSkeleton = () => (
  <>
    <LoadingStatus en="Loading your invoice…" />
    <Skeleton className="h-[70dvh] bg-white!" />
  </>
);

function LiveInvoice({ group, orderId }: { group: ShopOrderGroup; orderId: string }) {
  const invoice = buildShopInvoiceData(group, useNow());
  // The invoice covers the whole group, but the link leads back to the order that the reader came
  // from. If the group doesn't contain that id, it leads to the order list.
  const order = group.orders.find(({ id }) => id === orderId);
  const orderPath = order ? buyerOrderPath(order) : accountPaths.orders;
  return (
    <>
      <PrivateHead title={`Invoice ${invoice.invoiceNumber} — Zemora`} />
      <InvoiceToolbar invoice={invoice} orderPath={orderPath} />
      <InvoiceSheet invoice={invoice} />
    </>
  );
}
