/*
 * Points buyers to their Japan orders and won auctions, which have pages of their own. OtherOrders
 * splits the orders by kind, and OrdersOfKind turns each group into a link with its size and the
 * number still to be paid. Orders of other kinds are ignored.
 */
import { Gavel, type LucideIcon, PackageSearch } from "lucide-react";
import { Link } from "react-router";
import { useLang } from "../../base/lang";
import { accountPaths } from "../../base/paths";
import type { Order } from "../../order/order";
import { mustBePaidNow } from "../../order/payable-orders";

type OtherOrdersProps = { orders: readonly Order[] };

/** Links to orders from other services, for buyers who look for them here. */
export function OtherOrders({ orders }: OtherOrdersProps) {
  const { t } = useLang();
  const ofKind = (kind: Order["kind"]) => orders.filter((order) => order.kind === kind);
  return (
    <nav
      aria-label={t("Your other orders", "আপনার অন্য অর্ডার")}
      className="-mx-4 mt-3 flex gap-2 overflow-x-auto px-4 py-1 [scrollbar-width:none] empty:hidden md:mx-0 md:px-0"
    >
      <OrdersOfKind
        orders={ofKind("proxy")}
        to={accountPaths.quotes}
        Icon={PackageSearch}
        name={t("Orders from Japan", "জাপান থেকে অর্ডার")}
      />
      <OrdersOfKind
        orders={ofKind("auction")}
        to={accountPaths.bids}
        Icon={Gavel}
        name={t("Auctions won", "জেতা নিলাম")}
      />
    </nav>
  );
}

/**
 * Here orders holds a single kind, already filtered by OtherOrders.
 */
type OrdersOfKindProps = OtherOrdersProps & { to: string; Icon: LucideIcon; name: string };

function OrdersOfKind({ orders, to, Icon, name }: OrdersOfKindProps) {
  const { t } = useLang();
  // Counts orders, not amounts: three orders of which one must be paid now show "(3)" and "1 to
  // pay".
  const toPay = orders.filter(mustBePaidNow).length;
  // A kind without orders gets no link. If both are missing, the nav has no children and its CSS
  // hides it.
  if (orders.length === 0) return null;
  return (
    <Link
      to={to}
      className="inline-flex min-h-11 shrink-0 items-center gap-2 rounded-card border border-line px-3 text-sm hover:border-line-strong"
    >
      <Icon size={18} aria-hidden="true" className="shrink-0 text-muted" />
      <span>
        {name} ({orders.length})
        {toPay > 0 && (
          <>
            {" · "}
            <b className="text-live">{t(`${toPay} to pay`, `${toPay}টির পেমেন্ট বাকি`)}</b>
          </>
        )}
      </span>
    </Link>
  );
}
