/*
 * Draws the scrollable bar of links to the services, some pages and sections of the home page. The
 * current tab comes from the activeService prop or, without it, from the router's address through
 * activeTabKey. That one key drives aria-current, the bold text, the underline and
 * useScrollToCurrent, so they stay in step. If no tab fits the address, none is marked.
 */
import { Link, useLocation } from "react-router";
import { customersHomeUrl } from "../base/app-links";
import { useLang } from "../base/lang";
import { auctionPaths, proxyPaths, shopPaths, sitePaths } from "../base/paths";
import type { ServiceKind } from "../base/services";
import { B2B_THEME, COLORS, SERVICE_THEME } from "../base/tokens";
import { useScrollToCurrent } from "../base/use-scroll-to-current";

/**
 * The key of a service's tab must equal its ServiceKind, because it is compared with activeService
 * and looked up in SERVICE_THEME. A tab without a colour has no dot, and its underline falls back
 * to textPrimary.
 */
type Tab = { key: string; en: string; bn: string; path: string; color?: string };

const SERVICE_TABS: readonly Tab[] = [
  { key: "home", en: "All Overview", bn: "সব দেখুন", path: sitePaths.home },
  {
    key: "shop",
    en: "Zem Shop (Ready Stock)",
    bn: "জেম শপ (রেডি স্টক)",
    path: shopPaths.home,
    color: SERVICE_THEME.shop.solid,
  },
  {
    key: "proxy",
    en: "Zem Proxy (Japan Sourcing)",
    bn: "জেম প্রক্সি (জাপান থেকে কেনা)",
    path: proxyPaths.home,
    color: SERVICE_THEME.proxy.solid,
  },
  {
    key: "auction",
    en: "Zem Live Auction",
    bn: "জেম লাইভ নিলাম",
    path: auctionPaths.home,
    color: SERVICE_THEME.auction.solid,
  },
  {
    key: "b2b",
    en: "Zemora B2B",
    bn: "জেমোরা B2B (ব্যবসা)",
    path: sitePaths.consult,
    color: B2B_THEME.accent,
  },
  {
    key: "stores",
    en: "Supported Stores",
    bn: "যেসব শপ থেকে কিনি",
    path: "/#supported-stores",
  },
  { key: "how", en: "How It Works", bn: "কীভাবে কাজ করে", path: "/#how-it-works" },
  {
    key: "pricing",
    en: "Pricing & Calculator",
    bn: "দাম ও ক্যালকুলেটর",
    path: "/#proxy-calculator",
  },
];

/** Returns the tab for an address. Pages of a service set their tab themselves. */
function activeTabKey(path: string, hash: string): string | undefined {
  // The hash counts on the home page only: "/" with "#how-it-works" gives "/#how-it-works", which
  // is the path of that tab. On other pages it is dropped, so a jump within a page does not unmark
  // the tab.
  const address = path === "/" ? path + hash : path;
  // Service tabs match by prefix, so a page below the service's home marks them too:
  // "/devivor/category/cameras-photography" belongs to the shop at "/devivor". The other tabs need
  // the exact address, since a prefix as short as "/" would match every page. The first match
  // wins.
  return SERVICE_TABS.find((tab) =>
    tab.key in SERVICE_THEME ? path.startsWith(tab.path) : tab.path === address,
  )?.key;
}

export function ServiceTabs({ activeService }: { activeService?: ServiceKind }) {
  const { t } = useLang();
  const { pathname, hash } = useLocation();
  // The prop wins over the address, so a page can mark a service's tab even if its path does not
  // begin with that service's home.
  const active = activeService ?? activeTabKey(pathname, hash);
  const bar = useScrollToCurrent(active);

  return (
    <nav
      ref={bar}
      aria-label={t("Zemora services", "Zemora-র সার্ভিস")}
      className="relative mx-auto flex max-w-content overflow-x-auto px-2 [scrollbar-width:none] md:px-4"
    >
      {SERVICE_TABS.map((tab) => {
        const isActive = tab.key === active;
        return (
          <Link
            key={tab.key}
            to={customersHomeUrl(tab.path)}
            aria-current={isActive ? "page" : undefined}
            className={`-outline-offset-2 relative flex h-11 shrink-0 items-center gap-1.5 px-2 ${isActive ? "font-bold text-base text-ink" : "font-medium text-muted text-sm hover:text-ink"}`}
          >
            {tab.color && (
              <span
                aria-hidden="true"
                className="size-2 rounded-full"
                style={{ background: tab.color }}
              />
            )}
            {t(tab.en, tab.bn)}
            {isActive && (
              <span
                aria-hidden="true"
                className="absolute inset-x-2 bottom-0 h-[3px] rounded-t-full"
                style={{ background: tab.color ?? COLORS.textPrimary }}
              />
            )}
          </Link>
        );
      })}
    </nav>
  );
}
