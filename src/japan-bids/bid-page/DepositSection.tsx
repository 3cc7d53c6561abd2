/*
 * Takes the deposit for a bid request, at first and again when a higher maximum needs more. The
 * deposit is an order of its own, read live by its id, and its payment boxes come from
 * paymentsFor. Payment from the wallet goes through the caller's step, whose busy flag blocks a
 * second press. Once the deadline has passed, the payment choices give way to a notice, unless a
 * payment is already being checked.
 */
import { Wallet } from "lucide-react";
import { heldMoneyText, withoutHeldMoney } from "../../account/held-money";
import { useV4Wallet } from "../../account/live-wallet";
import { walletSpendableBdt } from "../../account/wallet";
import { useLang } from "../../base/lang";
import { formatDhakaDateTime24h } from "../../lib/dhaka-dates";
import { useNow } from "../../lib/hooks";
import { formatTakaRounded, formatYenRounded } from "../../lib/money";
import { useV4Order } from "../../order/live-orders";
import { canPayFromWallet, isPaymentBeingChecked, paymentsFor } from "../../order/payable-orders";
import { MoneyBackBox } from "../../order/paying/MoneyBackBox";
import { PayReportBox } from "../../order/paying/PayReportBox";
import { BusyButton } from "../../widgets/BusyButton";
import type { BidRequest } from "../bid-request";
import { depositDeadlineMs } from "../bid-steps";
import { payBidDepositFromWallet, raiseBidRequestMax } from "../change-bid-request";
import type { BidStep } from "../use-bid-step";

type DepositSectionProps = { bid: BidRequest; step: BidStep };

/** The payment of the deposit: from the wallet if its balance is enough, or by transfer. */
export function DepositSection({ bid, step }: DepositSectionProps) {
  const { bn, t, say } = useLang();
  const { id, buyerId, depositBdt, depositOrderId } = bid;
  const order = useV4Order(depositOrderId).value;
  const { value: wallet } = useV4Wallet(buyerId);
  const now = useNow();
  // Held money is taken off first, so the button never offers an amount the customer can't spend
  // yet.
  const balanceBdt = walletSpendableBdt(wallet && withoutHeldMoney(wallet, now));
  const held = wallet && heldMoneyText(wallet, now);
  const deadlineMs = depositDeadlineMs(bid, now);
  const deadline = formatDhakaDateTime24h(deadlineMs, bn);
  const deposit = formatTakaRounded(depositBdt);
  const balance = formatTakaRounded(balanceBdt);
  // A balance equal to the deposit is enough. A deposit of 0 is ruled out, since an empty wallet
  // would otherwise cover it and the button would offer to pay nothing. Without the order there is
  // no button either.
  const isWalletEnough =
    depositBdt > 0 && balanceBdt >= depositBdt && order !== null && canPayFromWallet(order);

  // The deadline itself is already too late. A payment being checked keeps the usual view, so that
  // someone who paid in time isn't told not to pay. This return must stay below the hooks, which
  // have to run on every render.
  if (deadlineMs <= now && order && !isPaymentBeingChecked(order))
    return <TooLate orderId={order.id} />;

  // Only the id is sent; the amount on the button is for display.
  const payFromWallet = () =>
    step.take(
      () => payBidDepositFromWallet(id),
      () => ({
        en: "Deposit paid from your Zem Wallet — Zemora will bid.",
        bn: "আপনার Zem Wallet থেকে ডিপোজিট দেওয়া হয়েছে।",
      }),
    );

  // The boxes for a transfer stay even when the wallet is enough. The note on held money appears
  // only without the wallet button, where it helps explain why the balance falls short.
  return (
    <section className="grid gap-3">
      <div>
        <h2 className="text-lg">
          {t("Pay the deposit so Zemora can bid", "Zemora বিড করার জন্য ডিপোজিট দিন")}
        </h2>
        <p className="text-muted text-sm">
          {t(
            `Pay before ${deadline}. Refunded if you don't win; counts toward the bill if you do.`,
            `${deadline}-এর আগে দিন। না জিতলে ফেরত; জিতলে বিল থেকে বাদ যাবে।`,
          )}
        </p>
      </div>
      {isWalletEnough && (
        <BusyButton busy={step.busy} onClick={payFromWallet} className="max-sm:px-2 max-sm:text-sm">
          <Wallet size={18} aria-hidden="true" className="shrink-0 max-sm:hidden" />
          {t(
            `Pay ${deposit} from Zem Wallet (balance ${balance})`,
            `Zem Wallet থেকে ${deposit} দিন (ব্যালান্স ${balance})`,
          )}
        </BusyButton>
      )}
      {!isWalletEnough && held && <p className="text-muted text-sm">{say(held)}</p>}
      {order &&
        paymentsFor([order]).map((payment) => (
          <PayReportBox key={payment.orderIds[0]} {...payment} />
        ))}
    </section>
  );
}

/** Tells customers not to pay any more, and lets those who already did report it. */
function TooLate({ orderId }: { orderId: string }) {
  const { t } = useLang();
  // Filled in by hand and not read from the order: it is treated as ended, with no payment known,
  // although its own status may differ.
  const money = { orderId, hasEnded: true, promise: null, sent: [], late: null };
  return (
    <section>
      <h2 className="text-lg">{t("It is too late for the deposit", "ডিপোজিট দেওয়ার সময় শেষ")}</h2>
      <p className="text-muted text-sm">
        {t(
          "The auction ends too soon for Zemora to bid. Please don't send the deposit any more.",
          "নিলাম শেষ হতে খুব কম সময় বাকি, Zemora আর বিড করতে পারবে না। এখন আর ডিপোজিট পাঠাবেন না।",
        )}
      </p>
      <MoneyBackBox money={money} />
    </section>
  );
}

type MoreDepositProps = DepositSectionProps & { wantedJpy: number };

/** The additional deposit for a much higher maximum, with a button to undo that maximum. */
export function MoreDeposit({ bid, step, wantedJpy }: MoreDepositProps) {
  const { t } = useLang();
  // The bid still carries the old maximum here; the wanted one is passed in separately.
  const max = formatYenRounded(bid.maxBidJpy);
  const order = useV4Order(bid.depositOrderId).value;
  const wanted = formatYenRounded(wantedJpy);
  // Nothing can be paid or undone here until the order has loaded.
  if (!order) return null;
  // receivedBdt follows the spread, so its 0 replaces any amount in `payment`. To undo, the button
  // asks for the maximum the bid already has: with ¥9,000 now and ¥30,000 wanted, it sends ¥9,000.
  // It is hidden while a payment is being checked, so the wish can't be dropped after money was
  // reported for it.
  return (
    <section className="grid gap-3">
      <h2 className="text-lg">
        {t(`Add to your deposit for a max of ${wanted}`, `${wanted} ম্যাক্সের জন্য ডিপোজিট বাড়ান`)}
      </h2>
      {paymentsFor([order]).map((payment) => (
        <PayReportBox key={payment.orderIds[0]} {...payment} receivedBdt={0} />
      ))}
      {!isPaymentBeingChecked(order) && (
        <button
          type="button"
          disabled={step.busy}
          onClick={() => step.take(() => raiseBidRequestMax(bid.id, bid.maxBidJpy))}
          className="min-h-11 justify-self-start font-medium text-sm underline underline-offset-2"
        >
          {t(`No, keep my max of ${max}`, `না, ${max} ম্যাক্সই থাকুক`)}
        </button>
      )}
    </section>
  );
}
