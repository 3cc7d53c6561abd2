/*
 * Picks one of five views by a chain of early returns, where the first match wins: loading, signed
 * out, joined, request sent, and finally the form. The order carries the logic, since several
 * conditions can hold at once. The panel keeps no state; a sent form reports through onSent, and
 * the parent answers with a new isSent.
 */
import type { User } from "firebase/auth";
import type { ReactNode } from "react";
import { Link } from "react-router";
import { useLang } from "../../base/lang";
import { accountPaths, affiliatePaths } from "../../base/paths";
import { buttonClass } from "../../widgets/button-class";
import { SignInLink } from "../../widgets/SignInLink";
import { AffiliateApplyForm } from "../AffiliateApplyForm";
import { type AffiliateAccount, hasJoined } from "../account";

type JoinPanelProps = {
  user: User | null;
  /** True while the sign-in state loads. */
  loading: boolean;
  /**
   * Null when no affiliate record is known for the user; the form then starts without earlier
   * details.
   */
  account: AffiliateAccount | null;
  /** An application was just sent. */
  isSent: boolean;
  onSent: () => void;
};

/** The visitor's next step: sign in, apply or open the dashboard. */
export function JoinPanel({ user, loading, account, isSent, onSent }: JoinPanelProps) {
  // The hook must run before the first early return, because React needs the same hooks on every
  // render.
  const { t } = useLang();
  // Comes before the user check, as a user who is still loading would otherwise be asked to sign
  // in.
  if (loading) return <p className="text-muted">{t("Loading…", "লোড হচ্ছে…")}</p>;
  if (!user) {
    return (
      <Step
        title={t(
          "Sign in or create a free account, then come back to this page.",
          "সাইন ইন করুন বা ফ্রি অ্যাকাউন্ট খুলুন, তারপর এই পেজে ফিরে আসুন।",
        )}
      >
        <SignInLink to={affiliatePaths.home} className={buttonClass()}>
          {t("Sign in to join", "সাইন ইন করে যোগ দিন")}
        </SignInLink>
      </Step>
    );
  }
  // Comes before the sent check, so a member sees the code even if isSent is still true from
  // applying earlier.
  if (account && hasJoined(account)) {
    return (
      <Step
        title={t(
          `You are a Zem Affiliate — code ${account.code}`,
          `আপনি Zem Affiliate সদস্য, কোড ${account.code}`,
        )}
      >
        <DashboardLink>{t("Open my dashboard", "আমার ড্যাশবোর্ড খুলুন")}</DashboardLink>
      </Step>
    );
  }
  // Either sign is enough. Right after sending, the account may still be null or rejected, and
  // isSent covers that gap; on a later visit isSent is false and the stored status takes over.
  if (isSent || account?.status === "pending") {
    return (
      <Step
        title={t("We got your request", "আপনার রিকোয়েস্ট পেয়েছি")}
        text={t(
          "Zemora checks it and tells you by message and email. You can see it in your account.",
          "Zemora দেখে মেসেজ ও ইমেইলে জানাবে। আপনার অ্যাকাউন্টেও দেখতে পাবেন।",
        )}
      >
        <DashboardLink>{t("Go to my affiliate page", "আমার Zem Affiliate পেজ")}</DashboardLink>
      </Step>
    );
  }
  // Reached by first-time applicants and by those turned down before. The latter see the reason,
  // and the form receives their old record to fill in.
  return (
    <>
      {account?.rejectReason && (
        <p className="mb-4 rounded-card bg-alt p-3 text-sm">
          {t("Last time:", "গতবার:")} {account.rejectReason}
        </p>
      )}
      <AffiliateApplyForm account={account} onDone={onSent} />
    </>
  );
}

type StepProps = { title: string; text?: string; children: ReactNode };

/**
 * The status role lets screen readers announce the new step when it replaces the form.
 */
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
