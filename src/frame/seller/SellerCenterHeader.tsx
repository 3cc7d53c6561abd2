/*
 * Renders the seller host's header, whose right side depends on the session and the live profile.
 * The profile is first reduced to a stage, which holds the texts and the target for that visitor,
 * and both the header button and the account menu read from it, so they agree. Signed-out visitors
 * get links to sign in and apply instead. Links within the seller host use the router, while those
 * to the main site are plain anchors. The only local state is whether the menu is open.
 */
import { ArrowUpRight, ChevronDown } from "lucide-react";
import { useRef, useState } from "react";
import { Link } from "react-router";
import { useV4UserProfile } from "../../account/live-profile";
import type { UserProfile } from "../../account/profile";
import { useSignOut } from "../../account/use-sign-out";
import { mainSiteUrl } from "../../base/app-links";
import { LogoMark, Wordmark } from "../../base/Logo";
import { useLang } from "../../base/lang";
import { accountPaths, sellerPaths } from "../../base/paths";
import { useDismiss } from "../../lib/hooks";
import type { Bilingual } from "../../lib/sentence";
import { useAuthUser } from "../../platform/session";
import { buttonClass } from "../../widgets/button-class";
import { SignInLink } from "../../widgets/SignInLink";
import { LanguageButton } from "./LanguageButton";

/**
 * The status stands under the name in the menu, the button in the header and the entry in the
 * menu. Button and entry share one target.
 */
type Stage = { status: Bilingual; button: Bilingual; entry: Bilingual; to: string };

/** Returns the visitor's stage on the way to becoming a seller, and the next step. */
function stageOf(profile: UserProfile | null): Stage {
  // A profile that is null, for instance because it has not loaded yet, falls through to the stage
  // of somebody who is not a seller.
  if (profile?.isSellerApproved) {
    return {
      status: { en: "Approved seller", bn: "অনুমোদিত বিক্রেতা" },
      button: { en: "Dashboard", bn: "ড্যাশবোর্ড" },
      entry: { en: "Dashboard", bn: "ড্যাশবোর্ড" },
      to: sellerPaths.home,
    };
  }
  // Only a pending application changes the texts. A rejected one reads like none at all, so the
  // visitor is invited to apply again.
  const isPending = profile?.sellerApplicationStatus === "pending";
  return {
    status: isPending
      ? { en: "Application in review", bn: "আবেদন দেখা হচ্ছে" }
      : { en: "Not a seller yet", bn: "এখনো বিক্রেতা নন" },
    button: isPending
      ? { en: "Application status", bn: "আবেদনের অবস্থা" }
      : { en: "Apply to sell", bn: "আবেদন করুন" },
    entry: { en: "Seller application", bn: "বিক্রেতা হওয়ার আবেদন" },
    to: sellerPaths.apply,
  };
}

/**
 * Shared by a router link, an anchor and a button, so that the three kinds of entry look alike.
 */
const MENU_ENTRY = "flex min-h-11 w-full items-center px-4 text-sm hover:bg-alt";

/**
 * Holds the account button and the panel below it. The panel is rendered only while open, so
 * closing it removes its entries from the page and from the tab order.
 */
function SellerMenu({ name, stage }: { name: string; stage: Stage }) {
  const { t, say } = useLang();
  const signOut = useSignOut();
  const [isOpen, setIsOpen] = useState(false);
  // Wraps the button as well as the panel, so focus on either counts as being inside the menu.
  const menu = useRef<HTMLDivElement>(null);
  const button = useRef<HTMLButtonElement>(null);
  const close = () => setIsOpen(false);

  // On Escape, focus goes back to the button only if it was inside the menu; otherwise it would be
  // lost with the removed panel. Focus elsewhere on the page is left alone. The check comes before
  // closing, while the focused entry is still in place.
  useDismiss(menu, isOpen, (by) => {
    if (by === "escape" && menu.current?.contains(document.activeElement)) button.current?.focus();
    close();
  });

  // The button shows the first letter of the name in upper case, or a question mark when the name
  // is empty.
  return (
    <div ref={menu} className="relative">
      <button
        ref={button}
        type="button"
        aria-label={t("Account menu", "অ্যাকাউন্ট মেনু")}
        aria-haspopup="true"
        aria-expanded={isOpen}
        onClick={() => setIsOpen(!isOpen)}
        className="flex min-h-11 items-center gap-1 rounded-card px-1"
      >
        <span className="flex size-9 items-center justify-center rounded-full bg-shop font-bold text-shop-on">
          {name.charAt(0).toUpperCase() || "?"}
        </span>
        <ChevronDown
          size={16}
          aria-hidden="true"
          className={`text-muted transition-transform ${isOpen ? "rotate-180" : ""}`}
        />
      </button>
      {isOpen && (
        <div className="absolute top-full right-0 z-10 mt-2 w-64 rounded-card border border-line bg-white py-2 shadow-lg">
          <div className="border-line border-b px-4 pb-3">
            <p className="truncate font-semibold">{name}</p>
            <p className="text-muted text-sm">{say(stage.status)}</p>
          </div>
          <Link to={stage.to} onClick={close} className={`mt-2 ${MENU_ENTRY}`}>
            {say(stage.entry)}
          </Link>
          <a href={mainSiteUrl(accountPaths.home)} className={MENU_ENTRY}>
            {t("My buyer account", "আমার কেনাকাটার অ্যাকাউন্ট")}
          </a>
          <button
            type="button"
            onClick={() => {
              // Closes the panel first, so it does not stay open while signing out is under way.
              close();
              signOut();
            }}
            className={MENU_ENTRY}
          >
            {t("Sign out of Seller Center", "Seller Center থেকে সাইন আউট")}
          </button>
        </div>
      )}
    </div>
  );
}

/** The header of the seller host. */
export function SellerCenterHeader() {
  // The seller's name is the profile's full name, then the account's display name, then its email
  // address. Each is skipped when empty, not only when missing.
  const { t, say } = useLang();
  const { user, loading } = useAuthUser();
  // Without a user the uid becomes null, and the hook is still called, as React requires the same
  // hooks on every render.
  const { value: profile } = useV4UserProfile(user?.uid ?? null);
  // Computed for signed-out visitors too, but only the signed-in part of the header uses it.
  const stage = stageOf(profile);
  // While the session loads, neither the account menu nor the sign-in links are shown, so a
  // signed-in seller does not see an invitation to sign in first. On narrow screens the stage
  // button is hidden, but the menu still leads to the same target.
  return (
    <header className="sticky top-0 z-40 border-shop border-t-4 bg-white">
      <div className="border-line border-b">
        <div className="mx-auto flex h-16 max-w-content items-center gap-2 px-4 md:px-6">
          <Link
            to="/"
            aria-label={t("Zemora Seller Center home", "Zemora Seller Center হোম")}
            className="mr-auto flex min-h-11 items-center gap-2 rounded-card sm:gap-3"
          >
            <Wordmark intro className="-ml-1 -mr-12 h-8 max-sm:hidden" />
            <LogoMark size={32} className="sm:hidden" />
            <span aria-hidden="true" className="h-6 w-px bg-line-strong" />
            <span className="w-13 font-display font-semibold max-sm:text-sm sm:w-auto sm:whitespace-nowrap">
              Seller Center
            </span>
          </Link>
          <nav aria-label="Seller Center" className="flex items-center gap-1 sm:gap-2">
            <a
              href={mainSiteUrl("/")}
              className="flex min-h-11 items-center gap-1 px-2 font-medium text-muted text-sm hover:text-ink max-md:hidden"
            >
              {t("Shop on Zemora", "Zemora-এ কেনাকাটা")}
              <ArrowUpRight size={16} aria-hidden="true" />
            </a>
            <LanguageButton />
            {user ? (
              <>
                <Link to={stage.to} className={`max-sm:hidden ${buttonClass()}`}>
                  {say(stage.button)}
                </Link>
                <SellerMenu
                  name={profile?.fullName || user.displayName || user.email || ""}
                  stage={stage}
                />
              </>
            ) : (
              !loading && (
                <>
                  <SignInLink
                    to={sellerPaths.home}
                    className="flex min-h-11 items-center whitespace-nowrap px-1 font-semibold text-sm"
                  >
                    {t("Sign in", "সাইন ইন")}
                  </SignInLink>
                  <Link
                    to={sellerPaths.apply}
                    className={`whitespace-nowrap max-sm:px-3 max-sm:text-sm ${buttonClass("shop")}`}
                  >
                    {t("Start selling", "বিক্রি শুরু করুন")}
                  </Link>
                </>
              )
            )}
          </nav>
        </div>
      </div>
    </header>
  );
}
