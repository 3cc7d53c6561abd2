/*
 * Lays out a seller centre page: a header chosen by host, the row of sections, the breadcrumb and
 * the content. Only the content passes through the access gate, so a visitor who is not a seller
 * still sees where the page belongs and can move between sections. The host matters twice, for the
 * header and for the start of the breadcrumb, and both ask the same function. The page states its
 * own section and name; neither is worked out from the address.
 */
import type { ReactNode } from "react";
import { Link } from "react-router";
import { isSellerHost } from "../../base/app-links";
import { IN_SELLER_CENTER } from "../../base/history-state";
import { Wordmark } from "../../base/Logo";
import { useLang } from "../../base/lang";
import { sellerPaths, shopPaths, sitePaths } from "../../base/paths";
import { useScrollToCurrent } from "../../base/use-scroll-to-current";
import { SELLER_NAV_ITEMS, type SellerSection } from "../../seller/seller-sections";
import { type Crumb, Crumbs } from "../../widgets/ServiceBand";
import { CONTENT_ID, SkipLink } from "../../widgets/SkipLink";
import { LanguageButton } from "./LanguageButton";
import { SellerAccessGate } from "./SellerAccessGate";
import { SellerCenterHeader } from "./SellerCenterHeader";

/**
 * The section and the name are separate because a page below a section has its own name: the
 * section marks the entry in the row, and the name ends the breadcrumb.
 */
type SellerShellProps = {
  /** The page's section in the seller centre. */
  active: SellerSection;
  /** The page's name, at the end of the breadcrumb. */
  current: string;
  /** The parent page in the breadcrumb. */
  parent?: Crumb;
  /**
   * Handed to the gate, which renders it only when access is given.
   */
  children: ReactNode;
};

/** The layout of all seller centre pages. Only approved sellers see the content. */
export const SellerShell = ({ active, current, parent, children }: SellerShellProps) => (
  <>
    <SkipLink />
    {isSellerHost() ? <SellerCenterHeader /> : <PlainHeader />}
    <SellerSectionNav active={active} />
    <main
      id={CONTENT_ID}
      translate="yes"
      data-clarity-mask="true"
      className="mx-auto min-h-[70dvh] scroll-mt-20 w-full max-w-content px-4 pb-10 md:px-6"
    >
      <SellerBreadcrumb current={current} parent={parent} />
      <SellerAccessGate>{children}</SellerAccessGate>
    </main>
  </>
);

/**
 * Used when the page is opened on the main site. It has no account menu or sign-in link, and its
 * logo leads to the main site's home.
 */
function PlainHeader() {
  const { t } = useLang();
  return (
    <header className="sticky top-0 z-40 border-shop border-t-4 bg-white">
      <div className="border-line border-b">
        <div className="mx-auto flex h-16 max-w-content items-center justify-between px-4 md:px-6">
          <Link
            to={sitePaths.home}
            aria-label={t("Zemora home", "Zemora হোম")}
            className="flex h-11 items-center"
          >
            <Wordmark intro className="-ml-1 h-8" />
          </Link>
          <div className="flex items-center gap-2">
            <LanguageButton />
            <span className="rounded-full bg-shop px-3 py-1 font-semibold text-shop-on text-sm">
              Seller Center
            </span>
          </div>
        </div>
      </div>
    </header>
  );
}

/**
 * Shared by the current entry and the links, so both have the same height and border width and the
 * row does not shift when the section changes.
 */
const NAV_ENTRY = "flex min-h-11 items-center whitespace-nowrap border-b-[3px] px-3 text-sm";

/**
 * The current section is plain text marked with aria-current, since a link to the open section
 * would lead nowhere new. The other entries pass a history state along, which tells the next page
 * that the visitor came from within the seller centre.
 */
function SellerSectionNav({ active }: { active: SellerSection }) {
  const { t, say } = useLang();
  // The row can be wider than a phone and its scrollbar is hidden, so the current entry has to be
  // brought into view whenever the section changes.
  const row = useScrollToCurrent<HTMLDivElement>(active);
  return (
    <nav
      aria-label={t("Seller sections", "বিক্রেতার পেজগুলো")}
      translate="yes"
      className="border-line border-b bg-white"
    >
      <div
        ref={row}
        className="relative mx-auto flex max-w-content overflow-x-auto px-1 [scrollbar-width:none] md:px-3"
      >
        {SELLER_NAV_ITEMS.map(({ key, label, to }) =>
          key === active ? (
            <span
              key={key}
              aria-current="page"
              className={`border-shop font-bold text-ink ${NAV_ENTRY}`}
            >
              {say(label)}
            </span>
          ) : (
            <Link
              key={key}
              to={to}
              state={IN_SELLER_CENTER}
              className={`-outline-offset-2 border-transparent font-medium text-muted hover:text-ink ${NAV_ENTRY}`}
            >
              {say(label)}
            </Link>
          ),
        )}
      </div>
    </nav>
  );
}

/**
 * The label is the same in both languages, so it can be a constant outside the component and be
 * compared with a page's name.
 */
const HOME: Crumb = { label: "Seller Center", to: sellerPaths.home };

function SellerBreadcrumb({
  current,
  parent,
}: Pick<SellerShellProps, "current"> & { parent?: Crumb | undefined }) {
  const { t } = useLang();
  // On the main site the seller centre is reached through the shop, so the way starts at the home
  // page.
  const wayFromShop: Crumb[] = [
    { label: t("Home", "হোম"), to: sitePaths.home },
    { label: "Zem Shop", to: shopPaths.home },
  ];
  // On the seller host, the first crumb is dropped when the page itself has that name; otherwise
  // the start page would read "Seller Center/Seller Center".
  const start = isSellerHost() ? [HOME].filter(({ label }) => label !== current) : wayFromShop;
  // The last crumb has no target, as it stands for the open page.
  return <Crumbs crumbs={[...start, ...(parent ? [parent] : []), { label: current }]} />;
}
