/*
 * Sets the dashboard into the frame of the member pages. The frame is handed a view for each case,
 * a skeleton while loading, a sign-in prompt and the dashboard itself, and picks between them, so
 * the dashboard needs no sign-in check here.
 */
import { useLang } from "../../base/lang";
import { PrivateHead } from "../../base/PrivateHead";
import { useAppManifest } from "../../base/use-app-manifest";
import { MemberFrame } from "../../frame/MemberFrame";
import { SignInPrompt } from "../../widgets/SignInPrompt";
import { DashboardSkeleton } from "./DashboardSkeleton";
import { MemberDashboard } from "./MemberDashboard";

/** The affiliate's dashboard, which can also be installed as a separate app. */
export function AffiliateDashboardPage() {
  // Called outside the frame, so it also applies while the visitor is signed out.
  useAppManifest("affiliate");
  const { t } = useLang();
  return (
    <>
      <PrivateHead title="Zem Affiliate — Zemora" />
      <MemberFrame
        active="affiliate"
        current="Zem Affiliate"
        loading={<DashboardSkeleton />}
        signedOut={
          <SignInPrompt
            title={t("Sign in to Zem Affiliate", "Zem Affiliate-এ সাইন ইন করুন")}
            text={t(
              "Sign in to apply, see your clicks and earnings, and withdraw.",
              "সাইন ইন করে আবেদন করুন, ক্লিক ও আয় দেখুন, টাকা তুলুন।",
            )}
            action={t("Sign in", "সাইন ইন করুন")}
          />
        }
      >
        {() => <MemberDashboard />}
      </MemberFrame>
    </>
  );
}
