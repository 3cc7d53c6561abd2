/*
 * Defines the columns of the seller's statement table in English and Bangla. The cells only format
 * a StatementRow, whose sums are worked out beforehand in rowOf. The status column joins the state
 * or ending with the sentence from noteOf, and the earnings column hands its row to the Earnings
 * component. Sales from Japan show yen earnings and leave the Taka columns for sales and
 * commission blank.
 */
import { Link } from "react-router";
import { type Lang, useLang } from "../../base/lang";
import { sellerPaths } from "../../base/paths";
import { formatDayMonthClock } from "../../lib/dhaka-dates";
import { formatYenRounded, formatTakaRounded as taka } from "../../lib/money";
import type { Sentence } from "../../lib/sentence";
import { dhakaDayKey } from "../../lib/time";
import { orderShortRef } from "../../order/order-ref";
import type { Column } from "../../widgets/Table";
import { signed } from "../orders/parcel";
import { ENDINGS, STATEMENT_STATE_LABELS, type StatementRow } from "./statement";

/**
 * Keyed by the payout value in the row's japan field. noteOf looks texts up here directly, so each
 * possible value needs an entry.
 */
const JAPAN_PAYOUTS = {
  "": {
    en: "Paid once Zemora Japan has checked the item",
    bn: "Zemora-র জাপান অফিস পণ্যটি দেখে নেওয়ার পর পাবেন",
  },
  checked: {
    en: "Checked — Zemora Japan pays it now",
    bn: "দেখে নেওয়া হয়েছে — এখন টাকা পাঠানো হচ্ছে",
  },
  paid: { en: "Sent to your account in Japan", bn: "জাপানের অ্যাকাউন্টে পাঠানো হয়েছে" },
};

/** Explains why the payout differs from the earnings. */
function noteOf(row: StatementRow): Sentence {
  const { state, payoutId, dueBdt, held, takenBackBdt, ending, japan } = row;
  // Held sales must come first: rowOf sets their dueBdt to 0, so the checks on that sum would pass
  // them by.
  if (held) {
    // A hold without a finite end has no date to show, so the note names the open return instead.
    return Number.isFinite(held.untilMs)
      ? {
          en: `Until ${formatDayMonthClock(held.untilMs)}, then ready for payout`,
          bn: `${formatDayMonthClock(held.untilMs, true)} পর্যন্ত, তারপর পেআউটের জন্য তৈরি`,
        }
      : { en: "A return is open", bn: "রিটার্ন চলছে" };
  }
  // This comes before the ending, so an order returned after a payout of 900 first reads as 900
  // coming off the next payout. Once another payout has taken the 900 back, dueBdt is 0 and the
  // note below says so.
  if (dueBdt < 0) {
    const sum = taka(-dueBdt);
    return { en: `${sum} comes off your next payout`, bn: `পরের পেআউট থেকে ${sum} কাটা হবে` };
  }
  if (dueBdt > 0) {
    const sum = taka(dueBdt);
    return payoutId
      ? { en: `${sum} more since it was settled`, bn: `হিসাবের পর আরও ${sum} হয়েছে` }
      : "";
  }
  // An order that ended before any payout has nothing taken back and gets no note.
  if (ending) {
    const sum = taka(takenBackBdt);
    return takenBackBdt > 0 ? { en: `${sum} taken back`, bn: `${sum} কেটে নেওয়া হয়েছে` } : "";
  }
  return japan && state !== "awaiting_payment" ? JAPAN_PAYOUTS[japan.payout] : "";
}

/**
 * Texts are fixed in the language of the given t and say, so the columns have to be built again
 * when the language changes.
 */
export const statementColumns = ({ t, say }: Pick<Lang, "t" | "say">): Column<StatementRow>[] => [
  {
    head: t("Date", "তারিখ"),
    cell: ({ createdAt }) => createdAt && dhakaDayKey(createdAt),
    // Has to match the cell above, which yields the empty createdAt itself when there is no date.
    isBlank: ({ createdAt }) => !createdAt,
  },
  {
    head: t("Item", "পণ্য"),
    cell: ({ orderId, title, option, sku }) => (
      <>
        <Link
          to={sellerPaths.order(encodeURIComponent(orderId))}
          className="font-semibold underline hover:no-underline"
        >
          {title}
        </Link>
        <span className="block text-muted text-xs">
          {orderShortRef(orderId)}
          {option && ` · ${option}`}
          {sku && ` · SKU ${sku}`}
        </span>
      </>
    ),
    wide: true,
  },
  { head: t("Qty", "পরিমাণ"), cell: ({ quantity }) => quantity, number: true },
  {
    head: t("Sales", "বিক্রি"),
    cell: ({ salesBdt }) => taka(salesBdt),
    // The Taka sums of a sale from Japan are 0, which would read as a sale for nothing.
    isBlank: ({ japan }) => japan !== null,
    number: true,
  },
  {
    head: t("Commission", "কমিশন"),
    // Shown as a deduction: a commission of 100 is passed on as -100.
    cell: ({ commissionBdt }) => signed(-commissionBdt),
    isBlank: ({ japan }) => japan !== null,
    number: true,
  },
  { head: t("Your earnings", "আপনার আয়"), cell: (row) => <Earnings row={row} />, number: true },
  {
    head: t("Status", "অবস্থা"),
    cell: (row) => (
      <div className="md:max-w-56">
        {say(row.ending ? ENDINGS[row.ending] : STATEMENT_STATE_LABELS[row.state])}
        <span className="block text-muted text-xs">{say(noteOf(row))}</span>
      </div>
    ),
  },
];

/**
 * A component of its own because useLang is a hook, which a plain cell function shouldn't call.
 */
function Earnings({ row }: { row: StatementRow }) {
  const { t } = useLang();
  const { earningsBdt, japan, ending, codCollectedBdt, state } = row;
  const earnings = japan ? formatYenRounded(japan.netJpy) : taka(earningsBdt);
  const isToCome = state === "in_delivery" || state === "awaiting_payment";
  return (
    <>
      {ending ? <s>{earnings}</s> : <b className="font-semibold">{earnings}</b>}
      {codCollectedBdt > 0 && (
        <span className="block text-muted text-xs">
          {t(
            `COD · you ${isToCome ? "get" : "got"} ${taka(codCollectedBdt)} cash`,
            `ক্যাশ অন ডেলিভারি · ${taka(codCollectedBdt)} ${isToCome ? "পাবেন" : "পেয়েছেন"}`,
          )}
        </span>
      )}
    </>
  );
}
