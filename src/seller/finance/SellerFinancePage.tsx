import { useMemo } from "react";
import { SellerFrame } from "../../frame/seller/SellerFrame";
import { formatYenRounded, formatTakaRounded as taka } from "../../lib/money";
import { dhakaDayKey, newestFirst } from "../../lib/time";
import { counted } from "../../lib/words";
import { useMySellerV4Orders } from "../../order/live-orders";
import { useAuthUser } from "../../platform/session";
import { EmptyState, Skeleton } from "../../widgets/ListStates";
import { WhenLoaded } from "../../widgets/WhenLoaded";
import { useV4PayoutsForSeller } from "../live-payouts";
import { isCodFeeCollection, type SellerPayout } from "../payout";
import { BalanceCards } from "./BalanceCards";
import { JapanBankSection } from "./JapanBankSection";
import { OrderStatement } from "./OrderStatement";
import { PayoutPlace } from "./PayoutPlace";
import { buildSellerStatement, type StatementRow } from "./statement";

/** The seller's earnings by order, and all payouts. */
export const SellerFinancePage = () => (
  <SellerFrame
    title="Finance — Zem Shop Seller Center — Zemora"
    description="Your Zem Shop earnings statement and payouts."
    active="finance"
    current="Finance"
  >
    <h1 className="text-xl md:text-2xl">Finance</h1>
    <p className="mt-1 max-w-3xl text-muted">
      Your earnings from Zem Shop and Zem Auction sales, order by order, and every payout Zemora has
      sent you.
    </p>
    <Finance />
  </SellerFrame>
);

function Finance() {
  const { user } = useAuthUser();
  const orders = useMySellerV4Orders(user?.uid);
  const payouts = useV4PayoutsForSeller(user?.uid);
  const { rows, summary } = useMemo(
    () => buildSellerStatement(orders.rows, payouts.rows),
    [orders.rows, payouts.rows],
  );
  return (
    <>
      <WhenLoaded
        of={[orders, payouts]}
        failure="Could not load your earnings."
        skeleton={<FinanceSkeleton />}
        isEmpty={false}
      >
        <BalanceCards summary={summary} payouts={payouts.rows} />
        {user && <PayoutPlace uid={user.uid} />}
        <OrderStatement rows={rows} />
      </WhenLoaded>
      {user && <JapanBankSection uid={user.uid} />}
      <section className="mt-8">
        <h2 className="mb-3 text-lg">Payout history</h2>
        <WhenLoaded of={[orders, payouts]} failure="Could not load your payouts.">
          <PayoutList payouts={payouts.rows} rows={rows} />
        </WhenLoaded>
      </section>
    </>
  );
}

const FinanceSkeleton = () => (
  <div className="mt-6 grid grid-cols-2 gap-3 lg:grid-cols-4">
    {["a", "b", "c", "d"].map((key) => (
      <Skeleton key={key} className="h-32" />
    ))}
    <Skeleton className="col-span-full h-96" />
  </div>
);

type PayoutListProps = { payouts: readonly SellerPayout[]; rows: readonly StatementRow[] };

/** Payments between Zemora and the seller, newest first. */
function PayoutList({ payouts, rows }: PayoutListProps) {
  const inTaka = payouts.map((payout) => ({
    id: payout.id,
    createdAt: payout.createdAt,
    entry: <PayoutEntry payout={payout} />,
  }));
  const inYen = rows.flatMap(({ orderId, title, japan }) =>
    japan?.payout === "paid"
      ? {
          id: orderId,
          createdAt: japan.paidAt,
          entry: <JapanPayoutEntry title={title} {...japan} />,
        }
      : [],
  );
  const entries = [...inTaka, ...inYen].sort(newestFirst);
  return entries.length === 0 ? (
    <div className="rounded-card border border-line bg-white">
      <EmptyState title="No payouts yet." />
    </div>
  ) : (
    <ul className="divide-y divide-line rounded-card border border-line bg-white">
      {entries.map(({ id, entry }) => (
        <li key={id} className="wrap-anywhere px-4 py-3">
          {entry}
        </li>
      ))}
    </ul>
  );
}

const day = (ms: number): string => (ms > 0 ? `${dhakaDayKey(ms)} · ` : "");

function PayoutEntry({ payout }: { payout: SellerPayout }) {
  const { amountBdt, createdAt, orderIds, trxId, note } = payout;
  return (
    <>
      <p className="font-semibold tabular-nums">
        {isCodFeeCollection(payout) ? (
          <>
            You paid Zemora {taka(Math.abs(amountBdt))}{" "}
            <span className="font-normal text-muted text-sm">· Cash on Delivery fees</span>
          </>
        ) : (
          taka(amountBdt)
        )}
      </p>
      <p className="text-muted text-sm">
        {day(createdAt)}
        {counted(orderIds.length, "order")}
        {trxId && ` · TrxID ${trxId}`}
      </p>
      {note && <p className="text-sm">{note}</p>}
    </>
  );
}

type JapanPayoutEntryProps = { title: string; netJpy: number; paidAt: number };

const JapanPayoutEntry = ({ title, netJpy, paidAt }: JapanPayoutEntryProps) => (
  <>
    <p className="font-semibold tabular-nums">{formatYenRounded(netJpy)}</p>
    <p className="text-muted text-sm">{day(paidAt)}to your bank account in Japan</p>
    <p className="text-sm">{title}</p>
  </>
);
