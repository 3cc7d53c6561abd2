import { Link, useLocation } from "react-router";
import { useLang } from "../../base/lang";
import { PrivateHead } from "../../base/PrivateHead";
import { accountPaths } from "../../base/paths";
import { PageFrame } from "../../frame/PageFrame";
import { useElapsed } from "../../lib/hooks";
import { asRecord } from "../../lib/records";
import { SECOND_MS } from "../../lib/time";
import { useMyV4Orders } from "../../order/live-orders";
import { useAuthUser } from "../../platform/session";
import { buttonClass } from "../../widgets/button-class";
import { EmptyState, Skeleton } from "../../widgets/ListStates";
import { SignInPrompt } from "../../widgets/SignInPrompt";
import { WhenLoaded } from "../../widgets/WhenLoaded";
import { parseOrderPlacedIds } from "../checkout-links";
import { EarlierTryNotice } from "./EarlierTryNotice";
import { OrderPlacedView } from "./OrderPlacedView";

/** New orders may still be on their way into the list. */
const GRACE_MS = 5 * SECOND_MS;

export function ShopOrderPlacedPage() {
  const { t } = useLang();
  const { search, state } = useLocation();
  const { user, loading } = useAuthUser();
  const kind = new URLSearchParams(search).get("kind") === "proxy" ? "proxy" : "shop";
  const { rows } = useMyV4Orders(user?.uid, kind);
  const isLate = useElapsed(GRACE_MS);
  const ids = parseOrderPlacedIds(search);
  const placed = rows.filter(({ id }) => ids.includes(id));
  const [first, ...others] = placed;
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
