/*
 * Draws the links between the account's pages in two layouts, a grouped sidebar and a flat row of
 * pills, both built from ACCOUNT_NAV_GROUPS. The caller passes the key of the current page and the
 * unread count. Each layout compares that key with the item's own and hands the result down, so
 * the item components only draw what they are told. The unread count goes to all items alike, and
 * UnreadBadge decides where it shows.
 */
import { Link } from "react-router";
import { useLang } from "../base/lang";
import { COLORS } from "../base/tokens";
import { useScrollToCurrent } from "../base/use-scroll-to-current";
import { ACCOUNT_NAV_GROUPS, type AccountNavItem } from "./account-nav";

/**
 * `unread` is one number for the whole account, not a count that belongs to `item`.
 */
type ItemProps = { item: AccountNavItem; active: boolean; unread: number };

/**
 * Gives `false` for other items and for a count of zero, which React draws as nothing. The
 * comparison with 0 matters: a bare `unread &&` would put the digit 0 on the page.
 */
const UnreadBadge = ({ item, unread }: Pick<ItemProps, "item" | "unread">) =>
  item.key === "notifications" &&
  unread > 0 && (
    <span className="min-w-5 rounded-full bg-live px-1.5 text-center font-bold text-white text-xs tabular-nums">
      {unread}
    </span>
  );

/**
 * The link is `relative` because the bar at its left edge is placed absolutely inside it. The bar
 * is hidden from screen readers, which get the same fact from `aria-current`. An item with a
 * colour has its icon on a tint of 13% of that colour in white; without one, the style is
 * undefined and the grey of the class stays.
 */
function SidebarItem({ item, active, unread }: ItemProps) {
  const { t } = useLang();
  return (
    <Link
      to={item.path}
      aria-current={active ? "page" : undefined}
      className={`-outline-offset-2 relative flex min-h-9 pointer-coarse:min-h-11 items-center gap-3 rounded-lg px-2 text-sm ${active ? "bg-image-surface font-bold" : "hover:bg-alt"}`}
    >
      {active && (
        <span
          aria-hidden="true"
          className="absolute inset-y-2 left-0 w-[3px] rounded-full"
          style={{ background: item.color ?? COLORS.textPrimary }}
        />
      )}
      <span
        className="flex size-8 shrink-0 items-center justify-center rounded-lg bg-image-surface"
        style={
          item.color ? { background: `color-mix(in srgb, ${item.color} 13%, white)` } : undefined
        }
      >
        <item.Icon size={18} color={item.color} aria-hidden="true" />
      </span>
      <span className="min-w-0 flex-1 truncate">{t(item.label, item.bn)}</span>{" "}
      <UnreadBadge item={item} unread={unread} />
    </Link>
  );
}

/**
 * An active pill is dark, so its icon takes the white of the text instead of the item's own
 * colour. `shrink-0` keeps the pills at full width, so that the row overflows and scrolls instead
 * of squeezing them.
 */
function Pill({ item, active, unread }: ItemProps) {
  const { t } = useLang();
  return (
    <Link
      to={item.path}
      aria-current={active ? "page" : undefined}
      className={`-outline-offset-2 flex min-h-11 shrink-0 items-center gap-2 rounded-full border px-4 font-medium text-sm ${active ? "border-ink bg-ink text-white" : "border-line bg-white"}`}
    >
      <item.Icon
        size={18}
        color={active ? "currentColor" : (item.color ?? COLORS.textSecondary)}
        aria-hidden="true"
      />
      {t(item.label, item.bn)} <UnreadBadge item={item} unread={unread} />
    </Link>
  );
}

/**
 * `active` is compared with the items' keys, not their paths. A value that matches no key leaves
 * all items unmarked.
 */
type NavigationProps = { active: string; unread: number };

/** The account's pages in groups, for the sidebar of wide windows. */
export function AccountSidebarItems({ active, unread }: NavigationProps) {
  const { t } = useLang();
  return ACCOUNT_NAV_GROUPS.map(({ title, bn, items }) => (
    <div key={title}>
      <p className="px-2 pt-3 pb-1 font-semibold text-muted text-xs">{t(title, bn)}</p>
      {items.map((item) => (
        <SidebarItem key={item.key} item={item} active={item.key === active} unread={unread} />
      ))}
    </div>
  ));
}

/** The same pages in one row that scrolls sideways, for narrow windows. */
export function AccountPills({ active, unread }: NavigationProps) {
  const { t } = useLang();
  // The ref belongs on the nav itself, because that is the element that scrolls sideways. The
  // groups are flattened below, so their titles don't appear in this layout.
  const row = useScrollToCurrent(active);
  return (
    <nav
      ref={row}
      aria-label={t("Account sections", "অ্যাকাউন্টের পেজগুলো")}
      className="relative -mx-4 flex gap-2 overflow-x-auto px-4 [scrollbar-width:none] md:-mx-6 md:px-6 lg:hidden"
    >
      {ACCOUNT_NAV_GROUPS.flatMap(({ items }) => items).map((item) => (
        <Pill key={item.key} item={item} active={item.key === active} unread={unread} />
      ))}
    </nav>
  );
}
