/*
 * Shows the order button, the price breakdown and the payment hint, and below them the reason when
 * an order fails. It calculates nothing: the amounts come ready in totals, and the state of the
 * order comes in as flags. A press goes out through onPlace, and a refusal comes back as failure,
 * which FailureNotice prints and scrolls into view.
 */
import { useEffect, useRef } from "react";
import { Link } from "react-router";
import { useLang } from "../../base/lang";
import { accountPaths, sitePaths } from "../../base/paths";
import { formatTaka } from "../../lib/money";
import { BusyButton } from "../../widgets/BusyButton";
import { Notice } from "../../widgets/Notice";
import type { CheckoutTotals } from "../checkout-totals";
import { InterruptedNotice } from "../InterruptedNotice";
import type { CheckoutFailure } from "./use-place-order";

type CheckoutSummaryProps = {
  totals: CheckoutTotals;
  /**
   * Printed in brackets after "Items". These are pieces, not lines.
   */
  pieces: number;
  /**
   * Without an address the delivery charge is a dash instead of an amount, and a sentence below
   * explains why.
   */
  hasAddress: boolean;
  /**
   * Chooses between the hint to pay the courier and the hint that payment follows on the next
   * page.
   */
  isCod: boolean;
  /**
   * Shows the notice about a broken connection. It is hidden on narrow screens here, where
   * PlaceOrderBar has its own.
   */
  interrupted: boolean;
  placing: boolean;
  /**
   * Disables the button when false. It is separate from placing, which shows the busy text.
   */
  canPlace: boolean;
  onPlace: () => void;
  /**
   * Null as long as there is nothing to report.
   */
  failure: CheckoutFailure | null;
  /** Returns the title of a product that an error is about. */
  titleOf: (productId: string) => string;
};

export function CheckoutSummary({
  totals,
  pieces,
  hasAddress,
  isCod,
  interrupted,
  placing,
  canPlace,
  onPlace,
  failure,
  titleOf,
}: CheckoutSummaryProps) {
  const { t } = useLang();
  // The total is printed as it comes and not added up here. For example, items of 4,000 with
  // delivery of 80 and a discount of 100 arrive with a total of 3,980. The discount is a positive
  // number; the minus sign is added in the markup, and a discount of 0 hides the row.
  const { itemsBdt, deliveryBdt, discountBdt, totalBdt, parcels } = totals;
  const policy = "underline hover:no-underline";
  return (
    <section
      aria-label={t("Order summary", "অর্ডারের হিসাব")}
      className="rounded-card border border-line bg-white p-4 md:p-6"
    >
      {interrupted && <InterruptedNotice className="mb-3 max-sm:hidden" />}
      <BusyButton
        busy={placing}
        busyText={t("Placing your order…", "অর্ডার করা হচ্ছে…")}
        color="shop"
        disabled={!canPlace}
        onClick={onPlace}
        className="w-full"
      >
        {t("Place your order", "অর্ডার করুন")}
      </BusyButton>
      <p className="mt-2 text-center text-muted text-xs">
        {t("By placing your order you agree to Zemora’s", "অর্ডার করলে আপনি Zemora-র")}{" "}
        <Link to={sitePaths.termsInEnglish} className={policy}>
          {t("terms", "শর্তাবলি")}
        </Link>{" "}
        {t("and", "ও")}{" "}
        <Link to={sitePaths.refundPolicy} className={policy}>
          {t("return policy", "রিটার্ন নীতি")}
        </Link>
        {t(".", " মেনে নিচ্ছেন।")}
      </p>
      <h2 className="mt-4 border-line border-t pt-4 text-base">
        {t("Order summary", "অর্ডারের হিসাব")}
      </h2>
      <dl className="mt-2 grid grid-cols-[1fr_auto] gap-y-1.5 tabular-nums">
        <dt>
          {t("Items", "পণ্য")} ({pieces})
        </dt>
        <dd className="text-right">{formatTaka(itemsBdt)}</dd>
        <dt>
          {t("Delivery", "ডেলিভারি")}
          {parcels > 1 && t(` (${parcels} parcels)`, ` (${parcels}টি পার্সেল)`)}
        </dt>
        <dd className="text-right">{hasAddress ? formatTaka(deliveryBdt) : "—"}</dd>
        {discountBdt > 0 && (
          <>
            <dt className="text-success">{t("Coupons", "কুপন")}</dt>
            <dd className="text-right text-success">−{formatTaka(discountBdt)}</dd>
          </>
        )}
        <dt className="mt-2 border-line border-t pt-3 font-bold text-lg">
          {t("Order total", "সর্বমোট")}
        </dt>
        <dd className="mt-2 border-line border-t pt-3 text-right font-bold text-lg">
          {formatTaka(totalBdt)}
        </dd>
      </dl>
      {!hasAddress && (
        <p className="mt-2 text-muted text-sm">
          {t(
            "Delivery charge appears once you choose an address.",
            "ঠিকানা বেছে নিলে ডেলিভারি চার্জ দেখা যাবে।",
          )}
        </p>
      )}
      <p className="mt-3 rounded-card bg-alt p-3 text-sm">
        {isCod
          ? t(
              "Cash on Delivery: pay the courier when your parcel arrives.",
              "ক্যাশ অন ডেলিভারি: পার্সেল হাতে পেয়ে কুরিয়ারকে টাকা দিন।",
            )
          : t(
              "You pay after placing the order — the next page shows the number and a box for your transaction ID.",
              "অর্ডার করার পর পেমেন্ট করবেন — টাকা পাঠানোর নম্বর পরের পেজে পাবেন, সেখানেই ট্রানজেকশন আইডি লিখবেন।",
            )}
      </p>
      {failure && <FailureNotice failure={failure} titleOf={titleOf} />}
    </section>
  );
}

type FailureNoticeProps = { failure: CheckoutFailure } & Pick<CheckoutSummaryProps, "titleOf">;

/**
 * Prints the general reason first, then a link to the orders if unpaid ones are in the way, then
 * the affected products. The list keys join product and reason, because one product may have
 * several issues.
 */
function FailureNotice({ failure, titleOf }: FailureNoticeProps) {
  const { say, t } = useLang();
  const notice = useRef<HTMLDivElement>(null);
  // On phones the pressed button can be far from the error.
  // biome-ignore lint/correctness/useExhaustiveDependencies: each new failure comes into view.
  useEffect(() => {
    // Runs again for each new failure object, even if its text is the same, so a second failed
    // press also moves the page. The call is skipped where the browser has no scrollIntoView. The
    // braces around it matter: newer browsers return a promise, which React would take for a
    // clean-up function.
    notice.current?.scrollIntoView?.({ block: "center" });
  }, [failure]);
  return (
    <Notice ref={notice} tone="problem" role="alert" className="mt-3">
      <p>{say(failure.reason)}</p>
      {failure.hasUnpaidOrders && (
        <Link to={accountPaths.orders} className="mt-1 inline-block underline">
          {t("Go to Your orders", "আপনার অর্ডার দেখুন")}
        </Link>
      )}
      {failure.itemIssues && (
        <ul className="mt-1 list-disc pl-5 font-normal">
          {failure.itemIssues.map(({ productId, reason }) => (
            <li key={`${productId} ${say(reason)}`}>
              {titleOf(productId)}: {say(reason)}
            </li>
          ))}
        </ul>
      )}
    </Notice>
  );
}
