/*
 * Shows what the selected Japan items cost and what happens after ordering. The summary reads the
 * chosen entries of the basket and the accepted coupon, lists the regular price with its
 * reductions, and ends with the sum from japanTotalBdt. That function is exported so that other
 * code can reach the same total without repeating the arithmetic. The list of steps doesn't depend
 * on the basket except for a flag that adds the customs step.
 */
import { useLang } from "../../base/lang";
import { useNow } from "../../lib/hooks";
import { formatTakaRounded } from "../../lib/money";
import { sumOf } from "../../lib/numbers";
import { counted, eitherOf } from "../../lib/words";
import { TRANSFER_METHOD_NAMES } from "../../order/payment-methods";
import { BeforeYouPay } from "../../picks/BeforeYouPay";
import { deliveryWindow, JAPAN_DELIVERY_DAYS } from "../../picks/japan-delivery";
import type { JapanBasket } from "./use-japan-basket";
import type { JapanCoupon } from "./use-japan-coupon";

type JapanOrderSummaryProps = {
  basket: JapanBasket;
  coupon: JapanCoupon;
};

/**
 * Adds what each chosen line costs as part of the whole order, then takes off the coupon. Lines at
 * 3,000 and 2,000 with a coupon of 500 give 4,500; without an accepted coupon nothing is
 * subtracted.
 */
export const japanTotalBdt = ({ chosen }: JapanBasket, { accepted }: JapanCoupon): number =>
  sumOf(chosen, ({ payBdt }) => payBdt) - (accepted?.discountBdt ?? 0);

/** The total of the selected items. */
export function JapanOrderSummary({ basket, coupon }: JapanOrderSummaryProps) {
  const { t } = useLang();
  // chosen holds just the entries that are ticked, orderable and have an offer, so sold or
  // unticked lines don't count in the sums below.
  const { chosen, saving } = basket;
  // Counts pieces, not lines: one line with quantity 3 is shown as 3 items.
  const count = sumOf(chosen, ({ line }) => line.quantity);
  // Not multiplied by the quantity, because the basket already passes line.quantity to the
  // calculation of each offer. The same holds for discountBdt.
  const regularBdt = sumOf(chosen, ({ offer }) => offer.regularBdt);
  const discountBdt = sumOf(chosen, ({ offer }) => offer.discountBdt);
  const couponBdt = coupon.accepted?.discountBdt ?? 0;
  // Rows with an amount of 0 are filtered out below. This also keeps the coupon label off the page
  // when no coupon is accepted, where it would read "undefined". The names serve as React keys, so
  // they must differ from each other.
  const reductions: [name: string, amountBdt: number][] = [
    [t("Zemora discount", "Zemora ছাড়"), discountBdt],
    [t(saving.label, "একসাথে বেশি পণ্য নেওয়ায় সাশ্রয়"), saving.amountBdt],
    [t(`Coupon ${coupon.accepted?.code}`, `কুপন ${coupon.accepted?.code}`), couponBdt],
  ];
  // Decides whether the regular price is struck through beside the total. The rows explain the
  // reductions, but the total itself is summed from payBdt and not from these amounts.
  const isReduced = discountBdt + saving.amountBdt + couponBdt > 0;
  return (
    <div>
      <h3 className="text-base">
        {t(`Japan order (${counted(count, "item")})`, `জাপানের অর্ডার (${count}টি পণ্য)`)}
      </h3>
      <dl className="mt-2 grid grid-cols-[1fr_auto] gap-x-4 gap-y-1.5 text-sm tabular-nums">
        <dt>{t("Items, delivery & fee", "পণ্য, ডেলিভারি ও ফি")}</dt>
        <dd className="text-right">{formatTakaRounded(regularBdt)}</dd>
        {reductions
          .filter(([, amountBdt]) => amountBdt > 0)
          .map(([name, amountBdt]) => (
            <div key={name} className="contents text-success">
              <dt>{name}</dt>
              <dd className="text-right">−{formatTakaRounded(amountBdt)}</dd>
            </div>
          ))}
        <div className="col-span-2 mt-1 flex justify-between border-line border-t pt-2 font-bold text-lg">
          <dt>{t("Total", "সর্বমোট")}</dt>
          <dd>
            {isReduced && (
              <s className="mr-2 font-normal text-muted text-sm">{formatTakaRounded(regularBdt)}</s>
            )}
            {formatTakaRounded(japanTotalBdt(basket, coupon))}
          </dd>
        </div>
      </dl>
      {saving.nextHint && (
        <p className="mt-2 text-muted text-sm">
          {t(saving.nextHint, "আরও পণ্য যোগ করলে ডেলিভারিতে সাশ্রয় হবে।")}
        </p>
      )}
    </div>
  );
}

/** Explains the steps after the order, and the delivery time. */
export function JapanOrderSteps({ mayNeedCustoms }: { mayNeedCustoms: boolean }) {
  const { bn, t } = useLang();
  // The dates are counted from the current time, since the sentence below promises an arrival for
  // an order placed today.
  const { from, to } = deliveryWindow(useNow(), bn);
  return (
    <div className="grid gap-3 text-sm">
      <ol className="grid list-decimal gap-1 pl-5">
        <li>
          {t("At", "")} <b>{t("Place order", "অর্ডার করুন")}</b>{" "}
          {t(
            "we check every item with its seller once more.",
            "চাপলে প্রতিটি পণ্য বিক্রেতার সাথে আরেকবার মিলিয়ে দেখি।",
          )}
        </li>
        {mayNeedCustoms && (
          <li>
            {t("For items marked", "যেসব পণ্যে")}{" "}
            <b>{t("customs may apply", "কাস্টমস চার্জ লাগতে পারে")}</b>
            {t(
              ", Zemora confirms the customs first and messages you the final total.",
              ", সেগুলোর চার্জ আগে দেখে Zemora সর্বমোট জানাবে।",
            )}
          </li>
        )}
        <li>
          {t(
            `Pay by ${eitherOf(TRANSFER_METHOD_NAMES.en)} — the Zemora team confirms it.`,
            `${eitherOf(TRANSFER_METHOD_NAMES.bn, "বা")} দিয়ে পেমেন্ট করুন, Zemora টিম কনফার্ম করবে।`,
          )}
        </li>
        <li>{t("Zemora buys it in Japan and sends it to you.", "Zemora জাপানে কিনে আপনাকে পাঠাবে।")}</li>
      </ol>
      <p>
        {t(
          `Delivered in ${JAPAN_DELIVERY_DAYS.en} — order today, arrives about`,
          `ডেলিভারি ${JAPAN_DELIVERY_DAYS.bn}ে। আজ অর্ডার করলে পৌঁছাবে আনুমানিক`,
        )}{" "}
        <b className="whitespace-nowrap">
          {from} – {to}
        </b>
        {t(".", "।")}
      </p>
      <BeforeYouPay compact />
    </div>
  );
}
