import type { User } from "firebase/auth";
import type { ReactNode } from "react";
import { Link } from "react-router";
import { accountPaths, affiliatePaths } from "../../base/paths";
import { buttonClass } from "../../widgets/button-class";
import { SignInLink } from "../../widgets/SignInLink";
import { AffiliateApplyForm } from "../AffiliateApplyForm";
import { type AffiliateAccount, hasJoined } from "../account";

type JoinPanelProps = {
  user: User | null;
  /** It isn't known yet whether anybody is signed in. */
  loading: boolean;
  account: AffiliateAccount | null;
  /** They have asked to join a moment ago. */
  isSent: boolean;
  onSent: () => void;
};

/** The next step of whoever looks at the page. */
export function JoinPanel({ user, loading, account, isSent, onSent }: JoinPanelProps) {
  if (loading) return <p className="text-muted">Loading…</p>;
  if (!user) {
    return (
      <Step title="Sign in or create a free account, then come back to this page.">
        <SignInLink to={affiliatePaths.home} className={buttonClass()}>
          Sign in to join
        </SignInLink>
      </Step>
    );
  }
  if (account && hasJoined(account)) {
    return (
      <Step title={`You are a Zem Affiliate — code ${account.code}`}>
        <DashboardLink>Open my dashboard</DashboardLink>
      </Step>
    );
  }
  if (isSent || account?.status === "pending") {
    return (
      <Step
        title="We got your request"
        text="Zemora checks it and tells you by message and email. You can see it in your account."
      >
        <DashboardLink>Go to my affiliate page</DashboardLink>
      </Step>
    );
  }
  return (
    <>
      {account?.rejectReason && (
        <p className="mb-4 rounded-card bg-alt p-3 text-sm">Last time: {account.rejectReason}</p>
      )}
      <AffiliateApplyForm account={account} onDone={onSent} />
    </>
  );
}

type StepProps = { title: string; text?: string; children: ReactNode };

const Step = ({ title, text, children }: StepProps) => (
  <div role="status">
    <p className="font-semibold">{title}</p>
    {text && <p className="mt-1 text-muted text-sm">{text}</p>}
    <div className="mt-4">{children}</div>
  </div>
);

const DashboardLink = ({ children }: { children: string }) => (
  <Link to={accountPaths.affiliate} className={buttonClass()}>
    {children}
  </Link>
);
