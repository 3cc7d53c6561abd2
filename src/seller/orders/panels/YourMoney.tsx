/*
 * Explains to a seller what a parcel earns and how the money arrives. Ended orders get a short
 * notice, sales from Japan a single earning row, and other parcels a breakdown from the item price
 * to the earning. In the breakdown `codSummary` chooses the route: a summary brings the cash box
 * and the cash note, null the note for prepaid orders. Amounts there are summed over the parcel,
 * while the status and the kind of sale are read from its first order.
 */
import { useLang } from "../../../base/lang";
import { formatTakaRounded as taka } from "../../../lib/money";
import { sumOf } from "../../../lib/numbers";
import type { Order } from "../../../order/order";
import { isCodOrder } from "../../../order/payment-methods";
import { RETURN_WINDOW_DAYS } from "../../../order/return-window";
import {
  codCollectedBdtFor,
  sellerDueBdt,
  settlementsOf,
  soldForBdt,
} from "../../../order/seller-money";
import { ENDED_ORDER_STATUSES, isAt, UNPAID_ORDER_STATUSES } from "../../../order/status";
import { useV4PayoutsForSeller } from "../../live-payouts";
import {
  type CodSummary,
  cashSettlementText,
  codSummary,
  earningText,
  type Parcel,
  signed,
} from "../parcel";
import { YenPayout } from "../YenPayout";
import { OrderPanel } from "./OrderPanel";

/** The buyer's price and the seller's share. */
export function YourMoney({ parcel }: { parcel: Parcel }) {
  const [order] = parcel;
  // Comes before the test for Japan, so an ended sale from there shows the notice and not an
  // earning. Both of these views get a single order; in the parcel tests a cancelled order and a
  // sale from Japan each form a parcel of their own.
  if (isAt(ENDED_ORDER_STATUSES, order)) return <NoMoney order={order} />;
  return order.japanSale ? <YenEarning order={order} /> : <Earning parcel={parcel} />;
}

function YenEarning({ order }: { order: Order }) {
  const { t } = useLang();
  return (
    <OrderPanel title={t("Your money", "আপনার টাকা")}>
      <dl className="never-covered">
        <MoneyRow label={t("Your earning", "আপনার আয়")} amount={earningText(order)} isTotal />
      </dl>
      <p className="text-muted text-sm">
        <YenPayout order={order} />
      </p>
    </OrderPanel>
  );
}

/** The seller may already have the money of a returned order. */
function NoMoney({ order }: { order: Order }) {
  const { t } = useLang();
  const payouts = useV4PayoutsForSeller(order.sellerId);
  // While the payouts are loading, or after they failed, it's unknown what has been settled, so no
  // debt is claimed.
  const isKnown = !payouts.loading && !payouts.failed;
  // A negative due means that the seller holds money for an order that earns nothing, and the
  // minus sign turns it into a debt. A due of -900 gives 900 and the sentence about the next
  // payout; a due of 0 or more gives no sentence.
  const owedBdt = isKnown ? -sellerDueBdt(order, settlementsOf(payouts.rows)) : 0;
  // Changes the wording only, not the amount: the money came from the courier if cash was
  // collected, otherwise from Zemora.
  const isCash = codCollectedBdtFor(order) > 0;
  return (
    <OrderPanel title={t("Your money", "আপনার টাকা")}>
      <p>
        {t("This order is closed and earns nothing.", "অর্ডারটি শেষ, এতে কোনো আয় নেই।")}
        {owedBdt > 0 &&
          t(
            ` The ${taka(owedBdt)} that ${isCash ? "your courier collected" : "Zemora paid you"} for it is taken from your next payout.`,
            ` এর জন্য ${isCash ? "আপনার কুরিয়ার যে" : "Zemora আপনাকে যে"} ${taka(owedBdt)} ${isCash ? "নিয়েছে" : "দিয়েছে"}, তা আপনার পরের পেআউট থেকে কাটা হবে।`,
          )}
      </p>
    </OrderPanel>
  );
}

/** The same rows for prepaid and cash orders: together they are the earning. */
function Earning({ parcel }: { parcel: Parcel }) {
  const { t } = useLang();
  // Null if there is no cash to collect. The box above the rows and the note below them both hang
  // on this one value, so they can't contradict each other.
  const cash = codSummary(...parcel);
  const subtotalBdt = sumOf(parcel, (order) => order.subtotalBdt);
  const discountBdt = sumOf(parcel, (order) => order.discountBdt);
  // Added where `discountBdt` is subtracted: Zemora pays for its own coupon, so that part doesn't
  // lower what the seller gets.
  const zemoraDiscountBdt = sumOf(parcel, (order) => order.zemoraDiscountBdt);
  const deliveryFeeBdt = deliveryOf(parcel);
  // What the sale came to, less what the other rows add up to. A subtotal of 1,000, a discount of
  // 100, 100 back from Zemora and 80 for delivery make 1,080; if `soldForBdt` gives 1,030, the row
  // reads "−৳50". Without it the rows wouldn't add up to the earning. A new row for the price has
  // to enter this formula too.
  const changeBdt =
    sumOf(parcel, soldForBdt) - (subtotalBdt - discountBdt + zemoraDiscountBdt + deliveryFeeBdt);
  // The item price, the fee and the earning are shown in each case, the other rows only if they
  // have an amount. Deductions go to `signed` as negative numbers, so a fee of 100 reads "−৳100".
  return (
    <OrderPanel title={t("Your money", "আপনার টাকা")}>
      {cash && <CashBox parcel={parcel} cash={cash} />}
      <dl className="never-covered grid gap-1.5">
        <MoneyRow label={t("Item price", "পণ্যের দাম")} amount={taka(subtotalBdt)} />
        {changeBdt !== 0 && (
          <MoneyRow label={t("Price change", "দাম বদলেছে")} amount={signed(changeBdt)} />
        )}
        {discountBdt > 0 && (
          <MoneyRow label={t("Coupon used", "কুপন")} amount={signed(-discountBdt)} />
        )}
        {zemoraDiscountBdt > 0 && (
          <MoneyRow
            label={t("Zemora pays its own coupon", "নিজের কুপনের টাকা Zemora দেবে")}
            amount={signed(zemoraDiscountBdt)}
          />
        )}
        {deliveryFeeBdt > 0 && (
          <MoneyRow
            label={t("Delivery (for your courier)", "ডেলিভারি চার্জ (আপনার কুরিয়ারের জন্য)")}
            amount={signed(deliveryFeeBdt)}
          />
        )}
        <MoneyRow
          label={t("Zemora fee", "Zemora ফি")}
          amount={signed(-sumOf(parcel, (order) => order.zemoraFeeBdt))}
        />
        <MoneyRow label={t("Your earning", "আপনার আয়")} amount={earningText(...parcel)} isTotal />
      </dl>
      <p className="text-muted text-sm">
        {cash ? <CashNote cash={cash} /> : <PrepaidNote parcel={parcel} />}
      </p>
    </OrderPanel>
  );
}

/**
 * The breakdown, the cash box and the prepaid note all use this sum, so they name the same
 * delivery charge.
 */
const deliveryOf = (parcel: Parcel): number =>
  sumOf(parcel, ({ deliveryFeeBdt }) => deliveryFeeBdt);

/**
 * `amount` is finished text, because the callers format it in different ways: plain, with a sign,
 * or as an earning.
 */
type MoneyRowProps = { label: string; amount: string; isTotal?: boolean };

/**
 * HTML allows a `div` around a `dt` and its `dd`, which lets a row be one flex line. The caller
 * has to supply the `dl`.
 */
const MoneyRow = ({ label, amount, isTotal = false }: MoneyRowProps) => (
  <div
    className={`flex items-baseline justify-between gap-4 ${isTotal ? "mt-1 border-line border-t pt-2.5 font-bold" : "text-sm"}`}
  >
    <dt>{label}</dt>
    <dd className={`tabular-nums ${isTotal ? "text-lg text-success" : "font-medium"}`}>{amount}</dd>
  </div>
);

function CashBox({ parcel, cash }: { parcel: Parcel; cash: CodSummary }) {
  const { t } = useLang();
  // Without a delivery charge this is falsy, and the `&&` in the sentence below adds nothing. With
  // ৳80 it reads "The full order total, including ৳80 delivery."
  const delivery = deliveryOf(parcel) > 0 ? taka(deliveryOf(parcel)) : "";
  // The courier takes the full total only if each order is cash on delivery. After a part payment
  // of ৳600 on ৳1,000 the box shows ৳400 and says that the buyer has paid Zemora the rest.
  return (
    <div className="never-covered rounded-card bg-ink px-4 py-3 text-white">
      <p className="text-sm">{t("Courier collects in cash", "কুরিয়ার ক্যাশ নেবে")}</p>
      <p className="font-bold font-display text-xl tabular-nums">{taka(cash.collectBdt)}</p>
      <p className="text-sm">
        {parcel.every(isCodOrder)
          ? t(
              `The full order total${delivery && `, including ${delivery} delivery`}.`,
              `অর্ডারের সর্বমোট${delivery && `, ডেলিভারি চার্জ ${delivery}-সহ`}।`,
            )
          : t("The buyer has paid Zemora the rest.", "বাকিটা ক্রেতা Zemora-কে দিয়েছেন।")}
      </p>
    </div>
  );
}

/**
 * The first English sentence stops at a semicolon, and `cashSettlementText` supplies its end. A
 * change to either text has to fit the other.
 */
function CashNote({ cash }: { cash: CodSummary }) {
  const { t, say } = useLang();
  // The seller can't keep more than was collected, hence the minimum. Of ৳1,000 in cash an earning
  // of 900 keeps ৳900; an earning of 1,200 keeps ৳1,000, and the settlement text tells of the
  // other ৳200.
  const [collected, kept] = [cash.collectBdt, Math.min(cash.collectBdt, cash.earningBdt)].map(taka);
  return (
    <>
      {t(
        `The courier gives the ${collected} cash to you. You keep ${kept};`,
        `কুরিয়ার ${collected} ক্যাশ আপনাকে দেবে। আপনি রাখবেন ${kept}।`,
      )}{" "}
      {say(cashSettlementText(cash))}
    </>
  );
}

function PrepaidNote({ parcel }: { parcel: Parcel }) {
  const { t } = useLang();
  const totalBdt = sumOf(parcel, (order) => order.totalBdt);
  // A part of the total and not an extra: with 200 of 1,000 from the wallet, the text reads
  // "৳1,000, ৳200 of it from Zem Wallet".
  const walletAppliedBdt = sumOf(parcel, (order) => order.walletAppliedBdt);
  const deliveryFeeBdt = deliveryOf(parcel);
  // Switches between "pays" and "paid". The first order's status speaks for the whole parcel.
  const isUnpaid = isAt(UNPAID_ORDER_STATUSES, parcel[0]);
  return (
    <>
      {t(
        `The buyer ${isUnpaid ? "pays" : "paid"} Zemora ${taka(totalBdt)}${walletAppliedBdt > 0 ? `, ${taka(walletAppliedBdt)} of it from Zem Wallet` : ""}. Your earning shows as “Ready for payout” in Finance ${RETURN_WINDOW_DAYS} days after the delivery, when the buyer can’t return it any more.`,
        `ক্রেতা Zemora-কে ${taka(totalBdt)} ${isUnpaid ? "দেবেন" : "দিয়েছেন"}${walletAppliedBdt > 0 ? `, এর ${taka(walletAppliedBdt)} Zem Wallet থেকে` : ""}। ডেলিভারির ${RETURN_WINDOW_DAYS} দিন পর, যখন আর ফেরত দেওয়া যায় না, “টাকার হিসাব” পেজে আপনার আয় “পেআউটের জন্য তৈরি” দেখাবে।`,
      )}
      {deliveryFeeBdt > 0 &&
        t(
          ` It includes the ${taka(deliveryFeeBdt)} delivery the buyer paid — use it for the courier.`,
          ` এর মধ্যে ক্রেতার দেওয়া ডেলিভারি চার্জ ${taka(deliveryFeeBdt)} আছে, সেটি কুরিয়ারের জন্য।`,
        )}
    </>
  );
}
