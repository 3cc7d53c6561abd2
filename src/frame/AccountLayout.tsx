/*
 * Frames an account page with a sidebar on wide windows, and with a row for the person and
 * navigation pills on narrower ones. Both versions are rendered and CSS hides one of them, so they
 * take the same identity, unread count and sign-out function from a single call of each hook in
 * AccountLayout. The page's own content stands in a card below its breadcrumb. The sidebar's
 * sticky position depends on its measured height, which changes as its content loads.
 */
import { LogOut } from "lucide-react";
import { Fragment, type ReactNode, useLayoutEffect, useRef, useState } from "react";
import { Link } from "react-router";
import { useSignOut } from "../account/use-sign-out";
import { CONTACT_INFO } from "../base/contact-info";
import { useLang } from "../base/lang";
import { accountPaths, sitePaths } from "../base/paths";
import { initialsOf } from "../lib/names";
import { whatsappLink } from "../lib/phone";
import { ExternalLink } from "../widgets/ExternalLink";
import { Skeleton } from "../widgets/ListStates";
import { ServiceStripe } from "../widgets/ServiceStripe";
import { AccountPills, AccountSidebarItems } from "./AccountNavigation";
import { type AccountIdentity, useAccountIdentity } from "./account-identity";
import { PageFrame } from "./PageFrame";

/**
 * The path also serves as the React key, so a parent needs a path other than the home page's and
 * the account's.
 */
type Crumb = { to: string; label: string };

type BreadcrumbProps = {
  /** The page's name in the breadcrumb; the account's first page has none. */
  current?: string;
  /**
   * The page between the account and this one; it appears only together with `current`. Phones
   * hide the breadcrumb of a page without a parent.
   */
  parent?: Crumb;
};

/**
 * Builds the links above the page and ends with the page's own name, which isn't a link. Without
 * `current` that gives “Home / Account”; with “Order #AB12CD34” under “Shop orders” it gives “Home
 * / Account / Shop orders / Order #AB12CD34”.
 */
function AccountBreadcrumb({ current, parent }: BreadcrumbProps) {
  const { t } = useLang();
  const account = t("Account", "অ্যাকাউন্ট");
  const above: Crumb[] = [{ to: sitePaths.home, label: t("Home", "হোম") }];
  if (current) above.push({ to: accountPaths.home, label: account });
  if (current && parent) above.push(parent);
  return (
    <nav
      aria-label={t("Breadcrumb", "এই পেজ যেখানে আছে")}
      className={`flex flex-wrap items-center gap-x-2 text-muted text-sm ${parent ? "" : "max-sm:hidden"}`}
    >
      {above.map(({ to, label }) => (
        <Fragment key={to}>
          <Link to={to} className="flex min-h-11 items-center hover:text-ink hover:underline">
            {label}
          </Link>
          <span aria-hidden="true">/</span>
        </Fragment>
      ))}
      <em className="font-semibold text-ink not-italic">{current ?? account}</em>
    </nav>
  );
}

/**
 * Shows who is signed in, in the sidebar and above the pills. It returns a fragment, so the flex
 * row around it has to come from the caller. A customer without a name gets a “Z” and a general
 * title instead of blanks.
 */
function Person({ loading, name, email, isSeller }: AccountIdentity) {
  const { t } = useLang();
  // Has the height of the initials' circle, so the row hardly moves when the name arrives.
  if (loading) return <Skeleton className="h-11 flex-1" />;
  return (
    <>
      <span
        aria-hidden="true"
        className="flex size-11 shrink-0 items-center justify-center rounded-full bg-ink font-bold text-white"
      >
        {initialsOf(name) || "Z"}
      </span>
      <span className="min-w-0 flex-1">
        <b className="block truncate font-semibold">
          {name || t("Zemora customer", "Zemora কাস্টমার")}
        </b>
        <span className="block truncate text-muted text-sm">{email}</span>
        {isSeller && (
          <span className="mt-1 inline-block rounded-full bg-shop-tint-strong px-2 font-semibold text-shop-ink text-xs max-lg:hidden">
            {t("Seller", "বিক্রেতা")}
          </span>
        )}
      </span>
    </>
  );
}

function HelpCard() {
  const { t } = useLang();
  const link = "flex min-h-9 items-center font-medium text-sm underline-offset-2 hover:underline";
  // Can come back empty, in which case the card leaves out its WhatsApp entry.
  const whatsApp = whatsappLink(CONTACT_INFO.bdPhone);
  return (
    <div className="rounded-card border border-line bg-white p-4">
      <p className="font-semibold text-sm">
        {t("Need help with an order?", "অর্ডার নিয়ে সাহায্য দরকার?")}
      </p>
      <p className="mt-1 text-muted text-sm">
        {t("Track a parcel or ask our team.", "পার্সেল ট্র্যাক করুন বা আমাদের টিমকে জিজ্ঞেস করুন।")}
      </p>
      <Link to={sitePaths.trackOrder} className={`mt-2 ${link}`}>
        {t("Track a parcel", "পার্সেল ট্র্যাক করুন")}
      </Link>
      <Link to={sitePaths.help} className={link}>
        {t("Help Center", "হেল্প সেন্টার")}
      </Link>
      {whatsApp && (
        <ExternalLink href={whatsApp} className={link}>
          {t("WhatsApp Zemora", "WhatsApp-এ মেসেজ করুন")}
        </ExternalLink>
      )}
    </div>
  );
}

/**
 * Keeps the sidebar visible below the header while the page scrolls. A sidebar that is too tall
 * shows its lower end.
 */
function useStayInView() {
  // The caller has to put the returned ref on the same element as the style, since the style is
  // computed from that element's height.
  const element = useRef<HTMLElement>(null);
  const [height, setHeight] = useState(0);
  useLayoutEffect(() => {
    // Browsers without ResizeObserver keep a height of 0, which leaves the sidebar at 150px in a
    // window of usual height.
    if (!element.current || !window.ResizeObserver) return;
    const observer = new ResizeObserver(([entry]) => {
      // Rounds up, so a fraction of a pixel can't push the lower end out of place. The measured
      // height excludes padding and border, so giving the sidebar either would make the position
      // wrong. When a narrow window hides the sidebar, the height becomes 0, and it is measured
      // again when the sidebar returns.
      if (entry) setHeight(Math.ceil(entry.contentRect.height));
    });
    observer.observe(element.current);
    return () => observer.disconnect();
  }, []);
  // In a window 800px high, with 1.5rem being 24px, a sidebar of 500px could start at 276px, so
  // the 150px below the header win. One of 900px gets -124px: its top scrolls out of view and its
  // lower end stops 24px above the window's edge. The two cases meet at a height of 626px.
  return { ref: element, style: { top: `min(150px, calc(100vh - ${height}px - 1.5rem))` } };
}

/**
 * `current` and `parent` go on to the breadcrumb. `current` also hides the row with the person on
 * phones, where a page below the account's first one needs the space for its content.
 */
type AccountLayoutProps = BreadcrumbProps & {
  /** The page's key in the account navigation. */
  active: string;
  children: ReactNode;
};

/** The layout of all account pages, between the site's header and footer. */
export function AccountLayout({ active, current, parent, children }: AccountLayoutProps) {
  const { t } = useLang();
  // Read once here for both copies of the person and both navigations, so they can't show
  // different states.
  const identity = useAccountIdentity();
  const { unread } = identity;
  // Most visitors here are signed in, so the customer links have their space while the session
  // loads.
  const isCustomer = identity.signedIn || identity.loading;
  const signOut = useSignOut();
  // Spread on the sidebar, which also needs `self-start`: stretched to the full height of the
  // grid's row, it would have no room to stick while the content scrolls.
  const inView = useStayInView();
  return (
    <PageFrame>
      <div className="grow bg-alt">
        <div className="mx-auto grid max-w-content gap-4 px-4 py-4 md:px-6 lg:grid-cols-[260px_minmax(0,1fr)] lg:gap-6 lg:py-6">
          <aside
            {...inView}
            aria-label={t("Account menu", "অ্যাকাউন্টের মেনু")}
            className="sticky flex flex-col gap-4 self-start max-lg:hidden"
          >
            {isCustomer && (
              <div
                data-clarity-mask="true"
                className="shrink-0 overflow-hidden rounded-card border border-line bg-white"
              >
                <ServiceStripe />
                <div className="flex items-center gap-3 p-4">
                  <Person {...identity} />
                </div>
              </div>
            )}
            <nav
              aria-label={t("Account sections", "অ্যাকাউন্টের পেজগুলো")}
              className="shrink-0 rounded-card border border-line bg-white px-2 pb-2"
            >
              <AccountSidebarItems active={active} unread={unread} />
              {isCustomer && (
                <button
                  type="button"
                  onClick={signOut}
                  className="mt-2 flex min-h-11 w-full items-center gap-3 border-line border-t px-2 pt-2 text-muted text-sm hover:text-ink"
                >
                  <span className="flex size-8 items-center justify-center">
                    <LogOut size={18} aria-hidden="true" />
                  </span>
                  {t("Sign out", "সাইন আউট")}
                </button>
              )}
            </nav>
            <HelpCard />
          </aside>
          <div className="flex min-w-0 flex-col gap-4">
            {isCustomer && (
              <div
                data-clarity-mask="true"
                className={`flex items-center gap-3 lg:hidden ${current ? "max-sm:hidden" : ""}`}
              >
                <Person {...identity} />
                <button
                  type="button"
                  aria-label={t("Sign out", "সাইন আউট")}
                  onClick={signOut}
                  className="flex size-11 items-center justify-center rounded-card border border-line bg-white text-muted"
                >
                  <LogOut size={20} aria-hidden="true" />
                </button>
              </div>
            )}
            <AccountPills active={active} unread={unread} />
            <div
              data-clarity-mask="true"
              className="rounded-card border border-line bg-white px-4 pt-1 pb-6 max-sm:-mx-4 max-sm:rounded-none max-sm:border-x-0 max-sm:pt-4 md:px-6 md:pt-3"
            >
              <AccountBreadcrumb current={current} parent={parent} />
              {children}
            </div>
          </div>
        </div>
      </div>
    </PageFrame>
  );
}
