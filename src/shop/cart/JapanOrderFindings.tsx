/*
 * Renders a warning with the outcome of a check at the sellers: items that were sold, items that
 * can't be ordered right now, and items whose price changed. Each finding is matched by key
 * against the cart through titleOf, so it disappears once its line has left the cart. If the order
 * holds a changed total, a button places the order at the new price, and the amount beside it has
 * the coupon taken off.
 */
import { useLang } from "../../base/lang";
import { formatTakaRounded } from "../../lib/money";
import { clipText } from "../../lib/words";
import type { JapanOrderResult } from "../../picks/operations";
import { buttonClass } from "../../widgets/button-class";
import { Notice } from "../../widgets/Notice";
import type { JapanOrder } from "./use-japan-order";

type JapanOrderFindingsProps = {
  findings: JapanOrderResult;
  /** The item's title in the cart; undefined when the line was removed. */
  titleOf: (key: string) => string | undefined;
  /**
   * Supplies the total at the new prices, whether an order is being placed, and the call that
   * places it.
   */
  order: JapanOrder;
  /** The discount on the new prices. */
  couponBdt: number;
};

/** Explains for each item why nothing was ordered. */
export function JapanOrderFindings({
  findings,
  titleOf,
  order,
  couponBdt,
}: JapanOrderFindingsProps) {
  const { t, say } = useLang();
  // Problems with removed lines are solved.
  const isThere = ({ key }: { key: string }) => titleOf(key) !== undefined;
  const soldOut = findings.soldOut.filter(isThere);
  const needTeam = findings.needTeam.filter(isThere);
  const changed = findings.changed.filter(isThere);
  // changedTotalBdt has to come without the coupon, because couponBdt is subtracted below: 5,000
  // with a coupon of 300 shows 4,700. Null hides the button and the total.
  const { changedTotalBdt, ordering } = order;
  // The cart's title wins. The title inside the finding steps in when the cart's is missing or
  // empty, so the message still names the item.
  const name = ({ key, title }: { key: string; title: string }) =>
    clipText(titleOf(key) || title, 60);
  // Counts what is left after filtering, so removing the last affected line hides the whole
  // notice, including the button for the new price.
  if (soldOut.length + needTeam.length + changed.length === 0) return null;
  return (
    <Notice tone="warning" role="alert">
      <b>
        {t(
          "We checked with the sellers just now — nothing is ordered yet",
          "এইমাত্র বিক্রেতাদের সাথে মিলিয়ে দেখেছি, এখনো কিছু অর্ডার হয়নি",
        )}
      </b>
      <ul className="mt-2 grid list-disc gap-1 pl-5">
        {soldOut.map((item) => (
          <li key={item.key}>
            {t(
              `${name(item)} was sold — remove it to continue.`,
              `${name(item)} বিক্রি হয়ে গেছে। এগোতে এটি সরান।`,
            )}
          </li>
        ))}
        {needTeam.map((item) => (
          <li key={item.key}>
            {name(item)}: {say(item.why)}
          </li>
        ))}
        {changed.map((item) => (
          <li key={item.key}>
            {name(item)}: {t("the price changed in Japan —", "জাপানে দাম বদলেছে,")}{" "}
            <s>{formatTakaRounded(item.wasBdt)}</s> → <b>{formatTakaRounded(item.nowBdt)}</b>
          </li>
        ))}
      </ul>
      {needTeam.length > 0 && (
        <p className="mt-2">
          {t(
            "Untick what can’t be ordered right now to order the rest.",
            "যা এখন অর্ডার করা যাচ্ছে না, তার টিক তুলে বাকিগুলো অর্ডার করুন।",
          )}
        </p>
      )}
      {changedTotalBdt !== null && (
        <div className="mt-3 flex flex-wrap items-center gap-3">
          <button
            type="button"
            disabled={ordering}
            onClick={() => order.order(true)}
            className={buttonClass()}
          >
            {t("Order at the new price", "নতুন দামে অর্ডার করুন")}
          </button>
          <span>
            {t("New total", "নতুন সর্বমোট")}{" "}
            <b className="tabular-nums">{formatTakaRounded(changedTotalBdt - couponBdt)}</b>
          </span>
        </div>
      )}
    </Notice>
  );
}
