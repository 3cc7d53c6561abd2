/*
 * Tells the customer where the deposit stands after a bid that didn't win, and lets them take a
 * refund that is still due as wallet credit. The sentence and the button follow from the refund
 * fields of the request, while the deposit's own order, read separately, decides whether the box
 * about returned money appears. The button runs through the `step` that the page shares among its
 * sections, so its message appears on the page and not in this box.
 */
import { Link } from "react-router";
import { heldMoneyText } from "../../account/held-money";
import { useLang } from "../../base/lang";
import { auctionPaths } from "../../base/paths";
import { useNow } from "../../lib/hooks";
import { formatTakaRounded } from "../../lib/money";
import type { Sentence } from "../../lib/sentence";
import { useV4Order } from "../../order/live-orders";
import { moneyBack } from "../../order/money-back";
import { MoneyBackBox } from "../../order/paying/MoneyBackBox";
import { BusyButton } from "../../widgets/BusyButton";
import type { BidRequest } from "../bid-request";
import { bidRefundToWallet } from "../change-bid-request";
import type { BidStep } from "../use-bid-step";

/**
 * The order of the checks matters, because `depositPaid` can be set in each of the cases about a
 * refund. A refund that is due comes first, then one that went to the wallet. What remains is told
 * apart by `depositPaid`: with `refundedTo` "bKash" and a paid deposit, both checks fail and the
 * customer reads that it was refunded.
 */
function whereDepositIs(bid: BidRequest): Sentence {
  const deposit = formatTakaRounded(bid.depositBdt);
  if (bid.refundDue) {
    return {
      en: `Your ${deposit} deposit will be refunded within 24 hours to the number you paid from.`,
      bn: `যে নম্বর থেকে দিয়েছিলেন, ২৪ ঘণ্টার মধ্যে সেখানে আপনার ${deposit} ডিপোজিট ফেরত যাবে।`,
    };
  }
  if (bid.refundedTo === "wallet") {
    return {
      en: `Your ${deposit} deposit is in your Zem Wallet — use it on your next bid.`,
      bn: `আপনার ${deposit} ডিপোজিট Zem Wallet-এ আছে — পরের বিডে ব্যবহার করুন।`,
    };
  }
  return bid.depositPaid
    ? { en: "Your deposit was refunded.", bn: "আপনার ডিপোজিট ফেরত দেওয়া হয়েছে।" }
    : { en: "No money was taken for this bid.", bn: "এই বিডের জন্য কোনো টাকা নেওয়া হয়নি।" };
}

/** The refund of the deposit after a bid that didn't win. */
export function EndedBox({ bid, step }: { bid: BidRequest; step: BidStep }) {
  const { t, say } = useLang();
  const deposit = formatTakaRounded(bid.depositBdt);
  const { value: order } = useV4Order(bid.depositOrderId);
  const { heldUntilMs: untilMs, depositBdt: amountBdt } = bid;
  // The hold is passed as a list with one entry, named after this request. The result can be
  // empty, and then no line is shown.
  const held = heldMoneyText({ held: [{ source: bid.id, amountBdt, untilMs }] }, useNow());
  // Stays empty until the order is there, so the box below is left out meanwhile.
  const money = order && moneyBack(order);

  const keepInWallet = () =>
    step.take(
      () => bidRefundToWallet(bid.id),
      ({ creditedBdt }) => {
        // Uses the sum from the back end's answer, not `depositBdt`, so the message states what
        // was credited.
        const credited = formatTakaRounded(creditedBdt);
        return {
          en: `${credited} added to your Zem Wallet.`,
          bn: `${credited} আপনার Zem Wallet-এ যোগ হয়েছে।`,
        };
      },
    );

  return (
    <section className="grid gap-3 rounded-card bg-alt p-4 md:p-5">
      <p>{say(whereDepositIs(bid))}</p>
      {held && <p className="text-muted text-sm">{say(held)}</p>}
      <Link
        to={auctionPaths.japan}
        className="inline-flex min-h-11 items-center justify-self-start font-semibold underline underline-offset-2"
      >
        {t("Bid on another lot", "অন্য পণ্যে বিড করুন")}
      </Link>
      {money && <MoneyBackBox money={money} />}
      {bid.refundDue && bid.depositPaid && (
        <div className="grid gap-2">
          <BusyButton busy={step.busy} onClick={keepInWallet} className="w-full">
            {t(
              `Keep ${deposit} as Zem Wallet credit instead (instant)`,
              `${deposit} Zem Wallet-এ রাখুন (সাথে সাথে)`,
            )}
          </BusyButton>
          <p className="text-muted text-sm">
            {t(
              "You can spend it an hour later. Until then, Zemora checks that it hasn’t already sent you the money.",
              "খরচ করতে পারবেন এক ঘণ্টা পর। টাকাটি আগেই আপনাকে পাঠানো হয়েছে কি না, এর মধ্যে Zemora তা মিলিয়ে দেখবে।",
            )}
          </p>
        </div>
      )}
    </section>
  );
}
