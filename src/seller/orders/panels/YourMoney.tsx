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
  if (isAt(ENDED_ORDER_STATUSES, order)) return <NoMoney order={order} />;
  return order.japanSale ? <YenEarning order={order} /> : <Earning parcel={parcel} />;
}

const YenEarning = ({ order }: { order: Order }) => (
  <OrderPanel title="Your money">
    <dl className="never-covered">
      <MoneyRow label="Your earning" amount={earningText(order)} isTotal />
    </dl>
    <p className="text-muted text-sm">
      <YenPayout order={order} />
    </p>
  </OrderPanel>
);

/** The seller may already have the money of a returned order. */
function NoMoney({ order }: { order: Order }) {
  const payouts = useV4PayoutsForSeller(order.sellerId);
  const isKnown = !payouts.loading && !payouts.failed;
  const owedBdt = isKnown ? -sellerDueBdt(order, settlementsOf(payouts.rows)) : 0;
  const giver = codCollectedBdtFor(order) > 0 ? "your courier collected" : "Zemora paid you";
  return (
    <OrderPanel title="Your money">
      <p>
        This order is closed and earns nothing.
        {owedBdt > 0 &&
          ` The ${taka(owedBdt)} that ${giver} for it is taken from your next payout.`}
      </p>
    </OrderPanel>
  );
}

/** The same rows for prepaid and cash orders: together they are the earning. */
function Earning({ parcel }: { parcel: Parcel }) {
  const cash = codSummary(...parcel);
  const subtotalBdt = sumOf(parcel, (order) => order.subtotalBdt);
  const discountBdt = sumOf(parcel, (order) => order.discountBdt);
  const zemoraDiscountBdt = sumOf(parcel, (order) => order.zemoraDiscountBdt);
  const deliveryFeeBdt = deliveryOf(parcel);
  const changeBdt =
    sumOf(parcel, soldForBdt) - (subtotalBdt - discountBdt + zemoraDiscountBdt + deliveryFeeBdt);
  return (
    <OrderPanel title="Your money">
      {cash && <CashBox parcel={parcel} cash={cash} />}
      <dl className="never-covered grid gap-1.5">
        <MoneyRow label="Item price" amount={taka(subtotalBdt)} />
        {changeBdt !== 0 && <MoneyRow label="Price change" amount={signed(changeBdt)} />}
        {discountBdt > 0 && <MoneyRow label="Coupon used" amount={signed(-discountBdt)} />}
        {zemoraDiscountBdt > 0 && (
          <MoneyRow label="Zemora pays its own coupon" amount={signed(zemoraDiscountBdt)} />
        )}
        {deliveryFeeBdt > 0 && (
          <MoneyRow label="Delivery (for your courier)" amount={signed(deliveryFeeBdt)} />
        )}
        <MoneyRow
          label="Zemora fee"
          amount={signed(-sumOf(parcel, (order) => order.zemoraFeeBdt))}
        />
        <MoneyRow label="Your earning" amount={earningText(...parcel)} isTotal />
      </dl>
      <p className="text-muted text-sm">
        {cash ? <CashNote cash={cash} /> : <PrepaidNote parcel={parcel} />}
      </p>
    </OrderPanel>
  );
}

const deliveryOf = (parcel: Parcel): number =>
  sumOf(parcel, ({ deliveryFeeBdt }) => deliveryFeeBdt);

type MoneyRowProps = { label: string; amount: string; isTotal?: boolean };

const MoneyRow = ({ label, amount, isTotal = false }: MoneyRowProps) => (
  <div
    className={`flex items-baseline justify-between gap-4 ${isTotal ? "mt-1 border-line border-t pt-2.5 font-bold" : "text-sm"}`}
  >
    <dt>{label}</dt>
    <dd className={`tabular-nums ${isTotal ? "text-lg text-success" : "font-medium"}`}>{amount}</dd>
  </div>
);

const CashBox = ({ parcel, cash }: { parcel: Parcel; cash: CodSummary }) => (
  <div className="never-covered rounded-card bg-ink px-4 py-3 text-white">
    <p className="text-sm">Courier collects in cash</p>
    <p className="font-bold font-display text-xl tabular-nums">{taka(cash.collectBdt)}</p>
    <p className="text-sm">
      {parcel.every(isCodOrder)
        ? `The full order total${deliveryOf(parcel) > 0 ? `, including ${taka(deliveryOf(parcel))} delivery` : ""}.`
        : "The buyer has paid Zemora the rest."}
    </p>
  </div>
);

const CashNote = ({ cash }: { cash: CodSummary }) => (
  <>
    The courier gives the {taka(cash.collectBdt)} cash to you. You keep{" "}
    {taka(Math.min(cash.collectBdt, cash.earningBdt))}; {cashSettlementText(cash)}
  </>
);

function PrepaidNote({ parcel }: { parcel: Parcel }) {
  const totalBdt = sumOf(parcel, (order) => order.totalBdt);
  const walletAppliedBdt = sumOf(parcel, (order) => order.walletAppliedBdt);
  const deliveryFeeBdt = deliveryOf(parcel);
  const isUnpaid = isAt(UNPAID_ORDER_STATUSES, parcel[0]);
  return (
    <>
      The buyer {isUnpaid ? "pays" : "paid"} Zemora {taka(totalBdt)}
      {walletAppliedBdt > 0 && `, ${taka(walletAppliedBdt)} of it from Zem Wallet`}. Your earning
      shows as “Ready for payout” in Finance {RETURN_WINDOW_DAYS} days after the delivery, when the
      buyer can’t return it any more.
      {deliveryFeeBdt > 0 &&
        ` It includes the ${taka(deliveryFeeBdt)} delivery the buyer paid — use it for the courier.`}
    </>
  );
}
