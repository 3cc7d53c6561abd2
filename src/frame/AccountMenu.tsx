/*
 * Draws the panel that opens from the header's account button: the person and their rank, rows
 * about what is waiting, shortcuts, and the way to selling or out. It reads the orders, proxy
 * requests, wallet and notifications by the uid and holds back the rank and the rows until these
 * are loaded. The shortcuts and the foot need none of that and work at once. The parent mounts it
 * only while it is open, and the links inside the site call `onClose`, because moving to another
 * page wouldn't close it by itself.
 */
import type { ReactNode } from "react";
import { Link } from "react-router";
import { useV4UserProfile } from "../account/live-profile";
import { useV4Wallet } from "../account/live-wallet";
import { countUnreadNotifications, useV4Notifications } from "../account/notifications";
import { useSignOut } from "../account/use-sign-out";
import { useLang } from "../base/lang";
import { accountPaths, auctionPaths, shopPaths, sitePaths } from "../base/paths";
import { COLORS } from "../base/tokens";
import { useMyV4Orders } from "../order/live-orders";
import { SELLER_SITE_ORIGIN } from "../platform/settings";
import { useMyV4ProxyRequests } from "../proxy/live-requests";
import { useWishlist } from "../shop/wishlist";
import { Skeleton } from "../widgets/ListStates";
import { WhenLoaded } from "../widgets/WhenLoaded";
import { AccountMenuRows } from "./AccountMenuRows";
import { MemberProgress } from "./MemberProgress";
import { computeMemberRank } from "./member-rank";

/**
 * The paths serve as React keys, so no two entries can share one. The wishlist's entry is
 * recognized by its path and gets the number of wishes behind its label.
 */
const SHORTCUTS = [
  { to: accountPaths.quotes, en: "Proxy quotes", bn: "প্রক্সি কোটেশন" },
  { to: accountPaths.bids, en: "Bids & wins", bn: "বিড ও জেতা নিলাম" },
  { to: accountPaths.wishlist, en: "Wishlist", bn: "উইশলিস্ট" },
  { to: auctionPaths.japan, en: "Zem Bid (Yahoo)", bn: "Zem Bid (Yahoo)" },
  { to: auctionPaths.dealAlerts, en: "Deal alerts", bn: "ডিল অ্যালার্ট" },
  { to: sitePaths.trackOrder, en: "Track order", bn: "অর্ডার ট্র্যাক" },
];

const FOOT_ENTRY =
  "-outline-offset-2 flex min-h-11 w-full items-center px-4 font-medium text-sm hover:bg-alt";

/**
 * Shared by the loaded rank and its skeleton, so the heading stays in place while the content
 * below it changes.
 */
function RankBlock({ children }: { children: ReactNode }) {
  const { t } = useLang();
  return (
    <div className="border-line border-t bg-alt p-4">
      <h2 className="font-body font-medium text-muted text-xs">
        {t("Member rank · last 12 months", "মেম্বার র‍্যাঙ্ক · শেষ ১২ মাস")}
      </h2>
      {children}
    </div>
  );
}

/**
 * Stands in for both parts inside WhenLoaded, the rank and the rows. Its heights come near to
 * theirs, so the shortcuts below move little when the data arrives.
 */
const MenuSkeleton = () => (
  <>
    <RankBlock>
      <Skeleton className="mt-2 h-24" />
    </RankBlock>
    <Skeleton className="m-4 h-48" />
  </>
);

/**
 * `email` only helps out for a profile without a name; `onClose` belongs to the parent, which
 * holds the open state.
 */
type AccountMenuProps = { uid: string; email: string; onClose: () => void };

/**
 * The account menu, with links to everything that needs the customer's attention. It updates live
 * while it is open.
 */
export function AccountMenu({ uid, email, onClose }: AccountMenuProps) {
  const { t } = useLang();
  // Not among the reads that the menu waits for: until the profile is there, the name comes from
  // the e-mail address and the foot shows the link for selling.
  const { value: profile } = useV4UserProfile(uid);
  const orders = useMyV4Orders(uid);
  const requests = useMyV4ProxyRequests(uid);
  const wallet = useV4Wallet(uid);
  const notifications = useV4Notifications(uid);
  // The wishlist takes no uid and doesn't hold back the menu, either; with no wishes, the shortcut
  // shows no number.
  const wishes = useWishlist().rows.length;
  const signOut = useSignOut();

  const reads = [orders, requests, wallet, notifications];
  // One read that is loading or has failed is enough to hide the rank, even if the orders are
  // complete.
  const isKnown = reads.every(({ loading, failed }) => !loading && !failed);
  // A deposit isn't a purchase.
  const bought = orders.rows.filter(({ kind }) => kind !== "deposit");
  // Computed on each render, also from rows that are still incomplete. That is why its label and
  // color are used only when `isKnown` is true; otherwise a customer could briefly see too low a
  // rank.
  const standing = computeMemberRank(bought, Date.now());
  const name = (profile?.fullName || email.split("@")[0] || "Zemora member").trim();
  // The circle and the rank's label share this color. While the rank is unknown, the circle is
  // neutral and the label's line stays empty at its full height.
  const color = isKnown ? standing.rank.color : COLORS.textSecondary;

  return (
    <div
      role="dialog"
      aria-label={t("Your Zemora account", "আপনার Zemora অ্যাকাউন্ট")}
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
            {isKnown && t(`${standing.rank.label} Member`, `${standing.rank.label} মেম্বার`)}
          </span>
        </span>
        <Link to={accountPaths.home} onClick={onClose} className="font-semibold text-sm underline">
          {t("My account", "আমার অ্যাকাউন্ট")}
        </Link>
      </div>
      <WhenLoaded of={reads} skeleton={<MenuSkeleton />}>
        <RankBlock>
          <MemberProgress standing={standing} />
        </RankBlock>
        <div className="border-line border-t py-1">
          <AccountMenuRows
            orders={bought}
            priced={requests.rows.filter(({ status }) => status === "quoted").length}
            wallet={wallet.value}
            unread={countUnreadNotifications(notifications.rows)}
            onGo={onClose}
          />
        </div>
      </WhenLoaded>
      <div className="grid grid-cols-3 gap-px border-line border-y bg-line">
        {SHORTCUTS.map(({ to, en, bn }) => (
          <Link
            key={to}
            to={to}
            onClick={onClose}
            className="-outline-offset-2 flex min-h-11 items-center justify-center bg-white px-1 text-center font-medium text-xs hover:bg-alt"
          >
            {t(en, bn)}
            {to === accountPaths.wishlist && wishes > 0 && ` (${wishes})`}
          </Link>
        ))}
      </div>
      <div className="py-2">
        {profile?.isSellerApproved ? (
          <a href={SELLER_SITE_ORIGIN} className={FOOT_ENTRY}>
            Seller Center →
          </a>
        ) : (
          <Link to={shopPaths.sell} onClick={onClose} className={`tracking-tight ${FOOT_ENTRY}`}>
            {t(
              "Sell on Zemora (0% commission for 6 months) →",
              "Zemora-এ বিক্রি করুন (৬ মাস ০% কমিশন) →",
            )}
          </Link>
        )}
        <button
          type="button"
          onClick={() => {
            // Closing only sets the parent's state, which React applies after this handler, so the
            // sign-out still starts from here. The customer doesn't look at an open menu while the
            // session ends.
            onClose();
            signOut();
          }}
          className={`text-muted ${FOOT_ENTRY}`}
        >
          {t("Log out", "সাইন আউট")}
        </button>
      </div>
    </div>
  );
}
