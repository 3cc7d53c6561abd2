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
import { SellerQuestions } from "./SellerQuestions";
import { WelcomeAction } from "./WelcomeAction";
import { WelcomeHero } from "./WelcomeHero";
import { WelcomeReasons } from "./WelcomeReasons";
import { WelcomeSteps } from "./WelcomeSteps";

/** Invites people to sell, and leads each to their next step. */
export function SellerWelcomePage() {
  const { t } = useLang();
  const { user } = useAuthUser();
  const { value: profile } = useV4UserProfile(user?.uid);
  const isSignedIn = user !== null;
  return (
    <>
      <SeoHead
        title="Zemora Seller Center — Sell on Zemora with 0% commission for 6 months"
        description={`Open your store on Zemora and sell to buyers across Bangladesh on Zem Shop and Zem Auction. New sellers pay 0% commission for their first ${MONTHS} months. Paid before you pack, bulk upload, Chrome import tool.`}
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
            <p>
              {t("Apply today — it takes about 10 minutes.", "আজই আবেদন করুন, প্রায় ১০ মিনিট লাগে।")}
            </p>
            <WelcomeAction profile={profile} isSignedIn={isSignedIn} />
          </div>
        </section>
      </main>
      <SellerCenterFooter />
    </>
  );
}
