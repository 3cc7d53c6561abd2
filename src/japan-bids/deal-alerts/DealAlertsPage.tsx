/*
 * Lays out the deal alerts page and decides what a visitor gets: the form with their alerts when
 * signed in, or else an invitation to sign in. The query string links the parts: NewDealAlert
 * fills its form from it, and the sign-in link carries it along, so a search from a notice isn't
 * lost on the way.
 */
import { useLocation } from "react-router";
import { useLang } from "../../base/lang";
import { auctionPaths } from "../../base/paths";
import { SeoHead } from "../../base/SeoHead";
import { PageFrame } from "../../frame/PageFrame";
import { useAuthUser } from "../../platform/session";
import { buttonClass } from "../../widgets/button-class";
import { SignInLink } from "../../widgets/SignInLink";
import { DEAL_ALERT_HOURS } from "../deal-alert";
import { MyDealAlerts } from "./MyDealAlerts";
import { NewDealAlert } from "./NewDealAlert";

/** The page on which customers create alerts for offers in Japan. */
export function DealAlertsPage() {
  const { t } = useLang();
  // While the session is loading, the form is shown already, so signed-in customers don't see the
  // invitation flash up. The list of alerts waits for the user because it needs the uid.
  const { user, loading } = useAuthUser();
  // Serves as the key of NewDealAlert, which reads the URL only when it mounts. Following a notice
  // with another search while the page is open changes the key, so the form starts anew with that
  // search; without the key it would keep the old fields.
  const { search } = useLocation();
  return (
    <PageFrame activeService="auction">
      <SeoHead
        title="Japan deal alerts — Yahoo! Auctions & Mercari | Zemora"
        description="Tell Zemora what you want and your budget. We watch Yahoo! Auctions and Mercari and tell you when a match appears — with the full Taka price delivered to Bangladesh."
        canonical={auctionPaths.dealAlerts}
      />
      <div className="mx-auto grid w-full max-w-content grid-cols-1 gap-6 px-4 py-6 md:px-6 md:py-8">
        <header className="max-w-3xl">
          <p className="font-semibold text-auction-ink text-sm">{t("Deal alerts", "ডিল অ্যালার্ট")}</p>
          <h1 className="text-xl">
            {t("Tell us what you want — we watch Japan for you", "কী চান বলুন — জাপানে আমরা খুঁজে দেখব")}
          </h1>
          <p className="mt-1 text-muted">
            {t(
              `Set a keyword and your budget. Zemora checks Yahoo! Auctions and Mercari every ${DEAL_ALERT_HOURS} hours and tells you when something new appears.`,
              "কী খুঁজছেন আর বাজেট কত লিখুন। Zemora ২ ঘণ্টা পরপর Yahoo! Auctions আর Mercari দেখে, নতুন কিছু এলে আপনাকে জানায়।",
            )}
          </p>
        </header>
        {user || loading ? (
          <div className="grid grid-cols-1 items-start gap-8 lg:grid-cols-[minmax(0,1fr)_26rem]">
            <NewDealAlert key={search} />
            {user && <MyDealAlerts uid={user.uid} />}
          </div>
        ) : (
          <div className="grid justify-items-start gap-4 rounded-card border border-line p-4 md:p-6">
            <p>
              {t(
                "Sign in to save alerts — we send them to your Zemora notifications and email.",
                "অ্যালার্ট সেভ করতে সাইন ইন করুন — আপনার Zemora নোটিফিকেশন আর ইমেইলে জানাব।",
              )}
            </p>
            <SignInLink to={auctionPaths.dealAlerts + search} className={buttonClass()}>
              {t("Sign in", "সাইন ইন")}
            </SignInLink>
          </div>
        )}
      </div>
    </PageFrame>
  );
}
