import { Link } from "react-router";
import { affiliatePaths } from "../../base/paths";
import { buttonClass } from "../../widgets/button-class";
import { Notice } from "../../widgets/Notice";
import { AffiliateApplyForm } from "../AffiliateApplyForm";
import type { AffiliateAccount } from "../account";

type ApplicationViewProps = {
  affiliate: AffiliateAccount | null;
  windowDays: number;
  onDone: () => void;
  /** While somebody changes their details. */
  onCancel: (() => void) | undefined;
};

export function ApplicationView({ affiliate, windowDays, onDone, onCancel }: ApplicationViewProps) {
  return (
    <div className="max-w-2xl">
      <h1 className="text-xl">{onCancel ? "Your affiliate details" : "Join Zem Affiliate"}</h1>
      {affiliate?.status === "rejected" && (
        <Notice tone="problem" className="mt-3">
          Your last request was not approved: {affiliate.rejectReason} You can change your details
          and apply again.
        </Notice>
      )}
      {!onCancel && (
        <p className="mt-2 text-muted">
          Share Zemora products with your link. When someone orders within {windowDays} days, you
          earn a commission.{" "}
          <Link to={affiliatePaths.home} className="text-ink underline hover:no-underline">
            How it works
          </Link>
        </p>
      )}
      <div className="mt-5">
        <AffiliateApplyForm account={affiliate} onDone={onDone} />
      </div>
      {onCancel && (
        <button type="button" onClick={onCancel} className={`mt-3 ${buttonClass("plain")}`}>
          Cancel
        </button>
      )}
    </div>
  );
}
