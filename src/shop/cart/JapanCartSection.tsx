/*
 * Shows the lines from Japan beside their own checkout and passes state between the hooks that run
 * it. The basket decides which lines are chosen, the coupon is worked out from those lines, and
 * the order takes the basket, the coupon and the selected address together. Ticking a line
 * therefore changes the total, the coupon's input and what gets ordered. Everything below the
 * heading waits until the basket has loaded. A visitor can fill and price the basket, but sees the
 * address picker and order button only after signing in.
 */
import { useEffect, useRef } from "react";
import { Link } from "react-router";
import { useLang } from "../../base/lang";
import { proxyPaths, shopPaths, withQuery } from "../../base/paths";
import { useReducedMotion } from "../../lib/hooks";
import { ignoreDoubleTaps } from "../../lib/ignore-double-taps";
import { formatTakaRounded } from "../../lib/money";
import { JAPAN_DELIVERY_DAYS } from "../../picks/japan-delivery";
import { useAuthUser } from "../../platform/session";
import { BusyButton } from "../../widgets/BusyButton";
import { buttonClass } from "../../widgets/button-class";
import { Problem } from "../../widgets/FormError";
import { Skeleton } from "../../widgets/ListStates";
import { SignInLink } from "../../widgets/SignInLink";
import { WhenLoaded } from "../../widgets/WhenLoaded";
import { useAddressSelection } from "../address-selection";
import { AddressPicker } from "../buying/AddressPicker";
import { InterruptedNotice } from "../InterruptedNotice";
import { JapanCartLineRow } from "./JapanCartLineRow";
import { JapanCouponBox } from "./JapanCouponBox";
import { JapanOrderFindings } from "./JapanOrderFindings";
import { JapanOrderSteps, JapanOrderSummary, japanTotalBdt } from "./JapanOrderSummary";
import { useJapanBasket } from "./use-japan-basket";
import { useJapanCoupon } from "./use-japan-coupon";
import { type OnJapanOrdered, useJapanOrder } from "./use-japan-order";

type JapanCartSectionProps = {
  /** The only line to select at first, when the page was opened to buy it. */
  buyKey: string | null;
  /** True when the page was opened for this section. */
  isWanted: boolean;
  /**
   * Passed on to `useJapanOrder`; this component doesn't call it itself.
   */
  onOrdered: OnJapanOrdered;
};

/** The cart for goods from Japan, with its own checkout. */
export function JapanCartSection({ buyKey, isWanted, onOrdered }: JapanCartSectionProps) {
  const { t } = useLang();
  // While `isUserUnknown` is true, neither the address picker nor the sign-in link is shown, so a
  // signed-in buyer isn't asked to sign in as the page loads.
  const { user, loading: isUserUnknown } = useAuthUser();
  const basket = useJapanBasket(buyKey);
  // `entries` holds the lines to list and `chosen` those that the order is for. Only `chosen`
  // decides about the coupon, the customs steps and the order button.
  const { entries, chosen } = basket;
  // The coupon hook sees only the chosen lines, reduced to what it needs. The fee is passed
  // separately from the amount to pay, as the discount comes off the Zemora fee.
  const coupon = useJapanCoupon(
    chosen.map(({ line, offer, payBdt }) => ({
      key: line.key,
      payBdt,
      feeBdt: offer.line.feeBdt,
      quantity: line.quantity,
    })),
  );
  // `selected` may be missing, and the order button stays disabled until there is an address. The
  // remaining fields go to `AddressPicker` unchanged.
  const { selected, setSelectedId, ...addresses } = useAddressSelection(user?.uid);
  // Must come after the basket, the coupon and the address, because it takes the current state of
  // all three on each render.
  const order = useJapanOrder({
    basket,
    coupon,
    address: selected,
    email: user?.email ?? null,
    onOrdered,
  });
  // The number of lines is passed so that the section is scrolled to again when the list fills or
  // shrinks and its place on the page shifts.
  const section = useSectionInView(isWanted, entries.length);

  // The order button is also disabled while a coupon is being checked, so nobody orders with a
  // discount that is still undecided. Findings look up titles among the current entries, so a line
  // that has left the cart has none. The sign-in link carries `buyKey` in its address, which keeps
  // the choice of a single line through signing in.
  return (
    <section ref={section} aria-labelledby="from-japan" className="scroll-mt-4 md:scroll-mt-44">
      <div className="flex flex-wrap items-center justify-between gap-x-4">
        <h2 id="from-japan" className="text-lg">
          {t("From Japan", "জাপান থেকে")}{" "}
          <span className="font-body font-normal text-base text-muted">
            · {t(`delivered in ${JAPAN_DELIVERY_DAYS.en}`, `${JAPAN_DELIVERY_DAYS.bn}ে ডেলিভারি`)}
          </span>
        </h2>
        <Link
          to={proxyPaths.picks}
          className="inline-flex min-h-11 items-center text-sm underline hover:no-underline"
        >
          {t("More picks", "আরও পণ্য দেখুন")}
        </Link>
      </div>
      <WhenLoaded of={basket} skeleton={<JapanCartSkeleton />}>
        <div className="mt-2 grid items-start gap-4 lg:grid-cols-[minmax(0,1fr)_24rem] lg:gap-6">
          <ul
            ref={ignoreDoubleTaps}
            className="divide-y divide-line rounded-card border border-line px-3 sm:px-4"
          >
            {entries.map((entry) => (
              <JapanCartLineRow key={entry.line.key} entry={entry} onTick={basket.tick} />
            ))}
          </ul>
          <div className="grid gap-4 rounded-card border border-line p-4 md:p-6">
            <JapanOrderSummary basket={basket} coupon={coupon} />
            <JapanCouponBox coupon={coupon} disabled={chosen.length === 0} />
            <JapanOrderSteps mayNeedCustoms={chosen.some(({ needsCustoms }) => needsCustoms)} />
            {order.findings && (
              <JapanOrderFindings
                findings={order.findings}
                titleOf={(key) => entries.find(({ line }) => line.key === key)?.title}
                order={order}
                couponBdt={coupon.accepted?.discountBdt ?? 0}
              />
            )}
            {order.interrupted && <InterruptedNotice />}
            <Problem text={order.problem} />
            {user ? (
              <>
                <AddressPicker {...addresses} onSelect={setSelectedId} />
                <div>
                  <BusyButton
                    busy={order.ordering}
                    busyText={t(
                      "Checking with the sellers in Japan…",
                      "জাপানের বিক্রেতাদের সাথে মিলিয়ে দেখছি…",
                    )}
                    color="proxy"
                    disabled={!selected || chosen.length === 0 || coupon.checking}
                    onClick={() => order.order()}
                    className="w-full"
                  >
                    {t("Place order", "অর্ডার করুন")} ·{" "}
                    {formatTakaRounded(japanTotalBdt(basket, coupon))}
                  </BusyButton>
                  {chosen.length === 0 && (
                    <p className="mt-2 text-center text-muted text-sm">
                      {t("Tick at least one item to order.", "অর্ডার করতে অন্তত একটি পণ্যে টিক দিন।")}
                    </p>
                  )}
                </div>
              </>
            ) : (
              !isUserUnknown && (
                <SignInLink
                  to={`${withQuery(shopPaths.cart, { buy: buyKey })}#japan`}
                  className={`${buttonClass("proxy")} w-full`}
                >
                  {t("Sign in to order", "অর্ডার করতে সাইন ইন করুন")}
                </SignInLink>
              )
            )}
          </div>
        </div>
      </WhenLoaded>
    </section>
  );
}

/**
 * Uses the same two columns on wide screens as the loaded section, so the layout moves less when
 * the lines arrive.
 */
const JapanCartSkeleton = () => (
  <div className="mt-2 grid gap-4 lg:grid-cols-[minmax(0,1fr)_24rem]">
    <Skeleton className="h-40" />
    <Skeleton className="h-72" />
  </div>
);

/**
 * Scrolls to the section when the page was opened for it. It doesn't use an id and URL fragment,
 * because the browser would then scroll a second time.
 */
function useSectionInView(isWanted: boolean, lines: number) {
  const section = useRef<HTMLElement>(null);
  const isCalm = useReducedMotion();
  // biome-ignore lint/correctness/useExhaustiveDependencies: it moves when lines come or go.
  useEffect(() => {
    // Does nothing where the element has no `scrollIntoView`, as in a test DOM. A buyer who
    // prefers reduced motion gets a jump instead of a smooth scroll. `isCalm` is left out of the
    // dependencies, so changing that preference doesn't scroll the page by itself.
    if (isWanted) section.current?.scrollIntoView?.({ behavior: isCalm ? "auto" : "smooth" });
  }, [isWanted, lines]);
  return section;
}
