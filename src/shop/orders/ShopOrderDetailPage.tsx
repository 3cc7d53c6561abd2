/*
 * Shows a whole checkout at the address of any one of its orders. The id from the route goes to
 * useOrderGroup, and its single result decides everything after it: a redirect for an order of
 * another kind, the document title, the skeleton, the not-found box or the details. The session
 * only decides whether a sign-in prompt takes the place of all that.
 */
import { ArrowLeft } from "lucide-react";
import { Link, Navigate, useParams } from "react-router";
import { useLang } from "../../base/lang";
import { PrivateHead } from "../../base/PrivateHead";
import { accountPaths, buyerOrderPath } from "../../base/paths";
import { AccountLayout } from "../../frame/AccountLayout";
import { orderShortRef } from "../../order/order-ref";
import { useOrderGroup } from "../../order/use-order-group";
import { useAuthUser } from "../../platform/session";
import { EmptyState, LoadingStatus, Skeleton } from "../../widgets/ListStates";
import { SignInPrompt } from "../../widgets/SignInPrompt";
import { WhenLoaded } from "../../widgets/WhenLoaded";
import { OrderGroupDetails } from "./OrderGroupDetails";

/** The page of a whole checkout, which any of its orders can open. */
export function ShopOrderDetailPage() {
  const { t } = useLang();
  const { orderId = "" } = useParams();
  // The prompt waits until loading is false, so a signed-in buyer doesn't see it flash while the
  // session is being restored; until then the branch with the skeleton renders.
  const { user, loading } = useAuthUser();
  const group = useOrderGroup(orderId);
  const parent = { label: t("Your Orders", "আপনার অর্ডার"), to: accountPaths.orders };
  // Undefined while the group loads and when it doesn't hold this id; the redirect below is
  // skipped in both cases.
  const order = group.value?.orders.find(({ id }) => id === orderId);
  // This return comes after the hooks, so their order stays the same between renders. With
  // replace, the Back button doesn't land here again only to be redirected once more.
  if (order && order.kind !== "shop") return <Navigate to={buyerOrderPath(order)} replace />;
  const title = group.value ? `Order ${group.value.ref}` : "Order details";
  return (
    <AccountLayout
      active="shop-orders"
      current={t("Order details", "অর্ডারের বিস্তারিত")}
      parent={parent}
    >
      <PrivateHead title={`${title} — Zemora`} />
      {!user && !loading ? (
        <SignInPrompt
          title={t("Sign in to see this order", "এই অর্ডার দেখতে সাইন ইন করুন")}
          action={t("Sign in", "সাইন ইন")}
        />
      ) : (
        <>
          <Link
            to={parent.to}
            className="inline-flex min-h-11 items-center gap-1.5 text-sm hover:underline max-sm:hidden"
          >
            <ArrowLeft size={16} aria-hidden="true" />
            {parent.label}
          </Link>
          {!group.value && <h1 className="sr-only">{t("Order details", "অর্ডারের বিস্তারিত")}</h1>}
          <WhenLoaded
            of={group}
            skeleton={<DetailsSkeleton />}
            empty={<OrderNotFound orderId={orderId} />}
          >
            {group.value && <OrderGroupDetails group={group.value} orderId={orderId} />}
          </WhenLoaded>
        </>
      )}
    </AccountLayout>
  );
}

const DetailsSkeleton = () => (
  <div className="grid gap-4">
    <LoadingStatus en="Loading your order…" />
    <Skeleton className="h-12 w-64" />
    <Skeleton className="h-40" />
    <Skeleton className="h-72" />
  </div>
);

/**
 * No order was loaded here, so the reference in the text is derived from the id in the address.
 * The wording is the same for an id that doesn't exist and for one of another account.
 */
function OrderNotFound({ orderId }: { orderId: string }) {
  const { t } = useLang();
  const ref = orderShortRef(orderId);
  return (
    <div className="rounded-card border border-line-strong border-dashed">
      <EmptyState
        title={t("We couldn’t find this order", "এই অর্ডারটি পাওয়া যায়নি")}
        text={t(
          `Order ${ref} isn’t on this account. If you placed it with another sign-in, switch accounts.`,
          `অর্ডার ${ref} এই অ্যাকাউন্টে নেই। অন্য অ্যাকাউন্ট দিয়ে অর্ডার করে থাকলে সেই অ্যাকাউন্টে সাইন ইন করুন।`,
        )}
      />
    </div>
  );
}
