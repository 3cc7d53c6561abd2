/*
 * Finds the orders named in the page's address among the signed-in buyer's live orders and shows
 * them as just placed. Until the first one arrives it shows a skeleton, but only for a limited
 * time; after that it points to the buyer's order list. Signed-out visitors are asked to sign in
 * instead.
 */
import { Link, useLocation } from "react-router";
import { useLang } from "../../base/lang";
import { PrivateHead } from "../../base/PrivateHead";
import { accountPaths, shopPaths } from "../../base/paths";
import { PageFrame } from "../../frame/PageFrame";
import { useElapsed } from "../../lib/hooks";
import { asRecord } from "../../lib/records";
import { SECOND_MS } from "../../lib/time";
import { useMyV4Orders } from "../../order/live-orders";
import { useAuthUser } from "../../platform/session";
import { buttonClass } from "../../widgets/button-class";
import { EmptyState, Skeleton } from "../../widgets/ListStates";
import { Notice } from "../../widgets/Notice";
import { SignInPrompt } from "../../widgets/SignInPrompt";
import { WhenLoaded } from "../../widgets/WhenLoaded";
import { useCartLines } from "../cart";
import { parseOrderPlacedIds } from "../checkout-links";
import { OrderPlacedView } from "./OrderPlacedView";

/** New orders can take a moment to appear in the live list. */
const GRACE_MS = 5 * SECOND_MS;

export function ShopOrderPlacedPage() {
  const { t } = useLang();
  // `search` says which orders to show and survives a reload or a copied address. `state` is
  // passed along by the navigation and may be missing, so only the notice about an earlier try
  // depends on it.
  const { search, state } = useLocation();
  const { user, loading } = useAuthUser();
  // Any value other than "proxy" counts as "shop". The kind selects both the live list and the
  // page that the fallback links to.
  const kind = new URLSearchParams(search).get("kind") === "proxy" ? "proxy" : "shop";
  const { rows } = useMyV4Orders(user?.uid, kind);
  // Ends the waiting, not the listening: an order that arrives later still replaces the fallback.
  const isLate = useElapsed(GRACE_MS);
  const ids = parseOrderPlacedIds(search);
  // Ids that aren't among the buyer's own orders have no effect. The result follows the order of
  // the live list, not of the address, and this decides which order comes first in the view.
  const placed = rows.filter(({ id }) => ids.includes(id));
  // Taken apart so that `first` can be checked and the list rebuilt as the non-empty tuple that
  // `OrderPlacedView` requires. One order found is enough to show the page; the others join as
  // they arrive.
  const [first, ...others] = placed;
  // `failed` is fixed to false below, so a list that can't be loaded ends in the same fallback as
  // one that is late. The buyer reads that the order exists, not that something went wrong.
  return (
    <PageFrame activeService="shop">
      <PrivateHead title="Order placed — Zemora" />
      <div className="mx-auto w-full max-w-content px-4 py-4 md:px-6 md:py-8">
        {!loading && !user ? (
          <SignInPrompt
            title={t("Sign in to see your order.", "আপনার অর্ডার দেখতে সাইন ইন করুন।")}
            action={t("Sign in", "সাইন ইন")}
          />
        ) : (
          <WhenLoaded
            of={{ rows: placed, loading: !first && !isLate, failed: false }}
            skeleton={<Skeleton className="h-72" />}
            empty={
              <EmptyState
                title={t("Your order is in Your orders.", "আপনার অর্ডারটি “আপনার অর্ডার” পেজে আছে।")}
                text={t("We couldn’t load it here just now.", "এখানে এখন লোড করা গেল না।")}
              >
                <Link
                  to={kind === "proxy" ? accountPaths.quotes : accountPaths.orders}
                  className={buttonClass()}
                >
                  {t("Go to Your orders", "আপনার অর্ডার দেখুন")}
                </Link>
              </EmptyState>
            }
          >
            {asRecord(state).isEarlier === true && <EarlierTryNotice />}
            {first && <OrderPlacedView orders={[first, ...others]} />}
          </WhenLoaded>
        )}
      </div>
    </PageFrame>
  );
}

/** Shown when a changed order was sent again, although the first attempt had succeeded. */
function EarlierTryNotice() {
  const { t } = useLang();
  // The cart is read only to decide on the link, so the message is the same with an empty cart.
  const hasMore = useCartLines().rows.length > 0;
  return (
    <Notice tone="info" role="status" className="mb-4">
      <b>
        {t(
          "Your first try had already gone through: this is that order.",
          "আপনার প্রথম চেষ্টাতেই অর্ডার হয়ে গিয়েছিল, এটিই সেই অর্ডার।",
        )}
      </b>
      <p>
        {t(
          "Nothing was ordered twice. What you changed after that is not in it: message us if you need it.",
          "একই অর্ডার দুবার হয়নি। এরপর যা বদলেছেন তা এতে নেই, দরকার হলে আমাদের মেসেজ করুন।",
        )}
      </p>
      {hasMore && (
        <Link to={shopPaths.cart} className="inline-flex min-h-11 items-center underline">
          {t("See what is left in your cart", "কার্টে যা আছে দেখুন")}
        </Link>
      )}
    </Notice>
  );
}
