import { formatTakaRounded as taka } from "../../../lib/money";
import type { Order } from "../../../order/order";
import { isCodOrder } from "../../../order/payment-methods";
import { sellerNetPayout } from "../../../order/seller-money";
import { ENDED_ORDER_STATUSES, isAt, UNPAID_ORDER_STATUSES } from "../../../order/status";
import { type CodSummary, cashSettlementText, codSummary, earningText, feeText } from "../parcel";
import { YenPayout } from "../YenPayout";
import { OrderPanel } from "./OrderPanel";

/** The buyer's price and the seller's share. */
export function YourMoney({ order }: { order: Order }) {
  if (isAt(ENDED_ORDER_STATUSES, order)) return <NoMoney order={order} />;
  return order.japanSale ? <YenEarning order={order} /> : <Earning order={order} />;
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

/** The seller may still hold the cash of a returned order. */
function NoMoney({ order }: { order: Order }) {
  const owedBdt = -sellerNetPayout(order);
  return (
    <OrderPanel title="Your money">
      <p>
        This order is closed and earns nothing.
        {owedBdt > 0 &&
          ` The ${taka(owedBdt)} that your courier collected for it is taken from your next payout.`}
      </p>
    </OrderPanel>
  );
}

function Earning({ order }: { order: Order }) {
  const cash = codSummary(order);
  const { zemoraFeeBdt, zemoraDiscountBdt } = order;
  return (
    <OrderPanel title="Your money">
      {cash && <CashBox order={order} cash={cash} />}
      <dl className="never-covered grid gap-1.5">
        {isCodOrder(order) ? <CashRows order={order} /> : <PrepaidRows order={order} cash={cash} />}
        {zemoraDiscountBdt > 0 && (
          <MoneyRow label="Zemora pays its own coupon" amount={`+${taka(zemoraDiscountBdt)}`} />
        )}
        <MoneyRow label="Zemora fee" amount={feeText(zemoraFeeBdt)} />
        <MoneyRow label="Your earning" amount={earningText(order)} isTotal />
      </dl>
      <p className="text-muted text-sm">
        {cash ? <CashNote cash={cash} /> : <PrepaidNote order={order} />}
      </p>
    </OrderPanel>
  );
}

type MoneyRowProps = { label: string; amount: string; isTotal?: boolean };

const MoneyRow = ({ label, amount, isTotal = false }: MoneyRowProps) => (
  <div
    className={`flex items-baseline justify-between gap-4 ${isTotal ? "mt-1 border-line border-t pt-2.5 font-bold" : "text-sm"}`}
  >
    <dt>{label}</dt>
    <dd className={`tabular-nums ${isTotal ? "text-lg text-success" : "font-medium"}`}>{amount}</dd>
  </div>
);

const CouponRow = ({ order: { discountBdt } }: { order: Order }) =>
  discountBdt > 0 && <MoneyRow label="Coupon used" amount={`−${taka(discountBdt)}`} />;

const CashBox = ({ order, cash }: { order: Order; cash: CodSummary }) => (
  <div className="never-covered rounded-card bg-ink px-4 py-3 text-white">
    <p className="text-sm">Courier collects in cash</p>
    <p className="font-bold font-display text-xl tabular-nums">{taka(cash.collectBdt)}</p>
    <p className="text-sm">
      {isCodOrder(order)
        ? `The full order total${order.deliveryFeeBdt > 0 ? `, including ${taka(order.deliveryFeeBdt)} delivery` : ""}.`
        : "The buyer has paid Zemora the rest."}
    </p>
  </div>
);

const CashRows = ({ order }: { order: Order }) => (
  <>
    <MoneyRow label="Item price" amount={taka(order.subtotalBdt)} />
    <CouponRow order={order} />
    {order.deliveryFeeBdt > 0 && (
      <MoneyRow label="Delivery (for your courier)" amount={`+${taka(order.deliveryFeeBdt)}`} />
    )}
  </>
);

function PrepaidRows({ order, cash }: { order: Order; cash: CodSummary | null }) {
  const { totalBdt, walletAppliedBdt, deliveryFeeBdt } = order;
  return (
    <>
      {cash ? (
        <>
          <MoneyRow label="Buyer paid Zemora" amount={taka(totalBdt - cash.collectBdt)} />
          <MoneyRow label="Buyer pays the courier" amount={taka(cash.collectBdt)} />
        </>
      ) : (
        <MoneyRow
          label={isAt(UNPAID_ORDER_STATUSES, order) ? "Buyer pays Zemora" : "Buyer paid Zemora"}
          amount={taka(totalBdt)}
        />
      )}
      <CouponRow order={order} />
      {walletAppliedBdt > 0 && (
        <MoneyRow label="Paid from Zem Wallet" amount={taka(walletAppliedBdt)} />
      )}
      {deliveryFeeBdt > 0 && (
        <MoneyRow label="Delivery (for your courier)" amount={`incl. ${taka(deliveryFeeBdt)}`} />
      )}
    </>
  );
}

const CashNote = ({ cash }: { cash: CodSummary }) => (
  <>
    The courier gives the {taka(cash.collectBdt)} cash to you. You keep{" "}
    {taka(Math.min(cash.collectBdt, cash.earningBdt))}; {cashSettlementText(cash)}
  </>
);

const PrepaidNote = ({ order: { deliveryFeeBdt, walletAppliedBdt } }: { order: Order }) => (
  <>
    Shows as “Ready for payout” in Finance once the parcel is delivered.
    {deliveryFeeBdt > 0 &&
      ` Your earning includes the ${taka(deliveryFeeBdt)} delivery the buyer paid — use it for the courier.`}
    {walletAppliedBdt > 0 &&
      " Zem Wallet money is paid by Zemora and does not reduce your earning."}
  </>
);
