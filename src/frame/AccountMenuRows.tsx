/*
 * Turns the customer's orders, quotes, wallet and notifications into rows of links with a number
 * at the end. Rows that ask for money or a decision come first and appear only when there is
 * something to do; the wallet, the orders on the way and the notifications stay, even at zero. The
 * component loads nothing itself: AccountMenu passes the data in, and `onGo` closes the menu while
 * the link changes the page.
 */
import { ChevronRight } from "lucide-react";
import { Link } from "react-router";
import { type Wallet, walletSpendableBdt } from "../account/wallet";
import { useLang } from "../base/lang";
import { accountPaths } from "../base/paths";
import { formatTakaRounded } from "../lib/money";
import { counted } from "../lib/words";
import type { Order } from "../order/order";
import { mustBePaidNow } from "../order/payable-orders";
import { isAt, ORDER_STATUSES_ON_THE_WAY, UNPAID_ORDER_STATUSES } from "../order/status";

/**
 * `value` is shown as it is, so amounts have to be formatted before. `alert` changes nothing but
 * the value's color.
 */
type AccountMenuRowProps = {
  to: string;
  label: string;
  sub?: string;
  value: string | number;
  /** True when something here needs the customer's attention. */
  alert?: boolean;
  onGo: () => void;
};

const AccountMenuRow = ({ to, label, sub, value, alert, onGo }: AccountMenuRowProps) => (
  <Link
    to={to}
    onClick={onGo}
    className="-outline-offset-2 flex min-h-11 items-center gap-2 px-4 py-1.5 hover:bg-alt"
  >
    <span className="min-w-0 flex-1">
      <span className="block font-medium text-sm">{label}</span>
      {sub && <span className="block text-muted text-xs">{sub}</span>}
    </span>
    <b className={`text-sm tabular-nums ${alert ? "text-live" : ""}`}>{value}</b>
    <ChevronRight size={16} aria-hidden="true" className="text-muted" />
  </Link>
);

/**
 * Renders nothing when no payment is due, so the menu doesn't greet customers with a zero here.
 */
function PaymentDueRow({ orders, onGo }: { orders: Order[]; onGo: () => void }) {
  const { t } = useLang();
  // Both conditions are needed: an order can have an unpaid status without having to be paid now.
  const due = orders.filter((order) => isAt(UNPAID_ORDER_STATUSES, order) && mustBePaidNow(order));
  if (due.length === 0) return null;
  // Wins are part of the due orders, not added to them. With three orders due, one of them an
  // auction win, the row shows 3 and mentions the one win below its label; without wins, that line
  // says how to pay.
  const wins = due.filter(({ kind }) => kind === "auction").length;
  return (
    <AccountMenuRow
      to={accountPaths.orders}
      label={t("Payment due", "পেমেন্ট বাকি")}
      sub={
        wins > 0
          ? t(`${counted(wins, "auction win")} included`, `এর মধ্যে ${wins}টি নিলামে জেতা`)
          : t("Pay by bKash to start your order", "অর্ডার শুরু করতে বিকাশে পেমেন্ট করুন")
      }
      value={due.length}
      alert
      onGo={onGo}
    />
  );
}

type AccountMenuRowsProps = {
  /**
   * AccountMenu has taken out the deposits, so they count neither as due nor as on the way.
   */
  orders: Order[];
  /** The number of Zem Proxy requests that have a price. */
  priced: number;
  /**
   * Null shows both balances in the row's second line as zero.
   */
  wallet: Wallet | null;
  /**
   * Zero keeps the notifications' row but takes away its alert color.
   */
  unread: number;
  onGo: () => void;
};

/** Links to everything that needs the customer's attention. */
export function AccountMenuRows({ orders, priced, wallet, unread, onGo }: AccountMenuRowsProps) {
  // Due payments and orders on the way are picked from the same list by status, and both rows lead
  // to the same page of orders.
  const { t } = useLang();
  return (
    <>
      <PaymentDueRow orders={orders} onGo={onGo} />
      {priced > 0 && (
        <AccountMenuRow
          to={accountPaths.quotes}
          label={t("Zem Proxy prices ready", "Zem Proxy কোটেশন এসেছে")}
          sub={t("Accept to order", "দামে রাজি হলে অর্ডার করুন")}
          value={priced}
          alert
          onGo={onGo}
        />
      )}
      <AccountMenuRow
        to={accountPaths.wallet}
        label="Zem Wallet"
        sub={`Zem Money ${formatTakaRounded(wallet?.balanceBdt ?? 0)} · Zem Lite ${formatTakaRounded(wallet?.liteBdt ?? 0)}`}
        value={formatTakaRounded(walletSpendableBdt(wallet))}
        onGo={onGo}
      />
      <AccountMenuRow
        to={accountPaths.orders}
        label={t("Orders on the way", "পথে থাকা অর্ডার")}
        value={orders.filter((order) => isAt(ORDER_STATUSES_ON_THE_WAY, order)).length}
        onGo={onGo}
      />
      <AccountMenuRow
        to={accountPaths.notifications}
        label={t("Notifications", "নোটিফিকেশন")}
        value={unread}
        alert={unread > 0}
        onGo={onGo}
      />
    </>
  );
}
