/*
 * Wraps the application form for two uses: joining, and changing details given earlier. Whether
 * `onCancel` is set decides between them, not the account's status. It picks the heading and shows
 * either the introduction or the cancel button, while the form gets the same props in both cases.
 */
import { Link } from "react-router";
import { useLang } from "../../base/lang";
import { affiliatePaths } from "../../base/paths";
import { buttonClass } from "../../widgets/button-class";
import { Notice } from "../../widgets/Notice";
import { AffiliateApplyForm } from "../AffiliateApplyForm";
import type { AffiliateAccount } from "../account";

type ApplicationViewProps = {
  /**
   * Null for a member who hasn't applied yet.
   */
  affiliate: AffiliateAccount | null;
  /**
   * Used in the introduction alone, so it has no effect while details are being changed.
   */
  windowDays: number;
  onDone: () => void;
  /** Set when existing details are being changed. */
  onCancel: (() => void) | undefined;
};

export function ApplicationView({ affiliate, windowDays, onDone, onCancel }: ApplicationViewProps) {
  const { t } = useLang();
  // The reason of a refusal is put in front of another sentence as it is, so it has to bring its
  // own full stop, as in "Your page link doesn't open."
  return (
    <div className="max-w-2xl">
      <h1 className="text-xl">
        {onCancel
          ? t("Your affiliate details", "আপনার তথ্য")
          : t("Join Zem Affiliate", "Zem Affiliate-এ যোগ দিন")}
      </h1>
      {affiliate?.status === "rejected" && (
        <Notice tone="problem" className="mt-3">
          {t(
            `Your last request was not approved: ${affiliate.rejectReason} You can change your details and apply again.`,
            `দুঃখিত, আপনার আগের রিকোয়েস্ট কনফার্ম হয়নি: ${affiliate.rejectReason} তথ্য বদলে আবার রিকোয়েস্ট পাঠাতে পারেন।`,
          )}
        </Notice>
      )}
      {!onCancel && (
        <p className="mt-2 text-muted">
          {t(
            `Share Zemora products with your link. When someone orders within ${windowDays} days, you earn a commission.`,
            `আপনার লিংক দিয়ে Zemora-র পণ্য শেয়ার করুন। কেউ ${windowDays} দিনের মধ্যে অর্ডার করলে কমিশন পাবেন।`,
          )}{" "}
          <Link to={affiliatePaths.home} className="text-ink underline hover:no-underline">
            {t("How it works", "কীভাবে কাজ করে")}
          </Link>
        </p>
      )}
      <div className="mt-5">
        <AffiliateApplyForm account={affiliate} onDone={onDone} />
      </div>
      {onCancel && (
        <button type="button" onClick={onCancel} className={`mt-3 ${buttonClass("plain")}`}>
          {t("Cancel", "বাদ দিন")}
        </button>
      )}
    </div>
  );
}
