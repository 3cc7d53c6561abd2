/*
 * Shows a seller's balances as four cards, followed by sums still to come and an explanation of
 * how payouts work. The amounts arrive already computed in the summary; the helpers only choose
 * labels and notes by which sums are above zero. The payouts list serves only to count the payouts
 * received. Yen from sales in Japan is kept apart from taka throughout: it appears in notes and in
 * a line of its own, and is never added to a card's amount.
 */
import { useLang } from "../../base/lang";
import { formatYenRounded, formatTakaRounded as taka } from "../../lib/money";
import type { Bilingual } from "../../lib/sentence";
import { counted } from "../../lib/words";
import { RETURN_WINDOW_DAYS } from "../../order/return-window";
import { isCodFeeCollection, type SellerPayout } from "../payout";
import { STATEMENT_STATE_LABELS, type StatementSummary } from "./statement";

type Card = { label: Bilingual; amountBdt: number; note: Bilingual };

/**
 * The ready balance has a sign. Below zero it is a debt, so the card changes its label and shows
 * the amount without the minus: −300 appears as 300 under "You owe Zemora". Zero counts as ready
 * for payout.
 */
function balanceCard({ readyBdt, codFeesOwedBdt, cameBackBdt }: StatementSummary): Card {
  if (readyBdt < 0) {
    return {
      label: { en: "You owe Zemora", bn: "Zemora আপনার কাছে পাবে" },
      amountBdt: -readyBdt,
      note:
        cameBackBdt > 0
          ? {
              en: "Money of returned orders, and Zemora fees — taken from your next payout",
              bn: "ফেরত আসা অর্ডারের টাকা ও Zemora ফি — পরের পেআউট থেকে কাটা হবে",
            }
          : {
              en: "Zemora fees on Cash on Delivery orders — taken from your next payout",
              bn: "ক্যাশ অন ডেলিভারি অর্ডারের Zemora ফি — পরের পেআউট থেকে কাটা হবে",
            },
    };
  }
  // Nothing is subtracted here: the note only says what the balance already leaves out. With
  // readyBdt 4,700 and codFeesOwedBdt 300, the card shows 4,700 and the note says "after" 300.
  // cameBackBdt has no amount of its own in the text; it only decides whether returned orders are
  // mentioned.
  return {
    label: STATEMENT_STATE_LABELS.ready,
    amountBdt: readyBdt,
    note:
      codFeesOwedBdt > 0
        ? {
            en: `Delivered orders, after ${taka(codFeesOwedBdt)} ${cameBackBdt > 0 ? "for returned orders and Zemora fees" : "Zemora fees on Cash on Delivery orders"}`,
            bn: `ডেলিভারি হওয়া অর্ডারের টাকা, ${cameBackBdt > 0 ? "ফেরত আসা অর্ডার ও Zemora ফি" : "ক্যাশ অন ডেলিভারির Zemora ফি"} ${taka(codFeesOwedBdt)} বাদে`,
          }
        : {
            en: "Delivered orders Zemora will pay you next",
            bn: "ডেলিভারি হওয়া অর্ডার, Zemora এরপর এই টাকা দেবে",
          },
  };
}

/**
 * The cash is described as a part of the amount on hold, not as an addition to it.
 */
const onHoldNote = ({ onHoldCashBdt }: StatementSummary): Bilingual =>
  onHoldCashBdt > 0
    ? {
        en: `In delivery or within the time for returns — ${taka(onHoldCashBdt)} of it comes in cash from your courier`,
        bn: `পথে আছে বা ফেরত দেওয়ার সময় আছে — এর ${taka(onHoldCashBdt)} কুরিয়ার আপনাকে ক্যাশ দেবে`,
      }
    : {
        en: "In delivery, or within the time for returns",
        bn: "পথে আছে, বা ফেরত দেওয়ার সময় আছে",
      };

/** With the other sums that make up the earnings. */
function paidOutNote(
  payouts: readonly SellerPayout[],
  { paidToZemoraBdt, cashBdt, lifetimeJpy, dueJpy }: StatementSummary,
): Bilingual {
  // Records of collected Cash on Delivery fees are in the same list but are not money the seller
  // received. Of five records with two such collections, the note counts three.
  const received = payouts.filter((payout) => !isCodFeeCollection(payout)).length;
  // Each optional part brings its own separator and is an empty string when its sum is zero, so
  // the parts can be joined without further tests.
  const paid = paidToZemoraBdt > 0 ? ` · you paid Zemora ${taka(paidToZemoraBdt)} in COD fees` : "";
  const cash = cashBdt > 0 ? ` · ${taka(cashBdt)} more came in cash from your couriers` : "";
  const paidBn = paidToZemoraBdt > 0 ? ` · Zemora-কে ফি দিয়েছেন ${taka(paidToZemoraBdt)}` : "";
  const cashBn = cashBdt > 0 ? ` · কুরিয়ার থেকে ক্যাশ পেয়েছেন আরও ${taka(cashBdt)}` : "";
  // What was earned in Japan minus what is still due there is what has been paid: 50,000 earned
  // with 20,000 due gives 30,000 yen. When all of it is still due, the text is empty and the note
  // leaves Japan out.
  const inJapan = lifetimeJpy > dueJpy ? formatYenRounded(lifetimeJpy - dueJpy) : "";
  return {
    en: `${counted(received, "payout")} received${inJapan && ` · and ${inJapan} in Japan`}${paid}${cash}`,
    bn: `${received}টি পেআউট পেয়েছেন${inJapan && ` · জাপানে আরও ${inJapan}`}${paidBn}${cashBn}`,
  };
}

type BalanceCardsProps = { summary: StatementSummary; payouts: readonly SellerPayout[] };

/** The seller's balances. */
export function BalanceCards({ summary, payouts }: BalanceCardsProps) {
  const { t, say } = useLang();
  const { onHoldBdt, paidOutBdt, awaitingPaymentBdt, dueJpy, lifetimeJpy } = summary;
  const { lifetimeEarningsBdt, lifetimeSalesBdt, lifetimeCommissionBdt } = summary;
  // Empty without sales from Japan; `&&` in the note then yields that empty string, so nothing is
  // printed.
  const fromJapan = lifetimeJpy > 0 ? formatYenRounded(lifetimeJpy) : "";
  const [sales, commission] = [lifetimeSalesBdt, lifetimeCommissionBdt].map(taka);
  // The sequence matters to the layout below: the first card is highlighted, and the first and
  // last get a full row on a phone. The English labels serve as React keys, so they must differ
  // from each other.
  const cards: Card[] = [
    balanceCard(summary),
    {
      label: { en: "On hold", bn: "এখনো আটকে আছে" },
      amountBdt: onHoldBdt,
      note: onHoldNote(summary),
    },
    {
      label: { en: "Paid out", bn: "পেয়ে গেছেন" },
      amountBdt: paidOutBdt,
      note: paidOutNote(payouts, summary),
    },
    {
      label: { en: "Lifetime earnings", bn: "এ পর্যন্ত আয়" },
      amountBdt: lifetimeEarningsBdt,
      note: {
        en: `${sales} sales − ${commission} commission${fromJapan && ` · and ${fromJapan} from Japan`}`,
        bn: `বিক্রি ${sales} − কমিশন ${commission}${fromJapan && ` · জাপান থেকে আরও ${fromJapan}`}`,
      },
    },
  ];
  // Amounts this long don't fit side by side on a phone.
  const isLong = cards.some(({ amountBdt }) => amountBdt >= 1_000_000);
  // On a phone the two middle cards share a row, unless one amount is long: at 999,999 they still
  // do, at 1,000,000 each card takes a full row. The sums below the list are shown only when above
  // zero, and are worded as additions because no card's amount is changed by them here. The
  // explanation takes its number of days from RETURN_WINDOW_DAYS, so it follows a change of that
  // constant in both languages.
  return (
    <>
      <ul className="mt-6 grid grid-cols-2 gap-3 lg:grid-cols-4">
        {cards.map(({ label, amountBdt, note }, at) => (
          <li
            key={label.en}
            className={`rounded-card border p-4 ${isLong ? "max-sm:col-span-2" : "max-sm:first:col-span-2 max-sm:last:col-span-2"} ${at === 0 ? "border-shop-line bg-shop-tint" : "border-line bg-white"}`}
          >
            <p className="font-semibold text-sm">{say(label)}</p>
            <p className="mt-1 font-bold font-display text-xl tabular-nums md:text-2xl">
              {taka(amountBdt)}
            </p>
            <p className="mt-1 text-muted text-sm">{say(note)}</p>
          </li>
        ))}
      </ul>
      {awaitingPaymentBdt > 0 && (
        <p className="mt-3 font-semibold text-sm">
          {t(
            `+ ${taka(awaitingPaymentBdt)} more once buyers finish paying for their orders.`,
            `+ আরও ${taka(awaitingPaymentBdt)}, ক্রেতারা পেমেন্ট শেষ করলে।`,
          )}
        </p>
      )}
      {dueJpy > 0 && (
        <p className="mt-3 font-semibold text-sm">
          {t(
            `+ ${formatYenRounded(dueJpy)} for lots sold from Japan, paid to your bank account there once Zemora Japan has checked them.`,
            `+ জাপান থেকে বিক্রি হওয়া লটের ${formatYenRounded(dueJpy)}, Zemora-র জাপান অফিস দেখে নেওয়ার পর জাপানের ব্যাংক অ্যাকাউন্টে যাবে।`,
          )}
        </p>
      )}
      <p className="mt-3 max-w-3xl text-muted text-sm">
        {t(
          `How it works: when a buyer pays, your earnings (sale price minus Zemora commission) are on hold while the order is delivered and the buyer can return it: ${RETURN_WINDOW_DAYS} days after the delivery. Then it moves to “Ready for payout”, and Zemora sends it to you and records the payout here. Cash on Delivery orders work the other way round: the courier hands you the cash, you keep your earnings, and the Zemora fee is taken from your next payout.`,
          `যেভাবে হয়: ক্রেতা পেমেন্ট করলে আপনার আয় (দাম থেকে Zemora-র কমিশন বাদে) আটকে থাকে, যতদিন ডেলিভারি না হয় আর ক্রেতা ফেরত দিতে পারেন, অর্থাৎ ডেলিভারির পর ${RETURN_WINDOW_DAYS} দিন। তারপর “পেআউটের জন্য তৈরি” দেখায়, Zemora টাকা পাঠায় আর পেআউটটি এখানে লেখা থাকে। ক্যাশ অন ডেলিভারিতে উল্টো: কুরিয়ার ক্যাশ আপনাকে দেয়, আপনি নিজের আয় রাখেন, আর Zemora ফি পরের পেআউট থেকে কাটা হয়।`,
        )}
      </p>
    </>
  );
}
