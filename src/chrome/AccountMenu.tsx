/*
 * Shows a signed-in customer's account at a glance: name and member rank, payments and quotes that
 * wait for them, wallet, orders, notifications and links to further pages. `AccountMenu` reads its
 * data through hooks keyed by `uid`, derives the counts and the rank while rendering, and passes
 * them down to plain rows. Placeholders replace the rank and the rows until orders, proxy requests
 * and wallet have loaded. Whether the menu is open is up to the parent: links within the app and
 * the log-out button only call `onClose`.
 */
import { ChevronRight } from "lucide-react";
import { Link } from "react-router";
import { useV4UserProfile } from "../account/live-profile";
import { useUnreadV4NotificationCount } from "../account/notifications";
import { useV4Wallet, walletSpendableBdt } from "../account/wallet";
import { useLang } from "../base/lang";
import { COLORS } from "../base/tokens";
import { formatTakaRounded } from "../lib/money";
import { type Order, useMyV4Orders } from "../order/live-orders";
import { isAt, ORDER_STATUSES_ON_THE_WAY, UNPAID_ORDER_STATUSES } from "../order/status";
import { SELLER_SITE_ORIGIN } from "../platform/settings";
import { useMyV4ProxyRequests } from "../proxy/live-requests";
import { useWishlist } from "../shop/wishlist";
import { Skeleton } from "../widgets/ListStates";
import { ACCOUNT_WISHLIST_PATH } from "./account-nav";
import { MemberProgress } from "./MemberProgress";
import { computeMemberRank } from "./member-rank";
import { useSignOut } from "./use-sign-out";

type AccountMenuRowProps = {
  to: string;
  label: string;
  sub?: string;
  /**
   * A plain count, or an amount that is already formatted as text.
   */
  value: string | number;
  /** Something waits for the customer here. */
  alert?: boolean;
  /**
   * Runs on the click, alongside the navigation, so that the menu doesn't stay open over the new
   * page.
   */
  onGo: () => void;
};

/**
 * `alert` colours only the value. Without `sub`, the label stands alone and the row keeps its
 * minimum height.
 */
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
 * Shows nothing when no payment is due. With three unpaid orders of which one is an auction win,
 * the value is 3 and the line below the label says "1 auction win included".
 */
function PaymentDueRow({ orders, onGo }: { orders: Order[]; onGo: () => void }) {
  const { t } = useLang();
  const due = orders.filter((order) => isAt(UNPAID_ORDER_STATUSES, order));
  if (due.length === 0) return null;
  // Counted within `due`, so the wins are already part of the row's value and must not be added to
  // it.
  const wins = due.filter(({ kind }) => kind === "auction").length;
  return (
    <AccountMenuRow
      to="/account/orders"
      label={t("Payment due", "পেমেন্ট বাকি")}
      sub={
        wins > 0
          ? t(`${wins} auction win${wins === 1 ? "" : "s"} included`, `এর মধ্যে ${wins}টি নিলামে জেতা`)
          : t("Pay by bKash to start your order", "অর্ডার শুরু করতে বিকাশে পেমেন্ট করুন")
      }
      value={due.length}
      alert
      onGo={onGo}
    />
  );
}

/**
 * Both languages are kept here because `t` comes from a hook and can only choose between them
 * during rendering. `to` is also the React key, so each path may appear only once. The wishlist
 * entry is recognised by its path, to add the number of wishes.
 */
const SHORTCUTS = [
  { to: "/account/quotes", en: "Proxy quotes", bn: "প্রক্সি কোটেশন" },
  { to: "/account/bids", en: "Bids & wins", bn: "বিড ও জয়" },
  { to: ACCOUNT_WISHLIST_PATH, en: "Wishlist", bn: "উইশলিস্ট" },
  { to: "/rudezizuze/japan", en: "Zem Bid (Yahoo)", bn: "Zem Bid (Yahoo)" },
  { to: "/deal-alerts", en: "Deal alerts", bn: "ডিল অ্যালার্ট" },
  { to: "/track-order", en: "Track order", bn: "অর্ডার ট্র্যাক" },
];

/**
 * Shared by links and a button. The button needs `w-full`, since it would otherwise be only as
 * wide as its text.
 */
const FOOT_ENTRY =
  "-outline-offset-2 flex min-h-11 w-full items-center px-4 font-medium text-sm hover:bg-alt";

type AccountMenuProps = { uid: string; email: string; onClose: () => void };

/** What waits for a customer, and the ways to their pages. It reads live while it is open. */
export function AccountMenu({ uid, email, onClose }: AccountMenuProps) {
  const { t } = useLang();
  // Not part of `isLoading`: until the profile arrives, the name comes from the e-mail address and
  // the seller link is the one for customers who aren't approved.
  const { value: profile } = useV4UserProfile(uid);
  const orders = useMyV4Orders(uid);
  const requests = useMyV4ProxyRequests(uid);
  const { wallet, loading: isWalletLoading } = useV4Wallet(uid);
  const unread = useUnreadV4NotificationCount(uid);
  const wishes = useWishlist().length;
  const signOut = useSignOut();

  // Computed from whatever rows are there, even while orders are loading. The result is therefore
  // shown only once `isLoading` is false.
  const standing = computeMemberRank(orders.rows, Date.now());
  // Quotes that the customer can accept now. At zero the row is left out, unlike the row for
  // orders on the way, which also shows 0.
  const priced = requests.rows.filter(({ status }) => status === "quoted").length;
  const onTheWay = orders.rows.filter((order) => isAt(ORDER_STATUSES_ON_THE_WAY, order)).length;
  // `||` also passes over an empty full name. An address with `buyer7` before the @ then gives the
  // name "buyer7" and the initial "B". Trimming keeps a leading space from becoming the initial.
  const name = (profile?.fullName || email.split("@")[0] || "Zemora member").trim();
  // Waits for all three sources, so that zeros or a rank based on missing orders don't flash up
  // first.
  const isLoading = orders.loading || requests.loading || isWalletLoading;
  // Used for both the circle with the initial and the rank's label, which is empty while this is
  // the neutral colour.
  const color = isLoading ? COLORS.textSecondary : standing.rank.color;

  // The width gives way on small screens: at 360 pixels, the limit of 100vw less 24 leaves 336
  // instead of 352. A menu taller than the window scrolls by itself, and `overscroll-contain`
  // keeps the page behind it still.
  return (
    <div
      role="dialog"
      aria-label="Your Zemora account"
      className="max-h-[calc(100dvh-7rem)] w-[352px] max-w-[calc(100vw-24px)] overflow-y-auto overscroll-contain rounded-card border border-line bg-white shadow-lg"
    >
      <div className="flex items-center gap-3 p-4">
        <span
          aria-hidden="true"
          className="flex size-11 shrink-0 items-center justify-center rounded-full font-bold text-white"
          style={{ background: color }}
        >
          {name.charAt(0).toUpperCase()}
        </span>
        <span className="min-w-0 flex-1">
          <b className="block truncate">{name}</b>
          <span className="block h-5 font-semibold text-sm" style={{ color }}>
            {!isLoading && `${standing.rank.label} Member`}
          </span>
        </span>
        <Link to="/account" onClick={onClose} className="font-semibold text-sm underline">
          {t("My account", "আমার অ্যাকাউন্ট")}
        </Link>
      </div>
      <div className="border-line border-t bg-alt p-4">
        <h2 className="font-body font-medium text-muted text-xs">
          {t("Member rank · last 12 months", "মেম্বার র‍্যাঙ্ক · শেষ ১২ মাস")}
        </h2>
        {isLoading ? <Skeleton className="mt-2 h-24" /> : <MemberProgress standing={standing} />}
      </div>
      {isLoading ? (
        <Skeleton className="m-4 h-48" />
      ) : (
        <div className="border-line border-t py-1">
          <PaymentDueRow orders={orders.rows} onGo={onClose} />
          {priced > 0 && (
            <AccountMenuRow
              to="/account/quotes"
              label={t("Zem Proxy prices ready", "Zem Proxy-র দাম তৈরি")}
              sub={t("Accept to order", "অর্ডার করতে দাম গ্রহণ করুন")}
              value={priced}
              alert
              onGo={onClose}
            />
          )}
          <AccountMenuRow
            to="/account/wallet"
            label="Zem Wallet"
            sub={`Zem Money ${formatTakaRounded(wallet?.balanceBdt ?? 0)} · Zem Lite ${formatTakaRounded(wallet?.liteBdt ?? 0)}`}
            value={formatTakaRounded(walletSpendableBdt(wallet))}
            onGo={onClose}
          />
          <AccountMenuRow
            to="/account/orders"
            label={t("Orders on the way", "যে অর্ডার আসছে")}
            value={onTheWay}
            onGo={onClose}
          />
          <AccountMenuRow
            to="/account/notifications"
            label={t("Notifications", "নোটিফিকেশন")}
            value={unread}
            alert={unread > 0}
            onGo={onClose}
          />
        </div>
      )}
      <div className="grid grid-cols-3 gap-px border-line border-y bg-line">
        {SHORTCUTS.map(({ to, en, bn }) => (
          <Link
            key={to}
            to={to}
            onClick={onClose}
            className="-outline-offset-2 flex min-h-11 items-center justify-center bg-white px-1 text-center font-medium text-xs hover:bg-alt"
          >
            {t(en, bn)}
            {to === ACCOUNT_WISHLIST_PATH && wishes > 0 && ` (${wishes})`}
          </Link>
        ))}
      </div>
      <div className="py-2">
        {profile?.isSellerApproved ? (
          <a href={SELLER_SITE_ORIGIN} className={FOOT_ENTRY}>
            Seller Center →
          </a>
        ) : (
          <Link to="/devivor/sell" onClick={onClose} className={`tracking-tight ${FOOT_ENTRY}`}>
            {t(
              "Sell on Zemora (0% commission for 6 months) →",
              "Zemora-এ বিক্রি করুন (৬ মাস ০% কমিশন) →",
            )}
          </Link>
        )}
        <button
          type="button"
          onClick={() => {
            // The menu closes without waiting for the sign-out. `signOut` was obtained during
            // rendering, so it can still be called after the parent was asked to remove the menu.
            onClose();
            signOut();
          }}
          className={`text-muted ${FOOT_ENTRY}`}
        >
          {t("Log out", "লগ আউট")}
        </button>
      </div>
    </div>
  );
}
