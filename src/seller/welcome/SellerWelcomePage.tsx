/*
 * Puts together the page that invites visitors to sell: a hero, reasons, steps, fees, an app
 * banner, questions and a closing call to apply. The user and profile are read once and handed to
 * both the hero and the closing block, so the two work from the same state. The sections between
 * them don't depend on the visitor's account. Their lists come from welcome-texts, while headings
 * and short texts are written in place.
 */
import { Check } from "lucide-react";
import { useState } from "react";
import { useV4UserProfile } from "../../account/live-profile";
import { useLang } from "../../base/lang";
import { SeoHead } from "../../base/SeoHead";
import { SellerCenterFooter } from "../../frame/seller/SellerCenterFooter";
import { SellerCenterHeader } from "../../frame/seller/SellerCenterHeader";
import { useAuthUser } from "../../platform/session";
import { SELLER_SITE_ORIGIN } from "../../platform/settings";
import { ZERO_COMMISSION_MONTHS as MONTHS } from "../../pricing/seller-commission";
import { SellerAppBanner } from "../SellerAppBanner";
import { FeeTable } from "./FeeTable";
import { WelcomeAction } from "./WelcomeAction";
import { WelcomeHero } from "./WelcomeHero";
import { APPLY_REQUIREMENTS, SELLER_FAQ, WELCOME_REASONS, WELCOME_STEPS } from "./welcome-texts";

/** Introduces selling on Zemora, with a link to the visitor's next step. */
export function SellerWelcomePage() {
  const { t } = useLang();
  const { user } = useAuthUser();
  // A visitor who is signed out has no uid, so undefined is passed; the hook can't be skipped,
  // because React needs the same hooks on every render.
  const { value: profile } = useV4UserProfile(user?.uid);
  // Passed along with the profile, because a missing profile alone can't tell a visitor who is
  // signed out from a member whose profile isn't there yet.
  const isSignedIn = user !== null;
  // The padded box around the app banner has empty:hidden, so it vanishes without leaving a gap
  // when the banner renders nothing. Wrapping the banner in another element would break that.
  return (
    <>
      <SeoHead
        title="Zemora Seller Center — Sell on Zemora with 0% commission for 6 months"
        description={`Open your store on Zemora and sell to buyers across Bangladesh on Zem Shop and Zem Auction. New sellers pay 0% commission for their first ${MONTHS} months. Bulk upload, Chrome import tool.`}
        canonical={`${SELLER_SITE_ORIGIN}/`}
      />
      <SellerCenterHeader />
      <main>
        <WelcomeHero profile={profile} isSignedIn={isSignedIn} />
        <WelcomeReasons />
        <WelcomeSteps />
        <FeeTable />
        <div className="mx-auto max-w-content px-4 pb-10 empty:hidden md:px-6 md:pb-16">
          <SellerAppBanner />
        </div>
        <SellerQuestions />
        <section className="bg-shop text-shop-on">
          <div className="mx-auto flex max-w-content flex-col items-center gap-4 px-4 py-12 text-center md:px-6">
            <h2 className="text-xl">
              {t(
                `Your first ${MONTHS} months are commission-free`,
                `প্রথম ${MONTHS} মাস কোনো কমিশন নেই`,
              )}
            </h2>
            <p>{t("Apply today — it takes about 5 minutes.", "আজই আবেদন করুন, প্রায় ৫ মিনিট লাগে।")}</p>
            <WelcomeAction profile={profile} isSignedIn={isSignedIn} />
          </div>
        </section>
      </main>
      <SellerCenterFooter />
    </>
  );
}

/**
 * An accordion of the questions in SELLER_FAQ. The plus sign turns by 45 degrees into a cross
 * while its answer is open; it is hidden from screen readers, which get the same state from
 * aria-expanded.
 */
function SellerQuestions() {
  // t takes the two languages as separate texts, say takes one entry that holds both.
  const { t, say } = useLang();
  // A single position instead of a flag per question, so opening one closes the other. Null means
  // that all are closed, and 0 opens the first answer from the start.
  const [open, setOpen] = useState<number | null>(0);
  return (
    <section className="mx-auto max-w-3xl px-4 pb-12 md:px-6 md:pb-16">
      <h2 className="text-xl">{t("Questions sellers ask", "বিক্রেতারা যা জানতে চান")}</h2>
      <ul className="mt-4 border-line border-t">
        {SELLER_FAQ.map(({ question, answer }, at) => {
          // A click on the open question stores null and closes it; a click on another stores that
          // one's position.
          const isOpen = at === open;
          return (
            <li key={question.en} className="border-line border-b">
              <button
                type="button"
                aria-expanded={isOpen}
                onClick={() => setOpen(isOpen ? null : at)}
                className="flex min-h-14 w-full items-center justify-between gap-4 py-3 text-left font-semibold"
              >
                {say(question)}
                <span
                  aria-hidden="true"
                  className={`text-muted text-xl leading-none transition-transform ${isOpen ? "rotate-45" : ""}`}
                >
                  +
                </span>
              </button>
              {isOpen && <p className="pb-5 text-muted">{say(answer)}</p>}
            </li>
          );
        })}
      </ul>
    </section>
  );
}

/**
 * Shows the reasons in one, two or three columns, depending on the width. The English title is the
 * key because it stays the same when the language changes, so it must be unique in the list. Icon
 * keeps its capital letter, since JSX would take a lowercase name for an HTML tag. The icons are
 * only decoration and hidden from screen readers.
 */
function WelcomeReasons() {
  const { t, say } = useLang();
  return (
    <section className="mx-auto max-w-content px-4 py-10 md:px-6 md:py-16">
      <h2 className="text-xl">{t("Why sellers choose Zemora", "কেন Zemora-এ বিক্রি করবেন")}</h2>
      <p className="mt-2 max-w-3xl text-muted">
        {t(
          "Built for people selling Japanese and imported goods in Bangladesh — from a single phone shop to a warehouse.",
          "বাংলাদেশে যাঁরা জাপানি ও বিদেশি পণ্য বিক্রি করেন, তাঁদের জন্য। ছোট মোবাইলের দোকান থেকে বড় গুদাম, সবার জন্য।",
        )}
      </p>
      <ul className="mt-6 grid gap-x-10 gap-y-8 sm:grid-cols-2 lg:grid-cols-3">
        {WELCOME_REASONS.map(({ Icon, title, text }) => (
          <li key={title.en}>
            <span className="flex size-11 items-center justify-center rounded-card bg-shop text-shop-on">
              <Icon size={22} aria-hidden="true" />
            </span>
            <h3 className="mt-3 text-base">{say(title)}</h3>
            <p className="mt-1 text-muted text-sm">{say(text)}</p>
          </li>
        ))}
      </ul>
    </section>
  );
}

/**
 * The step numbers come from the position in WELCOME_STEPS, counted from 0, so the first entry
 * shows as STEP 1 and reordering the list renumbers it. The heading's "4 steps" and the four
 * columns on large screens are fixed, so both need a change when a step is added or removed. What
 * an applicant needs is listed in the same section, below the steps.
 */
function WelcomeSteps() {
  const { t, say } = useLang();
  return (
    <section className="border-line border-y bg-alt">
      <div className="mx-auto max-w-content px-4 py-10 md:px-6 md:py-16">
        <h2 className="text-xl">{t("Start selling in 4 steps", "৪ ধাপে বিক্রি শুরু")}</h2>
        <ol className="mt-6 grid gap-3 sm:grid-cols-2 lg:grid-cols-4">
          {WELCOME_STEPS.map(({ title, text }, at) => (
            <li key={title.en} className="rounded-card border border-line bg-white p-5">
              <p className="font-semibold text-muted text-xs">
                {t("STEP", "ধাপ")} {at + 1}
              </p>
              <h3 className="mt-2 text-base">{say(title)}</h3>
              <p className="mt-1 text-muted text-sm">{say(text)}</p>
            </li>
          ))}
        </ol>
        <div className="mt-3 rounded-card border border-line bg-white p-5">
          <h3 className="text-base">{t("What you need to apply", "আবেদন করতে যা লাগবে")}</h3>
          <ul className="mt-3 flex flex-wrap gap-x-6 gap-y-2 text-sm">
            {APPLY_REQUIREMENTS.map((requirement) => (
              <li key={requirement.en} className="flex items-center gap-2">
                <Check size={18} aria-hidden="true" className="shrink-0 text-success" />
                {say(requirement)}
              </li>
            ))}
          </ul>
        </div>
      </div>
    </section>
  );
}
