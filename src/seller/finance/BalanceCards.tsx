import { formatYenRounded, formatTakaRounded as taka } from "../../lib/money";
import { counted } from "../../lib/words";
import { RETURN_WINDOW_DAYS } from "../../order/return-window";
import { isCodFeeCollection, type SellerPayout } from "../payout";
import type { StatementSummary } from "./statement";

type Card = { label: string; amountBdt: number; note: string };

function balanceCard({ readyBdt, codFeesOwedBdt, cameBackBdt }: StatementSummary): Card {
  if (readyBdt < 0) {
    return {
      label: "You owe Zemora",
      amountBdt: -readyBdt,
      note:
        cameBackBdt > 0
          ? "Money of returned orders, and Zemora fees — taken from your next payout"
          : "Zemora fees on Cash on Delivery orders — taken from your next payout",
    };
  }
  return {
    label: "Ready for payout",
    amountBdt: readyBdt,
    note:
      codFeesOwedBdt > 0
        ? `Delivered orders, after ${taka(codFeesOwedBdt)} ${cameBackBdt > 0 ? "for returned orders and Zemora fees" : "Zemora fees on Cash on Delivery orders"}`
        : "Delivered orders Zemora will pay you next",
  };
}

const onHoldNote = ({ onHoldCashBdt }: StatementSummary): string =>
  onHoldCashBdt > 0
    ? `In delivery or within the time for returns — ${taka(onHoldCashBdt)} of it comes in cash from your courier`
    : "In delivery, or within the time for returns";

/** With the other two sums that make up the earnings. */
function paidOutNote(
  payouts: readonly SellerPayout[],
  { paidToZemoraBdt, cashBdt }: StatementSummary,
): string {
  const received = payouts.filter((payout) => !isCodFeeCollection(payout)).length;
  const paid = paidToZemoraBdt > 0 ? ` · you paid Zemora ${taka(paidToZemoraBdt)} in COD fees` : "";
  const cash = cashBdt > 0 ? ` · ${taka(cashBdt)} more came in cash from your couriers` : "";
  return `${counted(received, "payout")} received${paid}${cash}`;
}

type BalanceCardsProps = { summary: StatementSummary; payouts: readonly SellerPayout[] };

/** The seller's balances. */
export function BalanceCards({ summary, payouts }: BalanceCardsProps) {
  const { onHoldBdt, paidOutBdt, awaitingPaymentBdt, dueJpy, lifetimeJpy } = summary;
  const { lifetimeEarningsBdt, lifetimeSalesBdt, lifetimeCommissionBdt } = summary;
  const fromJapan = lifetimeJpy > 0 ? ` · and ${formatYenRounded(lifetimeJpy)} from Japan` : "";
  const cards: Card[] = [
    balanceCard(summary),
    { label: "On hold", amountBdt: onHoldBdt, note: onHoldNote(summary) },
    {
      label: "Paid out",
      amountBdt: paidOutBdt,
      note: paidOutNote(payouts, summary),
    },
    {
      label: "Lifetime earnings",
      amountBdt: lifetimeEarningsBdt,
      note: `${taka(lifetimeSalesBdt)} sales − ${taka(lifetimeCommissionBdt)} commission${fromJapan}`,
    },
  ];
  // Amounts this long don't fit side by side on a phone.
  const isLong = cards.some(({ amountBdt }) => amountBdt >= 1_000_000);
  return (
    <>
      <ul className="mt-6 grid grid-cols-2 gap-3 lg:grid-cols-4">
        {cards.map(({ label, amountBdt, note }, at) => (
          <li
            key={label}
            className={`rounded-card border p-4 ${isLong ? "max-sm:col-span-2" : "max-sm:first:col-span-2 max-sm:last:col-span-2"} ${at === 0 ? "border-shop-line bg-shop-tint" : "border-line bg-white"}`}
          >
            <p className="font-semibold text-sm">{label}</p>
            <p className="mt-1 font-bold font-display text-xl tabular-nums md:text-2xl">
              {taka(amountBdt)}
            </p>
            <p className="mt-1 text-muted text-sm">{note}</p>
          </li>
        ))}
      </ul>
      {awaitingPaymentBdt > 0 && (
        <p className="mt-3 font-semibold text-sm">
          + {taka(awaitingPaymentBdt)} more once buyers finish paying for their orders.
        </p>
      )}
      {dueJpy > 0 && (
        <p className="mt-3 font-semibold text-sm">
          + {formatYenRounded(dueJpy)} for lots sold from Japan, paid to your bank account there
          once Zemora Japan has checked them.
        </p>
      )}
      <p className="mt-3 max-w-3xl text-muted text-sm">
        How it works: when a buyer pays, your earnings (sale price minus Zemora commission) are on
        hold while the order is delivered and the buyer can return it: {RETURN_WINDOW_DAYS} days
        after the delivery. Then it moves to “Ready for payout”, and Zemora sends it to you and
        records the payout here. Cash on Delivery orders work the other way round: the courier hands
        you the cash, you keep your earnings, and the Zemora fee is taken from your next payout.
      </p>
    </>
  );
}
