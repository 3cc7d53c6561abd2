import { PrivateHead } from "../../base/PrivateHead";
import { useAppManifest } from "../../base/use-app-manifest";
import { MemberFrame } from "../../frame/MemberFrame";
import { SignInPrompt } from "../../widgets/SignInPrompt";
import { DashboardSkeleton } from "./DashboardSkeleton";
import { MemberDashboard } from "./MemberDashboard";

/** A member's own page of the affiliate programme. It can be installed as an app of its own. */
export function AffiliateDashboardPage() {
  useAppManifest("affiliate");
  return (
    <>
      <PrivateHead title="Zem Affiliate — Zemora" />
      <MemberFrame
        active="affiliate"
        current="Zem Affiliate"
        loading={<DashboardSkeleton />}
        signedOut={
          <SignInPrompt
            title="Sign in to Zem Affiliate"
            text="Sign in to apply, see your clicks and earnings, and withdraw."
            action="Sign in"
          />
        }
      >
        {() => <MemberDashboard />}
      </MemberFrame>
    </>
  );
}
