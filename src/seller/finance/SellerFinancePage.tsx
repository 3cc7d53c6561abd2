/*
 * Puts the finance page together from two lists, the seller's orders and the payouts.
 * buildSellerStatement joins them into a summary for the balance cards and rows for the order
 * statement. The payout history reads both the payouts and the rows, because payments in yen are
 * found on the orders. The frame and heading render at once, while Finance holds the parts that
 * wait for data.
 */
import { useMemo } from "react";
import { useLang } from "../../base/lang";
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
export function SellerFinancePage() {
  const { t } = useLang();
  return (
    <SellerFrame
      title="Finance — Zem Shop Seller Center — Zemora"
      description="Your Zem Shop earnings statement and payouts."
      active="finance"
      current={t("Finance", "টাকার হিসাব")}
    >
      <h1 className="text-xl md:text-2xl">{t("Finance", "টাকার হিসাব")}</h1>
      <p className="mt-1 max-w-3xl text-muted">
        {t(
          "Your earnings from Zem Shop and Zem Auction sales, order by order, and every payout Zemora has sent you.",
          "Zem Shop ও Zem Auction-এ বিক্রির আয় অর্ডার ধরে, আর Zemora যত টাকা পাঠিয়েছে তার হিসাব।",
        )}
      </p>
      <Finance />
    </SellerFrame>
  );
}

function Finance() {
  const { t } = useLang();
  const { user } = useAuthUser();
  // The user can still be missing here. Hooks can't be skipped, so both are called with an
  // undefined uid in that case, and the parts that need a uid are left out below.
  const orders = useMySellerV4Orders(user?.uid);
  const payouts = useV4PayoutsForSeller(user?.uid);
  // Both lists are needed at once, since a payout changes what is still due for an order. The
  // result is kept until one of the lists changes.
  const { rows, summary } = useMemo(
    () => buildSellerStatement(orders.rows, payouts.rows),
    [orders.rows, payouts.rows],
  );
  // The history waits for the orders as well as the payouts; with the payouts alone it would first
  // appear without its yen entries and then shift.
  return (
    <>
      <WhenLoaded
        of={[orders, payouts]}
        failure={t("Could not load your earnings.", "আপনার আয় লোড হয়নি।")}
        skeleton={<FinanceSkeleton />}
        isEmpty={false}
      >
        <BalanceCards summary={summary} payouts={payouts.rows} />
        {user && <PayoutPlace uid={user.uid} />}
        <OrderStatement rows={rows} />
      </WhenLoaded>
      {/* Links lead to this section, so it appears once the statement above has its height. */}
      {user && !orders.loading && !payouts.loading && <JapanBankSection uid={user.uid} />}
      <section className="mt-8">
        <h2 className="mb-3 text-lg">{t("Payout history", "আগের পেআউট")}</h2>
        <WhenLoaded
          of={[orders, payouts]}
          failure={t("Could not load your payouts.", "পেআউট লোড হয়নি।")}
        >
          <PayoutList payouts={payouts.rows} rows={rows} />
        </WhenLoaded>
      </section>
    </>
  );
}

/**
 * Mirrors the layout of the loaded page, four balance cards and a tall block for the statement, so
 * that little moves when the data arrives.
 */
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
  const { t } = useLang();
  // Payments in taka and yen are brought to the same shape of id, date and finished entry, so that
  // one list can sort and render both.
  const inTaka = payouts.map((payout) => ({
    id: payout.id,
    createdAt: payout.createdAt,
    entry: <PayoutEntry payout={payout} />,
  }));
  // Orders without a Japanese part, or whose yen hasn't been paid, give an empty array, which
  // flatMap drops. The date is that of the payment and not of the order, so a January order paid
  // in March stands among the March entries.
  const inYen = rows.flatMap(({ orderId, title, japan }) =>
    japan?.payout === "paid"
      ? {
          id: orderId,
          createdAt: japan.paidAt,
          entry: <JapanPayoutEntry title={title} {...japan} />,
        }
      : [],
  );
  // The spread makes a new array, so sorting it leaves the payouts and rows from the props
  // untouched.
  const entries = [...inTaka, ...inYen].sort(newestFirst);
  return entries.length === 0 ? (
    <div className="rounded-card border border-line bg-white">
      <EmptyState title={t("No payouts yet.", "এখনো কোনো পেআউট হয়নি।")} />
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

/**
 * The separator belongs to the date, so an entry without one doesn't begin with a stray dot.
 */
const day = (ms: number): string => (ms > 0 ? `${dhakaDayKey(ms)} · ` : "");

/**
 * One entry for a payment in taka. A fee collection names the seller as the payer and shows the
 * amount without its sign; other payouts show the amount as it is.
 */
function PayoutEntry({ payout }: { payout: SellerPayout }) {
  const { t } = useLang();
  const { amountBdt, createdAt, orderIds, trxId, note } = payout;
  return (
    <>
      <p className="font-semibold tabular-nums">
        {isCodFeeCollection(payout) ? (
          <>
            {t("You paid Zemora", "Zemora-কে দিয়েছেন")} {taka(Math.abs(amountBdt))}{" "}
            <span className="font-normal text-muted text-sm">
              {t("· Cash on Delivery fees", "· ক্যাশ অন ডেলিভারির ফি")}
            </span>
          </>
        ) : (
          taka(amountBdt)
        )}
      </p>
      <p className="text-muted text-sm">
        {day(createdAt)}
        {t(counted(orderIds.length, "order"), `${orderIds.length}টি অর্ডার`)}
        {trxId && ` · TrxID ${trxId}`}
      </p>
      {note && <p className="text-sm">{note}</p>}
    </>
  );
}

/**
 * The names match the fields of a row's japan part, which PayoutList spreads into the entry.
 * Renaming one here means renaming it there too.
 */
type JapanPayoutEntryProps = { title: string; netJpy: number; paidAt: number };

/**
 * The amount stays in yen and isn't converted to taka. The order's title takes the place of the
 * order count, because each of these entries stands for a single order.
 */
function JapanPayoutEntry({ title, netJpy, paidAt }: JapanPayoutEntryProps) {
  const { t } = useLang();
  return (
    <>
      <p className="font-semibold tabular-nums">{formatYenRounded(netJpy)}</p>
      <p className="text-muted text-sm">
        {day(paidAt)}
        {t("to your bank account in Japan", "জাপানের ব্যাংক অ্যাকাউন্টে")}
      </p>
      <p className="text-sm">{title}</p>
    </>
  );
}
